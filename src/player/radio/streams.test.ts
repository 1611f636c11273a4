/** @jest-environment ./src/testing/fetchEnvironment.js */
import { queryClient } from '@/api/queryClient';
import { fetchStationStreamsQuery } from './streams';

// The list stays fresh for five minutes, so without this the second test would get the first one's
// streams and send no request.
afterEach(() => queryClient.clear());

test('a broken record takes no other stream away, and an odd field only itself', async () => {
  const odd = { uuid: 'b', playlistUrl: 7, parameters: [], teaser: { image: { baseUrl: {} } } };
  // `empty` is no record, and `nameless` has no uuid by which it could be found, so both go.
  const streams = { empty: null, nameless: { streamType: 'live' }, whole: { uuid: 'a' }, odd };
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(JSON.stringify({ streams })));
  expect(await fetchStationStreamsQuery()).toEqual([
    { uuid: 'a' },
    { uuid: 'b', playlistUrl: '7', teaser: { image: {} } },
  ]);
});

test('an error that comes in place of the streams isn’t kept: the next press asks again', async () => {
  const answers = [{ error: 'Maintenance' }, { streams: { main: { uuid: 'a' } } }];
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async () => new Response(JSON.stringify(answers.shift())));
  // The empty list is only the fallback after the error; nothing was cached, so the second call
  // takes the next answer.
  expect(await fetchStationStreamsQuery()).toEqual([]);
  expect(await fetchStationStreamsQuery()).toEqual([{ uuid: 'a' }]);
});
