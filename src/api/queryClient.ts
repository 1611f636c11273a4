import { QueryClient } from '@tanstack/react-query';
import { isGone } from './isGone';

/**
 * Offline requests fail at once, so that start-up continues and screens can show the error. Back
 * online, visible data is reloaded. No retries, because a time-out already takes ten seconds.
 */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      networkMode: 'offlineFirst',
      retry: false,
      staleTime: 60_000,
      gcTime: 30 * 60_000,
    },
    // Without a connection a press fails at once. Waiting for one, it would surprise the listener
    // later, and be lost with the app.
    mutations: { networkMode: 'always' },
  },
});

/** After the clock was set back, earlier answers seem new; they would stay in use for hours. */
export const outdateFutureAnswers = (): Promise<void> =>
  queryClient.invalidateQueries({
    predicate: ({ state }) => state.dataUpdatedAt > Date.now(),
    refetchType: 'none',
  });

/** Whoever comes back to a page later must not find its old failure. */
export const retryFailures = (): Promise<void> =>
  queryClient.refetchQueries({
    type: 'active',
    predicate: ({ state: { status, data, error } }) =>
      status === 'error' && data === undefined && !isGone(error),
  });
