/** The second tap of a double tap falls into this time. */
export const PAUSE_MS = 400;

/**
 * For a tap that puts another button under the finger, which the second tap of a double tap would
 * press: after `begin`, `isOn` is true for as long as that may happen.
 */
export const createTapPause = () => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return {
    begin: (): void => {
      clearTimeout(timer);
      timer = setTimeout(() => (timer = undefined), PAUSE_MS);
    },
    isOn: (): boolean => timer !== undefined,
  };
};
