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
  isSubscribable: boolean;
  /** False when its time is over. */
  isValid: boolean;
  isFavorite: boolean;
  isDownloaded: boolean;
  /** Its programme is. */
  isSubscribed: boolean;
  isPlaying: boolean;
};

/** Under which the programme of a document is followed. */
export const getProgrammeKey = ({ isSubscribable, labeledFilterUuid, uuid = '' }: CDSDocument) =>
  (isSubscribable && labeledFilterUuid) || uuid;

export const useDocumentFacts = (item: CDSDocument): DocumentFacts => {
  const { uuid = '', mediaType, streamType, isSubscribable = false } = item;
  return {
    item,
    isAudio: mediaType === CDSMediaTypeEnum.Audio,
    isVideo: mediaType === CDSMediaTypeEnum.Video,
    isLive: streamType === CDSStreamTypeEnum.Live,
    isSubscribable,
    isValid: audioIsValid(item),
    isFavorite: useAppSelector((state) => isAudioFavorite(state, uuid)),
    isDownloaded: useAppSelector((state) => isAudioDownloaded(state, uuid)),
    isSubscribed: useAppSelector((state) => isSendungFavorite(state, getProgrammeKey(item))),
    isPlaying: useTrackActivity(uuid).isPlaying,
  };
};
