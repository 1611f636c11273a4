import { handleError, voidPromise } from '@radio/toolkit';
import { BehaviorSubject } from 'rxjs';
import { airplay } from '@/platform/airplay';
import { cast } from '@/platform/cast';
import { type CastState } from '@/platform/cast/types';
import { deviceFacts } from '@/platform/deviceFacts';

/** Apple's phones look for cast devices only once the listener has asked for them. */
const isSearchingLate = deviceFacts.os === 'ios';

/** There is, or may be, a device in reach that can take over. */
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

const report = (error: unknown): void => handleError(error, { topic: 'outputs:castDialog' });

/** The system's own dialog: chooses a device, or leaves the connected one. */
export const openCastDialog = (): void => {
  if (isSearchingLate) cast.startDiscovery().catch(report);
  cast.showCastDialog().catch(report);
};

export const openAirPlayPicker = (): void => airplay.showPicker({ prioritizesVideoDevices: false });
