import { QueryClient } from '@tanstack/react-query';

/**
 * Requests fail at once when offline, so that start-up goes on and screens can say so; coming
 * back online fetches what is on show. Nothing is repeated: a time-out already takes ten seconds.
 */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      networkMode: 'offlineFirst',
      retry: false,
      staleTime: 60_000,
      gcTime: 30 * 60_000,
    },
  },
});
