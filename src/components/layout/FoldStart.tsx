import { type ComponentRef, type Ref } from 'react';
import { Platform, View } from 'react-native';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

type Start = ComponentRef<typeof View>;

/** Marks the start of what the listener closes by a button at its end. */
export const FoldStart = ({ ref }: { ref: Ref<Start> }) => (
  <View ref={ref} style={useThemedStyles(getStyles).start} />
);

/**
 * Scrolls back to the start if it lies above the screen. Otherwise the listener would be left
 * further down the page. Only browsers can scroll to a view without knowing its list.
 */
export const showStart = (start: Start | null): void =>
  (start as unknown as Partial<Element> | null)?.scrollIntoView?.({ block: 'nearest' });

const getStyles = createStationStyle(({ theme: { layout }, insets }) => ({
  default: {
    start: {
      position: 'absolute',
      top: 0,
      // Clear of the page's header.
      ...Platform.select<object>({ web: { scrollMarginTop: layout.headerHeight + insets.top } }),
    },
  },
}));
