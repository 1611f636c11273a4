/** Of the buttons at the side of a slide, which reach into the upper part of an open text. */
export const STORY_CONTROLS_HEIGHT = 130;
