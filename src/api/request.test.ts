/** @jest-environment ./src/testing/fetchEnvironment.js */
import { createServer, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { askEarly } from './earlyAnswers';
import { fetchWrapper, fetchWrapperCached, getResource, requestPresets } from './request';

/**
 * The last part of the path picks the answer. "slow" sends nothing and "stalled" never ends its
 * body, so only the time-out of the caller ends these two.
 */
const answers: Record<string, (response: ServerResponse) => void> = {
  good: (response) => response.end('{"title": "Gut"}'),
  slow: () => undefined,
  stalled: (response) => response.write('{"title": '),
  missing: (response) => response.writeHead(404).end('{}'),
  nothing: (response) => response.writeHead(204).end(),
  empty: (response) => response.end(),
  html: (response) => response.end('<html><body>Wartung</body></html>'),
  // Announces 500 bytes but closes the connection after the first few. Closing waits for the write
  // callback, so that the status and the start of the body are sent first.
  cut: (response) => {
    response.writeHead(200, { 'content-length': '500' });
    response.write('{"title": ', () => response.destroy());
  },
  text: (response) => response.writeHead(200, { takeid: '42' }).end('Jetzt läuft'),
};

let server: Server;
let address = '';
/**
 * The last path part of each request with its query, in the order of arrival. Its length is how
 * the tests count requests that really reached the server.
 */
let asked: string[] = [];

beforeAll(async () => {
  server = createServer((request, response) => {
    const path = (request.url ?? '').split('/').at(-1) ?? '';
    asked.push(path);
    answers[path.split('?')[0] ?? '']?.(response);
  });
  // Port 0 lets the system pick a free one, so the address can be built only after the server
  // listens.
  await new Promise<void>((resolve) => server.listen(0, resolve));
  address = `http://localhost:${(server.address() as AddressInfo).port}/service/getDocument`;
});

beforeEach(() => {
  asked = [];
});

afterAll(() => {
  // "slow" and "stalled" leave connections open, and `close` alone would wait for them.
  server.closeAllConnections();
  server.close();
});

it.each(['slow', 'stalled', 'missing', 'nothing', 'empty', 'html', 'cut'])(
  'fails with a warning that names the endpoint when the answer is %s, and works again',
  async (kind) => {
    // The runs of this address are the host, /service, /getDocument and the kind; the third one
    // becomes the topic.
    await expect(fetchWrapper(`${address}/${kind}`, { timeout: 150 }, true)).rejects.toMatchObject({
      level: 'warning',
      topic: 'api:fetchWrapper:/getDocument',
    });
    const { data } = await fetchWrapper(`${address}/good`);
    expect(data).toEqual({ title: 'Gut' });
  },
);

it.each(['slow', 'stalled', 'missing', 'cut'])(
  'uses an early answer once, even if it is %s, and then sends a new request',
  async (kind) => {
    const url = `${address}/${kind}`;
    // Not awaited, because the early request for "slow" would hold up the test before
    // `fetchWrapper` is called.
    void askEarly(url);
    // After the first round the server has seen one request, the early one. The second round finds
    // that answer used up and brings the count to 2.
    for (const requests of [1, 2]) {
      await expect(fetchWrapper(url, { timeout: 500 }, true)).rejects.toMatchObject({
        level: 'warning',
      });
      expect(asked).toHaveLength(requests);
    }
  },
);

it('sends a new request if the early one has failed', async () => {
  const url = `${address}/good`;
  // Only the first `fetch` is replaced, so the early request fails and the next one reaches the
  // server.
  jest.spyOn(globalThis, 'fetch').mockRejectedValueOnce(new TypeError('Failed to fetch'));
  await expect(askEarly(url)).rejects.toThrow();
  await expect(fetchWrapper(url)).resolves.toMatchObject({ data: { title: 'Gut' } });
});

it('sends no request without an address', async () => {
  await expect(fetchWrapper('')).rejects.toThrow('No url given');
  expect(asked).toEqual([]);
});

it('adds parameters to the query and leaves out those without a value', async () => {
  const params = { q: 'Öl & Wasser', filter: undefined, sort: 'desc' };
  await fetchWrapper(`${address}/good?app=x`, { params }, true);
  expect(asked).toEqual(['good?app=x&q=%C3%96l+%26+Wasser&sort=desc']);
});

describe('with a cache', () => {
  // The number 10 selects a cache that keeps requests for ten seconds.
  const ask = () => fetchWrapperCached<string>(`${address}/text`, requestPresets.text, 10);

  it('shares an answer for the given seconds', async () => {
    // The requests start at 1,000 ms. At 10,900 they are 9.9 seconds old and still shared; at
    // 11,100 they are 10.1 seconds old, and a second request is sent.
    const clock = jest.spyOn(Date, 'now').mockReturnValue(1_000);
    const [first, second] = await Promise.all([ask(), ask()]);
    expect(first.headers.takeid).toBe('42');
    expect(second.data).toBe('Jetzt läuft');
    clock.mockReturnValue(10_900);
    await ask();
    expect(asked).toHaveLength(1);
    clock.mockReturnValue(11_100);
    await ask();
    expect(asked).toHaveLength(2);
    clock.mockRestore();
  });

  it('doesn’t keep failures', async () => {
    const failing = () => fetchWrapperCached(`${address}/missing`, requestPresets.json);
    await expect(failing()).rejects.toMatchObject({ level: 'warning' });
    await expect(failing()).rejects.toMatchObject({ level: 'warning' });
    expect(asked).toHaveLength(2);
  });
});

// The first address has no listed service, so its third run counts. In the second, the listed
// service wins over the position. The third has only a host and one more run, so that run is used.
it.each([
  ['https://funkhaus.example/ContentDeliveryServicev2/getDiscover/orbela', '/getDiscover'],
  ['https://funkhaus.example/radioapi/orbela/streams', '/radioapi/'],
  ['https://funkhaus.example/document', '/document'],
])('reports a failure at %s under %s', (given, expected) => {
  expect(getResource(given)).toBe(expected);
});
