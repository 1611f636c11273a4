import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type Ref } from 'react';
import { ListCell } from '@/platform/listCell';

type LongListProps<Item> = FlashListProps<Item> & { ref?: Ref<FlashListRef<Item>> };

/** A list of any length that mounts only its visible rows. */
export const LongList = <Item,>(props: LongListProps<Item>) => (
  <FlashList {...props} CellRendererComponent={ListCell} />
);
