import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useLatestRef } from '@/platform/shared/useLatestRef';
import { whenArrived } from '@/signals/pages';
import { type ScreenTrackingParams } from '@/tracking/pages';
import { trackPageDisplay } from '@/tracking/screens';

/** Reports each visit of a page that knows its own details; without a name nothing is reported. */
export const usePageDisplay = (
  screenName: string | undefined,
  { param1, ...details }: ScreenTrackingParams = {},
): void => {
  // Not a dependency: a document often comes in a newer version while its page is open, and that is
  // no second visit. Another title is another document.
  const latest = useLatestRef(details);
  useFocusEffect(
    useCallback(() => {
      if (!screenName) return undefined;
      return whenArrived(() => trackPageDisplay(screenName, { param1, ...latest.current }));
    }, [screenName, param1, latest]),
  );
};
