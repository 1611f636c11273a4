/*
 * Checks which two lines the player shows for what is known of a track, and how a song's title is
 * put together. The texts come from the real store, so each test first writes a configuration
 * there and the functions read it back. The table names one situation per row, with extra fields
 * that must lose against the expected ones.
 */
import { updateEbboConfig } from '@/config/ebboConfigSlice';
import { store } from '@/store/store';
import { getLinesForMetaContainer, joinTrackParts, type PlayerMetaData } from './metaLines';

/**
 * With every flag off this counts as an episode, not a stream; without data the first line falls
 * back to the station's name.
 */
const base: PlayerMetaData = {
  isLive: false,
  isLoop: false,
  isStream: false,
  isGeneric: false,
  isTemporaryStream: false,
};
const live: PlayerMetaData = { ...base, isLive: true, isStream: true };
/**
 * The first name already begins with the configured "mit", and the expected lines contain the word
 * just once.
 */
const moderators = [{ firstname: 'mit Anna', lastname: 'Schmidt' }];
const show = { title: 'Nachtflug', program: 'Nachtflug', moderators };
const station = 'Orbela';
const slogan = 'Immer unterwegs';

/**
 * Fills only the settings that these lines read; the cast lets the partial configuration pass the
 * type check.
 */
const setPlayerTexts = (shouldUseRadioTextWhenNoMusic: boolean) =>
  store.dispatch(
    updateEbboConfig({
      playerConfiguration: { shouldUseRadioTextWhenNoMusic },
      screenConfiguration: {
        generalScreen: { miscellaneous: { fallbackStationName: station } },
        maxiPlayerScreen: { miscellaneous: { metaContainerFill: slogan, moderatorStart: 'mit' } },
      },
    } as never),
  );

// The store outlives a test, so the switch must be turned off again before the next one.
beforeEach(() => setPlayerTexts(false));

test.each<[name: string, metaData: PlayerMetaData, first: string, second: string]>([
  ['no track', base, station, ''],
  [
    'an episode',
    { ...base, onDemandEpg: { title: 'Folge 1', program: 'Wort' }, playlistTrack: 'Song' },
    'Folge 1',
    'Wort',
  ],
  [
    'a stream of nobody’s list, whatever else is known',
    {
      ...live,
      isTemporaryStream: true,
      temporaryStream: { title: 'Derby' },
      playlistTrack: 'Song',
    },
    'Derby',
    '',
  ],
  [
    'a song over its programme',
    { ...live, liveEpg: show, playlistTrack: 'Song - Band', radioText: 'RT' },
    'Song - Band',
    'Nachtflug mit Anna Schmidt',
  ],
  [
    'between songs the programme over the slogan',
    { ...live, liveEpg: show, radioText: 'RT' },
    'Nachtflug mit Anna Schmidt',
    slogan,
  ],
  ['a stream without a guide', { ...live, livestream: { name: 'Chill' } }, 'Chill', slogan],
  [
    'a programme that wants no slogan',
    { ...live, liveEpg: { title: 'VIVANTO TIVVO', program: 'VIVANTO TIVVO' } },
    'VIVANTO TIVVO',
    '',
  ],
  [
    'a loop',
    { ...base, isLoop: true, isStream: true, onDemandEpg: { title: 'Global Pop' } },
    'Global Pop',
    slogan,
  ],
  [
    'a live stream started from a teaser',
    { ...live, isGeneric: true, liveEpg: { title: 'Session' }, livestream: { name: 'Main' } },
    'Session',
    '',
  ],
])('%s', (_name, metaData, firstTextLine, secondTextLine) => {
  // In the song's row the radio text "RT" loses twice: a song is known, and the switch is off.
  expect(getLinesForMetaContainer(metaData)).toEqual({ firstTextLine, secondTextLine });
});

test('where the station wishes it, the radio text stands in for a missing song', () => {
  setPlayerTexts(true);
  // With the switch on, "RT" also wins over the programme and its moderators, which would
  // otherwise fill the first line.
  const lines = getLinesForMetaContainer({ ...live, liveEpg: show, radioText: 'RT' });
  expect(lines.firstTextLine).toBe('RT');
});

test.each([
  [{ title: 'Lied', interpret: 'Band' }, 'Lied - Band'],
  [{ title: 'Duett', interpret: ['Anna', 'Jens'] }, 'Duett - Anna, Jens'],
  [{ title: 'Stück', interpret: [] }, 'Stück'],
  [{ title: 'Stück' }, 'Stück'],
  [{}, ''],
])('the song %j reads "%s"', (song, text) => {
  // Empty parts drop out before joining, so a song without performers ends without a dash, and an
  // empty song gives an empty text.
  expect(joinTrackParts(song, ['title', 'interpret'])).toBe(text);
});
