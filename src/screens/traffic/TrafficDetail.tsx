/*
 * Shows one traffic page: a summary with filters above a virtualised list of streets and their
 * messages. The loaded data goes through the filter hook, is deferred, and is then turned by
 * `useOpenStreet` into one flat array of street and message rows, which the list draws by their
 * `kind`. The chosen filter and the open street are held by those two hooks, and the children get
 * setters to change them. The list ref is shared between `useOpenStreet` and the handler that
 * brings the user back to the top after a filter was pressed.
 */
import { type TrafficData, type TrafficStreet } from '@radio/traffic';
import { type FlashListRef, type ListRenderItemInfo } from '@shopify/flash-list';
import { useCallback, useDeferredValue, useRef } from 'react';
import { View } from 'react-native';
import { useScreenReader } from '@/components/a11y/screenReader';
import { setAccessibilityFocus } from '@/components/a11y/utils';
import { CtaButton } from '@/components/controls/CtaButton';
import { useDimensions } from '@/components/layout/layout';
import { LongList } from '@/components/layout/LongList';
import { CustomText } from '@/components/text/CustomText';
import { selectTrafficScreenTexts } from '@/config/screenSelectors';
import { navigate } from '@/signals/navigation';
import { useAppSelector } from '@/store/hooks';
import { getColumn, getColumnMargin } from '@/theme/column';
import { RING_ROOM } from '@/theme/focusRing';
import { createStationStyle, useTheme, useThemedStyles } from '@/theme/theme';
import { RouteBox } from './RouteBox';
import { TrafficDetailItem } from './TrafficDetailItem';
import { TrafficDetailItemHeader } from './TrafficDetailItemHeader';
import { TrafficRegion } from './TrafficRegion';
import { type TrafficRow } from './trafficRows';
import { TrafficSlider } from './TrafficSlider';
import { useOpenStreet } from './useOpenStreet';
import { useTrafficDataFilter } from './useTrafficDataFilter';

/**
 * The time of loading below the last row. The personal page also gets a button to the route
 * settings here.
 */
const Footer = ({ timestamp, personalized }: { timestamp: string; personalized: boolean }) => {
  const { editOwnRoute } = useAppSelector(selectTrafficScreenTexts);
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.footer}>
      <CustomText style={styles.time}>{`Zuletzt aktualisiert: ${timestamp}Uhr`}</CustomText>
      {personalized ? (
        <CtaButton onPress={() => navigate('TrafficSettings')}>{editOwnRoute}</CtaButton>
      ) : null}
    </View>
  );
};

type TrafficDetailProps = {
  /** When the data was loaded. */
  timestamp: string;
  /**
   * Without it the summary draws nothing and the filters are left out, as both depend on loaded
   * data.
   */
  trafficInfo?: TrafficData;
  personalized?: boolean;
};

/** In a lower window, such as a phone on its side, the list would have no room below its head. */
const LOW_WINDOW = 480;

/**
 * Marks the first render, in which `useDeferredValue` returns this very array. The footer compares
 * by identity, so it stays away then but does appear when a filter merely leaves no streets. A new
 * `[]` at either place would break that.
 */
const notYet: readonly TrafficStreet[] = [];

/**
 * Both are outside the component so that the list gets the same functions on each render.
 */
const getKey = ({ key }: TrafficRow): string => key;
/**
 * As the item type, the kind makes the list recycle a street's view only for another street, and a
 * message's only for another message.
 */
const getKind = ({ kind }: TrafficRow): string => kind;

/** A summary, filters, and the messages by street, with one street open at a time. */
export const TrafficDetail = ({
  timestamp,
  trafficInfo,
  personalized = false,
}: TrafficDetailProps) => {
  const detail = trafficInfo?.dataDetail;
  const { filterValue, setFilterValue, trafficData } = useTrafficDataFilter(detail?.streets);
  // Summary and filters react at once; the rows follow, so that a slow phone stays responsive.
  const shownStreets = useDeferredValue(trafficData, notYet);
  const isScreenReaderOn = useScreenReader();
  const { windowSize } = useDimensions();
  // A window 390 high is low, so the head becomes the list's header and scrolls away with the
  // rows. From 480 on it stays fixed above the list.
  const isLow = windowSize.height < LOW_WINDOW;
  const listRef = useRef<FlashListRef<TrafficRow>>(null);
  // Takes the deferred streets, not `trafficData`, so that the rows and the open street are worked
  // out from the same state of the list.
  const { rows, setOpenItem } = useOpenStreet(shownStreets, listRef);
  const styles = useThemedStyles(createStyles);
  const { layout, padding } = useTheme();
  // The filters use it to start in line with the column. In a low window the head takes `-margin -
  // padding.main` to undo the column's margin and the rows' padding: with 100 and 16 that is -116
  // on each side.
  const margin = getColumnMargin(layout, windowSize.width);

  // Called by the filters after a press. The list jumps to its start without animation, and the
  // focus goes to the scroll view itself rather than to a row, but only while a screen reader is
  // on.
  const focusContent = (): void => {
    listRef.current?.scrollToOffset({ offset: 0, animated: false });
    if (isScreenReaderOn) setAccessibilityFocus(listRef.current?.getNativeScrollRef());
  };
  // Whatever differs between rows comes from the row itself, so the function changes only with
  // `setOpenItem`. Reading other state in here would need a further dependency, and each change of
  // it would make the list render its rows again.
  const renderRow = useCallback(
    ({ item: row }: ListRenderItemInfo<TrafficRow>) =>
      row.kind === 'street' ? (
        <TrafficDetailItemHeader
          count={row.street.messages.length}
          elementName={row.key}
          identifier={row.street.identifier}
          isOpen={row.isOpen}
          name={row.street.name}
          setOpenItem={setOpenItem}
        />
      ) : (
        <TrafficDetailItem isLast={row.isLast} message={row.message} number={row.number} />
      ),
    [setOpenItem],
  );

  // Built once for either place: above the list, or as its header in a low window.
  const head = (
    <>
      <TrafficRegion data={trafficInfo} personalized={personalized} />
      {personalized ? <RouteBox /> : null}
      {detail ? (
        <TrafficSlider
          filterData={detail}
          filterFlag={filterValue}
          filterFunction={setFilterValue}
          focusContent={focusContent}
          margin={margin}
        />
      ) : null}
    </>
  );

  return (
    <View style={styles.page}>
      {isLow ? null : head}
      <View style={styles.page}>
        <LongList
          ref={listRef}
          contentContainerStyle={styles.rows}
          data={rows}
          getItemType={getKind}
          keyExtractor={getKey}
          // The head is as wide as the page also in the list's column.
          ListHeaderComponent={
            isLow ? <View style={{ marginHorizontal: -margin - padding.main }}>{head}</View> : null
          }
          ListFooterComponent={
            shownStreets === notYet ? null : (
              <Footer personalized={personalized} timestamp={timestamp} />
            )
          }
          maintainVisibleContentPosition={{ disabled: true }}
          renderItem={renderRow}
          showsVerticalScrollIndicator={false}
          testID="traffic-streets"
        />
      </View>
    </View>
  );
};

/**
 * The bottom inset is added to the list's padding, so the footer can be scrolled clear of the
 * system's bar while rows still pass beneath it.
 */
const createStyles = createStationStyle(({ theme, calcFS, insets }) => {
  const { colors, fonts, layout, padding } = theme;
  const column = getColumn(layout);
  return {
    default: {
      page: { flex: 1 },
      rows: {
        ...column,
        paddingTop: RING_ROOM,
        paddingHorizontal: padding.main,
        paddingBottom: padding.xlarge + insets.bottom,
      },
      footer: { alignItems: 'center', gap: padding.xlarge, paddingTop: padding.xlarge },
      time: { color: colors.subText, fontSize: calcFS(fonts.sizes.small), textAlign: 'center' },
    },
  };
});
