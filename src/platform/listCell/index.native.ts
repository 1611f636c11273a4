import type { ListCell as Cell } from './types';

/** Phones read what they show from top to bottom: the list's own will do. */
export const ListCell: Cell = undefined;
