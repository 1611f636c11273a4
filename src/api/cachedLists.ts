import { findKnownDocument } from './knownDocument';
import type { CDSDocument } from './model';
import { queryClient } from './queryClient';

/**
 * Finds the documents of a list that has changed, so that it can be shown at once, even offline or
 * if the service fails. They come from the latest cached answer; what was added since is known from
 * the card or page where the listener added it. A query without ids contains every document.
 */
export const findCachedDocuments = <Item extends CDSDocument>(
  key: string,
  uuids: readonly string[],
): { documents?: Item[]; at?: number } => {
  const [latest] = queryClient
    .getQueryCache()
    .findAll({ queryKey: [key], predicate: ({ state }) => state.data !== undefined })
    .map(({ queryKey: [, ids], state }) => {
      const asked = new Set((ids as readonly string[] | undefined) ?? uuids);
      return { state, added: uuids.filter((uuid) => !asked.has(uuid)) };
    })
    .sort(
      (a, b) => a.added.length - b.added.length || b.state.dataUpdatedAt - a.state.dataUpdatedAt,
    );
  if (!latest) return {};
  const { state, added } = latest;
  const wanted = new Set<string | undefined>(uuids);
  const documents = [
    ...(state.data as Item[]).filter(({ uuid }) => wanted.has(uuid)),
    ...added.flatMap((uuid) => (findKnownDocument(uuid) as Item | undefined) ?? []),
  ];
  if (added.length === 0) return { documents, at: state.dataUpdatedAt };
  // At once outdated, because no answer has contained them all.
  return documents.length > 0 ? { documents, at: 0 } : {};
};
