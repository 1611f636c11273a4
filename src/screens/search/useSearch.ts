import { useNavigation, useRoute } from '@react-navigation/native';
import { handleData, handleError, voidPromise } from '@radio/toolkit';
import { useEffect, useState } from 'react';
import { formatFacetFilters, type SearchFacetFilter, useSearchQuery } from '@/api/search';
import { type SearchParams } from '@/signals/routes';
import { keepOffered, toggleFacet } from './facets';
import { useSearchText } from './useSearchText';

const PAGE_SIZE = 15;

const NO_FACETS: readonly SearchFacetFilter[] = [];
const NO_SEARCH = { text: '', filters: NO_FACETS };

/** The state of the search, which is lost when the page closes. */
export const useSearch = () => {
  const navigation = useNavigation<{ setParams: (params: SearchParams) => void }>();
  const { search } = (useRoute().params ?? {}) as SearchParams;
  const { text, filters } = search ?? NO_SEARCH;
  const [typedText, setSearchQuery] = useState(text);
  const [selectedFacets, selectFacets] = useState(filters);
  const searchQuery = useSearchText(typedText);
  const enabled = searchQuery !== '';

  const results = useSearchQuery({
    searchQuery,
    filterQueries: formatFacetFilters(selectedFacets),
    pageSize: PAGE_SIZE,
    enabled,
  });
  // Without the filters, because each filter shows how many results it would have.
  const counts = useSearchQuery({ searchQuery, pageSize: 1, enabled });

  const isCounted = !counts.isPlaceholderData && (counts.isSuccess || counts.isError);
  const offered = enabled && isCounted ? keepOffered(selectedFacets, counts.facet) : selectedFacets;
  if (offered !== selectedFacets) selectFacets(offered);

  // The results without a filter bring them as well. Coming later, they would move these results.
  const unfiltered = useSearchQuery({
    searchQuery,
    pageSize: PAGE_SIZE,
    enabled: enabled && selectedFacets.length === 0,
  });
  const facets = isCounted || unfiltered.isPlaceholderData ? counts.facet : unfiltered.facet;

  // A browser that reloads the page restores its parameters, and with them the search.
  const isKept = searchQuery === text && selectedFacets === filters;
  useEffect(() => {
    if (!isKept) navigation.setParams({ search: { text: searchQuery, filters: selectedFacets } });
  }, [isKept, navigation, searchQuery, selectedFacets]);

  const { error } = results;
  useEffect(() => {
    if (error) handleError(error, handleData(error, { topic: 'SearchScreen:search' }));
  }, [error]);

  return {
    typedText,
    /** Sets the typed text; the search starts after a pause. */
    setSearchQuery,
    /** The next search begins without this one's filter. */
    cancel: (): void => {
      setSearchQuery('');
      selectFacets(NO_FACETS);
    },
    searchQuery,
    selectedFacets,
    onSelectFacet: (filter: SearchFacetFilter) =>
      selectFacets((selected) => toggleFacet(selected, filter)),
    facets,
    resultEntries: results.resultEntries,
    numFound: results.numFound,
    answered: results.answered,
    isFetching: results.isFetching,
    /** Until the counts are known, a selected filter may turn out to be empty. */
    isLoading: results.isFetching || (selectedFacets.length > 0 && !isCounted),
    isOutdated: results.isPlaceholderData,
    hasFailed: results.isError,
    pages: {
      hasNextPage: results.hasNextPage,
      isFetchingNextPage: results.isFetchingNextPage,
      isError: results.isError,
      fetchNextPage: results.fetchNextPage,
    },
    onRetry: () => {
      voidPromise(results.refetch());
      if (counts.isError) voidPromise(counts.refetch());
    },
  };
};

export type Search = ReturnType<typeof useSearch>;
