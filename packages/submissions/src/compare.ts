import { type ListedConversation } from './types';

/** Puts the greatest value first. */
export const compare = <Field extends string>(
  a: Readonly<Record<Field, string | number>>,
  b: Readonly<Record<Field, string | number>>,
  field: Field,
): number => {
  if (a[field] === b[field]) return 0;
  return a[field] < b[field] ? 1 : -1;
};

/** The conversation in which something has happened last. */
export const getLastIdFromConversation = (
  list: readonly ListedConversation[],
): ListedConversation | undefined => [...list].sort((a, b) => compare(a, b, 'lastUpdatedAt'))[0];
