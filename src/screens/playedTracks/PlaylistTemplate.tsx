/*
 * Turns a day's hour sections into one flat list of track rows and hour rows and shows it with its
 * loading, empty and retry states. Sections become rows, each row is drawn by its kind, and a
 * pressed track opens the copy menu through the store. The exported wrapper picks the station's
 * template and remounts it when the number of hours changes.
 */
import { type FlashListRef } from '@shopify/flash-list';
import { type RefObject, useCallback, useMemo } from 'react';
import { View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { useIsLate } from '@/components/controls/useIsLate';
import { type HeaderInsets, useIsAtTop } from '@/components/layout/headerInsets';
import { CustomText } from '@/components/text/CustomText';
import { selectPlaylistScreenTexts } from '@/config/screenSelectors';
import { DayNotice } from '@/navigation/dayTabs/DayNotice';
import { type PlayedTrack } from '@/player/radio/playedTracks';
import { TeaserList } from '@/rows/TeaserList';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { displayCopyContextMenu } from '@/store/slices/tempSlice';
import { getColumn } from '@/theme/column';
import { type TemplateMap, useTemplate } from '@/theme/templates';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { findStart, type PlaylistHourSection } from './hourSections';
import { PlaylistItem, type PlaylistItemProps } from './PlaylistItem';
import { soats } from './trackTexts';

/**
 * The index and itemLength count within the hour, not the whole list, so the timeline starts and
 * ends anew in each hour.
 */
type TrackRow = { key: string; track: PlayedTrack; index: number; itemLength: number };
type HourRow = { key: string; hour: string };
/**
 * The two kinds are told apart by the presence of hour, so a track row must not get a field of
 * that name.
 */
export type PlaylistRow = TrackRow | HourRow;

type PlaylistProps = {
  insets: HeaderInsets;
  items: readonly PlaylistHourSection[];
  /**
   * Serves both pulling down and the retry button of the empty list.
   */
  onRefresh: () => void;
  listRef: RefObject<FlashListRef<PlaylistRow> | null>;
  currentTakeId?: string | null;
  isLoading: boolean;
};

/** One long list: the tracks of each hour, with the hour below them. */
const getRows = (sections: readonly PlaylistHourSection[]): PlaylistRow[] =>
  sections.flatMap(({ title, data }) => [
    ...data.map((track, index) => ({
      key: `${track.takeId}-${track.starttime}`,
      track,
      index,
      itemLength: data.length,
    })),
    { key: `hour-${title}`, hour: `${title.padStart(2, '0')}:00` },
  ]);

const getKey = ({ key }: PlaylistRow): string => key;

/**
 * Trailing full stops are removed first, so "Loading" and "Loading." both become "Loading...".
 */
const toSentence = (text: string): string => `${text.replace(/\.+$/, '')}...`;

export const PlaylistTemplate = (props: PlaylistProps) => {
  const { items, currentTakeId, isLoading, onRefresh, insets } = props;
  const dispatch = useAppDispatch();
  const { clock, noPlaylistText, playlistLoading } = useAppSelector(selectPlaylistScreenTexts);
  const styles = useThemedStyles(createStyles);
  // Keeps the same array until the sections change; otherwise every render would hand the list new
  // data.
  const rows = useMemo(() => getRows(items), [items]);
  const isLate = useIsLate();
  // Undefined when the current track isn't among this day's tracks, as on an earlier day.
  const currentStart = findStart(
    items.flatMap(({ data }) => data),
    currentTakeId,
  );

  /** At the top new tracks push the others down; further down the list keeps its place. */
  const { isAtTop, handleScroll } = useIsAtTop(insets);

  // A joined string passes through soats unchanged, so 'C' and 'Duo' are copied as "C - Duo". The
  // callback must stay stable, because renderItem depends on it.
  const copy = useCallback<NonNullable<PlaylistItemProps['onItemPress']>>(
    ({ interpret, title }) =>
      dispatch(displayCopyContextMenu({ string: `${soats(interpret)} - ${title ?? ''}` })),
    [dispatch],
  );

  // The current id and start are dependencies so that the mark moves on when the next track
  // begins. The Boolean check keeps a missing id from marking a row.
  const renderItem = useCallback(
    (row: PlaylistRow) =>
      'hour' in row ? (
        <View {...setNotAccessible()} style={styles.hour}>
          <CustomText.Bold style={styles.hourText}>{`${row.hour} ${clock}`}</CustomText.Bold>
        </View>
      ) : (
        <View style={styles.item}>
          <PlaylistItem
            {...row.track}
            coverBaseUrl={row.track.cover?.baseUrl}
            itemLength={row.itemLength}
            index={row.index}
            first={row.index === 0}
            last={row.index === row.itemLength - 1}
            isCurrentlyPlaying={Boolean(currentTakeId) && row.track.takeId === currentTakeId}
            currentStart={currentStart}
            onItemPress={copy}
          />
        </View>
      ),
    [clock, copy, currentStart, currentTakeId, styles],
  );

  // An empty list passes through three states: nothing at first, then a loading text without retry
  // once loading is late, and after loading the notice that there are no tracks, with retry. The
  // refresh indicator also waits until loading is late, so short loads don't flicker.
  return (
    <TeaserList
      testID="played-tracks"
      listRef={props.listRef}
      data={rows}
      getKey={getKey}
      renderItem={renderItem}
      insets={insets}
      header={<View style={styles.top} />}
      state={{
        emptyRoom:
          isLoading && !isLate ? null : (
            <DayNotice
              text={isLoading ? toSentence(playlistLoading) : noPlaylistText}
              // The list already shows its own loading indicator.
              isLoading={false}
              onRetry={isLoading ? undefined : onRefresh}
            />
          ),
        onRetry: onRefresh,
      }}
      onRefresh={onRefresh}
      isRefreshing={isLoading && isLate}
      keepsPlace={!isAtTop}
      onScroll={handleScroll}
    />
  );
};

const templates: TemplateMap<typeof PlaylistTemplate> = { base: PlaylistTemplate };

/** The tracks that a stream has played on a day, by hour. */
export const Playlist = (props: PlaylistProps) => {
  // The key is the number of hours: a track added to the current hour leaves the list mounted,
  // while going from 5 to 6 hours, or from none to some, discards its scroll position and state.
  const Template = useTemplate(templates);
  // With a new hour the list begins at its top again.
  return <Template key={props.items.length} {...props} />;
};

const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { padding, layout, colors, fonts } = theme;
  return {
    default: {
      top: { height: padding.main },
      item: getColumn(layout, padding.main),
      hour: { alignItems: 'center', paddingTop: padding.medium, paddingBottom: padding.xxlarge },
      hourText: { color: colors.foreground, fontSize: calcFS(fonts.sizes.xlarge) },
    },
  };
});
