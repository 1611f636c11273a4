import type {
  Cast,
  CastClient,
  CastEvents,
  CastLoadRequest,
  CastMediaStatus,
  CastPlayerState,
  CastSession,
  CastState,
} from '@/platform/cast/types';
import { Emitter } from '@/platform/shared/emitter';

interface MediaEvents {
  status: CastMediaStatus | null;
  progress: [position: number, duration: number];
}

/** A cast device that only records requests; the test decides what it reports. */
class FakeCast implements Cast {
  readonly supported = true;
  readonly requests: CastLoadRequest[] = [];
  readonly commands: string[] = [];
  readonly media = new Emitter<MediaEvents>();
  refuses = false;
  private readonly events = new Emitter<CastEvents>();
  private state: CastState = 'notConnected';
  private status: CastMediaStatus | null = null;

  private readonly client: CastClient = {
    loadMedia: async (request) => {
      this.requests.push(request);
      if (this.refuses) throw new Error('Not playable');
    },
    pause: async () => void this.commands.push('pause'),
    stop: async () => void this.commands.push('stop'),
    seek: async (seconds) => void this.commands.push(`seek ${seconds}`),
    getStreamPosition: async () => this.status?.streamPosition ?? null,
    getMediaStatus: async () => this.status,
    requestStatus: async () => this.media.emit('status', this.status),
    onMediaStatusUpdated: (listener) => this.media.on('status', listener),
    onMediaProgressUpdated: (listener) =>
      this.media.on('progress', ([position, duration]) => listener(position, duration)),
  };

  readonly session: CastSession = {
    client: this.client,
    getCastDevice: async () => ({ friendlyName: 'Küche' }),
  };

  getCastState = async (): Promise<CastState> => this.state;
  /** As on Android, also a session whose connection is lost. */
  getCurrentSession = async (): Promise<CastSession | null> =>
    this.state === 'notConnected' ? null : this.session;
  startDiscovery = async (): Promise<void> => undefined;
  showCastDialog = async (): Promise<void> => undefined;
  on: Cast['on'] = (name, listener) => this.events.on(name, listener);

  connect(): void {
    this.events.emit('sessionStarting', undefined);
    this.state = 'connected';
    this.events.emit('castState', this.state);
    this.events.emit('sessionStarted', this.session);
  }

  beginToEnd(): void {
    this.events.emit('sessionEnding', undefined);
  }

  disconnect(): void {
    this.beginToEnd();
    this.vanish();
  }

  /** The device is switched off: the session ends without notice. */
  vanish(): void {
    this.state = 'notConnected';
    this.status = null;
    this.events.emit('castState', this.state);
    this.events.emit('sessionEnded', undefined);
  }

  /** Simulates a lost connection; the cast device itself continues to play. */
  suspend(): void {
    this.state = 'connecting';
    this.events.emit('castState', this.state);
  }

  /** The device comes into reach, but is lost before the session is back. */
  flicker(): void {
    this.events.emit('castState', 'connected');
    this.events.emit('castState', 'connecting');
  }

  resume(): void {
    this.state = 'connected';
    this.events.emit('castState', this.state);
    this.events.emit('sessionResumed', this.session);
  }

  /** Reports the status of the last request's track, or of an earlier one. */
  report(
    playerState: CastPlayerState,
    streamPosition = 0,
    request = this.requests.at(-1),
    idleReason?: CastMediaStatus['idleReason'],
  ): void {
    const mediaInfo = request?.mediaInfo ?? null;
    this.status = { playerState, streamPosition, mediaInfo, idleReason };
    this.media.emit('status', this.status);
  }
}

/** Tests use this module instead of the real one. */
export const cast = new FakeCast();
