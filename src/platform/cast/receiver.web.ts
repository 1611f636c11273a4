/*
 * Plays cast media in the browser through an audio player of its own and reports on it as a cast
 * device would. A load request sets `mediaInfo` and hands the address to the player, whose events
 * then become status and progress reports. `mediaInfo` is null before the first load and after
 * `turnOff`, and so is the status.
 */
import { ElementPlayer } from '../audio/elementPlayer';
import type { AudioState } from '../audio/types';
import { Emitter } from '../shared/emitter';
import type {
  CastClient,
  CastLoadRequest,
  CastMediaInfo,
  CastMediaStatus,
  CastPlayerState,
} from './types';

/**
 * A track that is ready but hasn't started still counts as loading.
 */
const STATES: Record<AudioState, CastPlayerState> = {
  none: 'idle',
  loading: 'loading',
  ready: 'loading',
  playing: 'playing',
  buffering: 'buffering',
  paused: 'paused',
  stopped: 'idle',
  ended: 'idle',
  error: 'idle',
};

const IDLE_REASONS: Partial<Record<AudioState, CastMediaStatus['idleReason']>> = {
  none: 'cancelled',
  stopped: 'finished',
  error: 'error',
};

interface ReceiverEvents {
  status: CastMediaStatus | null;
  progress: { position: number; duration: number };
}

/** Simulates a cast device, with its own audio player that is controlled by requests. */
export const createReceiver = (): { client: CastClient; turnOff: () => void } => {
  const player = new ElementPlayer(new Audio());
  player.setProgressInterval(1);
  const events = new Emitter<ReceiverEvents>();
  let mediaInfo: CastMediaInfo | null = null;
  let isOn = true;

  // The player's own duration comes first. While that is 0, a `streamDuration` of 300 in the
  // request gives 300, and a request without one gives 0.
  const duration = (): number => player.getProgress().duration || mediaInfo?.streamDuration || 0;

  const status = (): CastMediaStatus | null =>
    mediaInfo && {
      playerState: STATES[player.getState()],
      idleReason: IDLE_REASONS[player.getState()],
      streamPosition: player.getProgress().position,
      mediaInfo: { ...mediaInfo, streamDuration: duration() },
    };

  player.on('state', () => {
    if (isOn) {
      events.emit('status', status());
    }
  });
  player.on('progress', ({ position }) => {
    if (isOn) {
      events.emit('progress', { position, duration: duration() });
    }
  });

  const loadMedia = async (request: CastLoadRequest): Promise<void> => {
    // A real device receives a copy, so later changes to the object must have no effect.
    const info = JSON.parse(JSON.stringify(request.mediaInfo)) as CastMediaInfo;
    // A relative address takes the page's protocol, while `blob:` and `file:` are refused. The
    // check comes before anything changes, so a refused request leaves the present media playing.
    if (!/^https?:/.test(new URL(info.contentUrl, globalThis.location.href).protocol)) {
      throw new Error('The device cannot reach this address');
    }
    mediaInfo = info;
    player.add({ url: info.contentUrl, isEndless: info.streamType === 'live' });
    // The seek comes before `play`, so that playback begins at this position. A start time of 0
    // needs no seek.
    if (request.startTime) {
      await player.seekTo(request.startTime);
    }
    // Only an explicit false keeps the media from starting.
    if (request.autoplay ?? true) {
      await player.play();
    }
  };

  const client: CastClient = {
    loadMedia,
    pause: async () => player.pause(),
    // `mediaInfo` stays, so the status after a stop is idle with the reason `cancelled`, not null.
    stop: async () => player.reset(),
    seek: (seconds) => player.seekTo(seconds),
    getStreamPosition: async () => (mediaInfo ? player.getProgress().position : null),
    getMediaStatus: async () => status(),
    requestStatus: async () => events.emit('status', status()),
    onMediaStatusUpdated: (listener) => events.on('status', listener),
    onMediaProgressUpdated: (listener) =>
      events.on('progress', (event) => listener(event.position, event.duration)),
  };

  return {
    client,
    turnOff: () => {
      // This comes first, so that state changes caused by the reset are no longer reported.
      isOn = false;
      player.reset();
      mediaInfo = null;
    },
  };
};
