/** @jest-environment ./src/testing/fetchEnvironment.js */
import { fetchStationStreamsQuery } from './streams';

// `empty` is null and `nameless` has no uuid, so both are left out, while `whole` must still come
// through.
test('a broken record takes no other stream away', async () => {
  const streams = { empty: null, nameless: { streamType: 'live' }, whole: { uuid: 'a' } };
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(JSON.stringify({ streams })));
  expect(await fetchStationStreamsQuery()).toEqual([{ uuid: 'a' }]);
});
