/**
 * What useArrowKeys calls with the direction of a pressed arrow.
 */
export type PressArrow = (direction: 'back' | 'forward') => void;
