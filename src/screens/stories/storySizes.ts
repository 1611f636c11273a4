/**
 * Height of the buttons at the side of a slide, which extend into the upper part of an open text.
 */
export const STORY_CONTROLS_HEIGHT = 130;

/** How long the picture takes to darken below an open text. */
export const SHADE_MS = 200;
