import { type GestureResponderEvent } from 'react-native';

type Tap = { timestamp: number; detail?: number };

const DOUBLE_TAP_MS = 300;
let lastTap = 0;

/** Browsers count the clicks of a double one; phones only tell when each was. */
const isSecondTap = ({ detail, timestamp }: Tap): boolean => {
  if (detail !== undefined) return detail > 1;
  const isSecond = timestamp - lastTap < DOUBLE_TAP_MS;
  lastTap = timestamp;
  return isSecond;
};

/** For buttons that mean something else once they have been pressed, such as the end of what they began. */
export const onSingleTap =
  (press: () => unknown) =>
  ({ nativeEvent }: GestureResponderEvent): void => {
    if (!isSecondTap(nativeEvent)) press();
  };
