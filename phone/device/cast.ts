/*
 * Simulates a Cast device whose session and media status are shared by all the modules returned
 * here. Commands to the media pass through command and changeMedia, which bring the position up to
 * date, merge the change and emit the new status; start and end do the same for the session. An
 * iPhone in the background is cut off: its commands fail and its events wait until isReached
 * notices that it is awake. Only iPhones also get the AirPlay modules.
 */
import type { PhoneState } from '../state';
import { listening } from './shared';

const constants = (names: string[]): Record<string, string> =>
  Object.fromEntries(names.map((name) => [name, `GoogleCast:${name}`]));
/**
 * Offers the event names both as properties and through getConstants. SESSION_ENDED becomes
 * GoogleCast:SESSION_ENDED, the same text that emit builds below, so listeners and events meet.
 */
const withConstants = (module: Record<string, any>, names: string[]): Record<string, any> => ({
  ...module,
  ...constants(names),
  getConstants: () => constants(names),
});

/** A speaker in the same network, and for iPhones the choice of AirPlay devices. */
export const createCastModules = (state: PhoneState): Record<string, any> => {
  const emit = (name: string, ...args: unknown[]): void =>
    state.emit(`GoogleCast:${name}`, ...args);
  const device = {
    deviceId: 'box',
    friendlyName: 'Wohnzimmer',
    modelName: 'Box',
    isOnLocalNetwork: true,
  };
  let session: { id: string } | null = null;
  let media: any = null;
  // The time in milliseconds at which media.streamPosition was exact. It has to be renewed
  // whenever that position is stored.
  let since = 0;
  /** On iPhones, reports that were asked for begin only with the next status. */
  let isReporting = false;
  // Nothing ticks; the position is worked out when asked for. With 30 stored and 5000 ms gone by,
  // it is 35 while playing and still 30 when paused.
  const position = (): number =>
    media
      ? media.streamPosition + (media.playerState === 'playing' ? (Date.now() - since) / 1000 : 0)
      : 0;
  let isSuspended = false;
  /** An iPhone lets go of the device while it sleeps, and joins it again afterwards. */
  const isReached = (): boolean => {
    // A change of the app's state is noticed only when something calls this. The flag is renewed
    // before the events go out because changeMedia calls back into this function; with the old
    // flag still set, it would resume again without end.
    const wasSuspended = isSuspended;
    isSuspended = state.os === 'ios' && state.appState === 'background';
    if (session && wasSuspended && !isSuspended) {
      emit('SESSION_RESUMED', { session });
      changeMedia({});
    }
    return !isSuspended;
  };
  const changeMedia = (changes: object): void => {
    if (!media) return;
    // The position is computed before since is reset, or the time played so far would be lost. The
    // changes come last, so that a seek overrides the computed position.
    media = { ...media, streamPosition: position(), ...changes };
    since = Date.now();
    // The status above is kept up to date even while the phone is suspended. Only the event is
    // held back, and the resume then sends the current status.
    if (!isReached()) return;
    emit('MEDIA_STATUS_UPDATED', media);
    isReporting = true;
    if (media.playerState === 'idle') emit('MEDIA_PROGRESS_UPDATED', [null, null]);
  };
  // Rejects while an iPhone is suspended. Without media it resolves all the same, as changeMedia
  // then returns at once.
  const command = async (changes: object): Promise<void> => {
    if (!isReached()) throw new Error('The session is suspended');
    changeMedia(changes);
  };
  // Kept so that a new interval replaces the running one and doesn't add a second series of
  // reports.
  let reports: ReturnType<typeof setInterval> | undefined;
  /** The library's value for a live stream. */
  const endless = state.os === 'ios' ? Infinity : -0.001;
  const reportProgress = (): void => {
    // isReached comes first, as a tick of the interval may be what notices that the iPhone is
    // awake and sends the resume events.
    if (!isReached() || !isReporting || media?.playerState !== 'playing') return;
    // Only a missing or null duration counts as endless; a duration of 0 is passed on as it is.
    emit('MEDIA_PROGRESS_UPDATED', [position(), media.mediaInfo.streamDuration ?? endless]);
  };
  const start = async (): Promise<boolean> => {
    emit('CAST_STATE_CHANGED', 'connecting');
    // This very object marks the attempt. If the session is ended or started anew during the half
    // second, the comparison below fails; the id couldn't tell, since it is the same for each
    // attempt.
    const begun = { id: 'session-1' };
    session = begun;
    emit('SESSION_STARTING', { session });
    await new Promise((resolve) => setTimeout(resolve, 500));
    // The listener has left the device while it was connecting.
    if (session !== begun) return false;
    emit('CAST_STATE_CHANGED', 'connected');
    emit('SESSION_STARTED', { session });
    return true;
  };
  // The session is remembered because SESSION_ENDED still has to carry it after the variable is
  // cleared. A start that is still waiting then gives up, and a pending change of loadMedia finds
  // no media and does nothing.
  const end = async (): Promise<boolean> => {
    if (!session) return false;
    const ended = session;
    emit('SESSION_ENDING', { session: ended });
    session = null;
    media = null;
    emit('CAST_STATE_CHANGED', 'notConnected');
    emit('SESSION_ENDED', { session: ended });
    return true;
  };
  const modules: Record<string, any> = {
    RNGCCastContext: withConstants(
      {
        ...listening,
        getCastState: async () => (session ? 'connected' : 'notConnected'),
        getPlayServicesState: async () => 'success',
        // Offers the device, or to leave it.
        showCastDialog: async () => {
          // The session is set from the first moment of connecting, so opening the dialog during
          // that time breaks the attempt off. The dialog itself doesn't wait for either outcome.
          void (session ? end() : start());
          return true;
        },
        showExpandedControls: async () => true,
        showIntroductoryOverlay: async () => true,
      },
      ['CAST_STATE_CHANGED'],
    ),
    RNGCSessionManager: withConstants(
      {
        ...listening,
        getCurrentCastSession: async () => session,
        startSession: start,
        endCurrentSession: end,
      },
      [
        'SESSION_STARTING',
        'SESSION_STARTED',
        'SESSION_START_FAILED',
        'SESSION_SUSPENDED',
        'SESSION_RESUMING',
        'SESSION_RESUMED',
        'SESSION_ENDING',
        'SESSION_ENDED',
      ],
    ),
    RNGCDiscoveryManager: withConstants(
      {
        ...listening,
        getDevices: async () => [device],
        startDiscovery: async () => undefined,
        stopDiscovery: async () => undefined,
        isRunning: async () => true,
        isPassiveScan: async () => false,
        setPassiveScan: async () => undefined,
      },
      ['DEVICES_UPDATED'],
    ),
    RNGCCastSession: withConstants(
      {
        ...listening,
        getCastDevice: async () => device,
        getVolume: async () => 1,
        isMute: async () => false,
        setVolume: async () => undefined,
        setMute: async () => undefined,
      },
      [
        'ACTIVE_INPUT_STATE_CHANGED',
        'CHANNEL_MESSAGE_RECEIVED',
        'CHANNEL_UPDATED',
        'STANDBY_STATE_CHANGED',
      ],
    ),
    RNGCRemoteMediaClient: withConstants(
      {
        ...listening,
        // The stored position dates from the last change, so it is replaced by the current one.
        // Without media the answer is null.
        getMediaStatus: async () => media && { ...media, streamPosition: position() },
        getStreamPosition: async () => (media ? position() : null),
        // Reports the new media at once and lets it play or pause 300 ms later; without autoplay
        // in the request it plays. The wait doesn't count as played time: a startTime of 60 is
        // still 60 when playback begins, because the position moves only in the playing state.
        loadMedia: async (request: any) => {
          media = {
            // Android's half of the library has no name for this state.
            playerState: state.os === 'ios' ? 'loading' : null,
            streamPosition: request.startTime ?? 0,
            mediaInfo: request.mediaInfo,
          };
          changeMedia({});
          setTimeout(
            () => changeMedia({ playerState: request.autoplay === false ? 'paused' : 'playing' }),
            300,
          );
        },
        play: () => command({ playerState: 'playing' }),
        pause: () => command({ playerState: 'paused' }),
        stop: () => command({ playerState: 'idle', idleReason: 'cancelled' }),
        seek: (options: any) => command({ streamPosition: options.position }),
        // Goes on while the phone sleeps, unlike the app's timers.
        setProgressUpdateInterval: async (seconds: number) => {
          clearInterval(reports);
          isReporting = state.os === 'android';
          // Zero or less just ends the reports. The interval comes in seconds, so 0.5 means one
          // every 500 ms.
          if (seconds > 0) reports = setInterval(reportProgress, 1000 * seconds);
        },
        // An empty change stores the current position and emits the status again, which on an
        // iPhone also lets the awaited progress reports begin.
        requestStatus: () => command({}),
      },
      ['MEDIA_PROGRESS_UPDATED', 'MEDIA_STATUS_UPDATED'],
    ),
  };
  if (state.os === 'ios') {
    Object.assign(modules, {
      RAEvents: {
        // These names carry no GoogleCast prefix, as the AirPlay modules below emit them directly
        // on the state; both places must use the same text.
        getConstants: () => ({
          EXTERNAL_PLAYBACK_AVAILABILITY_CHANGED: 'airplayAvailable',
          AV_AUDIO_SESSION_ROUTES_CHANGED: 'airplayRoutes',
        }),
      },
      RAAirplayConnectivityContext: {
        ...listening,
        fetchAvAudioSessionRoutes: async () => [{ portType: 'BuiltInSpeaker' }],
      },
      // The phone looks for devices while someone listens.
      RAExternalPlaybackAvailabilityContext: {
        ...listening,
        addListener: () => void setTimeout(() => state.emit('airplayAvailable', true), 300),
        fetchExternalPlaybackAvailability: async () => true,
      },
      RARoutePickerContext: {
        // Resolves at once; the chosen speaker arrives later as an event, so a caller has to
        // listen for it.
        showRoutePicker: async () =>
          void setTimeout(
            () => state.emit('airplayRoutes', [{ portType: 'AirPlay', portName: 'Küche' }]),
            300,
          ),
      },
    });
  }
  return modules;
};
