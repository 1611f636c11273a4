import { updateEbboConfig } from '@/config/ebboConfigSlice';
import { setOfflineAudio } from '@/store/slices/favoritesSlice';
import { store } from '@/store/store';
import {
  getImageUrlForStreamBanner,
  getStreamImages,
  getTeaserImageLastModified,
  getTeaserImageUrl,
  qrxImageParser,
} from './images';
import type { CDSDocument } from './model';

beforeAll(() => {
  const player = { ondemand: '', livestream: 'live', livestreamDelayed: '', lockscreen: '' };
  const teaser = { default: 'default', audio: 'audio' };
  store.dispatch(
    updateEbboConfig({ defaultImageConfiguration: { player, teaser, playlist: { cover: '' } } }),
  );
});

const media = { a: { mediaType: 'image', url: 'contained', sophoraLastModified: 7 } } as const;
const teaserCases: [string, CDSDocument | undefined, string, number][] = [
  ['no document', undefined, 'default', 0],
  ['a kind without a default of its own', { mediaType: 'link' }, 'default', 0],
  ['an audio without a picture', { mediaType: 'audio', containsMedia: {} }, 'audio', 0],
  ['a contained picture', { mediaType: 'audio', containsMedia: media }, 'contained', 7],
  [
    'an article, whose teaser holds its media',
    { mediaType: 'beitrag', teaser: { containsMedia: media }, containsMedia: {} },
    'contained',
    7,
  ],
  [
    'a teaser picture before all others',
    { teaserImage: { url: 'own', sophoraLastModified: 9 }, containsMedia: media },
    'own',
    9,
  ],
];

it.each(teaserCases)('finds the teaser picture of %s', (_name, document, url, lastModified) => {
  expect(getTeaserImageUrl(document)).toBe(url);
  expect(getTeaserImageLastModified(document)).toBe(lastModified);
});

it('takes the picture of a downloaded audio from the device', () => {
  const document: CDSDocument = {
    uuid: 'a/b',
    teaserImage: { url: 'own', sophoraLastModified: 9 },
  };
  store.dispatch(setOfflineAudio({ item: document, meta: { downloadSize: 1 } }));
  expect(getTeaserImageUrl(document)).toMatch(/^file:.*\/a%2Fb\.jpg$/);
  expect(getTeaserImageLastModified(document)).toBe(0);
});

it('prefers the picture of the track, then of the programme, its presenter and the live stream', () => {
  const stream = { streamType: 'live', teaser: { image: { baseUrl: 'stream' } } };
  const moderatoren = [{ image: { baseUrl: 'presenter' } }];
  const epg = { broadcastImage: { baseUrl: 'programme' }, moderatoren };
  const artworks = [
    getStreamImages(stream, { epg }, { cover: { baseUrl: 'cover' } }),
    getStreamImages(stream, { epg }),
    getStreamImages(stream, { epg: { moderatoren } }),
    getStreamImages(stream),
    getStreamImages({ streamType: 'live' }),
    getStreamImages(),
  ].map(({ artwork }) => artwork);
  expect(artworks).toEqual(['cover', 'programme', 'presenter', 'stream', 'live', 'live']);
  expect(getImageUrlForStreamBanner(stream)).toBe('live');
  expect(getImageUrlForStreamBanner({ ...stream, streamType: 'loop' })).toBe('stream');
});

it.each([
  ['/a/%%FORMAT%%?x=1', undefined, '/a/square-m?x=1'],
  ['/a-FORMATVARIANT.jpg', 'Podcast', '/a-Podcast.jpg'],
  ['file:///documents/a.jpg', 'TeaserAufmacher', 'file:///documents/TeaserAufmacher-a.jpg'],
  ['file:///documents/a.jpg', 'Podcast', 'file:///documents/a.jpg'],
  [undefined, 'Podcast', ''],
])('fills %s', (template, variant, expected) => {
  expect(qrxImageParser(template, variant)).toBe(expected);
});
