/** @jest-environment node */
import { type Services, startServices } from '../server';

let services: Services;

beforeAll(async () => {
  services = await startServices({ port: 0 });
});
afterAll(() => services.close());

/**
 * The caller's `init` is spread last, so its headers replace the default ones and have to repeat
 * UserId where that matters. Addresses that come from the service are absolute and are used as
 * they are. Only a text that begins with a brace is parsed, so a JSON list stays a string.
 */
const ask = async (path: string, userId = 'u1', init: RequestInit = {}) => {
  const address = path.startsWith('http') ? path : `${services.url}/submissions/${path}`;
  const answer = await fetch(address, { headers: { UserId: userId }, ...init });
  const text = await answer.text();
  return { status: answer.status, data: text && text.startsWith('{') ? JSON.parse(text) : text };
};

const submit = (fields: object) =>
  ask('submissions/submitMetadata', '', { method: 'POST', body: JSON.stringify(fields) });

test('a file and a text come back, and only to the device that has sent them', async () => {
  const { data } = await submit({ UserId: 'u1', Nachricht: 'Audio upload', FileCount: 1 });
  const path = `conversations/${data.conversationId}`;
  // This read also marks the conversation as fetched, and the message below has to count as newer
  // than it.
  expect((await ask(path)).data).toMatchObject({ messages: [], submittedFilesUrls: [] });

  const form = new FormData();
  form.append('a.m4a', new File(['Ton'], 'a.m4a', { type: 'audio/mp4' }) as never);
  expect((await ask(data.submitFileUrl, '', { method: 'POST', body: form })).status).toBe(200);
  const message = { message: 'Hallo', senderNickname: 'Ada', senderAvatarUrl: '' };
  await ask(path, 'u1', {
    method: 'POST',
    body: JSON.stringify(message),
    headers: { UserId: 'u1' },
  });

  // One answer is kept for the checks below, because a second read would report
  // createdAfterLastFetch as false.
  const conversation = (await ask(path)).data;
  expect(conversation.messages).toMatchObject([
    { ...message, sentByUser: true, createdAfterLastFetch: true },
  ]);
  const [file] = conversation.submittedFilesUrls;
  expect((await ask(file)).data).toBe('Ton');
  // Players can't seek otherwise.
  expect(await ask(file, 'u1', { headers: { Range: 'bytes=1-1' } })).toEqual({
    status: 206,
    data: 'o',
  });
  expect((await ask(path, 'u2')).status).toBe(404);
  // The empty list is compared as text, because `ask` parses objects only.
  expect((await ask('conversations', 'u2')).data).toBe('[]');
});

test('a contact form opens no conversation, and needs none', async () => {
  expect((await submit({ Nachricht: 'Guten Tag', FormID: '682' })).status).toBe(204);
});
