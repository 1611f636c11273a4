/** @jest-environment node */
import { createServer, type Server } from 'node:http';
import { type AddressInfo } from 'node:net';
import {
  apiHelpers,
  buildTrafficPersonalizedUrl,
  buildTrafficUrls,
  fetchLocationForGeo,
  fetchSuggestions,
  fetchTraffic,
  fetchTrafficAudio,
  fetchTrafficPersonalized,
  type TrafficConfig,
  type TrafficStreet,
} from '.';

const { transformTrafficDefaultData, sortStreets, getJamListString, filterData } = apiHelpers;

/**
 * The name equals the identifier, just as in a street that is added for a road block.
 */
const street = (identifier: string, ...messages: TrafficStreet['messages']): TrafficStreet => ({
  identifier,
  name: identifier,
  messages,
});
/**
 * The length makes this one a jam. The next message has none, so it counts as a message but not as
 * a jam.
 */
const jam = { id: 17, version: 3, jamLength: 2 };
const works = { id: 18, roadWorks: true };

it('sorts streets by kind and number', () => {
  // "B" has no number and is ranked as -1, before "B1". "9" and "12" have no letters, so they are
  // compared as text, which puts "12" first.
  const mixed = ['A10', 'B', 'B1', 'A2', 'A1', 'L123', 'A40', '9', '12'];
  const sorted = ['12', '9', 'A1', 'A2', 'A10', 'A40', 'B', 'B1', 'L123'];
  expect([...mixed].sort(sortStreets)).toEqual(sorted);
  // Another starting order must give the same result. The copies are needed because `reverse` and
  // `sort` work in place.
  expect([...mixed].reverse().sort(sortStreets)).toEqual(sorted);
});

it('puts road blocks behind the messages of their street, and adds streets that only they name', () => {
  // A10 stands before A2 here, so the expected order also proves that the merged streets are
  // sorted.
  const state = { streets: [street('A10', works), street('A2', jam)], region: 'D.NW' };
  const blocks = [
    { id: 1, street: 'L123', isRoadBlock: true },
    { id: 2, street: 'A2', isRoadBlock: true },
  ];
  const before = JSON.stringify(state);
  const data = transformTrafficDefaultData(state, { totalTrafficJamsLength: 2 }, blocks);
  expect(data.dataDetail.region).toBe('D.NW');
  expect(
    data.dataDetail.streets.map(({ name, messages }) => [name, messages.map(({ id }) => id)]),
  ).toEqual([
    ['A2', [17, 2]],
    ['A10', [18]],
    ['L123', [1]],
  ]);
  // A10 and L123 are missing from the list because road works and road blocks have no jam length.
  expect(data).toMatchObject({ jamList: 'A2', jamMessageLength: 1 });
  // The replies are cached, so merging them must not change them.
  expect(JSON.stringify(state)).toBe(before);
});

it('keeps a message with an odd field, and leaves out that field', () => {
  // The number 42 can be read as text and "3" as a number, so both are converted. An object can't
  // become text, so `text` is dropped.
  const odd = { id: 1, street: 'A2', caption: 42, text: { de: 'Stau' }, jamLength: '3' };
  // Neither an object nor an empty string is a usable name, so both streets fall back to their
  // identifiers.
  const state = {
    streets: [
      { ...street('A2', jam), name: {} },
      { ...street('A3'), name: '' },
    ],
  };
  // "lang" is no number, which leaves the total empty. The second block loses its `street` and
  // therefore belongs nowhere.
  const data = transformTrafficDefaultData(state, { totalTrafficJamsLength: 'lang' }, [
    odd,
    { id: 2, street: true },
  ]);
  expect(data.dataTotal).toEqual({});
  expect(data.dataDetail.streets).toEqual([
    street('A2', jam, { id: 1, street: 'A2', caption: '42', jamLength: 3 }),
    street('A3'),
  ]);
});

// In turn: an object with content but no streets, a reply that isn't an object, and road blocks
// that aren't a list.
it.each([
  [{ other: 1 }, []],
  ['<html>', []],
  [{ streets: [] }, { error: 'late' }],
])('refuses replies of another shape: %j, %j', (state, blocks) => {
  expect(() => transformTrafficDefaultData(state, {}, blocks)).toThrow();
});

// Differs from the refused replies above: a missing reply stands for no messages, while one of
// another shape throws.
it('takes an answer without content for clear roads', () => {
  expect(transformTrafficDefaultData(undefined, undefined, undefined)).toMatchObject({
    dataDetail: { streets: [] },
    jamMessageLength: 0,
  });
});

it.each([
  [[], ''],
  [['A1'], 'A1'],
  [['A1', 'A3'], 'A1 und A3'],
  [['A1', 'A3', 'A40'], 'A1, A3 und A40'],
])('lists %j in words', (names, text) => expect(getJamListString(names)).toBe(text));

it('joins the details of streets that share a name', () => {
  // The start comes from this first street. Neither street has an end, so `to` is the empty
  // default.
  const first = { ...street('B1', jam), beginName: 'Aachen' };
  // `data` must have two entries, one for each street's message, whatever they contain.
  expect(apiHelpers.getJamDetails({ streets: [first, street('B1', works)] })).toEqual([
    expect.objectContaining({
      title: 'B1',
      from: 'Aachen',
      to: '',
      data: [{}, {}].map(() => expect.anything()),
    }),
  ]);
});

it('keeps only the messages that pass the filter, and the list itself without one', () => {
  const streets = [street('A1', jam, works), street('A2', works)];
  const isJam = (entry: object): boolean => 'jamLength' in entry;
  // The streets have no `jamLength` themselves, so their messages decide. A1 keeps one of its two,
  // and A2 goes because its only message fails.
  expect(filterData(streets, isJam, 'jamLength')).toEqual([street('A1', jam)]);
  // `toBe` demands the same list, not an equal copy.
  expect(filterData(streets, isJam, 'allMessages')).toBe(streets);
});

it('asks for the area around both places, whichever is the start', () => {
  // The margins are 0.018 and 0.024 degrees: 50.94 becomes 50.922 and 51.23 becomes 51.248. The
  // longitudes come in descending order and are sorted first, then 6.77 - 0.024 gives
  // 6.7459999999999996, because the address carries the unrounded floating-point result.
  const there = buildTrafficPersonalizedUrl({ lat: [50.94, 51.23], lon: [6.96, 6.77] });
  expect(there).toContain(
    'messages/getWithinArea?lat1=50.922&lon1=6.7459999999999996&lat2=51.248&lon2=6.984',
  );
  expect(buildTrafficPersonalizedUrl({ lat: [51.23, 50.94], lon: [6.77, 6.96] })).toBe(there);
});

it('names the spoken reports of jams alone', () => {
  // Checks just the end of the address, since the host depends on the environment. The road works
  // have no jam length and yield no entry.
  expect(fetchTrafficAudio([street('A1', jam, works)])()).toEqual([
    { url: expect.stringMatching(/\/17_3\.mp3$/), id: '17_3', title: 'A1', artist: 'QRX' },
  ]);
});

// Runs against a real local server, so that status codes and body parsing in `fetchData` are
// tested as well.
describe('with a service', () => {
  let server: Server;
  let config: TrafficConfig;
  // Keyed by path without the query. The server reads it at each request, so a test can swap the
  // replies midway.
  let replies: Record<string, { status?: number; body?: unknown }>;

  beforeAll(async () => {
    server = createServer(({ url = '' }, response) => {
      // A path without a reply answers with 404.
      const { status = 200, body } = replies[url.split('?')[0] ?? ''] ?? { status: 404 };
      // A 204 must not have a body.
      response.writeHead(status).end(status === 204 ? undefined : JSON.stringify(body));
    });
    // Port 0 lets the system pick a free one. The number is known only once the server listens, so
    // the configuration is built afterwards.
    await new Promise<void>((resolve) => server.listen(0, resolve));
    const url = `http://localhost:${(server.address() as AddressInfo).port}/`;
    // Sets no region, so the default "D.NW" ends up in the paths that the replies use.
    config = {
      trafficService: {
        url,
        resources: {
          getByState: 'state',
          getWithinArea: 'area',
          getRoadBlocks: 'blocks',
          getCountInState: 'count',
        },
      },
      locationSuggestionService: { url, resources: { suggestions: 'places?query=' } },
      locationCoordinateService: { url, resources: { placeByCoordinate: 'place' } },
    };
  });
  afterAll(() => new Promise((resolve) => server.close(resolve)));

  it('tells clear roads, no content and failures apart', async () => {
    const whole = {
      '/state/D.NW': { body: { streets: [street('A1', jam)] } },
      '/blocks': { body: [] },
      '/count/D.NW': { body: { totalTrafficJamsLength: 2 } },
    };
    // The later cases replace one reply of this set, so the state's reply alone causes the
    // different results.
    replies = whole;
    expect(buildTrafficUrls(config).byState).toMatch(/\/state\/D\.NW$/);
    expect(await fetchTraffic(config)).toMatchObject({ isConnected: true, jamList: 'A1' });
    replies = { ...whole, '/state/D.NW': { status: 204 } };
    expect(await fetchTraffic(config)).toMatchObject({
      error: true,
      noContent: true,
      isConnected: true,
    });
    replies = { ...whole, '/state/D.NW': { status: 500, body: 'down' } };
    expect(await fetchTraffic(config)).toMatchObject({
      error: true,
      noContent: false,
      isConnected: false,
    });
  });

  it('sums up what lies along a route', async () => {
    // A3 comes first to show that the reply gets sorted.
    replies = {
      '/area': { body: [{ ...street('A3', jam), totalTrafficJamsLength: 2 }, street('A1')] },
    };
    const result = await fetchTrafficPersonalized({ lat: [1, 2], lon: [3, 4] }, config);
    // The count is 0 although A3 has a jam, because the totals add up fields of the streets, not
    // their messages. A1 has neither field and adds 0.
    expect(result.dataTotal).toEqual({ trafficJamsCount: 0, totalTrafficJamsLength: 2 });
    expect(result.dataDetail?.streets.map(({ name }) => name)).toEqual(['A1', 'A3']);
  });

  it('finds places, and says when it could not', async () => {
    const coordinate = { latitude: 51.5, longitude: 7.4 };
    // Of the three entries just the last is usable: the second lacks coordinates. The odd district
    // is dropped without losing its place.
    replies = {
      '/places': {
        body: [null, { name: 'Ohne Lage' }, { name: 'Neustadt', district: {}, coordinate }],
      },
      '/place': { body: { name: 'Neustadt' } },
    };
    // Has no district, and `toEqual` ignores that the result holds one that is undefined.
    const cities = [{ name: 'Neustadt', lat: 51.5, lon: 7.4 }];
    expect(await fetchSuggestions('Neu & Alt', config)).toEqual({ error: false, cities });
    expect(await fetchLocationForGeo(51.5, 7.4, config)).toEqual({ name: 'Neustadt' });
    replies = { '/place': { body: null } };
    // The service's null becomes an empty record, so the region check can read it without
    // throwing.
    expect(apiHelpers.checkNRW(await fetchLocationForGeo(0, 0, config))).toBe(false);
    // An object instead of a list is an error without `info`. The coordinate service now has no
    // reply, so its 404 is reported as an error too.
    replies = { '/places': { body: { message: 'late' } } };
    expect(await fetchSuggestions('x', config)).toEqual({ error: true });
    expect(await fetchLocationForGeo(51.5, 7.4, config)).toMatchObject({ error: true });
  });
});
