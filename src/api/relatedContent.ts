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
 * The related documents that the editors have chosen. If there are none: other episodes for an
 * audio, and the station's recommended videos for a video.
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
