import { useState } from 'react';
import { type BlurEvent, StyleSheet, View } from 'react-native';
import { useIsAccessbilityHidden } from '@/components/a11y/screenReader';
import { Background } from '@/components/layout/Background';
import { useHeaderInsets } from '@/components/layout/headerInsets';
import { useCollapsingHeader } from '@/navigation/CollapsibleHeader';
import { SearchHead, useHeadHeight } from './SearchHead';
import { SearchInput } from './SearchInput';
import { SearchOverview } from './SearchOverview';
import { useSearchDisplay } from './searchReports';
import { SearchResultList } from './SearchResultList';
import { useSearch } from './useSearch';

/** In a browser the focus can move to the field's buttons and suggestions during a search. */
const staysInside = ({ currentTarget, nativeEvent }: BlurEvent): boolean => {
  const { relatedTarget } = nativeEvent as { relatedTarget?: unknown };
  const area = currentTarget as { contains?: (node: unknown) => boolean };
  return relatedTarget != null && area.contains?.(relatedTarget) === true;
};

/** The station's suggestions, or results once the listener starts a search. */
export const SearchScreen = () => {
  const search = useSearch();
  const [isFocused, setFocused] = useState(false);
  const isOverviewShown = !isFocused && search.typedText === '';
  const insets = useHeaderInsets({ bandHeight: useHeadHeight() });
  const { progress, handleScroll } = useCollapsingHeader({ isBlur: false });
  const a11yHidden = useIsAccessbilityHidden();
  useSearchDisplay(isOverviewShown);
  return (
    <View
      onBlur={(event) => {
        if (!staysInside(event)) setFocused(false);
      }}
      style={styles.screen}
      {...a11yHidden}
    >
      <Background />
      <SearchHead progress={progress}>
        <SearchInput
          value={search.typedText}
          onChangeText={search.setSearchQuery}
          isFocused={isFocused}
          onFocusChange={setFocused}
          isLoading={search.isFetching}
        />
      </SearchHead>
      {isOverviewShown ? (
        <SearchOverview insets={insets} onScroll={handleScroll} />
      ) : (
        <SearchResultList {...search} insets={insets} onScroll={handleScroll} />
      )}
    </View>
  );
};

// With a `zIndex` of its own, a phone keeps the band's `zIndex` from covering the page's header.
const styles = StyleSheet.create({ screen: { flex: 1, zIndex: 0 } });
