/*
 * Draws the card of a video that is running live. The card and its button take separate paths: a
 * tap uses the handler for opening, the button brings its own props from the hook for playing. The
 * spoken label is shared with recorded videos; a duration isn't passed.
 */
import { useOpenVideo } from '@/teasers/actions/useOpenVideo';
import { useVideoPress } from '@/teasers/actions/useVideoPress';
import { TeaserTemplate } from '@/teasers/layouts/TeaserTemplate';
import { TeaserDotMenuNG } from '@/teasers/parts/TeaserDotMenuNG';
import { type MediaTypeProviderProps } from '@/teasers/types';
import { getTextSubTitle } from '@/teasers/parts/textSubTitle';
import { getVideoLabel } from './MediaTypeVideoProvider';

/** A live video. */
export const MediaTypeVideoLiveProvider = (props: MediaTypeProviderProps) => {
  const { item } = props;
  const open = useOpenVideo(props);
  // Only the button's props are used here, unlike on the card of a recorded video, which also
  // hands the press to the screen reader.
  const video = useVideoPress(item);
  return (
    <TeaserTemplate
      a11yTeaserPress={{ accessibilityRole: 'link', accessibilityLabel: getVideoLabel(props) }}
      buttonBottomRightProps={video.button}
      buttonTopRightComponent={(look) => <TeaserDotMenuNG item={item} {...look} />}
      handleTeaserPress={open}
      isLive
      subTitle={getTextSubTitle(props)}
      teaser={props}
    />
  );
};
