import { useState } from 'react';
import { Platform, RefreshControl, type RefreshControlProps } from 'react-native';
import { useHeldSpinner } from './useHeldSpinner';

const isIos = Platform.OS === 'ios';

/**
 * iPhones place the spinner below the header themselves, but behind the list's content, whose
 * background reaches beyond its top.
 */
const spinner = isIos ? { progressViewOffset: 0, style: { zIndex: 1 } } : undefined;

/** Refreshes a list that is pulled down beyond its top. */
export const PullControl = ({ refreshing, onRefresh, ...props }: RefreshControlProps) => {
  const { isHeld, hold } = useHeldSpinner();
  // An iPhone moves the list to show the spinner. In a list that is being read, that is only right
  // after a pull.
  const [isExpected, setExpected] = useState(refreshing);
  if (isExpected && !isHeld && !refreshing) setExpected(false);

  const pull = (): void => {
    hold();
    setExpected(true);
    onRefresh?.();
  };
  return (
    <RefreshControl
      {...props}
      {...spinner}
      onRefresh={pull}
      refreshing={isHeld || (refreshing && (isExpected || !isIos))}
    />
  );
};
