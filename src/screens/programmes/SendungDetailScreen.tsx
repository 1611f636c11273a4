/*
 * Shows a programme's page: a spinner while the programme loads, then one list whose header
 * carries the programme and whose rows are its episodes. `useProgramme` supplies the data, the
 * active tab and the loading states, and the screen hands them on to the list and the header.
 * Choosing a tab exchanges the data of the same list, so the header stays mounted and the scroll
 * position can be kept. Each scroll event feeds the header's state, the noted place and the
 * decision whether new episodes may push the others down.
 */
import { useRoute } from '@react-navigation/native';
import { voidPromise } from '@radio/toolkit';
import { type FlashListRef } from '@shopify/flash-list';
import { useCallback, useRef, useState } from 'react';
import { View } from 'react-native';
import { type CDSDocument } from '@/api/model';
import { useAnnouncement } from '@/components/a11y/screenReader';
import { Activity } from '@/components/controls/Activity';
import { type TopTabEntry } from '@/components/controls/TopTabBar';
import { Page } from '@/components/layout/Page';
import { useHeaderInsets, useIsAtTop } from '@/components/layout/headerInsets';
import { GoneRoom, RetryButton } from '@/components/notices/EmptyRoom';
import { CustomText } from '@/components/text/CustomText';
import { selectSendungDetailScreenTexts } from '@/config/screenSelectors';
import { useCollapsibleHeader } from '@/navigation/CollapsibleHeader';
import { usePageTitle } from '@/navigation/usePageTitle';
import { getDocumentKey, TeaserList } from '@/rows/TeaserList';
import { usePlaceOnline } from '@/rows/usePlaceOnline';
import { goBack } from '@/signals/navigation';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { useEpisodeDate } from './episodeDate';
import { type Tabs } from './episodes';
import { useFocusFirstItem, useProgrammeSeen } from './programmePage';
import { SendungAudioTeaser } from './SendungAudioTeaser';
import { SendungListHeader } from './SendungListHeader';
import { useProgramme } from './useProgramme';

type Params = { itemUUID?: string; focusFirstItem?: boolean };

/** Shown instead of the episodes. Without `onRetry` the programme has none. */
const NoEpisodes = ({ onRetry }: { onRetry?: () => void }) => {
  const styles = useThemedStyles(getStyles);
  const { loadingErrorLabel, noAudios } = useAppSelector(selectSendungDetailScreenTexts);
  // The same text is shown and announced. The presence of `onRetry` selects both the text and the
  // button, so an error text can't appear without its button.
  const text = onRetry ? loadingErrorLabel : noAudios;
  useAnnouncement(text);
  return (
    <View style={styles.notice}>
      <CustomText.Bold style={styles.noticeText}>{text}</CustomText.Bold>
      {onRetry ? <RetryButton onRetry={onRetry} /> : null}
    </View>
  );
};

/**
 * A missing programme comes first, even if loading has failed too. Otherwise `retry` is handed on
 * after a failure only; without it the notice says that there are no episodes.
 */
const renderEmptyRoom = ({ isMissing, hasFailed, retry }: ReturnType<typeof useProgramme>) =>
  isMissing ? <GoneRoom /> : <NoEpisodes onRetry={hasFailed ? retry : undefined} />;

/** A programme with its episodes. */
export const SendungDetailScreen = () => {
  // A route opened without parameters has `params` undefined, hence the empty object. The cast
  // checks nothing at run time, and `itemUUID` may reach `useProgramme` as undefined.
  const { itemUUID, focusFirstItem = false } = (useRoute().params ?? {}) as Params;
  const programme = useProgramme(itemUUID);
  const { item, data, isOnline, isLoading, isSearching } = programme;
  // Shared by the focus on the first item, the noted place, the tab change and the scroll handler.
  // It is null while the spinner shows, because the list isn't mounted then, so its users here
  // have to allow for that.
  const listRef = useRef<FlashListRef<CDSDocument>>(null);
  const handleHeaderLayout = useFocusFirstItem(focusFirstItem, listRef);
  // Stays 0 until a tab is chosen, so a short list isn't stretched before that.
  const [minHeight, setMinHeight] = useState(0);
  const insets = useHeaderInsets({
    scrollViewOnScroll: useCollapsibleHeader(isLoading),
    contentContainerStyle: { minHeight },
  });
  const { isAtTop, handleScroll } = useIsAtTop(insets);
  const notePlace = usePlaceOnline(listRef);
  /** Further up, a new episode pushes the others down; what is read there is the page's header. */
  const [isBelowFirst, setBelowFirst] = useState(false);
  const styles = useThemedStyles(getStyles);
  useProgrammeSeen(item);

  /** The page keeps its place, and the tabs stay below the finger, also if the new list is short. */
  const handleTabChange = ({ routeName }: TopTabEntry): void => {
    const list = listRef.current;
    // Measured before the tab changes, while the old list still defines the position. At an offset
    // of 900 in a window 700 high the content becomes at least 1600 high, so 900 remains a valid
    // offset. With a shorter content the list would have to jump up.
    if (list) setMinHeight(list.getAbsoluteLastScrollOffset() + list.getWindowSize().height);
    programme.chooseTab(routeName as Tabs);
  };

  // The first entry is taken as the newest, so the data has to be sorted with the newest first. An
  // empty list leaves it undefined, and the header then omits its play row.
  const [latestEpisode] = data;
  const latestBroadcastTime = useEpisodeDate(latestEpisode);
  // The scroll handler changes state in this component. A stable function keeps these renders from
  // handing the list a new `renderItem`; it changes with the newest date or the styles.
  const renderEpisode = useCallback(
    (episode: CDSDocument) => (
      <View style={styles.row}>
        <SendungAudioTeaser item={episode} latestBroadcastTime={latestBroadcastTime} />
      </View>
    ),
    [latestBroadcastTime, styles],
  );
  // If the programme's document is missing, its downloads provide the name.
  const isNameless = !item && !isLoading;
  usePageTitle(isNameless ? latestEpisode?.programmeName : item?.title, isNameless);

  return (
    <Page onAccessibilityEscape={goBack}>
      {isLoading ? (
        <View style={styles.loading}>
          <Activity animating />
        </View>
      ) : (
        <TeaserList
          testID="programme-list"
          listRef={listRef}
          data={data}
          getKey={getDocumentKey}
          renderItem={renderEpisode}
          insets={insets}
          onScroll={(event) => {
            handleScroll(event);
            notePlace(event);
            // The offset at which the first episode starts, below the header. If it is 520, a
            // scroll position of 300 still counts as reading the header and 600 as reading
            // episodes.
            const first = listRef.current?.getFirstItemOffset() ?? 0;
            // Called for each scroll event, but React skips the render while the boolean stays the
            // same.
            setBelowFirst(event.nativeEvent.contentOffset.y > first);
          }}
          header={
            item ? (
              <SendungListHeader
                activeTab={programme.activeTab}
                isAtTop={isAtTop}
                item={item}
                latestEpisode={latestEpisode}
                onLayout={handleHeaderLayout}
                onTabChange={handleTabChange}
                sendereiheUuid={latestEpisode?.sophoraSendereiheUuid}
                showTrailerTab={programme.hasTrailers}
              />
            ) : (
              <View style={styles.top} />
            )
          }
          state={{
            isBelowHeader: item !== undefined,
            isLoading: isSearching,
            emptyRoom: isOnline && !isSearching ? renderEmptyRoom(programme) : undefined,
            onRetry: programme.retry,
          }}
          pages={programme.pages}
          onRefresh={() => voidPromise(programme.refresh())}
          isRefreshing={programme.isRefreshing}
          keepsPlace={isBelowFirst}
        />
      )}
    </Page>
  );
};

/**
 * A row's greatest width includes its own padding, so the content itself can reach the full page
 * width: with a limit of 700 and a padding of 16 the row is 732 wide and its content 700. The list
 * header is measured the same way, which keeps both aligned.
 */
const getStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, layout, padding } = theme;
  return {
    default: {
      loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
      top: { height: padding.medium },
      row: {
        width: '100%',
        maxWidth: layout.detailPageMaxWidth + 2 * padding.main,
        alignSelf: 'center',
        paddingHorizontal: padding.main,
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
