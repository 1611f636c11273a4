import type { ListCell as Cell } from './types';

/** Phones' screen readers follow the visible order, so the list's default cell is sufficient. */
export const ListCell: Cell = undefined;
