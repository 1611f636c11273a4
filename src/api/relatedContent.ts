import { getEbboConfig } from '@/config/getters';
import {
  type DocumentList,
  useDocumentsByQueryQuery,
  useDocumentsBySendereiheQuery,
  useRelatedDocumentsByIdQuery,
} from './lists';
import { type CDSDocument, CDSMediaTypeEnum } from './model';

const PODCASTS = { qrxPodcast_b: true };

/**
 * What goes with a document: what the editors have put beside it; without that an audio's other
 * episodes, or the videos that the station recommends.
 */
export const useRelatedContent = (item: CDSDocument): DocumentList => {
  const isVideo = item.mediaType === CDSMediaTypeEnum.Video;
  const hasRelated = Boolean(item.relatedContentUrl);
  const related = useRelatedDocumentsByIdQuery(item.uuid, { enabled: hasRelated });
  const needsOthers = !hasRelated || (!related.isLoading && related.data.length === 0);
  const episodes = useDocumentsBySendereiheQuery(item.sophoraSendereiheUuid, {
    enabled: needsOthers && !isVideo,
    filterQuery: PODCASTS,
  });
  const recommended = useDocumentsByQueryQuery(
    getEbboConfig().recommendationConfiguration.recommendationVideoLabeledFilterUUID,
    { enabled: needsOthers && isVideo },
  );
  if (!needsOthers) return related;
  return isVideo ? recommended : episodes;
};
