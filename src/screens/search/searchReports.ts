/*
 * Sends the tracking reports of the search: which page is displayed, which results were seen and
 * which one was pressed. The visible items arrive in handleSeen, which keeps them in a ref and
 * reports them at once if the page has the focus; otherwise the focus effect reports them when it
 * gains it. The store knows which results have been tracked, and those are skipped.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { type ViewToken } from '@shopify/flash-list';
import { useCallback, useRef } from 'react';
import { getLastModified } from '@/api/lastModified';
import { type CDSDocument } from '@/api/model';
import { type SearchFacetFilter } from '@/api/search';
import { toDateText } from '@/config/stationTime';
import { usePageDisplay } from '@/navigation/usePageDisplay';
import { useLatestRef } from '@/platform/shared/useLatestRef';
import { selectTrackedScreenTeasers, trackTeaser } from '@/store/slices/trackingSlice';
import { store } from '@/store/store';
import { TeaserTypeEnum } from '@/teasers/types';
import { trackInternalSearchClick, trackInternalSearchResultsDisplay } from '@/tracking/events';
import { getTeaserContentType, TRACKING_SCREEN_NAMES } from '@/tracking/tables';

const { SEARCH_SCREEN, SEARCH_RESULTS } = TRACKING_SCREEN_NAMES;

/** The suggestions and the results are reported as two pages. */
export const useSearchDisplay = (isOverviewShown: boolean): void =>
  usePageDisplay(isOverviewShown ? SEARCH_SCREEN : SEARCH_RESULTS);

/** The search to which a result belongs. */
type ReportedSearch = {
  searchQuery: string;
  numFound: number;
  selectedFacets: readonly SearchFacetFilter[];
};

/**
 * The values of the filters are joined without their fields: audio and 2024 become "audio,2024",
 * and no filter gives an empty string.
 */
const describe = ({ searchQuery, numFound, selectedFacets }: ReportedSearch) => ({
  ise_keyword: searchQuery,
  ise_count: numFound,
  ise_content_attributes: selectedFacets.map(({ value }) => value).join(','),
});

/**
 * The rank counts from 1, so the hit at index 0 is sent with rank 1.
 */
const reportClick = (search: ReportedSearch, hit: CDSDocument, index: number): void =>
  trackInternalSearchClick({
    ...describe(search),
    ise_click: hit.title ?? '',
    ise_click_target: hit.uuid ?? '',
    ise_click_rank: index + 1,
    ise_click_chapter2: getTeaserContentType(hit.mediaType),
    ise_click_chapter3: toDateText(getLastModified(hit)),
  });

/** Reports each result only once until the app closes. */
const reportSeen = (search: ReportedSearch, hit: CDSDocument, index: number | null): void => {
  const { uuid, mediaType } = hit;
  // A hit without a uuid couldn't be recognised again, so it isn't reported as seen. The state is
  // read anew for each hit and not taken from a render, so it includes what was dispatched just
  // before.
  if (!uuid || selectTrackedScreenTeasers(store.getState(), SEARCH_RESULTS)[uuid]) return;
  store.dispatch(
    trackTeaser({
      screen: SEARCH_RESULTS,
      uuid,
      vPos: index ?? 0,
      hPos: 0,
      teaserType: TeaserTypeEnum.TEASER_SEARCH,
      teaserContent: getTeaserContentType(mediaType),
      teaserCategory: '',
      numTrackedInSession: 1,
    }),
  );
  trackInternalSearchResultsDisplay(describe(search));
};

/** Reports are sent long after a result was drawn, so they read the latest search. */
export const useReports = (search: ReportedSearch) => {
  const latest = useLatestRef(search);
  const handleClick = useCallback(
    (hit: CDSDocument, index: number) => reportClick(latest.current, hit, index),
    [latest],
  );
  const { isFocused } = useNavigation();
  const visible = useRef<ViewToken<CDSDocument>[]>([]);
  // With the search itself as a dependency, this callback would change with each search, and
  // useFocusEffect would run it again each time.
  const reportVisible = useCallback(
    () => visible.current.forEach(({ item, index }) => reportSeen(latest.current, item, index)),
    [latest],
  );
  // Below another page nobody sees them yet.
  useFocusEffect(reportVisible);
  const handleSeen = ({ viewableItems }: { viewableItems: ViewToken<CDSDocument>[] }): void => {
    // Stored before the focus is checked, so that items which appear below another page are still
    // there to be reported later.
    visible.current = viewableItems;
    if (isFocused()) reportVisible();
  };
  return { handleClick, handleSeen };
};
