/*
 * Holds the state that the search field and the content below it share: the search itself and
 * whether the listener is in it. Typing goes from the field into `useSearch`, whose result is
 * spread into the list. The head lies over the content, so its height goes into the insets that
 * both lists receive, and their scrolling drives the header's `progress`, which moves the head.
 */
import { useState } from 'react';
import { isStillSearch } from '@/components/controls/keepFocus';
import { Page } from '@/components/layout/Page';
import { useHeaderInsets } from '@/components/layout/headerInsets';
import { useCollapsingHeader } from '@/navigation/CollapsibleHeader';
import { SearchHead, useHeadHeight } from './SearchHead';
import { SearchInput } from './SearchInput';
import { SearchOverview } from './SearchOverview';
import { useSearchDisplay } from './searchReports';
import { SearchResultList } from './SearchResultList';
import { useSearch } from './useSearch';

/** The station's suggestions, or results once the listener starts a search. */
export const SearchScreen = () => {
  const search = useSearch();
  const [isFocused, setFocused] = useState(false);
  // Focus alone is enough to leave the overview: a focused, empty field already shows the result
  // list. The overview returns when the text is empty and the focus is gone.
  const isOverviewShown = !isFocused && search.typedText === '';
  const { progress, handleScroll } = useCollapsingHeader({
    isBlur: false,
    list: isOverviewShown,
  });
  const insets = useHeaderInsets({
    bandHeight: useHeadHeight(),
    scrollViewOnScroll: handleScroll,
  });
  useSearchDisplay(isOverviewShown);
  return (
    <Page
      onBlur={(event) => {
        // Blur events of everything on the page arrive here. If the event still counts as part of
        // the search, `isFocused` stays true; otherwise the content could switch in the middle of
        // a press.
        if (!isStillSearch(event)) setFocused(false);
      }}
    >
      <SearchHead progress={progress}>
        <SearchInput
          value={search.typedText}
          onChangeText={search.setSearchQuery}
          onCancel={search.cancel}
          isFocused={isFocused}
          onFocusChange={setFocused}
          isLoading={search.isFetching}
        />
      </SearchHead>
      {isOverviewShown ? (
        <SearchOverview insets={insets} />
      ) : (
        <SearchResultList {...search} insets={insets} />
      )}
    </Page>
  );
};
