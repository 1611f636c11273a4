/** @jest-environment node */
import { DateTime } from 'luxon';
import stations from '../../stations.json';
import {
  type CDSDocument,
  type CDSDocumentPage,
  CDSTeaserTypeEnum,
  type OverviewDocument,
} from '../../src/api/model';
import { idOf } from '../data/ids';
import { type Services, startServices } from '../server';

/** Loading the long lists takes time on a busy machine. */
jest.setTimeout(60_000);

let services: Services;

// The services start once for all tests here, on a free port that the system chooses.
beforeAll(async () => {
  services = await startServices({ port: 0 });
});
afterAll(() => services.close());
// Removes a clock or document that a test has set; otherwise it would still be in force for the
// next one.
afterEach(() => fetch(`${services.url}/__scenario`, { method: 'DELETE' }));

const CONTENT = '/ContentDeliveryServicev2';
const station = 'orbela';
const app = `app=${station}`;
const DAY = 86_400_000;

/**
 * Replies contain full addresses, which are used as they are, while paths get the address of the
 * server in front. A status outside 200 to 299 throws, so the tests needn't check for success
 * themselves.
 */
const ask = async (path: string, options?: RequestInit): Promise<Response> => {
  const response = await fetch(path.startsWith('http') ? path : `${services.url}${path}`, options);
  if (!response.ok) throw new Error(`${response.status} at ${path}`);
  return response;
};
/**
 * The type is only asserted; nothing checks the JSON against it.
 */
const read = async <T>(path: string): Promise<T> => (await (await ask(path)).json()) as T;

const programmes = () => read<CDSDocument[]>(`${CONTENT}/getCollections/${station}?${app}`);
/**
 * The default title fits every programme that has a title, since each text includes the empty one.
 * The first match in the server's order is returned.
 */
const programme = async (kind: string, title = ''): Promise<CDSDocument> => {
  const found = (await programmes()).find(
    (one) => one.mediaType === kind && one.title?.includes(title),
  );
  if (!found) throw new Error(`No programme of the kind ${kind}`);
  return found;
};

/** Loads all pages of a list, as the app does. */
const follow = async (path: string): Promise<CDSDocument[]> => {
  const documents: CDSDocument[] = [];
  // Each page names the address of the next one, and the loop ends at the page that has no
  // `moreUrl`.
  for (let next: string | undefined = path; next;) {
    const page: CDSDocumentPage = await read(next);
    documents.push(...(page.data ?? []));
    next = page.moreLink?.moreUrl;
  }
  return documents;
};

/**
 * A document lists its media by uuid, and its own audio or video lies under the document's own
 * uuid.
 */
const audioOf = ({ uuid = '', containsMedia }: CDSDocument) => containsMedia?.[uuid];
/**
 * The spaces can stay as they are, because `fetch` encodes them when it parses the address.
 */
const EPISODES = 'filterQueries=iTunesObjektTyp_s:(EPISODE OR BONUS_MATERIAL)&sortOrder=desc';
const TRAILERS = 'filterQueries=iTunesObjektTyp_s:TRAILER&sortOrder=desc';

/**
 * The two kinds keep their episodes differently: a `sendereihenDoc` is asked for by its own uuid,
 * the other by the query that it carries. Pages hold 10 documents, so longer lists also exercise
 * the paging.
 */
const listOf = async (kind: string, filter: string): Promise<CDSDocument[]> => {
  const { uuid, labeledFilterDocumentsUuid: query } = await programme(kind);
  return follow(
    kind === 'sendereihenDoc'
      ? `${CONTENT}/getDocumentsBySendereihe/${uuid}/1/10?${app}&${filter}&sortField=modificationDate_dt`
      : `${CONTENT}/getDocumentsByQuery/1/10?${app}&query=${query}&${filter}`,
  );
};

it.each(['labeledFilter', 'sendereihenDoc'])(
  'a programme kept as %s has many episodes, of which one is gone and one goes soon',
  async (kind) => {
    const episodes = await listOf(kind, EPISODES);
    // `validTo` is in milliseconds, and the result is the number of days left, negative once the
    // time is over. An episode without audio counts as 0 and so would show up as a second expired
    // one.
    const days = episodes.map((episode) => ((audioOf(episode)?.validTo ?? 0) - Date.now()) / DAY);
    expect(episodes.length).toBeGreaterThan(20);
    expect(days.filter((left) => left < 0)).toHaveLength(1);
    // Rounding down allows for the time that passes during the test: 5.98 days left still count as
    // 5.
    expect(days.filter((left) => Math.floor(left) === 5)).toHaveLength(1);
    // The same programme has one trailer, which only the other filter brings up.
    expect(await listOf(kind, TRAILERS)).toHaveLength(1);
  },
);

it('a programme has a thousand episodes, each of which can be opened', async () => {
  const { labeledFilterDocumentsUuid: query } = await programme('labeledFilter', 'Kalenderblatt');
  // With 100 documents on a page, a thousand episodes take ten requests.
  const list = await follow(
    `${CONTENT}/getDocumentsByQuery/1/100?${app}&query=${query}&${EPISODES}`,
  );
  // The Set counts different uuids, so an episode that came twice in place of another would lower
  // the number.
  expect(new Set(list.map(({ uuid }) => uuid)).size).toBe(1000);
  const last = list.at(-1);
  // The last episode is the one furthest down the paging. Opened alone, it must equal its list
  // entry in every field.
  expect(await read(`${CONTENT}/getDocumentByUuid/${last?.uuid}?${app}`)).toEqual(last);
});

it('a document changes by a control, in every answer, until all is forgotten', async () => {
  // The original date is kept here, before the change, to compare with it at the end.
  const { uuid = '', lastModified } = await programme('labeledFilter');
  // Changes are given by uuid and name just the fields to replace.
  const documents = { [uuid]: { lastModified: 42 } };
  await ask('/__scenario', { method: 'POST', body: JSON.stringify({ documents }) });
  const page = `${CONTENT}/getDocumentsByUuids/1/1?id=${uuid}`;
  // The new value has to appear in the collection as well as in the lookup by uuid, which take
  // different routes.
  expect((await programme('labeledFilter')).lastModified).toBe(42);
  expect((await read<CDSDocumentPage>(page)).data?.[0]?.lastModified).toBe(42);
  await ask('/__scenario', { method: 'DELETE' });
  expect((await programme('labeledFilter')).lastModified).toBe(lastModified);
});

it('a search has 31 hits for one word, of two kinds, and one for another', async () => {
  const search = (word: string, more = '') =>
    read<CDSDocumentPage & { facet: object }>(
      `${CONTENT}/searchDocuments/1/10?${app}&q=${word}${more}`,
    );
  const all = await search('leuchtturm');
  // `numFound` counts all hits, while `data` holds only the first page of 10.
  expect([all.numFound, all.data?.length]).toEqual([31, 10]);
  const facetField = 'documentType_s';
  // The counts cover all hits and not just the page: 24 and 7 make the 31 from above.
  expect(all.facet).toEqual({
    documentType_s: [
      { facetField, name: 'audio', count: 24 },
      { facetField, name: 'video', count: 7 },
    ],
  });
  // Filtering by a kind must leave as many hits as the facet promised for it.
  expect((await search('leuchtturm', '&filterQueries=documentType_s:"video"')).numFound).toBe(7);
  expect((await search('Nebelhörnchen')).numFound).toBe(1);
  expect((await search('xylophonstimmer')).numFound).toBe(0);
});

it('the page of samples has every kind of document in every layout', async () => {
  const page = await read<OverviewDocument>(`${CONTENT}/getDocumentByUuid/alle-karten?${app}`);
  // Each row of the page has an `apiUrl` whose whole list is loaded, and is then reduced to its
  // different pairs of media type and stream type.
  const kinds = await Promise.all(
    (page.data ?? []).map(async ({ apiUrl = '' }) => {
      const documents = await follow(apiUrl);
      return [
        ...new Set(documents.map(({ mediaType, streamType }) => `${mediaType} ${streamType}`)),
      ];
    }),
  );
  // Comparing Sets works both ways: each layout of the enum must occur, and no row may have one
  // that the enum lacks.
  expect(new Set(page.data?.map(({ teaserSpecs }) => teaserSpecs?.teaserType))).toEqual(
    new Set(Object.values(CDSTeaserTypeEnum)),
  );
  expect(kinds.length).toBeGreaterThanOrEqual(10);
  // Arrays are compared in order, and a Set keeps the order of first appearance, so the rows must
  // also list the kinds in the same sequence.
  for (const row of kinds) expect(row).toEqual(kinds[0]);
  // Documents such as links have no `streamType`, which the template string above writes out as
  // "undefined". Further kinds would be accepted.
  expect(kinds[0]).toEqual(
    expect.arrayContaining([
      'audio ondemand',
      'audio live',
      'audio loop',
      'audio live-generic',
      'video ondemand',
      'video live',
      ...['link', 'include', 'imageGallery', 'labeledFilter', 'sendereihenDoc', 'uebersicht'].map(
        (kind) => `${kind} undefined`,
      ),
    ]),
  );
});

/**
 * The metadata comes as a script that calls `cb`. Cutting three characters in front and two at the
 * end turns `cb({"a":1});` into `{"a":1}`, which can be parsed.
 */
const readMetadata = async (path: string) =>
  JSON.parse((await (await ask(path)).text()).slice('cb('.length, -2)) as {
    mediaResource: {
      dflt: { audioURL?: string; videoURL?: string };
      captionsHash?: { vtt: string };
    };
  };

it('a download’s size is known before it begins, and is what comes', async () => {
  const { data } = await read<CDSDocumentPage>(
    `${CONTENT}/searchDocuments/1/2?${app}&q=leuchtturm&filterQueries=documentType_s:"audio"`,
  );
  for (const document of data ?? []) {
    const { dflt } = (await readMetadata(audioOf(document)?.url ?? '')).mediaResource;
    const file = await ask(dflt.audioURL ?? '');
    // The header is text and the length below a number, but both stand for 1024 × 1024 bytes.
    expect(file.headers.get('content-length')).toBe('1048576');
    expect((await file.arrayBuffer()).byteLength).toBe(1_048_576);
    // The image address contains a placeholder for the format, which has to be filled in before
    // the picture can be loaded.
    const picture = document.teaserImage?.url?.replace('%%FORMAT%%', 'TeaserAufmacher') ?? '';
    expect((await ask(picture)).headers.get('content-type')).toContain('image/');
  }
});

it('a document is found by the id that another system gave it', async () => {
  // A trailer serves as the example because its list is short, with a single entry.
  const [episode] = await listOf('labeledFilter', TRAILERS);
  const path = `${CONTENT}/getDocumentByExternalId/${episode?.externalId}?${app}`;
  expect(await read(path)).toEqual(episode);
});

it('a video comes with subtitles, and both can be read in parts', async () => {
  const [video] = await follow(`${CONTENT}/getDocumentsByQuery/1/10?${app}&query=videos`);
  const media = (await readMetadata(audioOf(video ?? {})?.url ?? '')).mediaResource;
  // `[^]` also matches line breaks, which a dot wouldn't, so the arrow of a subtitle's time may
  // stand on any later line.
  expect(await (await ask(media.captionsHash?.vtt ?? '')).text()).toMatch(/^WEBVTT[^]+-->/);
  // Both ends of a range are included, so bytes 0 to 99 are 100 bytes, and status 206 marks a
  // partial answer.
  const part = await ask(media.dflt.videoURL ?? '', { headers: { range: 'bytes=0-99' } });
  expect([part.status, (await part.arrayBuffer()).byteLength]).toEqual([206, 100]);
});

interface Streams {
  streams: Record<
    string,
    { playlistUrl: string; radioTxtUrl: string; parameters: { programmUrl: string } }
  >;
}
interface Played {
  playlist: { list: { takeId: string; starttime: number; publicationTitle: string }[] };
}

it.each(Object.keys(stations))(
  'the main programme of %s has a list of played titles',
  async (name) => {
    const { streams } = await read<Streams>(`/radioapi/${name}/streams`);
    const { list } = (await read<Played>(streams[`${name}_main`]?.playlistUrl ?? '')).playlist;
    expect(list.length).toBeGreaterThan(0);
  },
);

it('played titles lie around now, and the radio text names the one on air', async () => {
  // After the news, in the middle of a song.
  const now = Date.parse('2026-03-01T14:40:00+01:00');
  // This sets the clock of the services, while `Date.now()` in the test goes on as usual.
  await ask('/__scenario', { method: 'POST', body: JSON.stringify({ now }) });
  const { streams } = await read<Streams>(`/radioapi/${station}/streams`);
  const main = streams[`${station}_main`];
  const day = DateTime.fromMillis(now, { zone: 'Europe/Berlin' });
  // The day is cut in German time. Its end lies after the moment set above, so the server shortens
  // `to` to three minutes past that moment.
  const [from, to] = [day.startOf('day').toMillis(), day.endOf('day').toMillis()];
  // The two addresses differ in this one word, and the stream list gives out only the first.
  const address = main?.playlistUrl.replace('recent', 'period');
  const { list } = (await read<Played>(`${address}?from=${from}&to=${to}&takeId=&limit=400`))
    .playlist;
  const times = list.map(({ starttime }) => starttime);
  // The list runs from newest to oldest, so the first entry is the announced song that hasn't
  // begun yet.
  expect(times[0]).toBeGreaterThan(now);
  // The oldest title must start within ten minutes after midnight, which also shows that the limit
  // of 400 cut nothing off.
  expect(times.at(-1)).toBeLessThan(from + 600_000);
  const takeId = (await ask(main?.radioTxtUrl ?? '')).headers.get('takeid');
  // The id in the header of the radio text has to lead to an entry of the list, and below to the
  // single track too.
  const current = list.find((title) => title.takeId === takeId);
  expect(current?.starttime).toBeLessThan(now);
  const track = await read<{ publicationTitle: string }>(`/radioapi/track/${takeId}`);
  expect(track.publicationTitle).toBe(current?.publicationTitle);

  const entries = await read<{ startTime: string; endTime: string; wiederholungen?: object[] }[]>(
    `${main?.parameters.programmUrl}/${day.toFormat('yyyy-MM-dd')}`,
  );
  // Written in the format of the guide, the time can be compared with its entries as text.
  const clock = day.toFormat("yyyy-MM-dd'T'HH:mm:ss");
  // The start belongs to a show and the end doesn't, so at 15:00 a show from 14:00 to 15:00 is
  // over and only the next one counts.
  expect(entries.filter((one) => one.startTime <= clock && clock < one.endTime)).toHaveLength(1);
  expect(entries.some(({ wiederholungen }) => wiederholungen?.length)).toBe(true);
});

/**
 * The uuid is computed from station and name, so that no fixed value has to be kept here.
 */
const message = idOf(station, 'messenger');

/** The remaining routes, each with a text that only the correct response contains. */
it.each([
  [`${CONTENT}/getDiscover/${station}`, '"mediaType":"uebersicht"'],
  [`${CONTENT}/getDocumentByUuid/ae0e228d-c2d8-46a6-82bb-3c6312fc501a?${app}`, 'teaserSpecs'],
  [`${CONTENT}/getDocumentBySophoraId/app-suche-orbela-100?${app}`, '"title":"Suche"'],
  [`${CONTENT}/getDocumentBySophoraId/app-formular-musikwunsch-100?${app}`, 'formFields'],
  [`${CONTENT}/getDocumentByUuid/${message}?${app}`, 'teaserCtaButtonTitle'],
  [`${CONTENT}/getRelatedDocumentsById/${message}/1/10?${app}`, '"data":['],
  ['/unwetter/api/NW.xml', '<map name="WarningCounts">'],
  ['/emblems/200x200/101.png', '<svg'],
  ['/pictures/station/videoweb9x16l', '<svg'],
  ['/radioapi/orbela/meta/main.js', 'index.m3u8'],
  ['/live/orbela/main/index.m3u8', '#EXTM3U'],
])('GET %s', async (path, expected) => {
  // `ask` already throws on a failed status; the text then tells the right response from another
  // successful one.
  expect(await (await ask(path)).text()).toContain(expected);
});
