/*
 * Checks that openReport raises the full player only if nothing has changed while a cast device
 * was still ending its playback. Each case puts its own action into that wait and then reads the
 * signal for the wanted player.
 */
import { type Route } from '@react-navigation/native';
import * as castControl from '@/player/casting/castControl';
import { stop } from '@/player/playing/facade';
import { GoogleCastState$ } from '@/player/subjects';
import { constructTrack } from '@/player/track';
import { MaxiPlayerWantedObservable } from '@/signals/maxiPlayer';
import { RouteObservable } from '@/signals/navigation';
import { type SharedValue } from '@/platform/motion/types';
import { openReport } from './reportPress';

const height = { set: () => undefined } as unknown as SharedValue<number>;

const leavePage = (): void => RouteObservable.next({ key: 'other', name: 'Epg' } as Route<string>);

test.each<[string, () => unknown, boolean]>([
  ['opens', () => undefined, true],
  ['stays closed above another page', leavePage, false],
  ['stays closed when something else was asked for', () => void stop(), false],
])('the player %s once a cast device has ended what it played', async (_name, goOn, isOpen) => {
  // The signals outlive a single case, so the player is closed and the page set back to the start
  // each time.
  MaxiPlayerWantedObservable.next(false);
  RouteObservable.next({ key: 'discover', name: 'Discover' } as Route<string>);
  GoogleCastState$.next({ connected: true, connectionState: 'connected', track: null });
  let end = (): void => undefined;
  // The executor runs at once, so end already resolves this promise when it is called below.
  const ended = new Promise<void>((resolve) => (end = resolve));
  jest.spyOn(castControl, 'stopCast').mockReturnValueOnce(ended);
  const track = constructTrack({ id: _name, title: 'Hamm – Unna', url: 'https://media.example/1' });
  // Not awaited yet: goOn has to act while stopCast is still pending, and awaiting here would
  // block before end is called.
  const opening = openReport({ label: 'Hamm – Unna', track }, height);
  goOn();
  end();
  await opening;
  expect(MaxiPlayerWantedObservable.value).toBe(isOpen);
});
