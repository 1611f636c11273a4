import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { refetchRowsWith } from '@/api/discover';

const FRESH_MS = 30_000;

/**
 * Goals fall and matches end while the listener looks: the row of the leagues is fetched anew as
 * long as they are open and on screen. Gives the time that what is shown is of.
 */
export const useFreshResults = (uuid = ''): number => {
  const [opened] = useState(Date.now);
  const { data = 0 } = useQuery({
    queryKey: ['footballResults', uuid],
    queryFn: async () => {
      await refetchRowsWith(uuid);
      return Date.now();
    },
    enabled: useIsFocused(),
    staleTime: FRESH_MS,
    refetchInterval: FRESH_MS,
  });
  return Math.max(data, opened);
};
