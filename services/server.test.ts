/** @jest-environment node */
import { once } from 'node:events';
import { mkdtempSync, writeFileSync } from 'node:fs';
import { connect } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { brotliCompressSync, gzipSync } from 'node:zlib';
import { type Services, startServices } from './server';

/**
 * The 32 hex digits make the name look hashed, which the test of the caching headers relies on.
 */
const script = `/main-${'0a'.repeat(16)}.js`;
const texts: Record<string, string> = {
  '/': '<title>The app</title>',
  [script]: 'run();'.repeat(400),
};

let services: Services;
const outside = mkdtempSync(join(tmpdir(), 'web-'));

beforeAll(async () => {
  writeFileSync(join(outside, 'index.html'), texts['/']!);
  writeFileSync(join(outside, script), texts[script]!);
  // The page has compressed versions, as after a build; the script has none.
  writeFileSync(join(outside, 'index.html.br'), brotliCompressSync(texts['/']!));
  writeFileSync(join(outside, 'index.html.gz'), gzipSync(texts['/']!));
  services = await startServices({ port: 0, webRoot: outside });
});
afterAll(() => services.close());
// Overrides outlive the test that arranged them, so they are dropped before the next one.
beforeEach(() => fetch(`${services.url}/__scenario`, { method: 'DELETE' }));

const get = (path: string, options?: RequestInit) => fetch(`${services.url}${path}`, options);
const arrange = async (scenario: object) => {
  const body = JSON.stringify(scenario);
  expect((await get('/__scenario', { method: 'POST', body })).status).toBe(204);
};

const probe = '/ContentDeliveryServicev2/getVersion';

test('the newest override holds, for its path, method and number of times', async () => {
  await arrange({ match: { path: '/ContentDelivery' }, reply: { status: 503 } });
  await arrange({ match: { path: probe, method: 'GET' }, reply: { body: { a: 1 } }, times: 1 });
  // HEAD passes over the newer override, which is for GET, and leaves its one use untouched. The
  // older one matches because its path is a beginning of the probe's. The first GET then uses the
  // newer one up, and the second falls back to 503.
  expect((await get(probe, { method: 'HEAD' })).status).toBe(503);
  expect(await (await get(probe)).json()).toEqual({ a: 1 });
  expect((await get(probe)).status).toBe(503);
  await get('/__scenario', { method: 'DELETE' });
  expect((await get(probe)).status).toBe(200);
});

test('an override can delay the real answer, hang, or cut the connection', async () => {
  // Without a status or a body the override only delays, and the routes still answer.
  await arrange({ match: { path: probe }, reply: { delayMs: 120 }, times: 1 });
  const start = Date.now();
  expect((await get(probe)).status).toBe(200);
  // One millisecond less than the delay is allowed, since the timer and Date.now don't have to
  // agree exactly.
  expect(Date.now() - start).toBeGreaterThanOrEqual(119);

  // Nothing is sent here, so the abort after 150 ms has to end the request.
  await arrange({ match: { path: probe }, reply: { hang: true }, times: 1 });
  await expect(get(probe, { signal: AbortSignal.timeout(150) })).rejects.toThrow();

  // The header promises 5000 bytes and the body has 8, so reading the text has to fail.
  const reply = { body: '{"half":', headers: { 'Content-Length': '5000' } };
  await arrange({ match: { path: probe }, reply, times: 1 });
  await expect(get(probe).then((answer) => answer.text())).rejects.toThrow();
  expect((await get(probe)).status).toBe(200);
});

test('requests are kept with what they carried, but not with whole uploads', async () => {
  await get('/crash/reports?id=1&id=2&from=web', { method: 'POST', body: '{"level":"error"}' });
  await get('/analytics/events', { method: 'POST', body: 'not json' });
  // The filter leaves out the request to /analytics. A repeated query name becomes a list, a
  // single one stays a string, and the JSON body arrives parsed.
  const kept = (await (await get('/__requests?path=/crash')).json()) as object[];
  expect(kept).toEqual([
    expect.objectContaining({
      method: 'POST',
      path: '/crash/reports',
      query: { id: ['1', '2'], from: 'web' },
      body: { level: 'error' },
    }),
  ]);
  // Requests are recorded before a route answers, so it doesn't matter that this conversation
  // doesn't exist. Of the million characters at least 100,000 are kept, but fewer than 300,000.
  await get('/submissions/files/1', { method: 'POST', body: 'x'.repeat(1_000_000) });
  const [upload] = (await (await get('/__requests?path=/submissions')).json()) as [
    { body: string },
  ];
  expect(upload.body).toMatch(/^x{100000}/);
  expect(upload.body.length).toBeLessThan(300_000);
});

test('the clock runs on from the given moment', async () => {
  await arrange({ now: '2026-03-01T14:00:00+01:00' });
  const list = await (await get('/live/orbela/main/index.m3u8')).text();
  const first = /PROGRAM-DATE-TIME:(.*)/.exec(list)?.[1] ?? '';
  // 14:00 at +01:00 is 13:00 UTC, and the list reaches two hours back from there.
  expect(first).toBe('2026-03-01T11:00:00.000Z');
  const invalid = await get('/__scenario', { method: 'POST', body: '{"now":"soon"}' });
  expect(invalid.status).toBe(400);
});

// These requests carry the Accept header of a page view. Unknown paths then get the app's page,
// but missing files and unknown paths of a service stay a 404. Broken percent encoding raises a
// URIError, which becomes a 400.
test.each([
  ['/', 200, 'The app'],
  ['/entdecken/sendung/42', 200, 'The app'],
  ['/missing.js', 404, 'Not found'],
  ['/..%2f..%2f..%2f..%2fetc/passwd', 200, 'The app'],
  ['/pictures/%E0%A4%A/square-m', 400, 'URIError'],
  ['/a%00.js', 404, 'Not found'],
  ['/radioapi/constructor/streams', 404, 'Nothing answers'],
  ['/ContentDeliveryServicev2/unknown/a/b/c/d/e/f', 404, 'Nothing answers'],
])('%s is answered with %i', async (path, status, text) => {
  const answer = await get(path, { headers: { accept: 'text/html,*/*;q=0.8' } });
  expect([answer.status, await answer.text()]).toEqual([status, expect.stringContaining(text)]);
});

test('a request without a path doesn’t end the services', async () => {
  // `fetch` can't send such a request target, so the bytes are written to a socket. With the
  // Upgrade header the request goes to the upgrade listener, past the handler and its error
  // handling.
  const socket = connect(Number(new URL(services.url).port));
  socket.write(
    'GET *:99999 HTTP/1.1\r\nHost: a\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n\r\n',
  );
  const [answer] = (await once(socket, 'data')) as [Buffer];
  expect(String(answer)).toContain('404');
  socket.destroy();
  expect((await get(probe)).status).toBe(200);
});

test('only who asks for a page gets one', async () => {
  const asData = await get('/entdecken/sendung/42', { headers: { accept: 'application/json' } });
  expect([asData.status, await asData.text()]).toEqual([404, 'Not found']);
  // Without a header of its own, `fetch` accepts any type, which isn't enough to get a page on a
  // deep path; the root is served regardless.
  expect((await get('/entdecken/sendung/42')).status).toBe(404);
  expect((await get('/')).status).toBe(200);
});

test('files with a hash in their name are kept for long, pages are not', async () => {
  const { headers: kept } = await get(script);
  expect(kept.get('cache-control')).toContain('immutable');
  expect((await get('/')).headers.get('cache-control')).toBe('no-cache');
});

test.each(['/', '/radioapi/orbela/streams'])(
  'who has kept the answer of %s is sent another one only after a change',
  async (path) => {
    const headers = { 'if-none-match': (await get(path)).headers.get('etag') ?? '' };
    const same = await get(path, { headers });
    expect([same.status, await same.text()]).toEqual([304, '']);
    // The old ETag is sent again below, and the changed body must get a full answer instead of a
    // 304.
    await arrange({ match: { path }, reply: { body: { changed: true } } });
    expect((await get(path, { headers })).status).toBe(200);
  },
);

test.each([
  ['gzip, deflate, br', 'br'],
  ['gzip, deflate', 'gzip'],
  ['identity', null],
])('a browser that accepts "%s" is sent %s', async (accepted, encoding) => {
  for (const path of ['/', script]) {
    const answer = await get(path, { headers: { 'accept-encoding': accepted } });
    // The script has no compressed file beside it, so its encoding has to be made by the service.
    // `fetch` unpacks the body, which is why the plain text can be compared below.
    expect(answer.headers.get('content-encoding')).toBe(encoding);
    expect(await answer.text()).toBe(texts[path]);
  }
});

test('the configuration document names the address it was asked at', async () => {
  const path = '/Konfigurationsdateien_Hoerfunk_Apps/qrx2/live/hfapps-config.json';
  const text = await (await get(path)).text();
  expect(text).toContain(`${services.url}/radioapi`);
  expect(text).not.toContain('localhost:8080');
  expect((await get(path.replace('qrx2', 'qrx9'))).status).toBe(404);
});
