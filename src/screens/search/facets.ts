import { type SearchFacetFilter } from '@/api/search';
import { type FacetEntry } from '@/api/model';

export type Facets = Readonly<Record<string, readonly FacetEntry[]>>;

const TYPE_FIELD = 'documentType_s';

/** How many hits there are of each kind; the last group counts if several tell. */
export const getTypeFacets = (facets: Facets = {}): readonly FacetEntry[] =>
  Object.values(facets).findLast((group) =>
    group.some(({ facetField }) => facetField === TYPE_FIELD),
  ) ?? [];

const isSame = (filter: SearchFacetFilter, { facetField, name }: FacetEntry): boolean =>
  filter.key === facetField && filter.value === name;

export const isSelected = (selected: readonly SearchFacetFilter[], entry: FacetEntry): boolean =>
  selected.some((filter) => isSame(filter, entry));

/** One value for each field; the same once more switches it off. */
export const toggleFacet = (
  selected: readonly SearchFacetFilter[],
  chosen: SearchFacetFilter,
): SearchFacetFilter[] => {
  const others = selected.filter(({ key }) => key !== chosen.key);
  const wasOn = selected.some(({ key, value }) => key === chosen.key && value === chosen.value);
  return wasOn ? others : [...others, chosen];
};

/** Without its pill a filter could not be switched off: it goes with the pill. */
export const keepOffered = (
  selected: readonly SearchFacetFilter[],
  facets?: Facets,
): readonly SearchFacetFilter[] => {
  const kept = selected.filter((filter) =>
    getTypeFacets(facets).some((entry) => isSame(filter, entry)),
  );
  return kept.length < selected.length ? kept : selected;
};
