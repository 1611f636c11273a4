/*
 * Lets its children scroll in an area that ends where the keyboard begins.
 */
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useKeyboard } from '@/components/layout/layout';
import { RING_ROOM } from '@/theme/focusRing';

/** Shows what a search has to say in the room that the keyboard leaves. */
export const AboveKeyboard = ({ children }: { children: ReactNode }) => {
  const { visible, height } = useKeyboard();
  return (
    <View style={[styles.room, { paddingBottom: visible ? height : 0 }]}>
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        {children}
      </ScrollView>
    </View>
  );
};

/**
 * Negative margin and equal padding cancel out: the content keeps its place, while the edge that
 * clips it lies RING_ROOM further out.
 */
const styles = StyleSheet.create({
  room: { flex: 1, marginHorizontal: -RING_ROOM },
  content: { flexGrow: 1, paddingHorizontal: RING_ROOM },
});
