import type { CDSDocument } from './model';
import { queryClient } from './queryClient';

/**
 * Finds the latest cached answer for all of these documents. When one is removed from a list, the
 * others can be shown at once, even offline. A query without ids contains every document.
 */
export const findCachedDocuments = <Item extends CDSDocument>(
  key: string,
  uuids: readonly string[],
): { documents?: Item[]; at?: number } => {
  const wanted = new Set<string | undefined>(uuids);
  const [latest] = queryClient
    .getQueryCache()
    .findAll({ queryKey: [key], predicate: ({ state }) => state.data !== undefined })
    .filter(({ queryKey: [, ids] }) => {
      const asked = new Set(ids as readonly string[] | undefined);
      return ids === undefined || uuids.every((uuid) => asked.has(uuid));
    })
    .sort((a, b) => b.state.dataUpdatedAt - a.state.dataUpdatedAt);
  return {
    documents: (latest?.state.data as Item[] | undefined)?.filter(({ uuid }) => wanted.has(uuid)),
    at: latest?.state.dataUpdatedAt,
  };
};
