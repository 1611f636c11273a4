import { type CDSDocument, CDSMediaTypeEnum, CDSStreamTypeEnum } from '@/api/model';
import { audioIsValid } from '@/player/track';
import { useAppSelector } from '@/store/hooks';
import {
  isAudioDownloaded,
  isAudioFavorite,
  isSendungFavorite,
} from '@/store/slices/favoritesSlice';
import { useTrackActivity } from './trackActivity';

/** What decides which actions a document has, and what they are called. */
export type DocumentFacts = {
  item: CDSDocument;
  isAudio: boolean;
  isVideo: boolean;
  isLive: boolean;
  /** Its programme can be followed: without that one's uuid, the document's would be. */
  isSubscribable: boolean;
  /** False when its time is over. */
  isValid: boolean;
  isFavorite: boolean;
  isDownloaded: boolean;
  /** Its programme is. */
  isSubscribed: boolean;
  isPlaying: boolean;
};

export const useDocumentFacts = (item: CDSDocument): DocumentFacts => {
  const { uuid = '', mediaType, streamType, labeledFilterUuid = '' } = item;
  return {
    item,
    isAudio: mediaType === CDSMediaTypeEnum.Audio,
    isVideo: mediaType === CDSMediaTypeEnum.Video,
    isLive: streamType === CDSStreamTypeEnum.Live,
    isSubscribable: Boolean(item.isSubscribable && labeledFilterUuid),
    isValid: audioIsValid(item),
    isFavorite: useAppSelector((state) => isAudioFavorite(state, uuid)),
    isDownloaded: useAppSelector((state) => isAudioDownloaded(state, uuid)),
    isSubscribed: useAppSelector((state) => isSendungFavorite(state, labeledFilterUuid)),
    isPlaying: useTrackActivity(uuid).isPlaying,
  };
};
