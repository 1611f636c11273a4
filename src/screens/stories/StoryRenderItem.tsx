/*
 * Stacks the layers of one slide: the picture at the bottom, then text and controls, and on top a
 * covering element for screen readers. The parent's story control holds the state, such as pause
 * and open text, and the handlers here pass presses on to it. The active slide is raised above the
 * others, which stay mounted but hidden. In manual mode StoryA11y speaks for the whole slide, so
 * the content below it is hidden from assistive technology.
 */
import { voidPromise } from '@radio/toolkit';
import { Platform, StyleSheet, View } from 'react-native';
import { CDSContainsMediaTypeEnum } from '@/api/model';
import { shareStory } from '@/api/share';
import { type StorySlide } from '@/api/storySlides';
import { getA11yHiddenProps } from '@/components/a11y/utils';
import { Animated, FadeIn, FadeOut } from '@/platform/motion';
import { getSlideLabel, isPicture } from './slideLabel';
import { StoryA11y } from './StoryA11y';
import { StoryBody } from './StoryBody';
import { StoryControls } from './StoryControls';
import { StoryImageBackground } from './StoryImageBackground';
import { StoryPulse } from './StoryPulse';
import { SHADE_MS } from './storySizes';
import { useCDSLink } from './useCDSLink';
import { type StoryControl } from './useStory';

type StoryRenderItemProps = {
  slide: StorySlide;
  /**
   * Counts from 0, so the last slide has the index count - 1.
   */
  index: number;
  count: number;
  /** The other slides wait below, with their pictures and texts already drawn. */
  isActive: boolean;
  /**
   * The text, the controls and the screen-reader layer act on this same object, so they agree on
   * whether the story is paused.
   */
  story: StoryControl;
  /**
   * Goes to StoryA11y alone, so this component closes nothing in the other modes.
   */
  onClose: () => void;
};

/** One slide: picture, text, link and buttons. */
export const StoryRenderItem = (props: StoryRenderItemProps) => {
  const { slide, index, count, isActive, story, onClose } = props;
  // The empty default keeps the title a string for shareStory.
  const { media, storyTitle = '', shareLink } = slide;
  // Undefined for a slide without a link. The teaser arrives later: StoryBody gets no label before
  // that, while StoryA11y gets its link action as soon as the slide has a link.
  const link = useCDSLink(slide.cta);
  // The open state belongs to the story, not to a slide. Without the check for the active slide,
  // the waiting ones would open their texts as well.
  const isExpanded = isActive && story.isBodyExpanded;
  // Decides on the play button and, for the active slide, on the waves. A slide without a media
  // type counts as a picture and has no sound.
  const hasSound =
    media.mediaType === CDSContainsMediaTypeEnum.Audio ||
    media.mediaType === CDSContainsMediaTypeEnum.Video;
  const share = (): void => shareStory(shareLink, storyTitle);
  const follow = (): void => {
    // StoryBody gets this handler even if there is no link, hence the check.
    if (link) voidPromise(link.handleClick());
  };
  return (
    <View
      {...getA11yHiddenProps(!isActive)}
      style={[styles.slide, isActive ? styles.active : null]}
      testID={isActive ? 'story-slide' : undefined}
    >
      <StoryImageBackground
        src={isPicture(media) ? media.url : media.playerImageUrl}
        // Otherwise the label of the whole slide includes it.
        alt={story.isManual ? '' : media.altText}
      />
      <View
        {...getA11yHiddenProps(!isActive || story.isManual)}
        style={[styles.content, isActive ? null : styles.waiting]}
      >
        {isExpanded ? (
          <Animated.View
            entering={FadeIn.duration(SHADE_MS)}
            exiting={FadeOut.duration(SHADE_MS)}
            style={styles.shade}
          />
        ) : null}
        {hasSound && isActive ? <StoryPulse /> : null}
        <StoryBody
          htmlBody={slide.htmlBody}
          isExpanded={isExpanded}
          onExpand={story.expandBody}
          ctaLabel={link?.teaser && slide.cta?.paragraphAttributes?.linkText}
          onPressCta={follow}
        />
        <StoryControls
          hasSound={hasSound}
          isPaused={story.isPaused}
          onPressPlayPause={() => story.setPaused(!story.isPaused)}
          onPressShare={share}
        />
      </View>
      {isActive && story.isManual ? (
        <StoryA11y
          slide={slide}
          a11yText={getSlideLabel(slide, index, count)}
          isFirstSlide={index === 0}
          isLastSlide={index === count - 1}
          increaseActiveItemIndex={story.increaseActiveItemIndex}
          decreaseActiveItemIndex={story.decreaseActiveItemIndex}
          onClose={onClose}
          onPressShare={share}
          onPressCta={link && follow}
        />
      ) : null}
    </View>
  );
};

/**
 * With box-none, the slide and its content take no touches themselves, but their children still
 * do. The shade takes none at all, so darkening the picture doesn't block what lies below.
 */
const styles = StyleSheet.create({
  slide: { ...StyleSheet.absoluteFill, backgroundColor: 'black', pointerEvents: 'box-none' },
  active: { zIndex: 1 },
  content: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    pointerEvents: 'box-none',
  },
  // Drawn so that it can be measured, but unreachable for the keyboard.
  waiting: Platform.select<object>({ web: { visibility: 'hidden' }, default: { opacity: 0 } }),
  shade: { ...StyleSheet.absoluteFill, backgroundColor: '#00000099', pointerEvents: 'none' },
});
