/** @jest-environment ./src/testing/fetchEnvironment.js */
import { fetchJsonPQuery } from '@/api/jsonP';
import { fetchJsonPVideoQuery } from './videoData';

// Both requests must keep a good answer in the cache, but never a broken one.
test.each([
  ['an audio', fetchJsonPQuery],
  ['a video', fetchJsonPVideoQuery],
])('the metadata of %s are requested until they can be read', async (name, request) => {
  const metadata = 'cb({"mediaResource":{"dflt":{"audioURL":"//media.example/a.mp3"}}});';
  const withoutAddress = metadata.replace('//media.example/a.mp3', '');
  const answers = ['<html>Wartung</html>', '', withoutAddress, metadata, 'not requested'];
  globalThis.fetch = jest.fn(async () => new Response(answers.shift()));
  const url = `https://media.example/${name}`;
  // The slice is a copy, so the `shift` in the mocked fetch doesn't disturb the loop.
  for (const _broken of answers.slice(0, 3)) expect(await request({ url })).toBeUndefined();
  expect(await request({ url })).toBe(metadata);
  // Has to come from the cache: another fetch would deliver 'not requested'.
  expect(await request({ url })).toBe(metadata);
});
