/**
 * Safari plays the sound of an element only if a tap has reached this very element, and forgets the
 * tap while a file is opened or a menu closes. Setting `muted` during a tap is enough for it, and
 * changes nothing else. Must be called directly by the tap's handler.
 */
export const allowSound = (element: HTMLMediaElement): void => {
  element.muted = false;
};
