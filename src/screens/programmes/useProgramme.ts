import { voidPromise } from '@radio/toolkit';
import { useState } from 'react';
import { useDocumentByUUIDQuery } from '@/api/documents';
import { findKnownDocument } from '@/api/knownDocument';
import { useHasInetConnection } from '@/signals/connectivity';
import { Tabs, useEpisodes } from './episodes';

/** A programme with the episodes of the chosen tab, and the ways to load them again. */
export const useProgramme = (uuid?: string) => {
  const [chosenTab, chooseTab] = useState<Tabs>(Tabs.AllEpisodes);
  const [isRefreshing, setRefreshing] = useState(false);
  const isOnline = useHasInetConnection();
  const programme = useDocumentByUUIDQuery(uuid, {
    // The episodes then load at the same time as the programme.
    initialData: () => findKnownDocument(uuid ?? ''),
    initialDataUpdatedAt: 0,
  });
  const item = programme.data;
  const { list, retryOther, ...episodes } = useEpisodes(uuid, item, chosenTab);

  const retry = (): void =>
    voidPromise(
      Promise.all([
        programme.isError ? programme.refetch() : null,
        // Without the programme, its episodes can't be requested yet.
        ...(item ? [list.refetch(), retryOther()] : []),
      ]),
    );
  const refresh = async (): Promise<void> => {
    setRefreshing(true);
    await (item ? Promise.all([list.refresh(), retryOther()]) : programme.refetch());
    setRefreshing(false);
  };

  return {
    ...episodes,
    item,
    pages: isOnline ? list : undefined,
    isOnline,
    isLoading: isOnline && (programme.isLoading || list.isLoading),
    // A card may open the page without naming a programme.
    hasFailed: !uuid || programme.isError || list.isError,
    isRefreshing,
    chooseTab,
    retry,
    refresh,
  };
};
