/** @jest-environment node */
import { now, setNow } from '../clock';
import type { ServiceRequest } from '../http';
import { type Clip, FRAME_BYTES, readSequence } from '../media/frames';
import { parseRange } from '../media/ranges';
import { createEpisode } from '../media/episodes';
import { resetState } from '../state';
import { buildPlaylist, routes } from './live';
import { buildFilmPlaylist } from './liveFilm';

// A pair holds the start and the end after the last byte, so `10-19` becomes 10 and 20. `null`
// stands for a header that is absent or names no usable range, `undefined` for a range that starts
// behind the content.
test.each<[string | undefined, [number, number] | null | undefined]>([
  [undefined, null],
  ['bytes=0-', [0, 1000]],
  ['bytes=10-19', [10, 20]],
  ['bytes=990-5000', [990, 1000]],
  ['bytes=-100', [900, 1000]],
  ['bytes=-5000', [0, 1000]],
  ['bytes=1000-', undefined],
  ['bytes=-', null],
  ['lines=1-2', null],
])('range %s', (header, expected) => {
  expect(parseRange(header, 1000)).toEqual(expected);
});

test('a long episode is the same bytes however it is read', () => {
  const episode = createEpisode('talk', 1500, 'a');
  // 1500 seconds at 24 ms a frame are 62,500 frames.
  expect(episode.size).toBe(62_500 * FRAME_BYTES);
  const whole = episode.read(700_000, 760_000);
  // The first part is a single byte. Its two ends cannot both be frame borders, so reading has to
  // work from inside a frame.
  const parts = [episode.read(700_000, 700_001), episode.read(700_001, 760_000)];
  expect(Buffer.concat(parts).equals(whole)).toBe(true);
  // Every frame begins with its sync word, also in the last second.
  const end = episode.read(episode.size - FRAME_BYTES, episode.size);
  expect([end.length, end.readUInt16BE(0)]).toEqual([FRAME_BYTES, 0xfffb]);
});

test('a song fades out at its end and only there', () => {
  const loud: Clip[] = [{ sound: 'neon', frames: 1000 }];
  const faded: Clip[] = [{ sound: 'neon', frames: 1000, fadeFrames: 100 }];
  const differs = (frame: number) =>
    !readSequence(loud, frame, 1).equals(readSequence(faded, frame, 1));
  // The fade covers the last 100 of 1000 frames, from 900 on, so frame 899 must still be the same.
  expect([0, 500, 899, 970, 999].map(differs)).toEqual([false, false, false, true, true]);
});

test('the live list always holds two hours and moves on without a gap', () => {
  // Three seconds past the minute is the middle of a six-second segment, so the time is not on a
  // border.
  const start = Date.parse('2026-03-01T12:00:03Z');
  const read = (moment: number) => {
    const text = buildPlaylist(moment);
    return {
      first: Number(/MEDIA-SEQUENCE:(\d+)/.exec(text)?.[1]),
      segments: [...text.matchAll(/^(\d+)\.mp3$/gm)].map((match) => Number(match[1])),
    };
  };
  // Inside this test `now` is a parsed list and hides the imported clock function.
  const [now, later] = [read(start), read(start + 6000)];
  expect(now.segments).toHaveLength(1200);
  expect(now.segments[0]).toBe(now.first);
  expect(later.first).toBe(now.first + 1);
  // One segment later the list has lost its first entry and gained one at the end; the rest must
  // be equal.
  expect(later.segments.slice(0, -1)).toEqual(now.segments.slice(1));
});

test('the live film begins anew in the list exactly where its pieces do', () => {
  // This moment puts piece 249,850 first, the second of its round. The part before the first tag
  // therefore holds an incomplete round, which `slice(1)` drops along with the header.
  const list = buildFilmPlaylist(1_000_000_000);
  const rounds = list.split('#EXT-X-DISCONTINUITY\n').slice(1);
  const firsts = rounds.map((round) => Number(/(\d+)\.ts/.exec(round)?.[1]) % 3);
  expect(new Set(firsts)).toEqual(new Set([0]));
  expect(list.match(/\.ts/g)).toHaveLength(150);
});

test('the endless stream goes on when the clock is set back', async () => {
  // Node's streams pass on their data with `nextTick`, so it has to stay real.
  jest.useFakeTimers({ doNotFake: ['nextTick'] });
  const request = { params: { station: 'orbela', key: 'main' } } as unknown as ServiceRequest;
  const reply = await routes.find(({ path }) => path.endsWith('/stream.mp3'))?.handle(request);
  let bytes = 0;
  // Adding the listener starts the flow and with it the reading.
  reply?.stream?.on('data', ({ length }: Buffer) => (bytes += length));
  await jest.advanceTimersByTimeAsync(1000);
  const before = bytes;
  // The place in the stream is now an hour ahead of the clock. Unless it is moved back, no frames
  // are due and the count of bytes stands still.
  setNow(now() - 3_600_000);
  await jest.advanceTimersByTimeAsync(3000);
  expect(bytes - before).toBeGreaterThan(20_000);
  // Destroying the stream also clears its waiting timer.
  reply?.stream?.destroy();
  resetState();
  jest.useRealTimers();
});
