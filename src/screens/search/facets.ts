import { type SearchFacetFilter } from '@/api/search';
import { type FacetEntry } from '@/api/model';

export type Facets = Readonly<Record<string, readonly FacetEntry[]>>;

const TYPE_FIELD = 'documentType_s';

/** The number of results of each kind. If several groups contain them, the last one is used. */
export const getTypeFacets = (facets: Facets = {}): readonly FacetEntry[] =>
  Object.values(facets).findLast((group) =>
    group.some(({ facetField }) => facetField === TYPE_FIELD),
  ) ?? [];

const isSame = (filter: SearchFacetFilter, { facetField, name }: FacetEntry): boolean =>
  filter.key === facetField && filter.value === name;

export const isSelected = (selected: readonly SearchFacetFilter[], entry: FacetEntry): boolean =>
  selected.some((filter) => isSame(filter, entry));

/** Only one value per field; selecting it again switches it off. */
export const toggleFacet = (
  selected: readonly SearchFacetFilter[],
  chosen: SearchFacetFilter,
): SearchFacetFilter[] => {
  const others = selected.filter(({ key }) => key !== chosen.key);
  const wasOn = selected.some(({ key, value }) => key === chosen.key && value === chosen.value);
  return wasOn ? others : [...others, chosen];
};

/** Removes filters that are no longer offered, because the listener couldn't switch them off. */
export const keepOffered = (
  selected: readonly SearchFacetFilter[],
  facets?: Facets,
): readonly SearchFacetFilter[] => {
  const kept = selected.filter((filter) =>
    getTypeFacets(facets).some((entry) => isSame(filter, entry)),
  );
  return kept.length < selected.length ? kept : selected;
};
