import { StyleSheet, View } from 'react-native';
import { PageToCome, useIsLate, type Waiting } from '@/components/lazily';
import { StoryCloseButton } from './StoryCloseButton';
import { useLeaveStory } from './useLeaveStory';

/** Shown while the code of the stories loads. Unlike other pages, they have no header to leave by. */
export const StoryCurtain: Waiting = (props) => {
  const leave = useLeaveStory();
  return (
    <View style={styles.page}>
      <PageToCome {...props} />
      {useIsLate() ? <StoryCloseButton onPress={leave} /> : null}
    </View>
  );
};

const styles = StyleSheet.create({ page: { flex: 1 } });
