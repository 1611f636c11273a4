import { voidPromise } from '@radio/toolkit';
import { useState } from 'react';
import { useDocumentByUUIDQuery } from '@/api/documents';
import { isGone } from '@/api/isGone';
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

  // Known only from a list, the programme may not say yet where its episodes are.
  const isIncomplete = programme.isFetching && programme.dataUpdatedAt === 0;
  const hasAnswer = list.isSuccess || list.isError;
  // What is listed after a failure are downloads: they stay while the app asks again.
  const hasDownloads =
    programme.errorUpdateCount + list.errorUpdateCount > 0 && episodes.data.length > 0;
  // A card may open the page without naming a programme.
  const isMissing = !uuid || isGone(programme.error);

  const reload = (reloadList: () => Promise<void>) =>
    Promise.all([programme.isError ? programme.refetch() : null, reloadList(), retryOther()]);
  const retry = (): void => voidPromise(reload(list.refetch));
  const refresh = async (): Promise<void> => {
    setRefreshing(true);
    await reload(list.refresh);
    setRefreshing(false);
  };

  return {
    ...episodes,
    item,
    pages: isOnline ? list : undefined,
    isOnline,
    isLoading:
      isOnline &&
      !hasDownloads &&
      (programme.isLoading || list.isLoading || (isIncomplete && !hasAnswer)),
    isMissing,
    hasFailed: programme.isError || list.isError,
    isRefreshing,
    chooseTab,
    retry,
    refresh,
  };
};
