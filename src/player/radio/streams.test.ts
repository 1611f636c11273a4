/** @jest-environment ./src/testing/fetchEnvironment.js */
import { fetchStationStreamsQuery } from './streams';

test('a broken record takes no other stream away, and an odd field only itself', async () => {
  const odd = { uuid: 'b', playlistUrl: 7, parameters: [], teaser: { image: { baseUrl: {} } } };
  const streams = { empty: null, nameless: { streamType: 'live' }, whole: { uuid: 'a' }, odd };
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(JSON.stringify({ streams })));
  expect(await fetchStationStreamsQuery()).toEqual([
    { uuid: 'a' },
    { uuid: 'b', playlistUrl: '7', teaser: { image: {} } },
  ]);
});
