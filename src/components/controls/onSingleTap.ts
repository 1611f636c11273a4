import { type GestureResponderEvent } from 'react-native';

type Tap = { timestamp: number; target: unknown; detail?: number };

export const DOUBLE_TAP_MS = 300;
let last: Pick<Tap, 'timestamp' | 'target'> = { timestamp: 0, target: undefined };

/**
 * Browsers count the clicks of a double click; phones only report the time and place of each tap.
 */
const isSecondTap = ({ detail, timestamp, target }: Tap): boolean => {
  if (detail !== undefined) return detail > 1;
  const isSecond = target === last.target && timestamp - last.timestamp < DOUBLE_TAP_MS;
  last = { timestamp, target };
  return isSecond;
};

/**
 * Ignores the second tap of a double tap, for buttons that toggle between start and stop, or that
 * appear where the first tap was.
 */
export const onSingleTap =
  (press: () => unknown) =>
  ({ nativeEvent }: GestureResponderEvent): void => {
    if (!isSecondTap(nativeEvent)) press();
  };
