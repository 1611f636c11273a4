let takePress: (() => boolean) | undefined;

/**
 * Gives the headset's button to a video or a message; the returned function takes it back. The system
 * often knows only the app's own player, and starts it at a press that is meant for the other one.
 * A borrower that returns false leaves the press to the radio.
 */
export const lendHeadset = (borrower: () => boolean): (() => void) => {
  takePress = borrower;
  return () => {
    if (takePress === borrower) takePress = undefined;
  };
};

/** False if the press is meant for the radio. */
export const passPressOn = (): boolean => takePress?.() ?? false;
