/** @jest-environment node */
import { type Services, startServices } from '../../../services/server';
import { getDateString, getTimeInMilliseconds } from './dates';
import {
  createEmptyWeatherObj,
  fetchRandomQrxRegion,
  fetchStormWarnings,
  fetchSuggestions,
  fetchWeather,
  getLocationsFromGeo,
  truncateUrl,
  WeatherError,
  WeatherNetworkError,
  WeatherXMLParsingError,
} from './index';

// Leaves ample room above the ten seconds after which a request gives up.
jest.setTimeout(60_000);

let services: Services;
let urls: Record<'forecast' | 'current' | 'random' | 'place' | 'suggestions' | 'storm', string>;

beforeAll(async () => {
  // Port 0 lets the system choose a free port, so the addresses can be built only after the start.
  services = await startServices({ port: 0 });
  const weather = `${services.url}/WetterRestWS15`;
  urls = {
    forecast: `${weather}/forecast/getByLocationIdWithDates`,
    current: `${weather}/current/getByLocationId`,
    random: `${weather}/forecast/getRandomQrxRegion`,
    place: `${weather}/place/getByCoordinate`,
    suggestions: `${services.url}/QRXWetterWebsite/app/search/suggestions?query=`,
    storm: `${services.url}/unwetter/api/NW.xml`,
  };
});
afterAll(() => services.close());
afterEach(async () => {
  // Comes before the request below, which would otherwise go to a replaced `fetch`. The request
  // then removes the prepared answers, so that none reaches the next test.
  jest.restoreAllMocks();
  await fetch(`${services.url}/__scenario`, { method: 'DELETE' });
});

const pathOf = (url: string): string => new URL(url).pathname;

/**
 * Prepares the service's reply for a path; the query plays no part. The tests rely on longer paths
 * matching too: an answer for `urls.current` also serves the address with "/1021" behind it.
 */
const answer = (url: string, reply: object): Promise<Response> =>
  fetch(`${services.url}/__scenario`, {
    method: 'POST',
    body: JSON.stringify({ match: { path: pathOf(url) }, reply }),
  });

const getRequests = async (url: string) =>
  (await (await fetch(`${services.url}/__requests?path=${pathOf(url)}`)).json()) as {
    path: string;
    query: Record<string, string | string[]>;
  }[];

const [KOELN, WINTERBERG] = [{ locationId: 1021 }, { locationId: 1035 }];

const fetchPlaces = (places: { locationId: number }[]) =>
  fetchWeather(places, urls.forecast, urls.current, urls.random);

test('the weather of the places comes in their order, whoever answers first', async () => {
  // The place asked for first now answers last, so a list in order of arrival would begin with
  // Köln.
  await answer(`${urls.forecast}/1035`, { delayMs: 200 });
  const records = await fetchPlaces([WINTERBERG, KOELN]);
  expect(records.map(({ region }) => region)).toEqual(['Winterberg', 'Köln']);
  const [record] = records;
  expect(record).toMatchObject({
    locationId: 1035,
    nextDayName: 'Morgen',
    todaysMaxMinTemp: expect.stringMatching(/^-?\d+° \/ -?\d+°$/) as unknown,
    todaysPrecipitationProbability: expect.stringMatching(/^\d+\u00a0%$/) as unknown,
    thirdDayPrecipitation: expect.stringMatching(/^\d+(,\d)?\u00a0mm$/) as unknown,
  });
  // Compares the names of all fields with those of the empty record, which lacks only
  // `locationId`. A field added to just one of the two fails here.
  expect(Object.keys(record ?? {}).sort()).toEqual(
    [...Object.keys(createEmptyWeatherObj()[0] ?? {}), 'locationId'].sort(),
  );
});

// In the first row it is already 00:30 on the 24th in Berlin. The second crosses the year. In the
// third it is 23:30 on the evening before the clocks go forward: adding 24 hours would give 00:30
// on the 30th and skip the 29th.
test.each([
  ['2026-12-23T23:30:00Z', ['2026-12-24', '2026-12-25', '2026-12-26', '2026-12-27']],
  ['2026-12-30T12:00:00Z', ['2026-12-30', '2026-12-31', '2027-01-01', '2027-01-02']],
  ['2026-03-28T22:30:00Z', ['2026-03-28', '2026-03-29', '2026-03-30', '2026-03-31']],
])('at %s the days asked for are those of Berlin', async (time, days) => {
  // Replaces only the clock that `dates.ts` reads; timers go on, so the requests still work.
  jest.spyOn(Date, 'now').mockReturnValue(Date.parse(time));
  expect([0, 1, 2, 3].map(getDateString)).toEqual(days);
  const [record] = await fetchPlaces([KOELN]);
  const [request] = await getRequests(urls.forecast);
  // `date` is in the query four times and therefore arrives as a list, whose order is compared
  // too.
  expect(request?.query.date).toEqual(days);
  // The service writes its dates without an offset.
  expect(record?.nextDayDate).toBe(Date.parse(`${days[1]}T00:00:00+01:00`));
});

test('a value that the service doesn’t know costs that value alone', async () => {
  const url = `${urls.forecast}/1021`;
  // Starts from a real answer and spoils single fields, so the rest of the record can still be
  // built.
  const forecast = (await (await fetch(url)).json()) as { data: { forecasts: object[] } };
  const unknown = { temperatureMin: null, precipitation: null, statusMorning: null };
  Object.assign(forecast.data.forecasts[0] ?? {}, unknown, { temperatureMax: -0.4 });
  const known = { temperatureMax: 12.6, temperatureMin: -3.4, precipitation: 0.44 };
  // 12.6 and -3.4 are rounded to 13 and -3, and 0.44 to 0,4. The date can't be read, so the second
  // place in the list has to yield tomorrow.
  Object.assign(forecast.data.forecasts[1] ?? {}, known, { date: 'morgen', status: null });
  await answer(url, { body: forecast });
  await answer(urls.current, { body: { data: { temperature: null, status: { id: 1 } } } });
  expect(await fetchPlaces([KOELN])).toMatchObject([
    {
      currentTemp: '-',
      todaysMaxMinTemp: '0° / -',
      todaysPrecipitation: '-',
      todaysMorningStatusId: 0,
      nextDayMaxMinTemp: '13° / -3°',
      nextDayPrecipitation: '0,4\u00a0mm',
      nextDayStatusId: 0,
      nextDayDate: getTimeInMilliseconds(getDateString(1)),
    },
  ]);
});

// Each of these bodies is an object and so counts as an answer with gaps; a body of null would
// reject instead.
test.each([{}, { data: {} }, { data: { status: null } }])(
  'the forecast stays without the current weather: %j',
  async (body) => {
    await answer(urls.current, { body });
    const [record] = await fetchPlaces([KOELN]);
    expect(record?.currentTemp).toBe('-');
    // Not the forecast's status, whose numbers mean other weather.
    expect(record?.todaysStatusId).toBe(0);
    expect(record?.todaysMaxMinTemp).toMatch(/\d/);
  },
);

test('one place that fails takes the others with it', async () => {
  const url = `${urls.forecast}/1035`;
  // The first two fail in `getApi`, which accepts only status 200. The third is read without error
  // but holds no forecast. All of them must end in the same message, which names the place and
  // leaves out the dates.
  for (const reply of [{ status: 500 }, { status: 204 }, { body: 'null' }]) {
    await answer(url, reply);
    await expect(fetchPlaces([KOELN, WINTERBERG])).rejects.toThrow(
      new WeatherError(`Error fetching Weather by locationId: URL = ${url}... !`),
    );
  }
  // This reply passes the check for a missing forecast, so the failure has to come from building
  // the record and must not look like a failed request.
  await answer(url, { body: { place: { name: 'W' }, data: { forecasts: [] } } });
  await expect(fetchPlaces([WINTERBERG])).rejects.not.toBeInstanceOf(WeatherError);
});

test('a place without present weather fails, a region of the service’s choice does not', async () => {
  await answer(urls.current, { body: 'null' });
  await expect(fetchPlaces([KOELN])).rejects.toThrow('Error fetching current Weather');
  // An empty list leads to the random region, where a current weather of null leaves the record as
  // it was created. Hence the temperature is 0 and not the "-" that stands for a gap.
  const [region] = await fetchPlaces([]);
  expect(region?.region).toMatch(/^Region ./);
  expect(region?.currentTemp).toBe(0);
  // A failed status differs from an answer of null: even the random region then rejects, with the
  // status as the message.
  await answer(urls.current, { status: 503 });
  await expect(fetchRandomQrxRegion(urls.random, urls.current)).rejects.toMatchObject({
    name: 'WeatherNetworkError',
    message: '503',
  });
});

test('a search reaches the service whole, and may find nothing', async () => {
  // Unencoded, the "&" would end the parameter and cut the text off.
  const text = 'Köln & Bonn? 100 %';
  expect(await fetchSuggestions(urls.suggestions, text)).toEqual([]);
  // Takes the latest request, since others may have been recorded before it.
  expect((await getRequests(urls.suggestions)).at(-1)?.query.query).toBe(text);
  const found = await fetchSuggestions(urls.suggestions, 'Büderich');
  expect(found.map(({ name, district }) => `${name}, ${district}`)).toEqual([
    'Büderich, Kreis Wesel',
    'Büderich, Rhein-Kreis Neuss',
  ]);
  expect(await getLocationsFromGeo('50.94', '6.95', urls.place)).toMatchObject({ name: 'Köln' });
  await answer(urls.suggestions, { body: 'null' });
  await expect(fetchSuggestions(urls.suggestions, 'a')).rejects.toBeInstanceOf(WeatherError);
});

test('a suggested place with an odd field is offered without it', async () => {
  const place = { locationId: 3, name: 'Bonn' };
  // The null entry must vanish from the list, while the second entry loses only its district,
  // which is an object instead of a text.
  await answer(urls.suggestions, { body: [null, { ...place, district: { de: 'Köln' } }] });
  expect(await fetchSuggestions(urls.suggestions, 'Bonn')).toEqual([place]);
});

test('addresses are asked for securely, but for those of this device', async () => {
  // Each request fails at once without a network, as only the addresses asked for matter here.
  const asked = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('offline'));
  await expect(fetchSuggestions('http://weather.example/?q=', 'a')).rejects.toBeInstanceOf(
    WeatherNetworkError,
  );
  // Plain http has to stay for this host, because local services don't offer https.
  await expect(fetchStormWarnings('http://localhost:1/a.xml')).rejects.toThrow();
  expect(asked.mock.calls.map(([url]) => url)).toEqual([
    'https://weather.example/?q=a',
    'http://localhost:1/a.xml',
  ]);
  expect(truncateUrl('https://a.example//')).toBe('https://a.example/');
});

const item = (name: string, count: string): string => `<item name="${name}">${count}</item>`;
const counts = (...items: string[]): string => `<map name="WarningCounts">${items.join('')}</map>`;
const page = (text: string, name = 'URL'): string => `<property name="${name}">${text}</property>`;
const feed = (...parts: string[]): string =>
  `<?xml version="1.0"?><transmission><data>${parts.join('')}</data></transmission>`;

const STORM = item('Unwetterwarnungen', '2');
/**
 * The address is escaped as XML requires and uses http. It must come out with a plain "&" and with
 * https, as in `url`.
 */
const PAGE = page('http://storm.example/a?b=1&amp;c=2');
const url = 'https://storm.example/a?b=1&c=2';

/**
 * The first text is no address and is skipped. The second wins over the later `URL` because it
 * comes first, although its name is `Content`.
 */
const otherPages = [page('siehe dort'), page('https://b.example', 'Content'), PAGE];

// " 3 Orte" counts as 3, since reading stops behind the digits. A category in lower case doesn't
// match. Of two lists only the first is used: its empty count is no number and therefore no
// warning, even though the second list has one.
test.each([
  ['a warning', feed(counts(STORM), PAGE), true, url],
  ['words behind the number', feed(counts(item('Unwetterwarnungen', ' 3 Orte')), PAGE), true, url],
  ['a count of none', feed(counts(item('Unwetterwarnungen', '0')), PAGE), false, url],
  ['other categories', feed(counts(item('unwetterwarnungen', '2')), PAGE), false, url],
  ['two lists', feed(counts(item('Unwetterwarnungen', '')), counts(STORM), PAGE), false, url],
  ['no numbers', feed('<map name="Andere"/>', PAGE), false, url],
  ['several pages', feed(counts(STORM), ...otherPages), true, 'https://b.example'],
  ['no page', feed(counts(STORM), '<property name="URL"/>'), true, undefined],
])('a feed with %s is read', async (_title, xml, isWarning, address) => {
  await answer(urls.storm, { body: xml });
  expect(await fetchStormWarnings(urls.storm)).toEqual({ isWarning, url: address });
});

// The cut removes 20 of the 22 characters of the last two closing tags. Warning and page are still
// whole then, yet the feed must be refused, because nothing shows where it really ended.
test.each([
  ['breaks off', feed(counts(STORM), PAGE).slice(0, -20)],
  ['lacks a closing tag', feed(counts(STORM).replace('</item>', ''), PAGE)],
  ['is a web page', '<html><body>Wartung</body></html>'],
  ['is no XML', 'Wartung'],
  ['has no map', feed(PAGE)],
  ['has no property', feed(counts(STORM))],
])('a feed that %s is none', async (_title, xml) => {
  await answer(urls.storm, { body: xml });
  // Turns the rejection into a value, so that its class and its content can both be checked. If
  // the call succeeded, the class check would fail.
  const failure: unknown = await fetchStormWarnings(urls.storm).catch((error: unknown) => error);
  expect(failure).toBeInstanceOf(WeatherXMLParsingError);
  expect(failure).toMatchObject({ xml });
});

test('a silent service fails, so that the next refresh can ask again', async () => {
  // Has to come before the requests start, so that their time limit runs on the fake clock.
  jest.useFakeTimers();
  // Never answers and, like the real `fetch`, rejects once its signal is aborted. Without a time
  // limit the requests would hang forever.
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    (_url, init) =>
      new Promise((_resolve, reject) => {
        init?.signal?.addEventListener('abort', () => reject(new Error('Aborted')));
      }),
  );
  // Attached before the clock moves, so the rejections are already handled when they occur.
  const outcomes = Promise.allSettled([fetchPlaces([KOELN]), fetchStormWarnings(urls.storm)]);
  // Exactly the time limit of `getApi`; a longer limit there needs a longer wait here.
  await jest.advanceTimersByTimeAsync(10_000);
  // Restoring the mocks after the test doesn't bring back the real timers, so this is done here.
  jest.useRealTimers();
  expect((await outcomes).map(({ status }) => status)).toEqual(['rejected', 'rejected']);
});

test('an empty feed is a failure of its own', async () => {
  // Status 200 with an empty body passes `getApi` as an empty text and must be caught before
  // parsing.
  await answer(urls.storm, { body: '' });
  await expect(fetchStormWarnings(urls.storm)).rejects.toThrow(
    new WeatherError(`Error fetching Stormwarnings: URL = ${urls.storm} !`),
  );
});
