import { isRecord } from '@radio/toolkit';
import type { CDSDocument } from './model';
import { queryClient } from './queryClient';

/** The fields in which cached pages and lists keep their documents. */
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
  // A stream has the same id as its document, but no media type.
  if (value.uuid === uuid && 'mediaType' in value) return value;
  return find(
    PLACES.map((place) => value[place]),
    uuid,
  );
};

/**
 * Finds a document in the cached lists, so that its page can show it at once. The newest list comes
 * first, because the editors may have changed the document.
 */
export const findKnownDocument = (uuid: string): CDSDocument | undefined =>
  find(
    queryClient
      .getQueryCache()
      .getAll()
      .map(({ state }) => state)
      .sort((a, b) => b.dataUpdatedAt - a.dataUpdatedAt)
      .map(({ data }) => data),
    uuid,
  );
