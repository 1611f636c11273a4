/*
 * Checks how documents and streams become player tracks, and how video addresses and media
 * collections are prepared. The track tests run the real converters against the shared store and
 * query cache, so a changed setting has to be put back for the tests after it.
 */
import { queryClient } from '@/api/queryClient';
import { buildMediaCollection, getMimeType } from '@/player/media/videoConfig';
import { setHttpsPrefix } from '@/player/media/videoData';
import { updateSettingsState } from '@/store/slices/appSettingsSlice';
import { store } from '@/store/store';
import { streamToTrack, teaserItemToTrack } from './converters';
import type { StationStream } from './types';

const media = { mediaResource: { dflt: { audioURL: '//media.example/a', mediaFormat: 'hls' } } };

const stream: StationStream = {
  uuid: '1',
  streamType: 'live',
  jsonpUrl: 'https://meta.example/1',
  teaser: { title: 'Live' },
  parameters: { lqMp3: 'http://media.example/low', lqTitle: 'Live (klein)' },
};

afterAll(() => queryClient.clear());

test('an audio document becomes a track', async () => {
  // Near enough for the availability line to appear; the last assertion of this test needs it.
  const inTenDays = Date.now() + 10 * 86_400_000;
  const track = await teaserItemToTrack({
    uuid: 'a',
    title: 'Titel',
    audioTitle: '',
    jsonp: media,
    containsMedia: { a: { mediaType: 'audio', mediaDuration: '01:00:05', validTo: inTenDays } },
  });
  // The empty audioTitle gives way to title, the address without a scheme gets https, and 01:00:05
  // becomes 3600 + 5 = 3605 seconds.
  expect(track).toMatchObject({
    id: 'a',
    url: 'https://media.example/a',
    title: 'Titel',
    duration: 3605,
    streamType: 'ondemand',
  });
  expect(track?.teaserText?.[1]).toMatch(/^Verfügbar bis: \d\d\.\d\d\.\d{4}$/);
});

// A missing part takes its separator with it, and a length of zero counts as missing, so the last
// row leaves an empty line.
test.each([
  ['01.03.2026 14:00', '01:00:05', '01.03.2026 14:00 Uhr | 01:00:05 Min.'],
  [undefined, '01:00:05', '01:00:05 Min.'],
  ['01.03.2026 14:00', undefined, '01.03.2026 14:00 Uhr'],
  [undefined, '00:00:00', ''],
])('the line of an audio broadcast at %s, %s long: "%s"', async (time, mediaDuration, line) => {
  const track = await teaserItemToTrack({
    uuid: 'a',
    jsonp: { ...media, trackerData: { trackerClipAirTime: time } },
    teaserText: ['Text'],
    containsMedia: { a: { mediaType: 'audio', mediaDuration } },
  });
  // The third entry is for availability and isn't looked at here.
  expect(track?.teaserText?.slice(0, 2)).toEqual(['Text', line]);
});

test('the listener’s quality decides on a stream’s address, format and title', async () => {
  // Puts the JSONP text, callback wrapper included, into the cache under the stream's address, so
  // that streamToTrack finds its metadata there.
  queryClient.setQueryData(['jsonPQueryKey', stream.jsonpUrl], `x(${JSON.stringify(media)});`);
  expect(await streamToTrack(stream)).toMatchObject({
    id: 'live-1',
    url: 'https://media.example/a',
    type: 'hls',
    title: 'Live',
  });
  // With high quality off, address and title come from the stream's parameters, and the type is
  // default although the metadata says hls.
  store.dispatch(updateSettingsState({ property: 'STREAMQUALITY', value: false }));
  expect(await streamToTrack(stream)).toMatchObject({
    url: 'http://media.example/low',
    type: 'default',
    title: 'Live (klein)',
  });
  store.dispatch(updateSettingsState({ property: 'STREAMQUALITY', value: true }));
});

// The scheme is recognised in capitals too, localhost keeps http, and an empty address stays empty
// instead of becoming a bare scheme.
test.each([
  ['//a.example/v.mp4', 'https://a.example/v.mp4'],
  ['HTTP://a.example/v.mp4', 'https://a.example/v.mp4'],
  ['a.example/v.mp4', 'https://a.example/v.mp4'],
  ['http://localhost:8080/v.mp4', 'http://localhost:8080/v.mp4'],
  ['', ''],
])('video address "%s"', (address, secure) => expect(setHttpsPrefix(address)).toBe(secure));

test('the media collection names its plug-ins in their order and skips empty subtitles', () => {
  const collection = buildMediaCollection({
    src: 'https://a/v.mp4',
    subtitles: [{ vtt: '' }, { vtt: 'https://a/v.vtt' }],
    pluginData: { 'internals/pip@all': { isEnabled: false }, 'jumpmarks@all': {} },
  });
  // The AirPlay plug-in is there without being asked for, and a disabled plug-in keeps its entry.
  expect(Object.keys(collection.pluginData ?? {})).toEqual([
    'airplay@all',
    'internals/pip@all',
    'jumpmarks@all',
  ]);
  expect(collection.subtitles).toHaveLength(1);
  expect(collection).not.toHaveProperty('live');
  // The ending is read from the path, so the .webm in the query doesn't count; without an ending
  // the general binary type is used.
  expect(getMimeType('https://a.example/v.mp4?x=1.webm')).toBe('video/mp4');
  expect(getMimeType('https://a.example/v')).toBe('application/octet-stream');
});
