import { isRecord } from '@radio/toolkit';
import type { CDSDocument } from './model';
import { queryClient } from './queryClient';

/** Where the pages and lists that were fetched keep their documents. */
const PLACES = ['items', 'documents', 'pages', 'data'];

const find = (value: unknown, uuid: string): CDSDocument | undefined => {
  if (Array.isArray(value)) {
    for (const entry of value) {
      const found = find(entry, uuid);
      if (found) return found;
    }
    return undefined;
  }
  if (!isRecord(value)) return undefined;
  // A station's stream has the same id as its document, but is none.
  if (value.uuid === uuid && 'mediaType' in value) return value;
  return find(
    PLACES.map((place) => value[place]),
    uuid,
  );
};

/** A document as some list has brought it along: its page has something to show at once. */
export const findKnownDocument = (uuid: string): CDSDocument | undefined =>
  find(
    queryClient
      .getQueryCache()
      .getAll()
      .map(({ state }) => state.data),
    uuid,
  );
