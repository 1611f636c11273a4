/*
 * Counts the starts of the current app version in the store and requests a review once the count
 * has reached a configured number. A caller of the hook can also bring the request forward. Both
 * ways raise the count past that number, which keeps the other from asking again while the number
 * stays the same.
 */
import { sentryHelper, voidPromise } from '@radio/toolkit';
import { useEffect } from 'react';
import { getEbboConfig } from '@/config/getters';
import { deviceFacts } from '@/platform/deviceFacts';
import { reviewPrompt } from '@/platform/reviewPrompt';
import { setInAppReview } from '@/store/slices/globalSettingsSlice';
import { store } from '@/store/store';

const requestReview = async (): Promise<void> => {
  try {
    if (await reviewPrompt.isAvailable()) await reviewPrompt.request();
  } catch (error) {
    sentryHelper.addBreadcrumbInfo({
      category: 'inAppReview',
      message: 'InApp Review Error',
      data: { ...(error as object) },
      level: 'info',
    });
  }
};

const getReviewConfig = () => getEbboConfig().inAppReviewConfiguration;

const getReview = () => store.getState().globalSettings.inAppReview;

const setCount = (loadCount: number): void => {
  store.dispatch(setInAppReview({ ...getReview(), loadCount }));
};

/**
 * With a number of 3, the first start of a version stores 1, the next two store 2 and 3, and the
 * fourth stores 4 and asks. After that 3 >= 4 fails, so nothing more is counted.
 */
const initInAppReview = (): void => {
  const { active, askForReviewCount } = getReviewConfig();
  const { version, loadCount } = getReview();
  if (!active) return;
  if (version !== deviceFacts.appVersion) {
    store.dispatch(setInAppReview({ version: deviceFacts.appVersion, loadCount: 1 }));
  } else if (askForReviewCount >= loadCount) {
    setCount(loadCount + 1);
    if (askForReviewCount === loadCount) voidPromise(requestReview());
  }
};

const forceRequestInAppReview = (): void => {
  const { active, askForReviewCount } = getReviewConfig();
  if (!active || getReview().loadCount >= askForReviewCount) return;
  // One above the number, as after a request at a start, so later starts don't ask again.
  setCount(askForReviewCount + 1);
  voidPromise(requestReview());
};

/** Asks for a store review at a configured start of a version, or after a fully heard audio. */
export const useInAppReview = ({ shouldInitReview }: { shouldInitReview: boolean }) => {
  useEffect(() => {
    if (shouldInitReview) initInAppReview();
  }, [shouldInitReview]);
  return { initInAppReview, forceRequestInAppReview };
};
