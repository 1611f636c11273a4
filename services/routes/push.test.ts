/** @jest-environment node */
import { once } from 'node:events';
import { connect } from 'node:net';
import type { Device } from '../push/devices';
import { type Services, startServices } from '../server';

let services: Services;

// Port 0 lets the system choose a free port, so the tests take the address from `services.url`.
beforeAll(async () => {
  services = await startServices({ port: 0 });
});
afterAll(() => services.close());

const post = (path: string, body?: object) =>
  fetch(`${services.url}${path}`, { method: 'POST', body: body && JSON.stringify(body) });

const getDevices = async () =>
  (await (await fetch(`${services.url}/__devices`)).json()) as Device[];

test('a device adds and gives up categories, and goes as a whole', async () => {
  const device = { app: 'orbela', system: 'android', token: 't 1', deviceId: 'd1' };
  // The token is sent as `t%201` and expected back as "t 1", which also checks the decoding.
  const change = (resource: string, rest = '') =>
    post(`/mobilemsgs/android/${resource}?app=orbela&token=t%201${rest}`);
  await change('register', '&kategorien=ugcchat,quassl&deviceId=d1');
  await change('register', '&kategorien=p1,quassl&deviceId=d1');
  // The second registration adds to the first: "quassl" stays single and "p1" goes to the end.
  expect(await getDevices()).toEqual([{ ...device, categories: ['ugcchat', 'quassl', 'p1'] }]);
  await change('unregister', '&kategorien=quassl,p1&deviceId=d1');
  // An empty `kategorien=` takes nothing away. Leaving the parameter out, as the last `unregister`
  // does, removes the whole device.
  await change('unregister', '&kategorien=&deviceId=d1');
  expect(await getDevices()).toEqual([{ ...device, categories: ['ugcchat'] }]);
  const message = { data: { kategorie: 'ugcchat' } };
  // The device wants the category, but no page has opened a line for its token, so it is counted
  // and not reached.
  expect(await (await post('/__push', message)).json()).toEqual({ registered: 1, reached: 0 });
  await change('unregister');
  expect(await getDevices()).toEqual([]);
  expect((await post('/mobilemsgs/android/register?app=orbela')).status).toBe(400);
});

test.each(['/other', '//'])(
  'a page that is refused at %s and leaves ends nothing',
  async (path) => {
    const page = connect(Number(new URL(services.url).port), 'localhost');
    // The request is written by hand to a raw socket because `fetch` doesn't let callers set the
    // Upgrade header.
    const lines = [`GET ${path} HTTP/1.1`, 'Host: localhost', 'Connection: Upgrade', 'Upgrade: w'];
    page.write(`${lines.join('\r\n')}\r\n\r\n`);
    const [answer] = (await once(page, 'data')) as [Buffer];
    expect(answer.toString()).toMatch(/^HTTP\/1.1 404/);
    // This sends a reset instead of a normal close, which the server can see as a socket error.
    // The next request proves that it still runs.
    page.resetAndDestroy();
    expect(await getDevices()).toEqual([]);
  },
);
