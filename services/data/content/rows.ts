/*
 * Turns content into the rows of a page. A fixed table gives each row key its layout, `buildRow`
 * merges that layout with the caller's title and documents, and `buildOverview` lists the finished
 * entries as one page document. A row carries its documents beside the entry that describes it,
 * and both go by one id, which is also part of the entry's two request addresses.
 */
import type {
  CDSDocument,
  CDSTeaserTypeEnum,
  OverviewDocument,
  OverviewEntry,
} from '../../../src/api/model';
import { idOf } from '../ids';
import { type Setting } from './setting';
import type { RowKey } from './stations';

interface RowLook {
  type: CDSTeaserTypeEnum;
  highlighted?: boolean;
  entry?: Partial<OverviewEntry>;
}

/** For rows that mix videos with other content: all cards have the same height. */
const large = { teaserShape: 'max' } as const;

/**
 * Key order matters: the sample page takes the first key for each pair of type and highlighting,
 * so `top` also stands for `videos` there and brings its own `entry` settings.
 */
export const looks: Readonly<Record<RowKey, RowLook>> = {
  streams: { type: 'bannerteaserliste' },
  quick: { type: 'teaserleiste', entry: { isHidden: true, teaserShape: 'default' } },
  top: {
    type: 'aufmacherteaserliste',
    highlighted: true,
    entry: { ...large, prominence: 'emphasis' },
  },
  stage: { type: 'aufmacherteaserliste', entry: large },
  latest: { type: 'teaserliste', entry: { ...large, showSeries: true } },
  main: { type: 'teaserliste', highlighted: true },
  programmes: { type: 'teaserliste', highlighted: true },
  short: { type: 'linkliste', entry: large },
  topics: { type: 'linkliste', highlighted: true },
  videos: { type: 'aufmacherteaserliste', highlighted: true },
  stories: { type: 'teaserliste', highlighted: true },
  second: { type: 'teaserliste', entry: { showSeries: true } },
  archive: { type: 'teaserliste', entry: { teaserShape: 'min' } },
  finds: { type: 'teaserliste' },
  links: { type: 'linkliste' },
  messenger: { type: 'includeliste', entry: { isHidden: true, teaserShape: 'max' } },
  football: { type: 'includeliste', entry: { isHidden: true } },
  weather: { type: 'blockteaser' },
  traffic: { type: 'blockteaser' },
};

export interface Row {
  id: string;
  documents: CDSDocument[];
  entry: OverviewEntry;
}

/**
 * Later spreads win: first the defaults, then the look's `entry`, then `more`. The look of
 * `messenger` hides it, but `{ isHidden: false }` in `more` shows it again. The merge is shallow,
 * so a `teaserSpecs` in `more` would replace the whole object. With the display "Nebenan |
 * Menschen von hier" the teaser title is "Nebenan", while `display` keeps both parts.
 */
export const buildRow = (
  { station, baseUrl }: Setting,
  page: string,
  key: RowKey,
  display: string,
  documents: CDSDocument[],
  more: Partial<OverviewEntry> = {},
): Row => {
  const id = idOf(station, page, 'row', key);
  const { type, highlighted, entry } = looks[key];
  const service = `${baseUrl}/ContentDeliveryServicev2`;
  return {
    id,
    documents,
    entry: {
      id,
      display,
      isHidden: false,
      showSeries: false,
      teaserSpecs: {
        teaserType: type,
        teaserhighlighting: highlighted ? 'ja' : 'nein',
        title: display.split(' | ')[0],
      },
      apiUrl: `${service}/getDocumentsBySection/${id}/1/10?app=${station}`,
      contentUrl: `${service}/getDocumentsByRubric/${id}/1/10?app=${station}`,
      ...entry,
      ...more,
    },
  };
};

/**
 * Hidden rows stay in the list, and the order is that of `rows`; the documents themselves are left
 * out.
 */
export const buildOverview = (
  uuid: string,
  title: string,
  rows: readonly Row[],
): OverviewDocument => ({
  uuid,
  mediaType: 'uebersicht',
  title,
  data: rows.map(({ entry }) => entry),
});
