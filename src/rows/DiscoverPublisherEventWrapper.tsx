/*
 * While mounted, passes the latest visible rows and the latest visible teasers together to the
 * tracking.
 */
import { useEffect } from 'react';
import { combineLatest } from 'rxjs';
import { selectDiscoverScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import {
  HorizontalListViewable$,
  trackVisibleTeasers,
  VerticalListViewable$,
} from '@/tracking/impressions';

/** Draws nothing; counts the teasers that the listener gets to see on the discover page. */
export const DiscoverPublisherEventWrapper = (): null => {
  const { tracking_noCategory: noCategory } = useAppSelector(selectDiscoverScreenTexts);
  useEffect(() => {
    // combineLatest waits until both streams have a value, then emits on each change of either
    // one, paired with the other's last value.
    const subscription = combineLatest([VerticalListViewable$, HorizontalListViewable$]).subscribe(
      ([rows, teasers]) => trackVisibleTeasers(rows, teasers, noCategory),
    );
    // Ends the old subscription before a changed noCategory starts a new one.
    return () => subscription.unsubscribe();
  }, [noCategory]);
  return null;
};
