/*
 * Checks which documents a row may show, which template draws it and whether the row appears at
 * all. Small builders supply documents, rows and pages, and the tests override the properties that
 * a rule depends on. Teasers are compared as lists of ids, so their order counts as well.
 */
import { type CDSDocument, type OverviewSection } from '@/api/model';
import { getRowTeasers, getRowTemplateKey, isRowShown } from './rowRules';
import { getDocumentKey } from './TeaserList';

const HOUR = 3_600_000;

/**
 * `more` is spread last, so a test can replace the defaults, such as the validity that ends an
 * hour after the call.
 */
const audio = (uuid: string, more: Partial<CDSDocument> = {}): CDSDocument => ({
  uuid,
  mediaType: 'audio',
  streamType: 'ondemand',
  containsMedia: { medium: { mediaType: 'audio', validTo: Date.now() + HOUR } },
  ...more,
});

/**
 * Replaces `containsMedia` as a whole with one whose validity ended an hour ago.
 */
const expired = (uuid: string): CDSDocument =>
  audio(uuid, { containsMedia: { medium: { mediaType: 'audio', validTo: Date.now() - HOUR } } });

/**
 * It has no uuid, so tests that compare ids have to add one.
 */
const football: CDSDocument = { mediaType: 'include', service: 'wellenappsFussballTeaser' };

const row = (
  teaserType: NonNullable<OverviewSection['teaserSpecs']>['teaserType'],
  documents: CDSDocument[] = [audio('a')],
  title?: string,
): OverviewSection => ({
  id: 'row',
  teaserSpecs: { teaserType, title },
  documents,
  pageParam: 1,
  numberOfPages: 1,
});

const page = (data: CDSDocument[]) => ({ data, numberOfPages: 1, pageParam: 1, moreLink: '' });
const getIds = (documents: CDSDocument[]) => documents.map(({ uuid }) => uuid);

describe('the teasers of a row', () => {
  it('leave out what has expired and what nobody can draw, in the order of the pages', () => {
    const unknown = { uuid: 'x', mediaType: 'hologram' } as unknown as CDSDocument;
    const pages = [page([expired('a'), audio('b')]), page([unknown, audio('c')])];
    expect(getIds(getRowTeasers(row('teaserliste'), pages))).toEqual(['b', 'c']);
  });

  it('appear once, also when new content has moved them on to the next page', () => {
    // `b` ends the first page and begins the second, as happens when a new document pushes the
    // others down between two requests.
    const pages = [page([audio('a'), audio('b')]), page([audio('b'), audio('c')])];
    expect(getIds(getRowTeasers(row('teaserliste'), pages))).toEqual(['a', 'b', 'c']);
    // Neither document may be taken for a duplicate of the other: both stay, and `map` also passes
    // the position, which becomes the key.
    const withoutId = getRowTeasers(row('teaserliste'), [page([audio('')]), page([audio('')])]);
    expect(withoutId.map(getDocumentKey)).toEqual(['0', '1']);
  });

  it('are football only in a row that begins with it', () => {
    // The row's own documents decide, not the pages: this row keeps its default audio, so the
    // league is dropped, while the next row begins with football and keeps it.
    const pages = [page([audio('a'), { ...football, uuid: 'league' }])];
    expect(getIds(getRowTeasers(row('teaserliste'), pages))).toEqual(['a']);
    const leagues = { ...football, uuid: 'leagues' };
    expect(getIds(getRowTeasers(row('includeliste', [leagues]), [page([leagues])]))).toEqual([
      'leagues',
    ]);
  });

  it('are streams only in the banner', () => {
    const live = audio('live', { streamType: 'live' });
    const loop = audio('loop', { streamType: 'loop' });
    const pages = [page([live, audio('episode'), loop])];
    expect(getIds(getRowTeasers(row('bannerteaserliste'), pages))).toEqual(['live', 'loop']);
  });
});

describe('the template of a row', () => {
  // Columns are teaser type, documents, item count, generation and expected key. The item count is
  // passed separately and needn't match the documents. Football and the banner win even with the
  // old generation; a count of 1 changes the key of `aufmacherteaserliste` from `teaser` to
  // `singleStageTeaser`.
  it.each([
    ['includeliste', [football], 1, false, 'singleFullWidthTeaser'],
    ['bannerteaserliste', undefined, 5, false, 'streamBanner'],
    ['teaserliste', undefined, 5, false, 'base'],
    ['teaserliste', undefined, 1, true, 'teaser'],
    ['aufmacherteaserliste', undefined, 1, true, 'singleStageTeaser'],
    ['aufmacherteaserliste', undefined, 2, true, 'teaser'],
    ['includeliste', undefined, 3, true, 'singleStageTeaser'],
    ['teaserleiste', undefined, 3, true, 'teaserQuick'],
    ['linkliste', undefined, 3, true, 'gridOfTwo'],
    ['blockteaser', undefined, 3, true, 'base'],
    ['blockteaser', undefined, 1, true, 'base'],
    // An editor's empty choice.
    ['' as 'blockteaser', undefined, 1, true, 'base'],
  ] as const)('of "%s" %#', (type, documents, itemLength, isNextGeneration, expected) => {
    // `as const` makes the list readonly, so it is copied; `undefined` passes through and lets
    // `row` use its default audio.
    const section = row(type, documents && [...documents]);
    expect(getRowTemplateKey({ row: section, itemLength, isNextGeneration })).toBe(expected);
  });
});

it('leaves out the weather and traffic blocks, and rows of which nothing can be drawn', () => {
  // The title alone hides nothing; only together with the type `blockteaser` does it count.
  expect(isRowShown(row('teaserliste', [audio('a')], 'Wetter'))).toBe(true);
  expect(isRowShown(row('blockteaser', [audio('a')], 'Wetter'))).toBe(false);
  expect(isRowShown(row('blockteaser', [audio('a')], 'Verkehr'))).toBe(false);
  expect(isRowShown(row('teaserliste', []))).toBe(false);
});
