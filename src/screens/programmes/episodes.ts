import { useMemo } from 'react';
import {
  type DocumentList,
  useDocumentsByQueryQuery,
  useDocumentsBySendereiheQuery,
} from '@/api/lists';
import { type CDSDocument, CDSITunesTypeEnum, CDSMediaTypeEnum } from '@/api/model';
import { type FilterQuery } from '@/api/request';
import { audioIsValid } from '@/player/track';
import { useFirstRow } from '@/rows/useFirstRow';
import { useHasInetConnection } from '@/signals/connectivity';
import { useAppSelector } from '@/store/hooks';
import { getAllOfflineAudios, type OfflineAudioEntry } from '@/store/slices/favoritesSlice';

/** The tabs of a programme's page. */
export const Tabs = { AllEpisodes: 'allEpisodes', Trailer: 'trailer' } as const;
export type Tabs = (typeof Tabs)[keyof typeof Tabs];

const { EPISODE, BONUSMATERIAL, TRAILER } = CDSITunesTypeEnum;
const episodes: FilterQuery = { iTunesObjektTyp_s: `(${EPISODE} OR ${BONUSMATERIAL})` };
const trailers: FilterQuery = { iTunesObjektTyp_s: TRAILER };

/** Some programmes are stored as a series, others as the result of a query. */
const useList = (programme: CDSDocument | undefined, filterQuery: FilterQuery): DocumentList => {
  const { uuid, mediaType, labeledFilterDocumentsUuid } = programme ?? {};
  const isQuery = mediaType === CDSMediaTypeEnum.LabeledFilter;
  const found = useDocumentsByQueryQuery(labeledFilterDocumentsUuid, {
    enabled: isQuery,
    filterQuery,
  });
  const series = useDocumentsBySendereiheQuery(uuid, {
    enabled: mediaType === CDSMediaTypeEnum.SendereihenDoc,
    filterQuery,
  });
  return isQuery ? found : series;
};

/** Older downloads store their programme in another field. */
const isOfProgramme = ({ item }: OfflineAudioEntry, uuid: string): boolean =>
  [item.labeledFilterUuid, item.sophoraSendereiheUuid, item.labeledFilterDocumentsUuid].includes(
    uuid,
  );

/** Newest first, like the station's own list; the first one is offered as the newest episode. */
export const getDownloadedEpisodes = (
  downloads: readonly OfflineAudioEntry[],
  programmeUuid: string,
): CDSDocument[] =>
  downloads
    .filter((entry) => entry.meta.offlinePathAudio && isOfProgramme(entry, programmeUuid))
    .map(({ item }) => item)
    .sort((one, other) => (other.broadcastTime ?? 0) - (one.broadcastTime ?? 0));

/**
 * The episodes of a programme. Without a connection or an answer, only the listener's downloads.
 */
export const useEpisodes = (
  programmeUuid = '',
  programme?: CDSDocument,
  chosenTab: Tabs = Tabs.AllEpisodes,
) => {
  const isOnline = useHasInetConnection();
  // Both lists load at once, because the trailers' tab is only shown if there are any.
  const all = useList(programme, episodes);
  const previews = useList(programme, trailers);
  const hasTrailers = previews.data.length > 0;
  // The last trailer may be withdrawn while its tab is open; the tab then disappears.
  const activeTab = hasTrailers ? chosenTab : Tabs.AllEpisodes;
  const [list, other] = activeTab === Tabs.Trailer ? [previews, all] : [all, previews];
  const downloads = useAppSelector(getAllOfflineAudios);
  const data = useMemo(
    () =>
      isOnline && list.data.length > 0
        ? list.data.filter(audioIsValid)
        : getDownloadedEpisodes(downloads, programmeUuid),
    [isOnline, list.data, downloads, programmeUuid],
  );
  // Newer episodes may all have expired while older ones are still available.
  const isSearching = useFirstRow(isOnline ? list.data.length : 0, data.length, list);
  /** A retry should also reload the other tab. */
  const retryOther = async (): Promise<void> => {
    if (other.isError) await other.refetch();
  };
  return { list, data, isSearching, activeTab, hasTrailers, retryOther };
};
