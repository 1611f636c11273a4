/*
 * Checks isNewEpisode row by row with the clock fixed at noon on 20 March 2026. Each row overrides
 * parts of a default episode or its circumstances.
 */
import { type CDSDocument } from '@/api/model';
import { isNewEpisode } from './episodeDate';

const NOW = new Date('2026-03-20T12:00:00+01:00');
const at = (time: string): number => Date.parse(`2026-03-${time}+01:00`);

beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

const newest: CDSDocument = { broadcastTime: at('19T18:00:00'), iTunesType: 'EPISODE' };
/**
 * The default episode was broadcast on the 19th, the day before the fixed clock, so this matches
 * its date string.
 */
const newestDate = 'GESTERN';

// At noon on the 5th exactly 15 days have passed, and 15 < 15 is false; one second later the age
// is just below the limit.
test.each<[string, CDSDocument, { wasPlayed?: boolean; newestDate?: string }, boolean]>([
  ['of the newest day', { ...newest, broadcastTime: at('19T08:00:00') }, {}, true],
  ['played', newest, { wasPlayed: true }, false],
  ['of the day before', { ...newest, broadcastTime: at('18T18:00:00') }, {}, false],
  ['a trailer', { ...newest, iTunesType: 'TRAILER' }, {}, false],
  ['in no list', newest, { newestDate: undefined }, false],
  ['never on air', { ...newest, broadcastTime: undefined }, { newestDate: '' }, false],
  [
    'the newest, but 15 days old',
    { ...newest, broadcastTime: at('05T12:00:00') },
    { newestDate: '05.03.2026' },
    false,
  ],
  [
    'the newest, and a moment younger',
    { ...newest, broadcastTime: at('05T12:00:01') },
    { newestDate: '05.03.2026' },
    true,
  ],
])('an episode %s', (_name, item, circumstances, isNew) => {
  // The row is spread last, so an explicit newestDate of undefined replaces the default.
  expect(isNewEpisode(item, { wasPlayed: false, newestDate, ...circumstances })).toBe(isNew);
});
