import { useNavigation, useRoute } from '@react-navigation/native';
import { voidPromise } from '@radio/toolkit';
import { useCallback, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDiscoverQuery } from '@/api/discover';
import { isGone } from '@/api/isGone';
import { setNotAccessible } from '@/components/a11y/utils';
import { Activity } from '@/components/controls/Activity';
import { Page } from '@/components/layout/Page';
import { useHeaderInsets } from '@/components/layout/headerInsets';
import { GoneRoom } from '@/components/notices/EmptyRoom';
import { useCollapsibleHeader } from '@/navigation/CollapsibleHeader';
import { VerticalList } from '@/rows/VerticalList';
import { type DetailParams } from '@/signals/routes';

/** Number of documents that the page loads for each row. */
const PAGE_SIZE = 20;

/** Without an address the query would answer with the home page. */
const NO_ADDRESS = ' ';

/** A page of rows on one topic, opened by a row's "more" or by a teaser. */
export const OverviewScreen = () => {
  const navigation = useNavigation();
  const { apiUrl } = (useRoute().params ?? {}) as NonNullable<DetailParams['Overview']>;
  const { data, error, isFetching, refetch } = useDiscoverQuery(PAGE_SIZE, apiUrl || NO_ADDRESS);
  const insets = useHeaderInsets({ scrollViewOnScroll: useCollapsibleHeader() });
  const title = data?.title ?? '';

  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);

  const fetchPage = useCallback(() => voidPromise(refetch()), [refetch]);

  return (
    <Page>
      {data || !isFetching ? (
        // While the page reloads, its rows are hidden but keep their place.
        <View
          style={[styles.rows, isFetching && styles.hidden]}
          {...(isFetching ? setNotAccessible() : null)}
        >
          <VerticalList
            data={data?.items}
            emptyRoom={isGone(error) ? <GoneRoom /> : undefined}
            insets={insets}
            onRetry={fetchPage}
          />
        </View>
      ) : null}
      {isFetching ? (
        <View pointerEvents="none" style={styles.loading}>
          <Activity animating />
        </View>
      ) : null}
    </Page>
  );
};

const styles = StyleSheet.create({
  rows: { flex: 1 },
  hidden: { opacity: 0, pointerEvents: 'none' },
  loading: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
