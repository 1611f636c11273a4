import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { refetchRowsWith } from '@/api/sections';

const FRESH_MS = 30_000;

/**
 * Scores change while the listener watches, so the leagues' row is reloaded while they are open and
 * on screen. Returns the time of the latest data.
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
