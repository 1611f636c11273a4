/*
 * Compares the current profile with a stored entry by value, so equal settings in a new object
 * don't count as a change.
 */
import { type ClientStorageEntry, type MessengerInitParams } from './types';

type Texts = Readonly<Record<string, string>>;

/**
 * Merging both key sets also catches a removed field: { Ort: 'Aachen' } against {} is a
 * difference.
 */
const isSame = (a: Texts, b: Texts): boolean =>
  Object.keys({ ...a, ...b }).every((name) => a[name] === b[name]);

/** Whether the listener's profile differs from the one that was last stored. */
export const isMiniProfileChanged = (
  params: MessengerInitParams,
  { nickname, formParams, formTags }: Partial<ClientStorageEntry> = {},
): boolean => {
  // Without a complete stored profile there is nothing to compare, so a new client counts as
  // unchanged.
  if (nickname === undefined || !formParams || formTags === undefined) return false;
  return (
    params.nickname !== nickname ||
    params.formTags !== formTags ||
    !isSame(params.formParams, formParams)
  );
};
