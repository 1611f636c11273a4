import type { CDSDocument } from './model';
import { queryClient } from './queryClient';

/**
 * The latest cached answer that holds all of these documents. After one is taken off a list, the
 * others show at once, even without a connection. A query without ids holds every document.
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
