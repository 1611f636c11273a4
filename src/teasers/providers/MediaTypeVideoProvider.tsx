/*
 * Draws the card of a recorded video, with its duration and a preview picture. Opening and playing
 * are two separate handlers: the tap gets the first, the button the second, and the screen
 * reader's actions are given both. The function for the spoken label is exported because the card
 * for live videos uses it too.
 */
import { secondsToString } from '@/player/track';
import { getVideoPreviewImageUrl } from '@/player/media/videoData';
import { useA11yVideoTeaserActions } from '@/teasers/actions/screenReaderActions';
import { useOpenVideo } from '@/teasers/actions/useOpenVideo';
import { useVideoPress } from '@/teasers/actions/useVideoPress';
import { TeaserTemplate } from '@/teasers/layouts/TeaserTemplate';
import { useCopyTeaser } from '@/teasers/parts/copyTeaser';
import { durationForMediaInSeconds } from '@/teasers/parts/duration';
import { getPositionText } from '@/teasers/parts/positionText';
import { getSearchSubTitle } from '@/teasers/parts/searchSubTitle';
import { TeaserDotMenuNG } from '@/teasers/parts/TeaserDotMenuNG';
import { type MediaTypeProviderProps, TeaserTypeEnum } from '@/teasers/types';

/** In most layouts a video's picture leaves no room for a second line. */
const getVideoSubTitle = ({
  item,
  teaserType,
  hideSubTitle,
}: MediaTypeProviderProps): string | undefined => {
  // Checked first, so that it holds in a search and in the normal layout too.
  if (hideSubTitle) return undefined;
  if (teaserType === TeaserTypeEnum.TEASER_NORMAL) return item.programmeName;
  // A search names the kind of content instead of the programme; the remaining layouts get no
  // line.
  return teaserType === TeaserTypeEnum.TEASER_SEARCH ? getSearchSubTitle('Video', item) : undefined;
};

/** Needed because screen readers can't reach the card's own texts. */
export const getVideoLabel = ({ item, index, itemLength }: MediaTypeProviderProps): string =>
  `${getPositionText(index, itemLength)}, Video, ${item.title ?? ''}`;

/** A recorded video: opens its page, and its button plays it above the whole app. */
export const MediaTypeVideoProvider = (props: MediaTypeProviderProps) => {
  const { item } = props;
  const open = useOpenVideo(props);
  const copy = useCopyTeaser(item);
  const video = useVideoPress(item);
  // Passes on the button's press as well, so that playing can be offered as an action on the card
  // itself.
  const actions = useA11yVideoTeaserActions(item, video.press, { action: open });
  // The label of a video without a title ends after "Video, ", since the missing title is read as
  // an empty string. The duration and the picture are both worked out from the item on each
  // drawing.
  return (
    <TeaserTemplate
      a11yTeaserPress={{
        ...actions,
        accessibilityRole: 'link',
        accessibilityLabel: getVideoLabel(props),
      }}
      buttonBottomRightProps={video.button}
      buttonTopRightComponent={(look) => <TeaserDotMenuNG item={item} {...look} />}
      dateTimeDuration={secondsToString(durationForMediaInSeconds(item), false, true)}
      handleTeaserLongPress={copy}
      handleTeaserPress={open}
      subTitle={getVideoSubTitle(props)}
      teaser={props}
      thumbnail={getVideoPreviewImageUrl(item)}
    />
  );
};
