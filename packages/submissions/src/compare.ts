/*
 * Orders records by one field, highest first, and picks the newest conversation that way; the list
 * is copied before sorting, and an empty one gives undefined.
 */
import { type ListedConversation } from './types';

/** Sorts in descending order. */
export const compare = <Field extends string>(
  a: Readonly<Record<Field, string | number>>,
  b: Readonly<Record<Field, string | number>>,
  field: Field,
): number => {
  if (a[field] === b[field]) return 0;
  return a[field] < b[field] ? 1 : -1;
};

/** The most recently updated conversation. */
export const getLastIdFromConversation = (
  list: readonly ListedConversation[],
): ListedConversation | undefined => [...list].sort((a, b) => compare(a, b, 'lastUpdatedAt'))[0];
