/*
 * Passes both calls straight to `expo-store-review`, whose failures reach the caller.
 */
import { isAvailableAsync, requestReview } from 'expo-store-review';
import type { ReviewPrompt } from './types';

export const reviewPrompt: ReviewPrompt = {
  isAvailable: () => isAvailableAsync(),
  request: () => requestReview(),
};
