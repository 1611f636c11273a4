import { getTeaserImageLastModified, getTeaserImageUrl } from '@/api/images';
import { useOpenVideo } from '@/teasers/actions/useOpenVideo';
import { useVideoPress } from '@/teasers/actions/useVideoPress';
import { TeaserTemplate } from '@/teasers/layouts/TeaserTemplate';
import { TeaserDotMenuNG } from '@/teasers/parts/TeaserDotMenuNG';
import { type MediaTypeProviderProps } from '@/teasers/types';
import { getTextSubTitle } from '@/teasers/parts/textSubTitle';
import { getVideoLabel } from './MediaTypeVideoProvider';

/** A live video. */
export const MediaTypeVideoLiveProvider = (props: MediaTypeProviderProps) => {
  const { item, index, teaserType } = props;
  const open = useOpenVideo(props);
  const video = useVideoPress(item);
  return (
    <TeaserTemplate
      a11yTeaserPress={{ accessibilityRole: 'link', accessibilityLabel: getVideoLabel(props) }}
      bubbleProps={props.bubbleProps}
      buttonBottomRightProps={video.button}
      buttonTopRightComponent={(look) => <TeaserDotMenuNG item={item} {...look} />}
      handleTeaserPress={open}
      index={index}
      isLive
      isSingleTeaser={props.isSingleTeaser}
      subTitle={getTextSubTitle(props)}
      teaserImageLastModified={getTeaserImageLastModified(item)}
      teaserType={teaserType}
      thumbnail={getTeaserImageUrl(item)}
      title={item.title}
      uuid={item.uuid}
    />
  );
};
