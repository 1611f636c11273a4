import { Dimensions } from 'react-native';
import { type CDSDocument, type CDSTeaserSpecs } from '@/api/model';
import { deviceFacts } from '@/platform/deviceFacts';
import { getLegacyFamily, getProviderKey } from './dispatch';
import { isTeaserSupported } from './supported';
import { getMaxTeaserWidth, getTeaserTypeNGFromSpecs, getValidTeaserShape } from './types';

const streams = [{ uuid: 'station' }];

test.each<[CDSDocument, string]>([
  [{ mediaType: 'audio', streamType: 'live', uuid: 'station' }, 'audioLive'],
  [{ mediaType: 'audio', streamType: 'loop', uuid: 'event' }, 'temporaryStream'],
  [{ mediaType: 'audio', streamType: 'live-generic', uuid: 'station' }, 'audio'],
  [{ mediaType: 'audio' }, 'audio'],
  [{ mediaType: 'video', streamType: 'live' }, 'videoLive'],
  [{ mediaType: 'video', streamType: 'loop-generic' }, 'video'],
  [{ mediaType: 'include', service: 'wellenappsFussballTeaser' }, 'includeNetcast'],
  [{ mediaType: 'include', service: 'wahltabelle' }, 'include'],
  [{ mediaType: 'sendungDoc' }, 'base'],
  [{}, 'base'],
])('%j is drawn as %s', (item, key) => {
  expect(getProviderKey(item, streams)).toBe(key);
});

test.each<[CDSDocument, string | undefined]>([
  [{ mediaType: 'audio', streamType: 'loop' }, 'audio_loop'],
  [{ mediaType: 'audio', streamType: 'live-generic' }, 'audio'],
  [{ mediaType: 'video', streamType: 'live' }, 'video'],
  [{ mediaType: 'labeledFilter' }, 'labeledFilter'],
  [
    { mediaType: 'include', service: 'wellenappsMessengerTeaser' },
    'include_wellenappsMessengerTeaser',
  ],
  [{ mediaType: 'include', service: 'wahltabelle' }, undefined],
  [{ mediaType: 'uebersicht' }, undefined],
  [{}, undefined],
])('in the legacy generation %j is drawn as %s', (item, family) => {
  expect(getLegacyFamily(item)).toBe(family);
});

test.each<[CDSTeaserSpecs | undefined, string]>([
  [{ teaserType: 'teaserleiste', teaserhighlighting: 'ja' }, 'quick'],
  [{ teaserType: 'linkliste', teaserhighlighting: 'ja' }, 'minihighlight'],
  [{ teaserType: 'aufmacherteaserliste', teaserhighlighting: 'nein' }, 'teaserstage'],
  [{ teaserType: 'teaserliste', teaserhighlighting: 'ja' }, 'teasernormalhighlight'],
  [{ teaserType: 'teaserliste' }, 'teasernormal'],
  [{ teaserType: 'bannerteaserliste' }, 'base'],
  [undefined, 'base'],
])('a row of %j asks for %s', (specs, type) => {
  expect(getTeaserTypeNGFromSpecs(specs)).toBe(type);
});

test.each<[CDSDocument, CDSTeaserSpecs, boolean]>([
  [{ mediaType: 'audio' }, { teaserType: 'teaserliste' }, true],
  [{ mediaType: 'audio', streamType: 'live' }, { teaserType: 'bannerteaserliste' }, true],
  [{ mediaType: 'audio' }, { teaserType: 'blockteaser' }, true],
  [{ mediaType: 'formular' }, { teaserType: 'teaserliste' }, false],
  [
    { mediaType: 'include', service: 'wellenappsFussballTeaser' },
    { teaserType: 'includeliste' },
    true,
  ],
])('%j in a row of %j has a teaser: %p', (item, teaserSpecs, isSupported) => {
  expect(isTeaserSupported(item, { teaserSpecs })).toBe(isSupported);
});

test('a shape that the family lacks becomes its first', () => {
  const templates = { min: 1, max: 2 };
  const item: CDSDocument = { teaserFormat: { teaserShape: 'max' } };
  expect(getValidTeaserShape({ item, templates, forcedShape: '' })).toBe('max');
  expect(getValidTeaserShape({ item, templates, forcedShape: 'special' })).toBe('min');
});

test.each([
  [false, 390, 844, 390, 360],
  [false, 600, 900, 512, 482],
  [true, 768, 1024, 468, 360],
  [true, 1024, 768, 718, 1024 / 3],
])(
  'tablet %p, %d by %d: a card is %d wide, one of several %d',
  (isTablet, width, height, single, several) => {
    const size = { width, height, scale: 1, fontScale: 1 };
    jest.spyOn(Dimensions, 'get').mockReturnValue(size);
    jest.spyOn(deviceFacts, 'isTablet').mockReturnValue(isTablet);
    expect(getMaxTeaserWidth(true)).toBe(single);
    expect(getMaxTeaserWidth(false)).toBeCloseTo(several);
    jest.restoreAllMocks();
  },
);
