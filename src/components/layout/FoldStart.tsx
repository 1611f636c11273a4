import { type ComponentRef, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

type Start = ComponentRef<typeof View>;

/** Marks the start of what the listener closes by a button at its end. */
export const FoldStart = ({ ref }: { ref: Ref<Start> }) => <View ref={ref} style={styles.start} />;

/**
 * Scrolls back to the start if it lies above the screen. Otherwise the listener would be left
 * further down the page. Only browsers can scroll to a view without knowing its list.
 */
export const showStart = (start: Start | null): void =>
  (start as unknown as Partial<Element> | null)?.scrollIntoView?.({ block: 'nearest' });

const styles = StyleSheet.create({ start: { position: 'absolute', top: 0 } });
