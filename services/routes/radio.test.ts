/** @jest-environment node */
import stationTable from '../../stations.json';
import { allStreamsOf, streamsOf } from '../data/streams';
import { guideOf } from '../radio/guide';
import { type PlayedSong, songAt, songOf, songsBetween } from '../radio/schedule';

const stations = Object.keys(stationTable);

test.each(stations)('the guide of %s has no hole, also when the clocks change', (station) => {
  // In Germany the clocks go forward on 29 March 2026 and back on 25 October, so these days have
  // 23 and 25 hours.
  for (const date of ['2026-03-28', '2026-03-29', '2026-10-25', '2026-12-31']) {
    const entries = guideOf('', station, 'main', date) ?? [];
    // ISO times sort as text. An empty guide fails here, because "~" sorts after every digit. The
    // first show must begin before midnight and the last one end after the day, so both reach over
    // its edges.
    expect((entries[0]?.startTime ?? '~') < `${date}T00:00:00`).toBe(true);
    expect((entries.at(-1)?.endTime ?? '') > `${date}T23:59:59`).toBe(true);
    // `slice(1)` shifts the index by one, so `entries[index]` is the entry before `entry`.
    entries.slice(1).forEach((entry, index) => {
      expect(entry.startTime).toBe(entries[index]?.endTime);
    });
  }
});

test('there is no guide for an unknown station or an impossible date', () => {
  expect(guideOf('', 'qrx9', 'main', '2026-03-01')).toBeNull();
  expect(guideOf('', 'qrx3', 'main', '2026-02-31')).toBeNull();
});

test.each(stations)('%s lists several live streams, loops and one without a guide', (station) => {
  const streams = allStreamsOf(station);
  const count = (type: string) => streams.filter(({ streamType }) => streamType === type).length;
  expect(count('live')).toBeGreaterThan(1);
  expect(count('loop')).toBeGreaterThan(0);
  expect(streams.some(({ streamType, hasGuide }) => streamType === 'live' && !hasGuide)).toBe(true);
  expect(new Set(streams.map(({ uuid }) => uuid)).size).toBe(streams.length);
});

test('songs follow the clock, never overlap, and can be found by their take id', () => {
  const noon = Date.parse('2026-03-01T11:00:00Z');
  const songs = songsBetween('orbela', 'main', noon, noon + 2 * 3_600_000);
  songs.slice(1).forEach((song, index) => {
    // `songs[index]` is the song before, as the slice starts at the second. A gap between two
    // songs is allowed, an overlap isn't.
    expect(song.start).toBeGreaterThanOrEqual(songs[index]?.end ?? Infinity);
  });
  const song = songs[3];
  expect(songOf(song?.takeId ?? '')).toEqual(song);
  // One second after its start the song must be the one on air.
  expect(songAt('orbela', 'main', (song?.start ?? 0) + 1000)).toEqual(song);
  expect(songOf('orbela-main-1-1')).toBeUndefined();
  // The hour begins with the news.
  expect(songAt('orbela', 'main', noon + 5000)).toBeUndefined();
});

const titleOf = ({ interpret, title }: PlayedSong): string => `${interpret}: ${title}`;

test.each(stations)('each stream of %s has titles of its own', (station) => {
  const start = Date.parse('2026-03-01T11:00:00Z');
  // The Set drops repeats within one stream, so a title found twice further down belongs to two
  // streams.
  const titles = streamsOf(station).map(
    ({ key }) => new Set(songsBetween(station, key, start, start + 7_200_000).map(titleOf)),
  );
  expect(titles.every(({ size }) => size >= 5)).toBe(true);
  const all = titles.flatMap((own) => [...own]);
  // `indexOf` finds the first place of a title, so only second and later occurrences are left
  // over.
  expect(all.filter((title, index) => all.indexOf(title) !== index)).toEqual([]);
  expect(all.filter((title) => title.includes('|'))).toEqual([]);
});

test('a region stands for the station’s programme, which the banner holds once', () => {
  for (const station of ['qrx2', 'qrx4']) {
    const programmes = streamsOf(station).filter(
      ({ streamType, isEvent }) => streamType === 'live' && !isEvent,
    );
    expect(programmes.map(({ key }) => key)).toEqual(['main']);
    const play = (key: string) => songsBetween(station, key, 0, 3_600_000).map(titleOf);
    // "coast" is not among the programmes listed above, yet its key works in the schedule and
    // yields the same songs as "main".
    expect(play('coast')).toEqual(play('main'));
  }
});

test('a whole day fits into one answer of played titles', () => {
  // 23:00 UTC is midnight in Germany in winter, so the span is the whole of 2 March there, up to
  // its last millisecond. The limit of 400 matches the default of the playlist route.
  const day = Date.parse('2026-03-01T23:00:00Z');
  for (const station of stations) {
    for (const { key } of allStreamsOf(station)) {
      expect(songsBetween(station, key, day, day + 86_399_999).length).toBeLessThan(400);
    }
  }
});
