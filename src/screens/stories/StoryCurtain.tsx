import { StyleSheet, View } from 'react-native';
import { useIsLate } from '@/components/controls/useIsLate';
import { PageToCome, type Waiting } from '@/components/lazily';
import { useTheme } from '@/theme/theme';
import { StoryCloseButton } from './StoryCloseButton';
import { useLeaveStory } from './useLeaveStory';

/** Shown while the code of the stories loads. Unlike other pages, they have no header to leave by. */
export const StoryCurtain: Waiting = (props) => {
  const leave = useLeaveStory();
  const backgroundColor = useTheme().colors.appBackground;
  // Until then, the page below stays in sight.
  const isDrawn = useIsLate() || props.hasFailed;
  return (
    <View style={[styles.page, isDrawn ? { backgroundColor } : null]}>
      <PageToCome {...props} />
      {isDrawn ? <StoryCloseButton onPress={leave} /> : null}
    </View>
  );
};

const styles = StyleSheet.create({ page: { flex: 1 } });
