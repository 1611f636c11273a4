/*
 * Finds out which teasers have newly come on screen and reports each with its row and column.
 * Visible rows and visible teasers arrive as separate lists, are joined by row id, and are
 * compared by uuid with the list stored at the previous change. A new teaser's place is first
 * written to the store, where a later click looks it up, and then sent as a display event. The two
 * subjects hold the current lists, but the functions here get theirs as arguments.
 */
import { BehaviorSubject } from 'rxjs';
import { type CDSDocument } from '@/api/model';
import { placeholderTranslator } from '@/config/placeholders';
import {
  selectLastTrackedScreenTeaserIDs,
  selectTrackedScreenTeasers,
  setLastTrackedTeaserIDs,
  trackTeaser,
} from '@/store/slices/trackingSlice';
import { deepCompareProps } from '@/signals/deepCompareProps';
import { store } from '@/store/store';
import { trackTeaserDisplay } from './events';
import { getTeaserContentType, TRACKING_SCREEN_NAMES } from './tables';

/** A row of the discover page, as far as usage analytics reads it. */
type DiscoverRowInfo = {
  id?: string;
  display?: string;
  teaserSpecs?: { teaserType?: string; teaserhighlighting?: string };
};

/**
 * The index counts from 0; null is treated as 0 and so reported as position 1.
 */
export type VerticalListViewableItem = { item: DiscoverRowInfo; vIndex: number | null };
export type HorizontalListViewableItem = { item: CDSDocument; hIndex: number | null };

type RowsOnScreen = Record<string, HorizontalListViewableItem[]>;

/** The rows on screen. */
export const VerticalListViewable$ = new BehaviorSubject<VerticalListViewableItem[]>([]);

/** The teasers on screen, by row. */
export const HorizontalListViewable$ = new BehaviorSubject<RowsOnScreen>({});

type PlacedTeaser = {
  teaser: CDSDocument;
  row: DiscoverRowInfo;
  vPos: number;
  hPos: number;
};

type DiscoverImpressionItem = PlacedTeaser & { uuid: string };

const screen = TRACKING_SCREEN_NAMES.DISCOVER_SCREEN;

/**
 * Teasers whose row isn't among the visible rows are left out. Row index 1 and teaser index 2
 * become position 2/3.
 */
const joinVisible = (
  rows: VerticalListViewableItem[],
  teasers: RowsOnScreen,
): DiscoverImpressionItem[] =>
  Object.entries(teasers).flatMap(([rowId, items]) => {
    const row = rows.find(({ item }) => item.id === rowId);
    return row
      ? items.map(({ item, hIndex }) => ({
          uuid: item.uuid ?? '',
          teaser: item,
          row: row.item,
          vPos: (row.vIndex ?? 0) + 1,
          hPos: (hIndex ?? 0) + 1,
        }))
      : [];
  });

/**
 * A row's heading counts only if it differs from the row's id. After that the first non-empty text
 * of the teaser is taken, and last the placeholder text filled with the row's position.
 */
const getCategory = ({ teaser, row, vPos }: PlacedTeaser, noCategory: string): string => {
  if (row.display && row.display !== row.id) return row.display;
  return (
    teaser.labeledFilterTitle ||
    teaser.jsonp?.trackerData?.trackerClipSubcategory ||
    teaser.mediaType ||
    placeholderTranslator(noCategory, { index: vPos })
  );
};

/**
 * Just the exact value "ja" highlights: "teaserliste" becomes "teaserliste_highlighted", and a row
 * without specs is "base".
 */
const getRowTeaserType = ({ teaserSpecs }: DiscoverRowInfo): string =>
  `${teaserSpecs?.teaserType ?? 'base'}${teaserSpecs?.teaserhighlighting === 'ja' ? '_highlighted' : ''}`;

/** What usage analytics knows of a teaser and its place. */
export const describeTeaser = (item: PlacedTeaser, noCategory: string) => ({
  vPos: item.vPos,
  hPos: item.hPos,
  teaserType: getRowTeaserType(item.row),
  teaserContent: getTeaserContentType(item.teaser.mediaType),
  teaserCategory: getCategory(item, noCategory),
});

const reportImpression = (item: DiscoverImpressionItem, noCategory: string): void => {
  const { uuid, teaser, vPos, hPos } = item;
  // Read anew for each item, so a teaser visible in two rows counts 1 and then 2 within the same
  // pass.
  const known = selectTrackedScreenTeasers(store.getState(), screen)[uuid];
  const description = describeTeaser(item, noCategory);
  const { teaserType, teaserContent, teaserCategory } = description;
  const numTrackedInSession = (known?.numTrackedInSession ?? 0) + 1;
  // Not subject to any gate: places and counts are stored even while analytics is off, and a click
  // after it is switched on can still use them.
  store.dispatch(trackTeaser({ screen, uuid, ...description, numTrackedInSession }));
  trackTeaserDisplay(
    {
      teaser_name: teaser.parameterAttributes?.TeaserTitel || teaser.title,
      teaser_category: teaserCategory,
      teaser_type: teaserType,
      teaser_content_type: teaserContent,
      teaser_vertical_position: String(vPos),
      teaser_horizontal_position: String(hPos),
    },
    screen,
  );
};

/** Reports every teaser that has come on screen since the last time. */
export const trackVisibleTeasers = (
  rows: VerticalListViewableItem[],
  teasers: RowsOnScreen,
  noCategory: string,
): void => {
  const items = joinVisible(rows, teasers);
  const previous = selectLastTrackedScreenTeaserIDs(store.getState(), screen);
  const uuids = items.map(({ uuid }) => uuid);
  // Runs on each scroll movement, so the store is only updated if the visible teasers have changed.
  if (deepCompareProps(uuids, previous)) return;
  // Replaces the stored list before reporting; the filter below still works with the old one, read
  // above. An emptied screen is stored too, so a teaser that returns counts as new.
  store.dispatch(setLastTrackedTeaserIDs({ screen, uuids }));
  // Compares uuids, not places: a teaser that moves to another row while staying visible isn't
  // reported again, but a new one standing in two rows is reported for both.
  items
    .filter(({ uuid }) => !previous.includes(uuid))
    .forEach((item) => reportImpression(item, noCategory));
};
