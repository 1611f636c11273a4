/*
 * Holds the tables that decide how a document is drawn: its kind in the next generation, its
 * family in the legacy one, the teaser type that its row asks for, and whether it has a teaser at
 * all. Each line pairs an input with the expected result, so a new media type or service belongs
 * in both of the first two tables.
 */
import { type CDSDocument, type CDSTeaserSpecs } from '@/api/model';
import { getLegacyFamily, getProviderKey } from './dispatch';
import { getTeaserTypeNGFromSpecs } from './rowTeaserType';
import { isTeaserSupported } from './supported';

/**
 * The one known station stream; a live or looping audio with another uuid, such as 'event', counts
 * as temporary.
 */
const streams = [{ uuid: 'station' }];

// The stream type is checked before the uuid: 'live-generic' stays a plain 'audio' although its
// uuid is the station's.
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

// The key with the stream type is tried first, then the bare media type: 'video_live' is no
// family, so a live video falls back to 'video'. Includes have no such fallback, and an unlisted
// service gives undefined.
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

// Highlighting does not change every row: 'teaserleiste' stays 'quick' even with 'ja'. Unknown row
// types and missing specs end at 'base'.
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

// A row type without a look of its own does not rule a document out: 'bannerteaserliste' maps to
// 'base' above, yet its live audio is supported.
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
