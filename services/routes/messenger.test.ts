/** @jest-environment node */
import { once } from 'node:events';
import { request } from 'node:http';
import { type Socket } from 'node:net';
import { compose } from '../newsroom/compose';
import { type Services, startServices } from '../server';

let services: Services;

beforeAll(async () => {
  services = await startServices({ port: 0 });
});
afterAll(() => services.close());

/**
 * A body makes the request a POST. A form is passed on as it is, so that `fetch` writes the
 * multipart header with its boundary; other objects are sent as JSON. An empty answer gives no
 * data, because `JSON.parse` would throw on it.
 */
const ask = async (path: string, body?: object | FormData) => {
  const isForm = body instanceof FormData;
  const answer = await fetch(`${services.url}${path}`, {
    method: body ? 'POST' : 'GET',
    body: isForm ? body : body && JSON.stringify(body),
  });
  const text = await answer.text();
  return { status: answer.status, data: text ? JSON.parse(text) : undefined };
};

const toForm = (fields: Record<string, string | File>): FormData => {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) form.append(name, value as never);
  return form;
};

type Notification = { message: string; data: { kategorie: string; pin?: string } };

/** Opens the connection by hand, because Node 20 has no WebSocket client. */
const openLine = async (token: string): Promise<Socket> => {
  const headers = { connection: 'Upgrade', upgrade: 'websocket', 'sec-websocket-key': 'key' };
  const opening = request(`${services.url}/mobilemsgs/line?token=${token}`, { headers }).end();
  // The event brings the response, the socket and the first bytes; only the socket is needed.
  const [, socket] = (await once(opening, 'upgrade')) as [unknown, Socket];
  return socket;
};

test('a PIN reaches the device by push, opens one account, and the studio answers there', async () => {
  const line = await openLine('t1');
  // Waits for one notification. The frame's header stands before the JSON, so the text is cut at
  // the first brace. This expects the whole message in one chunk.
  const listen = async (): Promise<Notification> => {
    const [frame] = (await once(line, 'data')) as [Buffer];
    return JSON.parse(frame.toString().slice(frame.toString().indexOf('{'))).notification;
  };
  const arrival = listen();
  await ask('/api/user/register?deviceId=t1&appKey=orbela');
  const { data } = await arrival;
  expect(data.kategorie).toBe('quassl');

  const check = `/api/user/check?deviceId=t1&appKey=orbela&pin=${data.pin}`;
  const { user_id: userIdString } = (await ask(check)).data;
  // The PIN was used up by the first check, so the same request is now refused.
  expect((await ask(check)).status).toBe(403);
  // With automatic answers on, one of them could arrive in place of the reply sent below.
  await ask('/__newsroom', { automatic: false });
  // Listening has to begin before the message is sent: after its first listener the socket keeps
  // flowing, and a frame that nobody hears is lost.
  const answer = listen();
  expect((await ask('/api/messenger', toForm({ userIdString, text: 'Hallo' }))).status).toBe(200);
  await ask('/__reply', { text: 'Moin!', name: 'Lena' });
  expect((await answer).message).toBe('Moin!');
  const { history } = (await ask(`/api/messenger?userIdString=${userIdString}`)).data;
  // Matching a list also compares its length, so the history holds the studio's answer alone and
  // not the listener's own message.
  expect(history.data).toMatchObject([{ text: 'Moin!', avatarName: 'Lena' }]);
  line.destroy();

  const text = new File(['x'], 'a.txt', { type: 'text/plain' });
  // A file that is not an image is refused by its type, even when it comes in the image field.
  const refused = await ask('/api/messenger', toForm({ userIdString, text: '', image: text }));
  expect(refused.status).toBe(415);
});

test.each([
  ['Hallo', 'orbela', /^Hallo Ada.*(dir|Studio)/],
  ['Hallo', 'qrx3', /^Hallo Ada.*(Ihnen|Studio)/],
  ['Hallo', 'devazevu', /^Hallo Ada.*(Ihnen|Studio)/],
  ['Super Sendung', 'qrx4', /freut|gut/],
  ['Ich wünsche euch einen guten Tag', 'orbela', /freut|gut/],
  ['Ich wünsche mir Walzer', 'orbela', /Titel|Musikredaktion|Kollegen/],
  ['Herzlichen Glückwunsch!', 'orbela', /richten|gefeiert/],
])('the studio answers "%s" in the words of %s', (words, station, expected) => {
  // The name travels in tags behind the words; the greetings must pick it up from there.
  const text = `${words}\n\n<quassl><quassl-user-name>Ada</quassl-user-name></quassl>`;
  // The count can change the wording, so three of them have to fit the same pattern.
  for (const count of [0, 1, 2]) {
    expect(compose({ text }, station, count)).toMatch(expected);
    // Braces, brackets or bars in an answer would be remains of a template that was not filled in.
    expect(compose({ text }, station, count)).not.toMatch(/[{}[\]|]/);
  }
});

// `null` means that the studio stays silent. The first form is answered at step 3 of 4 and the
// second at step 3 of 3, while an unknown form gets nothing at its first step. In the last row
// `&amp;` has to come back as a plain `&`.
test.each([
  ['Dein Musikwunsch -  2 von 4', null],
  ['Dein Musikwunsch -  3 von 4', /beisammen/],
  // This form ends with a question.
  ['Fragen an unseren Gast -  2 von 3', null],
  ['Fragen an unseren Gast -  3 von 3', /beisammen/],
  ['Ein anderes Formular -  1 von 3', null],
  ['podcast: A &amp; B', /„A & B“/],
])('a message from "%s"', (title, expected) => {
  const text = `Ja\n\n<quassl><quassl-fake-parent-title>${title}</quassl-fake-parent-title></quassl>`;
  const answer = compose({ text }, 'orbela', 0);
  if (expected) expect(answer).toMatch(expected);
  else expect(answer).toBeNull();
});
