import type { FlashListProps } from '@shopify/flash-list';

/** Holds a row of a long list. */
export type ListCell = FlashListProps<unknown>['CellRendererComponent'];
