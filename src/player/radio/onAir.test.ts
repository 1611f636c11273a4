/*
 * Checks how a programme guide becomes what the player shows: `findOnAir` picks the entry for a
 * moment, and `updateTrackObj` turns it into titles, text lines and a picture for a live track,
 * while other audio keeps its own. Tables of cases cover the choice of a regional stream and the
 * formatting of durations.
 */
import { constructTrack, durationToString } from '@/player/track';
import type { EpgEntry, StationStream } from '@/player/types';
import { buildModeratorsPhrase, findOnAir } from './nowPlaying';
import { updateTrackObj } from './onAirTrack';
import { findMatchingStreamByUuid } from './streams';

/**
 * The first entry has times without an offset, the second with one; both must meet at 06:00 in the
 * station's zone.
 */
const guide: EpgEntry[] = [
  { epgId: 'night', startTime: '2026-07-01T23:03:00', endTime: '2026-07-02T06:00:00' },
  {
    epgId: 'morning',
    startTime: '2026-07-02T06:00:00+02:00',
    endTime: '2026-07-02T10:00:00+02:00',
    sendetitel: 'Der Morgen',
    kurztext: 'Musik; Gespräche &ndash; live',
    moderatoren: [
      { firstname: 'mit Anna', lastname: 'Schmidt' },
      { firstname: '', lastname: '' },
      { firstname: 'Jens' },
    ],
  },
];

const live = constructTrack({ id: 'live-1', uuid: '1', url: 'https://a/1', streamType: 'live' });

// A start belongs to its programme, an end doesn't: at 10:00:00 `morning` is over, which gives
// index -1.
test.each([
  ['2026-07-02T05:59:59+02:00', 'night', 0],
  ['2026-07-02T06:00:00+02:00', 'morning', 1],
  ['2026-07-02T10:00:00+02:00', 'failed', -1],
])('on air at %s: %s', (time, epgId, index) => {
  expect(findOnAir(guide, Date.parse(time))).toMatchObject({ index, epg: { epgId } });
});

test('a live track shows what is on air', () => {
  const onAir = findOnAir(guide, Date.parse('2026-07-02T07:00:00+02:00'));
  const track = updateTrackObj(live, onAir, { cover: { baseUrl: 'https://a/cover' } });
  expect(track).toMatchObject({ onAirTitle: 'Der Morgen', artwork: 'https://a/cover' });
  expect(track?.teaserText?.[0]).toBe('06:00 - 10:00 Uhr');
  expect(track?.teaserText?.[1]).toBe('mit Anna Schmidt und Jens');
  // The empty subtitle keeps its place at index 2, so the short text stays at 3.
  expect(track?.teaserText?.[3]).toBe('Musik Gespräche – live');
});

test('a presenter without a name isn’t announced', () => {
  expect(buildModeratorsPhrase([{ firstname: '', lastname: '' }])).toBe('');
});

test('without a guide entry nothing is made up', () => {
  const track = updateTrackObj(live, findOnAir([], Date.now()));
  expect(track).toMatchObject({ teaserText: [], moderators: [], moderatorString: '' });
  expect(track?.onAirTitle).toBeUndefined();
});

test.each(['ondemand', 'incomplete', 'loop', 'loop-generic'] as const)(
  'audio of type %s keeps its own texts',
  (streamType) => {
    const own = { teaserTitle: 'Folge 1', teaserText: ['Worum es geht'], artwork: 'https://a/own' };
    // The id contains "live" (de-live-ry), so telling live streams by their id would replace these
    // texts.
    const track = constructTrack({ ...own, id: 'delivery', url: 'https://a/2', streamType });
    expect(updateTrackObj(track, findOnAir([], Date.now()))).toMatchObject(own);
  },
);

const streams: StationStream[] = [
  { uuid: 'north', streamType: 'live' },
  { uuid: 'south', streamType: 'live' },
  { uuid: 'loop', streamType: 'loop' },
  { uuid: 'event', streamType: 'live', parameters: { eventStream: 'true' } },
];

// A region replaces only a live stream that is no event. A chosen `loop` isn't live either, so
// `north` stays.
test.each([
  ['north', 'south', 'south'],
  ['loop', 'south', 'loop'],
  ['event', 'south', 'event'],
  ['north', 'loop', 'north'],
  ['north', null, 'north'],
  ['unknown', 'south', undefined],
])('%s, region %s chosen: %s', (uuid, selected, expected) => {
  expect(findMatchingStreamByUuid(uuid, streams, true, selected)?.uuid).toBe(expected);
});

// From 3600 seconds on, hours and minutes are shown; `long` adds the seconds: 3725 = 3600 + 2 × 60
// + 5.
test.each([
  [75, {}, '01:15'],
  [3599, {}, '59:59'],
  [3600, { unit: true }, '01:00 Std.'],
  [3725, { long: true }, '01:02:05'],
])('%d seconds %j: %s', (seconds, options, text) => {
  expect(durationToString(seconds, options)).toBe(text);
});
