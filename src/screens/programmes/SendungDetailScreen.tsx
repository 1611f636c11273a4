import { useNavigation, useRoute } from '@react-navigation/native';
import { voidPromise } from '@radio/toolkit';
import { type FlashListRef } from '@shopify/flash-list';
import { useCallback, useRef, useState } from 'react';
import { View } from 'react-native';
import { useDocumentByUUIDQuery } from '@/api/documents';
import { type CDSDocument } from '@/api/model';
import { Activity } from '@/components/controls/Activity';
import { type TopTabEntry } from '@/components/controls/TopTabBar';
import { Page } from '@/components/layout/Page';
import { useHeaderInsets } from '@/components/layout/headerInsets';
import { RetryButton } from '@/components/notices/EmptyRoom';
import { CustomText } from '@/components/text/CustomText';
import { selectSendungDetailScreenTexts } from '@/config/screenSelectors';
import { useCollapsibleHeader } from '@/navigation/CollapsibleHeader';
import { usePageTitle } from '@/navigation/usePageTitle';
import { TeaserList } from '@/rows/TeaserList';
import { useHasInetConnection } from '@/signals/connectivity';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { useEpisodeDate } from './episodeDate';
import { Tabs, useEpisodes } from './episodes';
import { useFocusFirstItem, useProgrammeSeen } from './programmePage';
import { SendungAudioTeaser } from './SendungAudioTeaser';
import { SendungListHeader } from './SendungListHeader';

type Params = { itemUUID?: string; focusFirstItem?: boolean };

const getKey = ({ uuid }: CDSDocument, index: number): string => uuid ?? String(index);

/** Shown instead of the episodes. Without `onRetry` the programme has none. */
const NoEpisodes = ({ onRetry }: { onRetry?: () => void }) => {
  const styles = useThemedStyles(getStyles);
  const { loadingErrorLabel, noAudios } = useAppSelector(selectSendungDetailScreenTexts);
  return (
    <View style={styles.notice}>
      <CustomText.Bold style={styles.noticeText}>
        {onRetry ? loadingErrorLabel : noAudios}
      </CustomText.Bold>
      {onRetry ? <RetryButton onRetry={onRetry} /> : null}
    </View>
  );
};

/** A programme with its episodes. */
export const SendungDetailScreen = () => {
  const navigation = useNavigation();
  const { itemUUID, focusFirstItem = false } = (useRoute().params ?? {}) as Params;
  const [chosenTab, chooseTab] = useState<Tabs>(Tabs.AllEpisodes);
  const [isRefreshing, setRefreshing] = useState(false);
  const isOnline = useHasInetConnection();
  const programme = useDocumentByUUIDQuery(itemUUID);
  const item = programme.data;
  const episodes = useEpisodes(itemUUID, item, chosenTab);
  const { list, data, isSearching, activeTab, hasTrailers, retryOther } = episodes;
  const listRef = useRef<FlashListRef<CDSDocument>>(null);
  const handleHeaderLayout = useFocusFirstItem(focusFirstItem, listRef);
  const insets = useHeaderInsets();
  const handleScroll = useCollapsibleHeader();
  const styles = useThemedStyles(getStyles);
  useProgrammeSeen(item);

  const [latestEpisode] = data;
  const latestBroadcastTime = useEpisodeDate(latestEpisode);
  const renderEpisode = useCallback(
    (episode: CDSDocument) => (
      <View style={styles.row}>
        <SendungAudioTeaser item={episode} latestBroadcastTime={latestBroadcastTime} />
      </View>
    ),
    [latestBroadcastTime, styles],
  );
  const retry = (): void =>
    voidPromise(
      programme.isError ? programme.refetch() : Promise.all([list.refetch(), retryOther()]),
    );
  const refresh = async (): Promise<void> => {
    setRefreshing(true);
    await (item ? Promise.all([list.refresh(), retryOther()]) : programme.refetch());
    setRefreshing(false);
  };
  const isLoading = isOnline && (programme.isLoading || list.isLoading);
  // If the programme's document is missing, its downloads provide the name.
  const isNameless = !item && !isLoading;
  usePageTitle(isNameless ? latestEpisode?.programmeName : item?.title, isNameless);
  // A card may open this page without naming a programme.
  const hasFailed = !itemUUID || programme.isError || list.isError;

  return (
    <Page onAccessibilityEscape={() => navigation.goBack()}>
      {isLoading ? (
        <View style={styles.loading}>
          <Activity animating />
        </View>
      ) : (
        <TeaserList
          testID="programme-list"
          listRef={listRef}
          data={data}
          getKey={getKey}
          renderItem={renderEpisode}
          insets={insets}
          onScroll={handleScroll}
          header={
            item ? (
              <SendungListHeader
                activeTab={activeTab}
                item={item}
                latestEpisode={latestEpisode}
                onLayout={handleHeaderLayout}
                onTabChange={({ routeName }: TopTabEntry) => chooseTab(routeName as Tabs)}
                sendereiheUuid={latestEpisode?.sophoraSendereiheUuid}
                showTrailerTab={hasTrailers}
              />
            ) : (
              <View style={styles.top} />
            )
          }
          state={{
            isBelowHeader: item !== undefined,
            isLoading: isSearching,
            emptyRoom:
              isOnline && !isSearching ? (
                <NoEpisodes onRetry={hasFailed ? retry : undefined} />
              ) : undefined,
            onRetry: retry,
          }}
          pages={isOnline ? list : undefined}
          onRefresh={() => voidPromise(refresh())}
          isRefreshing={isRefreshing}
        />
      )}
    </Page>
  );
};

const getStyles = createStationStyle(({ theme, calcFS, isTablet }) => {
  const { colors, fonts, layout, padding } = theme;
  return {
    default: {
      loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
      top: { height: padding.medium },
      row: {
        width: '100%',
        maxWidth: layout.detailPageMaxWidth,
        alignSelf: 'center',
        paddingHorizontal: isTablet ? 0 : padding.main,
        paddingBottom: padding.xlarge,
      },
      notice: { alignItems: 'center', gap: padding.medium, paddingHorizontal: padding.xlarge },
      noticeText: {
        color: colors.mainText,
        fontSize: calcFS(fonts.sizes.baseplus),
        textAlign: 'center',
      },
    },
  };
});
