import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { whenArrived } from '@/signals/pages';
import { type ScreenTrackingParams } from '@/tracking/pages';
import { trackPageDisplay } from '@/tracking/screens';

/** Reports each visit of a page that knows its own details; without a name nothing is reported. */
export const usePageDisplay = (
  screenName: string | undefined,
  params: ScreenTrackingParams = {},
): void => {
  // A document is often loaded again while its page is open. That alone is no second visit.
  const details = JSON.stringify(params);
  useFocusEffect(
    useCallback(() => {
      if (!screenName) return undefined;
      const report = (): void =>
        trackPageDisplay(screenName, JSON.parse(details) as ScreenTrackingParams);
      return whenArrived(report);
    }, [screenName, details]),
  );
};
