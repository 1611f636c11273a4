import { Platform, StyleSheet, View } from 'react-native';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { selectGeneralScreenA11yTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { innerFocusRing } from '@/theme/focusRing';
import { type StoryControl } from './useStory';

/**
 * The two halves of the picture as buttons, for keyboards and screen readers. A browser can't
 * detect a screen reader, so they are always there.
 */
export const StorySteps = ({ story }: { story: Pick<StoryControl, 'step'> }) => {
  const { previousStory, nextStory } = useAppSelector(selectGeneralScreenA11yTexts);
  if (Platform.OS !== 'web') return null;
  return (
    <View style={styles.halves}>
      <CustomTouchableOpacity
        accessibilityLabel={previousStory}
        accessibilityRole="button"
        onPress={() => story.step('back')}
        style={styles.half}
      />
      <CustomTouchableOpacity
        accessibilityLabel={nextStory}
        accessibilityRole="button"
        onPress={() => story.step('forward')}
        style={styles.half}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  // Touches and clicks reach the story below.
  halves: { ...StyleSheet.absoluteFill, flexDirection: 'row', pointerEvents: 'none' },
  half: { ...innerFocusRing, flex: 1, pointerEvents: 'none' },
});
