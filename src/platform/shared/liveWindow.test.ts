/*
 * Checks how an element's times become positions within a live stream's window, and which media
 * report zeros.
 */
import { ranges } from '../audio/testing/fakeElement';
import { measure } from './liveWindow';

const element = (currentTime: number, duration: number): HTMLMediaElement =>
  ({ currentTime, duration, buffered: ranges(0, 0) }) as unknown as HTMLMediaElement;

/**
 * The window starts at 8200 - 7200 = 1000, so 8188 becomes 7188, and 8210 gives 7210, cut to 7200.
 * A length of 12 is below `LEAST_WINDOW` and gives zeros.
 */
const LIVE = { position: 8200, length: 7200 };

test.each([
  ['an audio', element(12, 100), undefined, { position: 12, duration: 100 }],
  ['nothing loaded', element(0, NaN), undefined, { position: 0, duration: 0 }],
  ['an endless stream', element(55, Infinity), undefined, { position: 0, duration: 0 }],
  ['at live', element(8188, Infinity), LIVE, { position: 7188, duration: 7200 }],
  ['an hour back', element(4600, Infinity), LIVE, { position: 3600, duration: 7200 }],
  ['before the first audio', element(0, Infinity), LIVE, { position: 7200, duration: 7200 }],
  ['ahead of live', element(8210, Infinity), LIVE, { position: 7200, duration: 7200 }],
  [
    'live without time shift',
    element(20, Infinity),
    { position: 16, length: 12 },
    { position: 0, duration: 0 },
  ],
])('%s', (_name, media, live, expected) => {
  // Compares only the listed fields; `buffered` and `offset` go unchecked.
  expect(measure(media, live)).toMatchObject(expected);
});
