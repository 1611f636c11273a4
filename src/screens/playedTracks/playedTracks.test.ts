/*
 * Checks the grouping of tracks by hour and the text that is copied for a classical work.
 */
import { type PlayedTrack } from '@/player/radio/playedTracks';
import { mutatePlaylistArrayToPlaylistMultiArray } from './hourSections';
import { getWorkToCopy } from './trackTexts';

/**
 * The offset in the text fixes the instant, whatever time zone the test runs in.
 */
const track = (time: string): PlayedTrack => ({ takeId: time, starttime: Date.parse(time) });

test('titles stand in the hour of Berlin in which they began, to the second', () => {
  const sections = mutatePlaylistArrayToPlaylistMultiArray(
    ['2026-07-01T23:59:59+02:00', '2026-07-01T23:00:00+02:00', '2026-07-01T00:00:00+02:00'].map(
      track,
    ),
  );
  expect(sections.map(({ title, data }) => [title, data.length])).toEqual([
    ['23', 2],
    ['0', 1],
  ]);
});

// In the second case the empty ensemble is dropped, and interpret gives way because a solist is
// named.
test.each([
  [
    { composer: ['A', 'B'], title: 'Duo', interpret: 'C' },
    'Komponist:in: A / B - Titel: Duo - Interpret:in: C',
  ],
  [{ title: 'Solo', solist: 'S', ensemble: '', interpret: 'S' }, 'Titel: Solo - Solist:in: S'],
])('a work is copied with all who have a part in it, each once', (work, text) => {
  expect(getWorkToCopy(work)).toBe(text);
});
