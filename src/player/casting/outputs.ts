import { handleError, voidPromise } from '@radio/toolkit';
import { BehaviorSubject } from 'rxjs';
import { airplay } from '@/platform/airplay';
import { cast } from '@/platform/cast';
import { type CastState } from '@/platform/cast/types';
import { deviceFacts } from '@/platform/deviceFacts';

/** iOS searches for cast devices only after the listener has opened the cast dialog. */
const isSearchingLate = deviceFacts.os === 'ios';

/** True if a cast device is available, or may be. */
export const HasCastDevices$ = new BehaviorSubject(cast.supported && isSearchingLate);

const noteCastState = (state: CastState): void =>
  HasCastDevices$.next(cast.supported && (isSearchingLate || state !== 'noDevicesAvailable'));

cast.on('castState', noteCastState);
voidPromise(cast.getCastState().then(noteCastState));

export const AirPlayState$ = new BehaviorSubject({
  connected: airplay.isConnected(),
  available: airplay.isAvailable(),
});

airplay.onChange((state) => AirPlayState$.next(state));

const report = (error: unknown): void => handleError(error, { topic: 'outputs:dialog' });

/** Opens the system's dialog to choose a cast device or to disconnect. */
export const openCastDialog = (): void => {
  if (isSearchingLate) cast.startDiscovery().catch(report);
  cast.showCastDialog().catch(report);
};

export const openAirPlayPicker = (): void => void airplay.showPicker().catch(report);
