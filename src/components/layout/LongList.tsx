import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type Ref } from 'react';
import { useWindowDimensions } from 'react-native';
import { ListCell } from '@/platform/listCell';
import { useTheme } from '@/theme/theme';

type LongListProps<Item> = FlashListProps<Item> & { ref?: Ref<FlashListRef<Item>> };

/** A list of any length that mounts only its visible rows. */
export const LongList = <Item,>(props: LongListProps<Item>) => (
  <FlashList {...props} CellRendererComponent={ListCell} />
);

/**
 * Padding on both sides that keeps the rows in a column. The list itself is as wide as the window,
 * so that a mouse can scroll it from anywhere.
 */
export const useColumnInset = (): number =>
  Math.max(0, (useWindowDimensions().width - useTheme().layout.maxContentWidth) / 2);
