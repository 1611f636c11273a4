/*
 * Shows the hits of a search in one list, with the facets as its header and a waiting, failed or
 * empty state in place of hits. Two queries must be kept apart: `searchQuery` is the current text,
 * while `answered` describes the search that the shown results belong to. Scroll position and
 * reports follow `answered`; messages about finding nothing follow the current text. While the
 * results are outdated they stay in place, and a notice can appear above them.
 */
import { useCallback, useEffect, useEffectEvent } from 'react';
import { Platform, View } from 'react-native';
import { type CDSDocument } from '@/api/model';
import { useAnnouncement } from '@/components/a11y/screenReader';
import { type HeaderInsets } from '@/components/layout/headerInsets';
import { keyboard } from '@/platform/keyboard';
import { Animated } from '@/platform/motion';
import { getDocumentKey, TeaserList } from '@/rows/TeaserList';
import { useFirstRow } from '@/rows/useFirstRow';
import { useListTop } from '@/rows/useListTop';
import { hasCard } from '@/teasers/dispatch';
import { MediaTypeProvider } from '@/teasers/MediaTypeProvider';
import { TeaserTypeEnum } from '@/teasers/types';
import { getColumn } from '@/theme/column';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { ScrollUpButton } from './ScrollUpButton';
import { SearchFacetSelector } from './SearchFacetSelector';
import { useReports } from './searchReports';
import { SearchRoom, SearchWaiting, SlowNotice } from './SearchRoom';
import { useFade } from './useFade';
import { type Search } from './useSearch';
import { useScrollUp } from './useScrollUp';

/** Shorter texts rarely find anything, so no message is shown. */
const SHORTEST_MISS = 3;

/** A browser's list also scrolls by itself, which must not end the typing: only touches count. */
const isBrowser = Platform.OS === 'web';

type SearchResultListProps = Search & { insets: HeaderInsets };

/** The search results, or suggestions. */
export const SearchResultList = (props: SearchResultListProps) => {
  const { resultEntries, numFound, searchQuery, answered, selectedFacets, insets } = props;
  const { hasFailed, setSearchQuery } = props;
  const { listRef, scrollToTop } = useListTop<CDSDocument>('SearchScreen', insets);
  const { isOffered, follow } = useScrollUp();
  const styles = useThemedStyles(createStyles);
  const fade = useFade(props.isOutdated);
  // Reports name the answered query, because while the listener types on, the visible hits still
  // belong to the earlier one.
  const { handleClick, handleSeen } = useReports({
    searchQuery: answered.searchQuery,
    numFound,
    selectedFacets,
  });

  // As an effect event this reads the latest insets without being a dependency. If the effect
  // depended on the insets, a change of their size would throw the listener back to the top. The
  // top is the content offset from the insets, which need not be 0.
  const showTop = useEffectEvent((): void => {
    const { y: offset } = insets.scrollViewProps.contentOffset;
    listRef.current?.scrollToOffset({ offset, animated: false });
  });
  // The results of a new search start at the top.
  useEffect(() => showTop(), [answered.searchQuery, answered.filterQueries]);

  // Memoised so that the list gets the same function until the hits' total, the click handler or
  // the styles change.
  const renderHit = useCallback(
    (item: CDSDocument, index: number) => (
      <View style={styles.row}>
        <MediaTypeProvider
          item={item}
          index={index}
          itemLength={numFound}
          teaserType={TeaserTypeEnum.TEASER_SEARCH}
          onPressTeaser={(hit) => handleClick(hit, index)}
        />
      </View>
    ),
    [handleClick, numFound, styles],
  );

  // Documents without a card are dropped here, but `numFound` still counts them, so the total can
  // be higher than the number of rows.
  const hits = resultEntries.filter(hasCard);
  // Both counts are needed: 20 entries without a single card give 20 and 0, while an empty answer
  // gives 0 and 0.
  const isSearching = useFirstRow(resultEntries.length, hits.length, props.pages);
  // With "ab" this is false, so neither the waiting state nor a missed query is shown; from "abc"
  // on, both are possible.
  const canMiss = searchQuery.length >= SHORTEST_MISS;
  const isLoading = canMiss && (props.isLoading || isSearching);
  // The answer must belong to the current text, or an old count would be announced while typing.
  // Then hits count at any length: "ab" with 5 hits is announced, "ab" with none isn't, and "abc"
  // with none is announced once loading has ended.
  const isAnswered =
    answered.searchQuery === searchQuery && (numFound > 0 || (canMiss && !isLoading));
  // A count of 0 is falsy, so it reads "Keine Treffer" instead of "0 Treffer".
  useAnnouncement(isAnswered ? `${numFound || 'Keine'} Treffer` : undefined, answered);

  // In a browser a moving touch closes the keyboard, elsewhere the list does so on a drag. Both
  // need hits: without them the keyboard stays open, so the listener can go on typing.
  return (
    <View
      onTouchMove={isBrowser && hits.length > 0 ? () => keyboard.dismiss() : undefined}
      style={styles.page}
    >
      <Animated.View style={[styles.page, fade]}>
        <TeaserList
          testID="search-results"
          listRef={listRef}
          data={hits}
          getKey={getDocumentKey}
          renderItem={renderHit}
          insets={insets}
          header={
            <SearchFacetSelector
              facets={props.facets}
              selectedFacets={selectedFacets}
              onSelectFacet={props.onSelectFacet}
            />
          }
          state={{
            isBelowHeader: true,
            isLoading,
            placeholder: <SearchWaiting />,
            hasFailed,
            emptyRoom:
              isLoading || hasFailed ? undefined : (
                <SearchRoom
                  missedQuery={canMiss ? searchQuery : undefined}
                  setSearchQuery={setSearchQuery}
                  headerInset={insets.headerInset}
                />
              ),
            onRetry: props.onRetry,
          }}
          pages={props.pages}
          onScroll={follow}
          keyboardDismissMode={isBrowser || hits.length === 0 ? 'none' : 'on-drag'}
          keyboardShouldPersistTaps="handled"
          onViewableItemsChanged={handleSeen}
        />
      </Animated.View>
      {props.isOutdated && hits.length > 0 ? (
        <View pointerEvents="none" style={[styles.notice, { top: insets.headerInset }]}>
          <SlowNotice />
        </View>
      ) : null}
      <ScrollUpButton isShown={isOffered} onPress={scrollToTop} />
    </View>
  );
};

const createStyles = createStationStyle(({ theme }) => ({
  default: {
    page: { flex: 1 },
    notice: {
      position: 'absolute',
      left: 0,
      right: 0,
      backgroundColor: theme.colors.appBackground,
    },
    row: {
      ...getColumn(theme.layout, theme.padding.main),
      paddingBottom: theme.padding.main,
    },
  },
}));
