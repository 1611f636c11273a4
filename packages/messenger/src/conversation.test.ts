/** @jest-environment node */
import { type Services, startServices } from '../../../services/server';
import {
  addMessages,
  type ChatMessage,
  deleteQuasslUser,
  getMessageTime,
  getQuasslTagFooter,
  type OnUploadProgress,
  sendMessageToQuassl,
  setMessages,
  updateMessages,
  uploadFileToQuassl,
} from '.';
import { DOCUMENTS, startApp, USER_ID } from './testing/phone';

let services: Services;
let address: string;
let app: ReturnType<typeof startApp>;

beforeAll(async () => {
  // Port 0 lets the system pick a free port, so the address is known only once the services run.
  services = await startServices({ port: 0 });
  address = `${services.url}/api/messenger`;
});
afterAll(() => services.close());
beforeEach(async () => {
  // The services are shared by the whole file, so replies and clock settings of the previous test
  // have to go first. The tests also count on an empty list of recorded requests.
  await fetch(`${services.url}/__scenario`, { method: 'DELETE' });
  app = startApp();
  // Gives the app the account without which sending fails with 'user_id not found'.
  app.register();
});

const control = (path: string, body: object) =>
  fetch(`${services.url}${path}`, { method: 'POST', body: JSON.stringify(body) });

/**
 * Sets the reply to one HTTP method. Messages are sent with POST and the history is fetched with
 * GET, so one can fail while the other works. An empty reply changes nothing about the answer,
 * which then is a 200.
 */
const refuse = (method: string, reply: object) =>
  control('/__scenario', { match: { method, path: '/api/messenger' }, reply });

/**
 * Returns the raw multipart bodies of the messages the service has received, in which the tests
 * look for field names and line breaks.
 */
const getSent = async (): Promise<string[]> => {
  const requests = await fetch(`${services.url}/__requests?path=/api/messenger`);
  const list = (await requests.json()) as { method: string; body: string }[];
  return list.filter(({ method }) => method === 'POST').map(({ body }) => body);
};

const profile = { nickname: 'Ada & Bo', place: 'Köln', phone: '0221 1' };
const user = { _id: USER_ID };
/**
 * The id is the same at every call, so tests that need several messages side by side pass their
 * own.
 */
const write = (fields: Partial<ChatMessage> = {}): ChatMessage => ({
  _id: 'm1',
  createdAt: Date.now(),
  text: 'Hallo',
  user,
  ...fields,
});

test('what the listener has read goes along in the footer, and comes back as messages', async () => {
  // The earlier messages run from newest to oldest, while their ids count from the oldest: the
  // first entry here becomes fake-parent-m1-1 and the second fake-parent-m1-0.
  const quasslTagData = {
    'quassl-fake-parent-title': 'podcast: T',
    'fake-parent-messages': [
      { text: 'Und <jetzt>?', system: false, user: { name: 'Bot' } },
      { text: 'Zeile\n\neins', system: true, user: { name: 'Bot' } },
    ],
  };
  const message = write({ quasslTagData, labels: ['Sendung', 'T'] });
  const sending = sendMessageToQuassl(profile, address, message);
  // Checked before the sending is awaited: the message has to be in the list at once, marked as on
  // its way.
  expect(app.getMessages()).toMatchObject([{ text: 'Hallo', uploading: true, pending: false }]);
  await sending;

  const [form = ''] = await getSent();
  expect([...form.matchAll(/name="(\w+)"/g)].map(([, name]) => name)).toEqual([
    'userIdString',
    'text',
    'labels',
  ]);
  expect(form).toContain('\r\n\r\nSendung,T\r\n');
  // The body may write line breaks as CRLF, so they are normalised before the comparison. Angle
  // brackets in the quoted text must arrive escaped, or they would read as tags of the footer.
  expect(form.replaceAll('\r\n', '\n')).toContain(
    'Hallo\n\n<quassl><quassl-fake-parent-title>podcast: T</quassl-fake-parent-title>' +
      '<fake-parent-messages><text>Und &lt;jetzt&gt;?</text><system>false</system>',
  );
  // The profile's fields close the footer, with the ampersand escaped and 'Tel: ' put before the
  // number.
  expect(form).toContain(
    '<quassl-user-name>Ada &amp; Bo</quassl-user-name><quassl-user-location>Köln' +
      '</quassl-user-location><quassl-user-telephone>Tel: 0221 1</quassl-user-telephone></quassl>',
  );

  const at = Number(message.createdAt);
  const bot = { _id: 'fake-message-bot', name: 'Bot' };
  // Newest first. Escaping is for the service alone, so '<jetzt>' is shown as it was, and the
  // empty line in 'Zeile\n\neins' shrinks to a space. The quoted messages are dated 2000 and 3000
  // ms before the question.
  expect(app.getMessages()).toMatchObject([
    { _id: 'm1', text: 'Hallo', sent: true, pending: false, uploading: false },
    { _id: 'fake-parent-m1-1', createdAt: at - 2000, text: 'Und <jetzt>?', user: bot },
    { _id: 'fake-parent-m1-0', createdAt: at - 3000, text: 'Zeile eins', system: true, user: bot },
  ]);
});

// The number is the time of the message already in the list, in milliseconds from the device's
// clock. At -1500 it is newer than quoted messages dated 2000 and 3000 ms before the question
// would be; at 300,000 it lies five minutes in the future. It must end up at the bottom both
// times.
test.each([
  ['however fast its answer was', -1500],
  ['and above its answer, though the device’s clock is slow', 300_000],
])('a question stands below what was said before it, %s', async (_name, ahead) => {
  const question = { text: 'Und jetzt?', user: { name: 'Bot' } };
  const quasslTagData = { 'fake-parent-messages': [question, question] };
  addMessages([write({ _id: 'm0', createdAt: Date.now() + ahead })]);
  // The time is asked for after m0 has been added, so that it can take m0 into account.
  await sendMessageToQuassl({}, address, write({ createdAt: getMessageTime(), quasslTagData }));
  const ids = ['m1', 'fake-parent-m1-1', 'fake-parent-m1-0', 'm0'];
  expect(app.getMessages().map(({ _id }) => _id)).toEqual(ids);
});

test('an answer within the same second stands below its question, and answers keep their order', () => {
  const asked = Date.parse('2026-03-01T14:00:05.800+01:00');
  // Without a fixed clock the messages would in time be older than thirty days and be removed when
  // the next one is added.
  jest.useFakeTimers({ now: asked });
  // Answers carry whole seconds. The question is asked at 5.8 seconds, so 'first' is stamped 5.0,
  // which is 800 ms before it, and must still count as later. 'earlier' at 4.0 stays below the
  // question.
  const answer = (id: string, secondsLater: number): ChatMessage =>
    write({ _id: id, received: true, createdAt: asked - 800 + 1000 * secondsLater });
  addMessages([answer('earlier', -1), write({ createdAt: asked })]);
  addMessages([answer('first', 0), answer('second', 1)]);
  addMessages([answer('of yesterday', -86_400)]);
  // Has the same time as 'second', so the order of arrival decides and it stands above. The answer
  // of yesterday also arrived late, but goes to the bottom.
  addMessages([answer('third', 1)]);
  jest.useRealTimers();
  const ids = ['third', 'second', 'first', 'm1', 'earlier', 'of yesterday'];
  expect(app.getMessages().map(({ _id }) => _id)).toEqual(ids);
});

/**
 * The text serves as the id too, so texts within one test have to differ.
 */
const say = (text: string, later = 0) =>
  sendMessageToQuassl({}, address, write({ _id: text, text, createdAt: getMessageTime() + later }));

const getFirstLines = () => app.getMessages().map(({ text }) => text.split('\n')[0]);

test.each([-5, 5])(
  'a conversation keeps its order if the device’s clock is wrong by %p minutes',
  async (minutes) => {
    const answer = async (text: string) => {
      // Fetches the history before and after the reply, so the app has been in touch with the
      // service before the answer appears.
      await updateMessages(address);
      await control('/__reply', { text });
      await updateMessages(address);
    };
    // Keeps the newsroom from answering by itself, so the list holds just the four texts written
    // here.
    await control('/__newsroom', { automatic: false });
    // Moves the service's clock, not the device's: with 5 the service is five minutes behind,
    // which makes the device fast, and with -5 the device is slow.
    await control('/__scenario', { now: Date.now() - minutes * 60_000 });
    await say('Welches Lied war das?');
    await answer('Kora für Berlin');
    await say('Danke');
    await answer('Gern!');
    expect(getFirstLines()).toEqual(['Gern!', 'Danke', 'Kora für Berlin', 'Welches Lied war das?']);
  },
);

test('with a fast clock, an answer that comes with the next message stands below the first', async () => {
  await control('/__newsroom', { automatic: false });
  await control('/__scenario', { now: Date.now() - 5 * 60_000 });
  await say('Welches Lied war das?');
  await updateMessages(address);
  await control('/__reply', { text: 'Kora für Berlin' });
  // The reply was written after the last fetch, so the app first meets it when this message is
  // sent. By the service's clock it is about five minutes older than the first question, yet it
  // has to land between the two.
  await say('Hallo?', 1000);
  await updateMessages(address);
  expect(getFirstLines()).toEqual(['Hallo?', 'Kora für Berlin', 'Welches Lied war das?']);
});

test('a text that is refused stays, and can be sent again', async () => {
  await refuse('POST', { status: 500 });
  const topic = 'sendHelper:sendMessageToQuassl';
  await expect(sendMessageToQuassl({}, address, write())).rejects.toMatchObject({ topic });
  const [failed] = app.getMessages();
  expect(failed).toMatchObject({ text: 'Hallo', pending: true, sent: false, uploading: false });
  await fetch(`${services.url}/__scenario`, { method: 'DELETE' });
  // Sends the stored message with its old id, so the list must end with one entry rather than a
  // failed and a sent one.
  await sendMessageToQuassl({}, address, failed!);
  expect(app.getMessages()).toMatchObject([{ _id: 'm1', pending: false, sent: true }]);
});

// In these cases the service has taken the text and something goes wrong afterwards. The last one
// announces 99 bytes but delivers one, so reading the answer fails. Reporting a failure would
// tempt the listener to send the text twice.
test.each([
  ['its history is out of order', 'GET', { status: 500 }],
  ['its history never comes', 'GET', { hang: true }],
  ['the answer is 202', 'POST', { status: 202, body: 'ok' }],
  ['the answer is cut off', 'POST', { body: '{', headers: { 'content-length': '99' } }],
])('a delivered text counts as sent, though %s', async (_name, method, reply) => {
  await refuse(method, reply);
  await sendMessageToQuassl({}, address, write());
  expect(app.getMessages()).toMatchObject([{ sent: true, pending: false }]);
});

test('without an account a text is kept as not sent', async () => {
  app.store.dispatch(deleteQuasslUser());
  await expect(sendMessageToQuassl({}, address, write())).rejects.toThrow('user_id not found');
  expect(app.getMessages()).toMatchObject([{ pending: true }]);
  // The missing account is noticed before any request goes out.
  expect(await getSent()).toEqual([]);
});

/**
 * Sends a file and boils the progress reports down to what the tests compare. The 3 is the
 * duration in seconds of a recording, and an answer that never came shows as an undefined code.
 */
const sendFile = async (message = write(), type: 'Image' | 'Audio' = 'Image', file?: string) => {
  const reports: Parameters<OnUploadProgress>[] = [];
  const path = file ?? (type === 'Audio' ? '1.m4a' : 'file:///album/a.png');
  await uploadFileToQuassl({}, address, message, type, (...one) => reports.push(one), path, 3);
  return reports.map(([error, progress, { status }, answer]) => ({
    failed: error !== undefined,
    written: progress.written,
    status,
    code: answer?.status,
  }));
};

test.each([
  ['taken', {}, 'FINSHED', 200, { sent: true, pending: false }],
  ['too large', { status: 413 }, 'ERROR', 413, { sent: false, pending: true }],
])('a file that is %s', async (_name, reply, status, code, state) => {
  await refuse('POST', reply);
  // With the history refused as well, the message's state can come from the upload's answer alone.
  await refuse('GET', { status: 500 });
  const failed = status === 'ERROR';
  expect(await sendFile()).toEqual([
    { failed: false, written: 4, status: 'PROGRESS', code: undefined },
    { failed, written: 4, status, code },
  ]);
  const file = { fileType: 'Image', imageLocal: 'file:///album/a.png', uploading: false };
  expect(app.getMessages()).toMatchObject([{ ...file, ...state, responseStatusCode: code }]);
  const [form] = await getSent();
  // The labels field is sent even when empty, and the type follows from the .png ending. [^] also
  // matches line breaks, which a dot would not.
  expect(form).toMatch(/name="labels"\r\n\r\n\r\n[^]*name="image"[^]*image\/png/);
});

test('a recording that can’t be sent keeps its place when it is sent again', async () => {
  // Fails the first upload alone; the second attempt below gets the usual behaviour.
  app.device.upload.mockRejectedValueOnce(new Error('No network'));
  expect(await sendFile(write(), 'Audio')).toMatchObject([{ status: 'ERROR', code: undefined }]);
  const [failed] = app.getMessages();
  const audioLocal = `${DOCUMENTS}1.m4a`;
  // Without any answer the message stores 404 and isn't pending, unlike after a 413, which leaves
  // it pending. The bare name '1.m4a' has become a full path in the documents folder.
  expect(failed).toMatchObject({
    audioLocal,
    duration: 3,
    responseStatusCode: 404,
    pending: false,
  });
  // The retry uses the stored path, and the recording must survive it because the message still
  // plays from there.
  await sendFile(failed, 'Audio', audioLocal);
  expect(app.getMessages()).toMatchObject([{ _id: failed?._id, audioLocal, sent: true }]);
  expect(app.device.deleteFile).not.toHaveBeenCalled();
});

describe('without an answer', () => {
  // Hooks run in the order they are declared, so this request is made while the timers are still
  // real.
  beforeEach(() => refuse('POST', { hang: true }));
  // Node's networking needs nextTick and setImmediate, so the requests to the services would stall
  // if these were faked.
  beforeEach(() => void jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] }));
  afterEach(() => jest.useRealTimers());

  test('a text is given up in the end, and can be sent again', async () => {
    const sending = sendMessageToQuassl({}, address, write());
    // The expectation is attached before the clock moves, so the rejection finds a handler when it
    // happens.
    const failure = expect(sending).rejects.toThrow('The messenger gave no answer');
    await jest.advanceTimersByTimeAsync(30_000);
    await failure;
    expect(app.getMessages()).toMatchObject([{ uploading: false, pending: true, sent: false }]);
  });

  test('a film takes its time, but doesn’t stand still for ever', async () => {
    let move: () => void = () => undefined;
    // This upload ends only through the abort signal, so whatever stops it must be the app's own
    // time limit.
    app.device.upload.mockImplementation(
      ({ signal, onProgress }) =>
        new Promise((_resolve, reject) => {
          move = () => onProgress?.(1, 4);
          signal?.addEventListener('abort', () => reject(new Error('The upload was ended')));
        }),
    );
    const sending = sendFile();
    // Three steps of 59 seconds make 177 seconds, well over a minute in total, but progress after
    // each step starts the waiting anew.
    for (let minute = 0; minute < 3; minute += 1) {
      await jest.advanceTimersByTimeAsync(59_000);
      move();
    }
    expect(app.getMessages()).toMatchObject([{ uploading: true }]);
    // The phone has slept meanwhile, but its system has gone on sending.
    jest.setSystemTime(Date.now() + 120_000);
    // The jump of two minutes must not count as standstill: one more minute leaves the upload
    // running, and only the minute after that ends it.
    await jest.advanceTimersByTimeAsync(60_000);
    expect(app.getMessages()).toMatchObject([{ uploading: true }]);
    await jest.advanceTimersByTimeAsync(60_000);
    expect((await sending).at(-1)).toMatchObject({ status: 'ERROR', written: 1 });
    expect(app.getMessages()).toMatchObject([{ uploading: false, responseStatusCode: 404 }]);
  });
});

test('the smaller copy goes to the service and is not left behind', async () => {
  app.device.compress.mockResolvedValue('file:///temporary/b.jpg');
  await sendFile();
  const [upload] = app.device.upload.mock.calls[0] ?? [];
  // The type follows the compressed copy's ending, not that of the original a.png.
  expect(upload).toMatchObject({ path: 'file:///temporary/b.jpg', mimeType: 'image/jpeg' });
  // Comparing the full list of calls also shows that the picture in the album isn't deleted.
  expect(app.device.deleteFile.mock.calls).toEqual([['file:///temporary/b.jpg']]);
});

test('a photo can still be sent after an update has moved the app’s folder', async () => {
  // The stored path names a folder that no longer exists after the move, so just the file name is
  // kept and looked up in the current documents folder.
  const stored = '/var/mobile/Containers/Data/Application/A1/Documents/photo-3.png';
  await sendFile(write(), 'Image', stored);
  const [upload] = app.device.upload.mock.calls[0] ?? [];
  expect(upload?.path).toBe(`${DOCUMENTS}photo-3.png`);
});

test('what a closed app has left on its way counts as not sent', async () => {
  // A text caught on its way becomes pending, while a file, known by its fileType, gets the code
  // 404. A message already sent stays as it is.
  const messages = [
    write({ _id: 'a', uploading: true }),
    write({ _id: 'b', uploading: true, fileType: 'Audio', pending: true }),
    write({ _id: 'c', sent: true }),
  ];
  const { getMessages } = startApp({ messages, messagesLastUpdate: 1 });
  // The correction isn't finished when startApp returns, so the test lets waiting promise
  // callbacks run first.
  await Promise.resolve();
  expect(getMessages()).toMatchObject([
    { uploading: false, pending: true },
    { uploading: false, responseStatusCode: 404 },
    messages[2]!,
  ]);
});

/**
 * Thirty days in milliseconds: 30 × 86,400,000.
 */
const DAYS_30 = 2_592_000_000;

test('old messages go with the next new one, and take only the app’s own files along', () => {
  const now = Date.now();
  // Holds the clock still, because a single millisecond separates what stays from what goes: 'k'
  // is exactly thirty days old and is kept, the others are one millisecond older.
  jest.spyOn(Date, 'now').mockReturnValue(now);
  const moved = '/var/mobile/Containers/Data/Application/A1/Documents/3.m4a';
  // Files 1, 3 and 5 belong to the app: a path in its folder, one in its folder before a move, and
  // a bare name. The album picture and the path that leads out of the folder must be left alone.
  const old = [
    { audioLocal: `${DOCUMENTS}1.m4a` },
    { imageLocal: 'file:///album/2.jpg' },
    { audioLocal: moved },
    { audioLocal: '../4.m4a' },
    { audioLocal: '5.m4a' },
  ].map((fields, index) => write({ _id: `o${index}`, createdAt: now - DAYS_30 - 1, ...fields }));
  app.store.dispatch(setMessages([write({ _id: 'k', createdAt: now - DAYS_30 }), ...old]));
  // Adding a message is what triggers the clean-up; setMessages above just fills the store. The
  // time may also be an ISO string.
  addMessages([write({ _id: 'n', createdAt: new Date(now).toISOString() })]);
  jest.restoreAllMocks();
  expect(app.getMessages().map(({ _id }) => _id)).toEqual(['n', 'k']);
  expect(app.device.deleteFile.mock.calls.flat()).toEqual(
    [1, 3, 5].map((name) => `${DOCUMENTS}${name}.m4a`),
  );
});

test('the profile takes its recordings with it', async () => {
  await sendFile(write(), 'Audio');
  app.store.dispatch(deleteQuasslUser());
  expect(app.device.deleteFile).toHaveBeenCalledWith(`${DOCUMENTS}1.m4a`);
});

test('each answer of the editors is listed once, whatever its footer looks like', async () => {
  // The second footer is never closed, so the text stays as it came. The third has a closing tag
  // in capitals without its bracket and broken tags inside, but is still cut off, and 'Frage'
  // becomes a message of its own.
  const texts = [
    'Gut',
    'Offen\n\n<quassl><a>',
    'Kaputt\n\n<quassl><fake-parent-messages><text>Frage</x></QUASSL',
  ];
  for (const text of texts) await control('/__reply', { text, name: 'Lena', user: USER_ID });
  await updateMessages(address);
  const messages = app.getMessages();
  expect(messages.map(({ text }) => text)).toEqual(
    expect.arrayContaining(['Gut', 'Offen\n\n<quassl><a>', 'Kaputt', 'Frage']),
  );
  expect(messages.find(({ text }) => text === 'Gut')).toMatchObject({
    received: true,
    user: { _id: 'backend-Lena', name: 'Lena' },
  });
  await updateMessages(address);
  // The very same array has to come back: a fetch that brings nothing new must not replace the
  // list.
  expect(app.getMessages()).toBe(messages);
});

test('answers that come after the profile has gone stay away', async () => {
  await control('/__reply', { text: 'Zu spät', user: USER_ID });
  // Not awaited yet, so the profile is deleted while the request is under way.
  const refresh = updateMessages(address);
  app.store.dispatch(deleteQuasslUser());
  await refresh;
  expect(app.getMessages()).toEqual([]);
});

test('a broken history is reported, and changes nothing', async () => {
  // The reply itself succeeds, but its content can't be read as a history.
  await refuse('GET', { body: { history: null } });
  const topic = 'sendHelper:updateMessages';
  await expect(updateMessages(address)).rejects.toMatchObject({ topic });
  expect(app.getMessages()).toEqual([]);
});

test('an answer whose author can’t be read is kept without one; an empty one is dropped', async () => {
  const item = { id: 1, posted: Date.now() / 1000, text: 'Gut' };
  // The time of posting is in seconds and may be a number or a string. An avatar or name of the
  // wrong type turns into an empty string, and the third item has nothing but a space as its text.
  const data = [
    { ...item, avatar: { url: 'x' }, avatarName: {} },
    { ...item, id: 2, avatar: null, posted: String(item.posted) },
    { ...item, id: 3, text: ' ' },
  ];
  await refuse('GET', { body: { history: { data } } });
  await updateMessages(address);
  const author = { _id: 'backend-', avatar: '', name: '' };
  expect(app.getMessages().map(({ user: found }) => found)).toEqual([author, author]);
});

test('the footer leaves out what has no value', () => {
  // Empty strings and undefined count as no value, but false is one and gets its tag.
  expect(getQuasslTagFooter({ nickname: '' }, { a: undefined, b: false })).toBe(
    '<quassl><b>false</b></quassl>',
  );
});
