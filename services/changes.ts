import { onReset } from './state';

/** Fields that override those of a document, by the document's uuid. */
export type Changes = Readonly<Record<string, object>>;

let changes: Changes = {};
onReset(() => (changes = {}));

export const changeDocuments = (more: Changes): void => {
  changes = { ...changes, ...more };
};

/** Applies the changes to every document in an answer, as if an editor had made them. */
export const withChanges = (body: unknown): unknown => {
  if (Object.keys(changes).length === 0) return body;
  return JSON.parse(JSON.stringify(body), (_key, value: unknown) => {
    const uuid = typeof value === 'object' && value && 'uuid' in value ? String(value.uuid) : '';
    return Object.hasOwn(changes, uuid) ? { ...(value as object), ...changes[uuid] } : value;
  }) as unknown;
};
