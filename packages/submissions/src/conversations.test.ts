/** @jest-environment node */
import { type Services, startServices } from '../../../services/server';
import { createParams, createPhone } from './testing/phone';
import { type MessengerInitParams } from './types';

let services: Services;
/**
 * Set once for all tests, so the nickname that the second test puts in also holds for those after
 * it.
 */
let params: MessengerInitParams;
let phone: ReturnType<typeof createPhone>;

/**
 * Tells the test server what to do next, such as writing an editor's reply or giving a prepared
 * answer for a path.
 */
const control = (path: string, body: object) =>
  fetch(`${services.url}${path}`, { method: 'POST', body: JSON.stringify(body) });

beforeAll(async () => {
  services = await startServices({ port: 0 });
  params = createParams(services.url);
});
beforeEach(async () => {
  // The server is shared by all tests, so prepared answers that one test left unused must not
  // reach the next.
  await fetch(`${services.url}/__scenario`, { method: 'DELETE' });
  phone = createPhone();
});
afterAll(() => services.close());

/**
 * Each call is a new start of the app on the same phone, so a second call within a test shows what
 * the first one stored.
 */
const begin = async () => {
  const client = await phone.start();
  await client.initMessenger(params);
  const read = () => client.transformConversations(client._conversations.value);
  return { ...client, read, getTexts: () => read().map(({ text }) => text) };
};

test('the first message opens a conversation, the next ones and the answers come into it', async () => {
  const { sendMessage, updateConversations, getClientId, getTexts, read, _update } = await begin();
  await sendMessage('Hallo');
  await sendMessage('Noch da?');
  // Put back to false, so that the check below proves that the refresh itself signals a change.
  _update.next(false);
  await control('/__reply/submissions', { user: getClientId(), text: 'Ja!', name: 'Kim' });
  await updateConversations();
  // Two sent texts, one answer and the client's own greeting make four; sorting leaves their order
  // out of the check.
  expect(getTexts().sort()).toEqual(['Hallo', 'Ja!', 'Noch da?', 'Willkommen!']);
  expect(read().find(({ text }) => text === 'Ja!')?.user).toMatchObject({ _id: 'adminId' });
  expect(_update.value).toBe(true);
  // A single submitMetadata request means that only the first message opened a conversation and
  // the second went into it.
  const submitted = phone.requests.filter((request) => request.includes('submitMetadata'));
  expect(submitted).toHaveLength(1);
  expect((await begin()).getTexts()).toHaveLength(4);
});

test('a new name opens a conversation of its own, whatever an editor writes meanwhile', async () => {
  const first = await begin();
  await first.sendMessage('Hallo');
  params = { ...params, nickname: 'Grace' };
  // This start meets the changed nickname but sends nothing, so the change has to outlast it in
  // the store.
  await begin();
  // The profile change is still known after a restart.
  const { sendMessage, getClientId, _conversations, store } = await begin();
  const { fetch: send } = phone.device;
  // The editor's reply reaches the old conversation after the service has opened the new one, but
  // before the client gets the answer. A client that then overwrites its list with an older copy
  // would lose 'Moment'.
  phone.device.fetch = async (address, init) => {
    const answer = await send(address, init);
    if (String(address).endsWith('submitMetadata')) {
      // The greeting stands at position 0, so the second entry is the conversation that 'Hallo'
      // opened.
      const [, old] = _conversations.value;
      const reply = { message: 'Moment', senderNickname: 'Kim', senderAvatarUrl: '' };
      await fetch(`${services.url}/submissions/conversations/${old?.id}`, {
        method: 'POST',
        headers: { UserId: getClientId() ?? '' },
        body: JSON.stringify(reply),
      });
    }
    return answer;
  };
  await sendMessage('Ich bin es');
  const texts = _conversations.value.map(({ messages }) => messages.map(({ message }) => message));
  expect(texts).toEqual([['Willkommen!'], ['Hallo', 'Moment'], ['Ich bin es']]);
  // The new conversation has used up the profile change; a flag left at true would remain for the
  // next message.
  expect(store.getState().messenger.pendingMiniProfilChange).toBe(false);
});

test('two files at once keep what only this device knows of them, also after a start', async () => {
  const { fileUpload } = await begin();
  // fileUpload puts the documents folder before a recording's name but takes a picture's path as
  // it is, so the two files are named differently below.
  phone.files.set('file:///documents/a.m4a', 'Ton').set('file:///tmp/b.jpg', 'Bild');
  const ends = ['a.m4a', 'file:///tmp/b.jpg'].map(
    (name) =>
      new Promise((resolve) => {
        const type = name === 'a.m4a' ? 'Audio' : 'Image';
        void fileUpload(
          name,
          (_error, _progress, { status }, result) => {
            if (status === 'FINSHED') resolve(result?.status);
            // Thrown at each report and not only at the last, so both uploads must go on although
            // their callback fails every time.
            throw new Error('The caller stumbles');
          },
          3,
          type,
        );
      }),
  );
  expect(await Promise.all(ends)).toEqual([200, 200]);
  // A new start has to join two sources: the local names are known only to this device, while the
  // web addresses come from the service.
  const { read } = await begin();
  const files = read().filter(({ fileType }) => fileType);
  expect(files.sort((a, b) => a.text.localeCompare(b.text))).toMatchObject([
    { text: 'Audio upload', audioLocal: 'a.m4a', audio: expect.stringMatching(/^http/) },
    {
      text: 'image upload',
      imageLocal: 'file:///tmp/b.jpg',
      image: expect.stringMatching(/^http/),
    },
  ]);
});

test('refreshes take turns, and many wishes make one', async () => {
  const { sendMessage, updateConversations } = await begin();
  await sendMessage('Hallo');
  // Counting begins here, which leaves out the requests of the start and of the first message.
  phone.requests.length = 0;
  let running = 0;
  let most = 0;
  const { fetch: send } = phone.device;
  phone.device.fetch = async (address, init) => {
    // Counts the requests under way; the highest count is kept, and it exceeds 1 as soon as two
    // overlap.
    running += 1;
    most = Math.max(most, running);
    const answer = await send(address, init);
    running -= 1;
    return answer;
  };
  const first = updateConversations();
  // Lets the first refresh get under way before the other nine are asked for.
  await new Promise((resolve) => setTimeout(resolve));
  await Promise.all([first, ...Array.from({ length: 9 }, updateConversations)]);
  // Ten calls lead to two requests in all, and these two never ran at the same time.
  expect([phone.requests.length, most]).toEqual([2, 1]);
});

test('what has been read stays, though another conversation can’t be', async () => {
  const { submissions, updateConversations, getClientId, getTexts } = await begin();
  const { conversationId: broken } = await submissions.setSubmission('eins');
  await submissions.setSubmission('zwei');
  await control('/__reply/submissions', { user: getClientId(), text: 'Danke!', name: 'Kim' });
  const path = `/submissions/conversations/${broken}`;
  // An empty list is readable JSON but no conversation, so getConversationById throws. The answer
  // is given twice: to the refresh and to the start after it, so that the third start works again.
  await control('/__scenario', { match: { path }, reply: { body: [] }, times: 2 });
  await expect(updateConversations()).rejects.toThrow('no conversation');
  // The refresh as a whole has failed, yet the answer in the other conversation must already be in
  // the list.
  expect(getTexts()).toContain('Danke!');
  await expect(begin()).rejects.toThrow('no conversation');
  expect((await begin()).getTexts()).toContain('Danke!');
});

test('a broken entry doesn’t cost the conversation, nor the next start', async () => {
  const { submissions, getClientId, updateConversations, getTexts } = await begin();
  const { conversationId } = await submissions.setSubmission('eins');
  await control('/__reply/submissions', { user: getClientId(), text: 'Danke!', name: 'Kim' });
  const path = `/submissions/conversations/${conversationId}`;
  const headers = { UserId: getClientId() ?? '' };
  const whole = (await (await fetch(`${services.url}${path}`, { headers })).json()) as {
    messages: object[];
  };
  // The real messages stand between a null and an entry whose message is an object, so one bad
  // entry at either end must not cost the good ones.
  const body = { ...whole, messages: [null, ...whole.messages, { message: {} }] };
  await control('/__scenario', { match: { path }, reply: { body }, times: 1 });
  await updateConversations();
  expect(getTexts()).toContain('Danke!');
  // What was kept has also been stored, and a bad entry among it would show here, when the next
  // start reads it.
  expect((await begin()).getTexts()).toContain('Danke!');
});

test('a message that has arrived isn’t said to have failed', async () => {
  const { sendMessage } = await begin();
  await sendMessage('Hallo');
  const { fetch: send } = phone.device;
  phone.device.fetch = async (address, init) => {
    const answer = await send(address, init);
    // The service has already taken the message at this point; from now on each request fails,
    // including those of a refresh after sending.
    if (init?.method === 'POST') phone.device.fetch = () => Promise.reject(new Error('offline'));
    return answer;
  };
  // Must resolve: a rejection would tell the listener that a delivered message was lost, and would
  // fail the test here.
  await sendMessage('Noch da?');
  phone.device.fetch = send;
  expect((await begin()).getTexts()).toContain('Noch da?');
});

// validateStatus accepts 200, 204, 301 and 302, so 201 fails like 500. The third case passes that
// check and fails only when its text is parsed.
test.each([
  ['status 201', { status: 201, body: {} }, 'Post failed // 201'],
  ['status 500', { status: 500, body: 'Ada' }, 'Post failed // 500'],
  ['an answer that is no JSON', { status: 200, body: 'Hallo Ada' }, 'Post failed // 200'],
])('%s is a failure that tells nothing of the listener', async (_name, reply, topic) => {
  const { sendMessage, getClientId } = await begin();
  await control('/__scenario', { match: { path: '/submissions', method: 'POST' }, reply });
  // Turns the rejection into a value, so that its fields can be examined one by one.
  const failure = await sendMessage('Geheim').catch((error: unknown) => error);
  expect(failure).toMatchObject({ topic, message: 'postWrapper Error' });
  const { extra, extraStack } = failure as { extra: unknown; extraStack: unknown };
  const told = JSON.stringify({ extra, extraStack });
  // Ada stands in the answers, Geheim in the message and the id in the headers, so this covers all
  // three ways into a report.
  expect(told).not.toMatch(new RegExp(`Ada|Geheim|${getClientId()}`));
});

// A readable refusal counts as a finished upload with its own status, here 403. A page instead of
// JSON ends as an error with status 0, although the service answered 200.
test.each([
  [
    'refused',
    { status: 403, body: { error: 'zu spät' } },
    ['START_UPLOAD', 'PROGRESS', 'FINSHED'],
    403,
  ],
  ['cut off', { status: 200, body: '<html>' }, ['START_UPLOAD', 'PROGRESS', 'ERROR'], 0],
])('a file that is %s is told of as such', async (_name, reply, statuses, code) => {
  const { fileUpload } = await begin();
  phone.files.set('file:///documents/a.m4a', 'Ton');
  await control('/__scenario', { match: { path: '/submissions/files' }, reply });
  const seen: string[] = [];
  const result = await new Promise((resolve) => {
    const hear: Parameters<typeof fileUpload>[1] = (_error, _progress, { status }, answer) => {
      seen.push(status);
      // The answer comes with the closing report, so waiting for it collects the statuses before
      // it as well.
      if (answer) resolve(answer.status);
    };
    void fileUpload('a.m4a', hear, 3, 'Audio');
  });
  expect([seen, result]).toEqual([statuses, code]);
});
