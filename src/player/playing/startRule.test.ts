/*
 * Checks `refuseStart` by its result and by the title it leaves in the snackbar. `a` is the
 * current track, so for a track that isn't downloaded the player's state decides whether a tap on
 * `a` ends or starts something.
 */
import { setConnection } from '@/platform/shared/simulation';
import {
  CurrentTrackObservable,
  PlayerIsDisabledWifiObservable,
  TrackPlayerState$,
} from '@/player/subjects';
import { constructTrack } from '@/player/track';
import { SnackbarObservable } from '@/signals/snackbar';
import { refuseStart } from './startRule';

const WIFI_ONLY = 'Streaming außerhalb des WLAN wurde in den Einstellungen blockiert';
const OFFLINE = 'Bitte prüfe die Verbindung';

const current = constructTrack({ id: 'a', url: 'https://media.example/a.mp3' });

beforeEach(() => {
  CurrentTrackObservable.next(current);
  SnackbarObservable.next({ title: '' });
});

describe.each([
  ['cellular', WIFI_ONLY],
  ['none', OFFLINE],
] as const)('connection: %s', (connection, message) => {
  beforeEach(() => {
    setConnection(connection);
    // Also set for `none`: the connection is checked first, so the offline message wins over the
    // Wi-Fi one.
    PlayerIsDisabledWifiObservable.next(true);
  });

  // The last row is let through before the connection or the setting is looked at.
  test.each([
    ['pausing what plays', 'playing', { id: 'a' }, false],
    ['ending what loads or buffers', 'buffering', { id: 'a' }, false],
    ['starting what is only shown', 'loading', { id: 'a' }, true],
    ['going on after a pause', 'paused', { id: 'a' }, true],
    ['another audio', 'playing', { id: 'b' }, true],
    ['something without an id', 'none', {}, true],
    ['a download', 'paused', { id: 'b', availableOffline: true }, false],
  ] as const)('%s', (_case, state, track, isRefused) => {
    TrackPlayerState$.next({ state });
    expect(refuseStart(track)).toBe(isRefused);
    expect(SnackbarObservable.value.title).toEqual(
      isRefused ? expect.stringContaining(message) : '',
    );
  });
});

test('with Wi-Fi everything may start', () => {
  setConnection('wifi');
  // `b` is neither current nor downloaded, so it may start only because both later checks find no
  // obstacle.
  PlayerIsDisabledWifiObservable.next(false);
  expect(refuseStart({ id: 'b' })).toBe(false);
});
