/** @jest-environment node */
import type {
  CDSDocument,
  CDSDocumentPage,
  OverviewDocument,
  OverviewEntry,
} from '../../src/api/model';
import { stations } from '../data/content/stations';
import { type Services, startServices } from '../server';

/** Opening every document of every station takes long on a busy machine. */
jest.setTimeout(60_000);

let services: Services;

// Port 0 lets the system pick a free port, so this server does not collide with others on the
// machine; `services.url` then tells the real address.
beforeAll(async () => {
  services = await startServices({ port: 0 });
});
afterAll(() => services.close());

/**
 * Takes a path below the content service or a full address, which is what the links to further
 * pages contain. An error status throws, so a 404 fails the test with its address.
 */
const ask = async <T>(path: string): Promise<T> => {
  const address = path.startsWith('http')
    ? path
    : `${services.url}/ContentDeliveryServicev2/${path}`;
  const response = await fetch(address);
  if (!response.ok) throw new Error(`${response.status} at ${address}`);
  return (await response.json()) as T;
};

/** Loads a whole list page by page, as the app does. */
const follow = async (path: string): Promise<CDSDocument[]> => {
  const page = await ask<CDSDocumentPage>(path);
  // The last page has no link, which ends the recursion.
  const next = page.moreLink?.moreUrl;
  return [...(page.data ?? []), ...(next ? await follow(next) : [])];
};

describe.each(Object.keys(stations))('%s', (station) => {
  it('fills every row of its discover page with documents that can be opened', async () => {
    const { data: rows = [] } = await ask<OverviewDocument>(`getDiscover/${station}`);
    // A kind joins the type and the highlighting of a row, such as `teaserliste ja`. The
    // comparison below ignores the order and further kinds.
    const kinds = rows.map(
      ({ teaserSpecs: specs }) => `${specs?.teaserType} ${specs?.teaserhighlighting}`,
    );
    expect(rows.length).toBeGreaterThanOrEqual(12);
    expect(kinds).toEqual(
      expect.arrayContaining([
        'bannerteaserliste nein',
        'teaserleiste nein',
        'aufmacherteaserliste ja',
        'aufmacherteaserliste nein',
        'teaserliste ja',
        'teaserliste nein',
        'linkliste ja',
        'linkliste nein',
        'includeliste nein',
        'blockteaser nein',
      ]),
    );
    const check = async ({ apiUrl = '', moreUrl, moreMediaType }: OverviewEntry) => {
      const documents = await follow(apiUrl);
      const uuids = documents.map(({ uuid }) => uuid);
      // Overlapping pages would bring a document twice and make the set smaller than the list.
      expect(new Set(uuids).size).toBe(documents.length);
      // The last document stands for its list; in a long list it also comes from the last page.
      const opened = await ask<CDSDocument>(`getDocumentByUuid/${uuids.at(-1)}?app=${station}`);
      expect(opened.mediaType).toBe(documents.at(-1)?.mediaType);
      if (!moreUrl) return;
      const { mediaType } = await ask<CDSDocument>(moreUrl);
      // A row announces a `sendereihenDoc` under the name `labeledFilter`, so the type is
      // translated before comparing.
      expect(mediaType === 'sendereihenDoc' ? 'labeledFilter' : mediaType).toBe(moreMediaType);
    };
    await Promise.all(rows.map(check));
  });

  it('has programmes with more than twenty episodes and a trailer apart', async () => {
    const programmes = await ask<CDSDocument[]>(`getCollections/${station}?app=${station}`);
    const [first] = programmes;
    // Ten documents a page mean that more than twenty episodes need at least three pages, so the
    // links are tested as well.
    const list = `getDocumentsByQuery/1/10?app=${station}&query=${first?.labeledFilterDocumentsUuid}`;
    const episodes = await follow(
      `${list}&filterQueries=iTunesObjektTyp_s:(EPISODE OR BONUS_MATERIAL)`,
    );
    expect(episodes.length).toBeGreaterThan(20);
    // The programme has to carry the time of the first episode in its list.
    expect(episodes[0]?.broadcastTime).toBe(first?.broadcastTime);
    const trailers = await follow(`${list}&filterQueries=iTunesObjektTyp_s:TRAILER`);
    expect(trailers.map(({ iTunesType }) => iTunesType)).toEqual(['TRAILER']);
    const series = `getDocumentsBySendereihe/${first?.sophoraSendereiheUuid}/1/10?app=${station}`;
    // The service puts the trailers behind the episodes, so this list equals the one above only if
    // the filter takes them out again.
    expect(await follow(`${series}&filterQueries=qrxPodcast_b:true`)).toEqual(episodes);
  });
});

it('answers known ids in the order of asking', async () => {
  const { data = [] } = await ask<CDSDocumentPage>('getDocumentsByQuery/1/4?app=qrx2&query=');
  // Reversed, so that an answer in the catalogue's own order would not pass.
  const uuids = data.map(({ uuid }) => uuid).reverse();
  const query = uuids.map((uuid) => `id=${uuid}`).join('&');
  const page = await ask<CDSDocumentPage>(`getDocumentsByUuids/1/4?${query}`);
  expect(page.data?.map(({ uuid }) => uuid)).toEqual(uuids);
});

it('finds words whatever their accents, and counts the hits by kind', async () => {
  interface Result extends CDSDocumentPage {
    facet: Record<string, { name: string; count: number }[]>;
  }
  // Capitals here and small letters in the next query must find the same documents, or the count
  // of audios below would differ.
  const all = await ask<Result>('searchDocuments/1/50?app=orbela&q=MUSIK');
  const kinds = Object.fromEntries(
    (all.facet.documentType_s ?? []).map(({ name, count }) => [name, count]),
  );
  // The sum matches only if a hit is counted under exactly one kind.
  expect(Object.values(kinds).reduce((sum, count) => sum + count, 0)).toBe(all.numFound);
  const audios = await ask<Result>(
    'searchDocuments/1/50?app=orbela&q=musik&filterQueries=documentType_s:"audio"',
  );
  expect(audios.numFound).toBe(kinds.audio);
  const titles = audios.data?.map(({ title }) => title) ?? [];
  // The set drops repeated titles, so equality means that no title occurs twice on this page.
  expect(titles).toEqual([...new Set(titles)]);
  const accents = await ask<Result>('searchDocuments/1/50?app=orbela&q=turkisch');
  expect(accents.data?.[0]?.title).toBe('Meine Mutter träumt auf Türkisch');
});

// The id with `app-suche` leads to the search page of the station inside it; the others are looked
// up among the pages and documents.
it.each(['datenschutz102', 'app-barrierefreiheit-100', 'qrx-impressum100', 'app-suche-qrx4-100'])(
  'knows the page %s',
  async (id) => {
    expect((await ask<CDSDocument>(`getDocumentBySophoraId/${id}?app=qrx4`)).title).toBeTruthy();
  },
);
