import { NativeModules, Platform } from 'react-native';
import {
  CastContext,
  type CastSession as NativeSession,
  type MediaLoadRequest,
  type MediaStatus,
} from 'react-native-google-cast';
import { Emitter, type Subscription } from '../shared/emitter';
import { fastStorage } from '../storage';
import type {
  Cast,
  CastClient,
  CastEvents,
  CastLoadRequest,
  CastMediaInfo,
  CastMediaStatus,
  CastSession,
  CastState,
} from './types';

/** False on simulators and on phones without Google's services: they lack the cast framework. */
const supported = NativeModules.RNGCCastContext != null;

const toStatus = (status: MediaStatus | null): CastMediaStatus | null =>
  status && {
    // On Android the library doesn't know "loading": the state is then missing, but the media isn't.
    playerState: status.playerState ?? (status.mediaInfo ? 'loading' : 'idle'),
    idleReason: status.idleReason ?? undefined,
    streamPosition: status.streamPosition,
    mediaInfo: (status.mediaInfo ?? null) as CastMediaInfo | null,
  };

const toRequest = ({ queueType, ...request }: CastLoadRequest): MediaLoadRequest =>
  ({
    ...request,
    ...(queueType ? { queueData: { type: queueType } } : {}),
  }) as MediaLoadRequest;

/** A live stream's length is infinite on iOS and negative on Android. */
const toDuration = (seconds: number): number =>
  Number.isFinite(seconds) ? Math.max(seconds, 0) : 0;

/** The library also reports when nothing is loaded; both values are null then, or only the first. */
const followProgress = (
  client: NativeSession['client'],
  listener: (position: number, duration: number) => void,
): Subscription => {
  const subscription = client.onMediaProgressUpdated((position: number | null, duration) => {
    if (position !== null) listener(position, toDuration(duration));
  });
  // On iOS the reports of what already plays begin only with the device's next status.
  client.requestStatus().catch(() => undefined);
  return subscription;
};

const toClient = ({ client }: NativeSession): CastClient => ({
  loadMedia: (request) => client.loadMedia(toRequest(request)),
  pause: () => client.pause(),
  stop: () => client.stop(),
  seek: (position) => client.seek({ position }),
  getStreamPosition: () => client.getStreamPosition(),
  getMediaStatus: async () => toStatus(await client.getMediaStatus()),
  requestStatus: () => client.requestStatus(),
  onMediaStatusUpdated: (listener) =>
    client.onMediaStatusUpdated((status) => listener(toStatus(status))),
  onMediaProgressUpdated: (listener) => followProgress(client, listener),
});

const toSession = (session: NativeSession): CastSession => ({
  client: toClient(session),
  // On Android the library fails if the device has no address in the local network.
  getCastDevice: () => session.getCastDevice().catch(() => null),
});

const nothing = new Emitter<CastEvents>();

type Register = {
  [Name in keyof CastEvents]: (listener: (event: CastEvents[Name]) => void) => Subscription;
};

const register = (): Register => {
  const manager = CastContext.getSessionManager();
  return {
    castState: (listener) => CastContext.onCastStateChanged((state) => listener(state)),
    sessionStarting: (listener) => manager.onSessionStarting(() => listener(undefined)),
    sessionStarted: (listener) =>
      manager.onSessionStarted((session) => listener(toSession(session))),
    sessionStartFailed: (listener) => manager.onSessionStartFailed(() => listener(undefined)),
    sessionResumed: (listener) =>
      manager.onSessionResumed((session) => listener(toSession(session))),
    sessionEnding: (listener) => manager.onSessionEnding(() => listener(undefined)),
    sessionEnded: (listener) => manager.onSessionEnded(() => listener(undefined)),
  };
};

/** Set after the first search on iOS, when the listener has answered the local network question. */
const SEARCHED = 'cast:searched';

const startDiscovery = async (): Promise<void> => {
  if (!supported) return;
  fastStorage.set(SEARCHED, true);
  await CastContext.getDiscoveryManager().startDiscovery();
};

// After a restart, the app must find a device that still plays. Android searches automatically.
if (Platform.OS === 'ios' && fastStorage.getBoolean(SEARCHED)) {
  startDiscovery().catch(() => undefined);
}

export const cast: Cast = {
  supported,
  getCastState: async (): Promise<CastState> =>
    supported ? ((await CastContext.getCastState()) ?? 'noDevicesAvailable') : 'noDevicesAvailable',
  getCurrentSession: async () => {
    const session = supported
      ? await CastContext.getSessionManager().getCurrentCastSession()
      : null;
    return session ? toSession(session) : null;
  },
  startDiscovery,
  showCastDialog: async () => {
    if (supported) await CastContext.showCastDialog();
  },
  on: (name, listener) => (supported ? register()[name](listener) : nothing.on(name, listener)),
};
