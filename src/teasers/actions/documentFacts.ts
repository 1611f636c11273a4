import { type CDSDocument, CDSMediaTypeEnum, CDSStreamTypeEnum } from '@/api/model';
import { isStationStream } from '@/player/radio/streams';
import { useAudioIsValid } from '@/player/media/validity';
import { useAppSelector } from '@/store/hooks';
import {
  isAudioDownloaded,
  isAudioFavorite,
  isSendungFavorite,
} from '@/store/slices/favoritesSlice';
import { isStreamTeaser } from '@/teasers/dispatch';
import { useTrackActivity } from './trackActivity';

/** What decides which actions a document has, and what they are called. */
export type DocumentFacts = {
  item: CDSDocument;
  /** The track's id in the player: the document's uuid, or that of the station's own stream. */
  trackId: string;
  isAudio: boolean;
  isVideo: boolean;
  isLive: boolean;
  /** Needs the programme's uuid: otherwise the document itself would be followed. */
  isSubscribable: boolean;
  /** False if the document has expired. */
  isValid: boolean;
  isFavoriteAudio: boolean;
  isAudioDownloaded: boolean;
  /** True if its programme is followed. */
  isProgrammSubscribed: boolean;
  isPlaying: boolean;
};

export const useDocumentFacts = (item: CDSDocument): DocumentFacts => {
  const { uuid = '', mediaType, streamType, labeledFilterUuid = '' } = item;
  const isOwnStream = isStreamTeaser(item) && isStationStream(uuid);
  const trackId = isOwnStream ? `${streamType}-${uuid}` : uuid;
  return {
    item,
    trackId,
    isAudio: mediaType === CDSMediaTypeEnum.Audio,
    isVideo: mediaType === CDSMediaTypeEnum.Video,
    isLive: streamType === CDSStreamTypeEnum.Live,
    isSubscribable: Boolean(item.isSubscribable && labeledFilterUuid),
    isValid: useAudioIsValid(item),
    isFavoriteAudio: useAppSelector((state) => isAudioFavorite(state, uuid)),
    isAudioDownloaded: useAppSelector((state) => isAudioDownloaded(state, uuid)),
    isProgrammSubscribed: useAppSelector((state) => isSendungFavorite(state, labeledFilterUuid)),
    isPlaying: useTrackActivity(trackId).isPlaying,
  };
};
