import { useNavigation, useRoute } from '@react-navigation/native';
import { type CDSDocument, CDSMediaTypeEnum } from '@/api/model';
import { shareTeaser } from '@/api/share';
import { type A11yActionItem, makeActionSet, type OpenRecord } from '@/components/a11y/actionSet';
import { type A11yActionSet } from '@/components/a11y/utils';
import { selectActionSheetScreenTexts } from '@/config/screenSelectors';
import { playTeaser } from '@/player/facade';
import { useTrackIsPlaying } from '@/player/hooks';
import { refuseStart } from '@/player/startRule';
import { audioIsValid } from '@/player/track';
import { videoIsValid } from '@/player/videoData';
import { type DetailParams } from '@/signals/routes';
import { useAppSelector } from '@/store/hooks';
import { isAudioDownloaded } from '@/store/slices/favoritesSlice';

const OPEN_TEASER: OpenRecord = { label: 'Beitrag öffnen' };

type DetailNavigation = {
  navigate: <Name extends keyof DetailParams>(name: Name, params: DetailParams[Name]) => void;
};

export const useDetailNavigation = (): DetailNavigation =>
  useNavigation() as unknown as DetailNavigation;

/** "Play" or "pause" of an audio or a stream; with playback blocked it says why. */
const usePlayAction = (item: CDSDocument): A11yActionItem => {
  const { playAudioLabel, pauseAudioLabel } = useAppSelector(selectActionSheetScreenTexts);
  const isPlaying = useTrackIsPlaying(item.uuid);
  const availableOffline = useAppSelector((state) => isAudioDownloaded(state, item.uuid ?? ''));
  return {
    id: 'play',
    label: isPlaying ? pauseAudioLabel : playAudioLabel,
    handle: () => (refuseStart({ id: item.uuid, availableOffline }) ? undefined : playTeaser(item)),
  };
};

const shareAudio = (item: CDSDocument, suffix: string) => () =>
  shareTeaser(item.shareLink ?? '', item.audioTitle ?? item.title ?? '', suffix);

/** Audio teasers of lists and programme pages; the flag offers the programme on every route. */
export const useA11yAudioTeaserActions = (
  item: CDSDocument,
  hasProgrammeLink: boolean,
  open: OpenRecord = OPEN_TEASER,
): A11yActionSet => {
  const texts = useAppSelector(selectActionSheetScreenTexts);
  const navigation = useDetailNavigation();
  const route = useRoute().name;
  const play = usePlayAction(item);
  const isValid = audioIsValid(item);
  const { labeledFilterUuid, mediaType, shareLink } = item;
  const isProgrammeRoute = hasProgrammeLink || route === 'Discover' || route === 'AudioFav';
  const share = shareAudio(item, item.programme?.title ?? '');

  return makeActionSet(
    [
      isValid && play,
      isProgrammeRoute &&
        item.isSubscribable === true && {
          id: 'podcast',
          label: texts.allPodcasts,
          handle: () => {
            if (labeledFilterUuid) {
              navigation.navigate('SendungDetail', { itemUUID: labeledFilterUuid });
            }
          },
        },
      !!shareLink &&
        isValid &&
        mediaType === CDSMediaTypeEnum.Audio && {
          id: 'shareAudio',
          label: texts.shareAudioLabel,
          handle: share,
        },
      !!shareLink &&
        mediaType === CDSMediaTypeEnum.Video && {
          id: 'shareVideo',
          label: texts.shareVideoLabel,
          handle: share,
        },
      { id: 'active', label: open.label, handle: open.action },
    ],
    open.action,
  );
};

/** Teasers of streams that run for a while only. */
export const useA11yTemporaryStreamTeaserActions = (
  item: CDSDocument,
  open: Pick<OpenRecord, 'action'>,
): A11yActionSet => {
  const { shareAudioLabel } = useAppSelector(selectActionSheetScreenTexts);
  const play = usePlayAction(item);
  const isValid = audioIsValid(item);
  const isShared = isValid && !!item.shareLink && item.mediaType === CDSMediaTypeEnum.Audio;
  return makeActionSet(
    [
      isValid && play,
      isShared && {
        id: 'shareAudio',
        label: shareAudioLabel,
        handle: shareAudio(item, 'Livestream'),
      },
    ],
    open.action,
  );
};

export const useA11yVideoTeaserActions = (
  item: CDSDocument,
  play: () => unknown,
  open: OpenRecord = OPEN_TEASER,
): A11yActionSet => {
  const isValid = videoIsValid(item);
  const { shareLink, title = '', programme } = item;
  return makeActionSet(
    [
      isValid && {
        id: 'play',
        label: 'Video abspielen',
        handle: () => (refuseStart() ? undefined : play()),
      },
      isValid &&
        !!shareLink && {
          id: 'share',
          label: 'Video teilen',
          handle: () => shareTeaser(shareLink, title, programme?.title ?? '', false),
        },
      { id: 'active', label: open.label, handle: open.action },
    ],
    open.action,
  );
};

export const useA11yPodcastTeaserActions = (
  subscribe: () => unknown,
  open?: () => unknown,
): A11yActionSet =>
  makeActionSet(
    [
      { id: 'subscribe', label: 'Podcast abonnieren', handle: subscribe },
      { id: 'active', label: 'Podcast öffnen', handle: open },
    ],
    open,
  );

export const useA11yStoryTeaserActions = (open: () => unknown): A11yActionSet =>
  makeActionSet([{ id: 'active', label: 'Story öffnen', handle: open }], open);
