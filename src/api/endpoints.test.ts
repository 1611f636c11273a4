/*
 * Checks the addresses that the endpoint functions build, and the errors they throw when a name or
 * value is missing. The endpoints come from the app's configuration, so the expected addresses
 * start with the configured base address, while paths such as "/getDiscover/orbela" are written
 * out and fail when the configuration changes them. The groups follow the kinds of endpoint: plain
 * paths, paths with placeholders, and the templates of the radio interface.
 */
import { getContentDeliveryService, getRadioAPI } from '@/config/getters';
import {
  getContentAddress,
  getContentEndpointUrl,
  getEndpointUrlFullPath,
  urlTemplateCompiler,
} from './endpoints';

const content = (): string => getContentDeliveryService().url;
const radio = (): string => getRadioAPI()?.url ?? '';

describe('an endpoint with a plain path', () => {
  // The columns are endpoint, path values, query and expected address. Rows without a query expect
  // `app=orbela`; a query object, even an empty one, takes its place. The order in the path comes
  // from the endpoint: `num`, `start`, `id` go in and "x/11/10" comes out. An empty list adds no
  // parameter.
  it.each([
    ['getDocumentByUuid', { id: 'a-1' }, undefined, '/getDocumentByUuid/a-1?app=orbela'],
    ['getDiscover', { station: 'orbela' }, {}, '/getDiscover/orbela'],
    ['getCollections', { station: 'orbela' }, undefined, '/getCollections/orbela?app=orbela'],
    [
      'getDocumentsBySendereihe',
      { num: 10, start: 11, id: 'x' },
      undefined,
      '/getDocumentsBySendereihe/x/11/10?app=orbela',
    ],
    [
      'getDocumentsBySophoraIds',
      { start: 1, num: 10 },
      { sophoraId: ['a', 'b'], documentType: [] },
      '/getDocumentsBySophoraIds/1/10?sophoraId=a&sophoraId=b',
    ],
    [
      'getDocumentByUuid',
      { id: '../x?y=1' },
      undefined,
      '/getDocumentByUuid/..%2Fx%3Fy%3D1?app=orbela',
    ],
  ])('%s %j %j', (name, values, query, expected) => {
    expect(getContentAddress(name, values, query)).toBe(`${content()}${expected}`);
  });

  // Encoding can't help with "..", since it leaves dots as they are and a URL reads them as a step
  // up. The longer "../x?y=1" in the table passes, because its encoded slash keeps it in one
  // segment.
  it('refuses a value that leads to another path, and a missing one', () => {
    expect(() => getContentAddress('getDocumentByUuid', { id: '..' })).toThrow('Not a path value');
    expect(() => getContentAddress('getDocumentByUuid', {})).toThrow('Missing param value id');
    expect(() => getContentAddress('getNothing', {})).toThrow('No such endpoint: getNothing');
  });
});

describe('an endpoint whose path names its values', () => {
  const search = (queryParamValues: Record<string, string>) =>
    getContentEndpointUrl({
      endpointName: 'searchDocuments',
      paramValues: { start: '11', num: '10' },
      queryParamValues,
    });

  // `q` is passed first, yet `app` comes first in the address: overriding a default keeps its
  // position.
  it('keeps the order of its defaults', () => {
    expect(search({ q: 'a b', app: 'orbela' })).toBe(
      `${content()}/searchDocuments/11/10?app=orbela&q=a+b`,
    );
  });

  // The path is filled before the query is checked, so the second call, which lacks both, reports
  // `start`.
  it('names what is missing', () => {
    expect(() => search({ q: 'a' })).toThrow('Missing query param value app');
    expect(() => getContentEndpointUrl({ endpointName: 'getDocumentsByUuids' })).toThrow(
      'Missing param value start',
    );
  });

  it('repeats a parameter for each value of a list', () => {
    const address = getContentEndpointUrl({
      endpointName: 'getDocumentsByUuids',
      paramValues: { start: 1, num: 2 },
      queryParamValues: { id: ['a', 'b'] },
    });
    expect(address).toBe(`${content()}/getDocumentsByUuids/1/2?id=a&id=b`);
  });
});

describe('an endpoint of the radio interface', () => {
  // Read while the tests are being collected. Without a radio configuration both paths are
  // undefined, and the tests below fail with "No such endpoint".
  const { livestreams, track } = getRadioAPI()?.endpoints ?? {};

  it('fills its template', () => {
    const values = { station: 'orbela' };
    expect(getEndpointUrlFullPath(radio(), livestreams?.path, ['station'], values, {})).toBe(
      `${radio()}/orbela/streams`,
    );
  });

  // A raw "#" would start the fragment and cut the id off there, and raw slashes would add path
  // segments.
  it('encodes a take id, because it comes from a header', () => {
    expect(
      getEndpointUrlFullPath(radio(), track?.path, ['takeId'], { takeId: '../../x#1' }, {}),
    ).toBe(`${radio()}/track/..%2F..%2Fx%231`);
  });

  // With `keepPath` the path "x" isn't used, but it must not be empty. `limit=3` disappears,
  // because the new query replaces the old one as a whole.
  it("replaces the query of a stream's own address", () => {
    const own = 'https://funkhaus.example/list/period?limit=3';
    const address = getEndpointUrlFullPath(radio(), 'x', [], {}, { from: 1, to: 2 }, own, true);
    expect(address).toBe('https://funkhaus.example/list/period?from=1&to=2');
  });
});

it('a template fails without its value, but accepts null', () => {
  expect(urlTemplateCompiler('{a}/b', { a: null })).toBe('not defined/b');
  expect(() => urlTemplateCompiler('{a}/b', {})).toThrow('Error while compiling urlTemplateString');
});
