import { Platform } from 'react-native';

let takePress: (() => boolean) | undefined;

/**
 * Gives the headset's button to a video or a message; the returned function takes it back. An iPhone
 * often knows only the app's own player, and starts it at a press that is meant for the other one.
 * Android knows them all, and a press that reaches the radio comes from its own notification.
 * A borrower that returns false leaves the press to the radio.
 */
export const lendHeadset = (borrower: () => boolean): (() => void) => {
  if (Platform.OS !== 'ios') return () => undefined;
  takePress = borrower;
  return () => {
    if (takePress === borrower) takePress = undefined;
  };
};

/** False if the press is meant for the radio. */
export const passPressOn = (): boolean => takePress?.() ?? false;
