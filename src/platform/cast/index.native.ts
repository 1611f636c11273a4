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
    playerState: status.playerState ?? 'idle',
    idleReason: status.idleReason ?? undefined,
    streamPosition: status.streamPosition,
    mediaInfo: (status.mediaInfo ?? null) as CastMediaInfo | null,
  };

const toRequest = ({ queueType, ...request }: CastLoadRequest): MediaLoadRequest =>
  ({
    ...request,
    ...(queueType ? { queueData: { type: queueType } } : {}),
  }) as MediaLoadRequest;

const toClient = ({ client }: NativeSession): CastClient => ({
  loadMedia: (request) => client.loadMedia(toRequest(request)),
  pause: () => client.pause(),
  stop: () => client.stop(),
  seek: (position) => client.seek({ position }),
  getStreamPosition: () => client.getStreamPosition(),
  getMediaStatus: async () => toStatus(await client.getMediaStatus()),
  onMediaStatusUpdated: (listener) =>
    client.onMediaStatusUpdated((status) => listener(toStatus(status))),
  onMediaProgressUpdated: (listener) => client.onMediaProgressUpdated(listener),
});

const toSession = (session: NativeSession): CastSession => ({
  client: toClient(session),
  getCastDevice: () => session.getCastDevice(),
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
