import { LinearGradient } from 'expo-linear-gradient';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { type StorySlide } from '@/api/storySlides';
import { StoryCloseButton } from './StoryCloseButton';
import { StoryProgress } from './StoryProgress';
import { StoryRenderItem } from './StoryRenderItem';
import { StorySteps } from './StorySteps';
import { useArrowKeys } from './useArrowKeys';
import { useStory } from './useStory';
import { useStoryGestures } from './useStoryGestures';
import { type StoryLayer } from './useStoryLayer';

type StoryProps = { slides: readonly StorySlide[]; layer: StoryLayer };

/** The slides of a story, one at a time. */
export const Story = ({ slides, layer }: StoryProps) => {
  const story = useStory(slides, layer.close);
  const { width } = useWindowDimensions();
  const gestures = useStoryGestures({
    canPull: !story.isBodyExpanded && !story.isManual,
    // The window's middle counts, because the story is always centred.
    onTap: (x) => story.step(x < width / 2 ? 'back' : 'forward'),
    onHold: story.hold,
    onPull: layer.pull,
    onLetGo: layer.letGo,
  });
  // The arrow keys belong to what covers the story.
  useArrowKeys(story.isAway ? undefined : story.step);
  return (
    <View {...gestures} ref={story.area} style={styles.story}>
      {slides.map((slide, index) =>
        // The neighbouring slides load in advance.
        Math.abs(index - story.activeItemIndex) <= 1 ? (
          <StoryRenderItem
            // A story may contain the same picture twice.
            key={index}
            slide={slide}
            index={index}
            count={slides.length}
            isActive={index === story.activeItemIndex}
            story={story}
            onClose={layer.close}
          />
        ) : null,
      )}
      <View style={styles.top}>
        <LinearGradient colors={['#0000008F', '#00000000']} style={styles.shade} />
        <StoryProgress length={slides.length} position={story.position} />
        {story.isManual ? null : (
          <>
            <StorySteps story={story} />
            <StoryCloseButton onPress={layer.close} />
          </>
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  story: {
    ...StyleSheet.absoluteFill,
    // Otherwise a browser would scroll the page or select its text under the finger.
    ...Platform.select<object>({ web: { touchAction: 'none', userSelect: 'none' } }),
  },
  shade: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 123,
    pointerEvents: 'none',
  },
  // Above the current slide, which is above its neighbours.
  top: { ...StyleSheet.absoluteFill, zIndex: 2, pointerEvents: 'box-none' },
});
