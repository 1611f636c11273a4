/*
 * Gives both buttons the same document and size. `TeaserOfflineInfo` draws nothing unless the
 * current navigator has the route `AudioFav`, which leaves the play button alone in the row.
 */
import { type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { TeaserOfflineInfo } from './TeaserOfflineInfo';
import { TeaserPlayButtonNG } from './TeaserPlayButtonNG';

/** Download and play button side by side. */
export const TeaserAudioButtons = (props: ComponentProps<typeof TeaserPlayButtonNG>) => (
  <View style={styles.row}>
    <TeaserOfflineInfo item={props.item} size={props.size} />
    <TeaserPlayButtonNG {...props} />
  </View>
);

/**
 * `box-none` lets a touch between the buttons through to the card's pressable area.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', pointerEvents: 'box-none' },
});
