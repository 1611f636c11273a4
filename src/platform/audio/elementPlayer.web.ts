import { files } from '../files';
import { measure } from '../shared/liveWindow';
import { type AttachedMedia, prepareMedia } from '../shared/mediaSource';
import { PlayerCore } from './playerCore';
import type { AudioProgress, AudioState, AudioTrack } from './types';

/** Without a byte for this long nobody listens any more. */
const SILENCE_LIMIT = 20000;

/** A seek that never reports its end must not hold its caller. */
const SEEK_LIMIT = 5000;

const NETWORK_ERROR = 2;

/**
 * The browser's half: an `<audio>` element. Its events are queued and may tell of the track before,
 * so each handler looks at the element itself before it believes them.
 */
export class ElementPlayer extends PlayerCore {
  private media: AttachedMedia | null = null;
  /** Changes with every load and unload; whoever waited compares. */
  private generation = 0;
  private silenceTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly element: HTMLAudioElement) {
    super();
    element.preload = 'metadata';
    element.addEventListener('loadedmetadata', this.onMetadata);
    element.addEventListener('playing', this.onPlaying);
    element.addEventListener('waiting', this.onWaiting);
    element.addEventListener('pause', this.onPause);
    element.addEventListener('ended', this.onEnded);
    element.addEventListener('error', this.onError);
    element.addEventListener('progress', this.watchSilence);
    element.addEventListener('timeupdate', this.onTime);
  }

  setLoop(on: boolean): void {
    this.element.loop = on;
  }

  protected load(track: AudioTrack): void {
    void this.fetch(track);
  }

  protected unload(): void {
    this.generation += 1;
    this.media?.detach();
    this.media = null;
  }

  protected start(): void {
    if (!this.media) return;
    const { generation } = this;
    this.element.play().catch((error: unknown) => {
      // Anything else comes as a media error, or was overtaken by the next command.
      const isRefused = error instanceof Error && error.name === 'NotAllowedError';
      if (isRefused && generation === this.generation && this.isWanted()) this.refuse(error);
    });
  }

  protected halt(): void {
    this.element.pause();
  }

  protected moveTo(seconds: number): Promise<void> {
    this.element.currentTime = measure(this.element, this.media?.live()).offset + seconds;
    // The sound may be long in coming; the listener sees at once where it will go on.
    this.reportProgress();
    return new Promise((resolve) => {
      const end = (): void => {
        clearTimeout(limit);
        this.element.removeEventListener('seeked', end);
        this.element.removeEventListener('emptied', end);
        resolve();
      };
      const limit = setTimeout(end, SEEK_LIMIT);
      this.element.addEventListener('seeked', end);
      this.element.addEventListener('emptied', end);
    });
  }

  protected readProgress(): AudioProgress {
    const { position, duration, buffered } = measure(this.element, this.media?.live());
    return { position, duration, buffered };
  }

  protected override handleState(_state: AudioState): void {
    this.watchSilence();
  }

  private async fetch(track: AudioTrack): Promise<void> {
    this.generation += 1;
    const { generation } = this;
    const isCurrent = (): boolean => generation === this.generation;
    try {
      const attach = await prepareMedia(await files.resolve(track.url), track.type);
      if (!isCurrent()) return;
      this.media = attach(this.element, (failure) => {
        if (isCurrent()) this.fail(failure);
      });
      if (this.isWanted()) this.start();
    } catch (error) {
      const message = error instanceof Error ? error.message : '';
      if (isCurrent()) this.fail({ code: 'media', message });
    }
  }

  /** Starts anew with each byte that arrives. */
  private readonly watchSilence = (): void => {
    clearTimeout(this.silenceTimer);
    if (['loading', 'buffering'].includes(this.getState())) {
      this.silenceTimer = setTimeout(
        () => this.fail({ code: 'network', message: 'No data arrives' }),
        SILENCE_LIMIT,
      );
    }
  };

  private readonly onMetadata = (): void => {
    if (this.media && this.element.readyState >= HTMLMediaElement.HAVE_METADATA) {
      this.becomeReady();
    }
  };

  private readonly onPlaying = (): void => {
    if (this.media && !this.element.paused) this.becomePlaying();
  };

  private readonly onWaiting = (): void => {
    const { paused, readyState } = this.element;
    if (!paused && readyState < HTMLMediaElement.HAVE_FUTURE_DATA) this.becomeWaiting();
  };

  /** Pages out of sight have slow timers, or none; the sound goes on telling the time. */
  private readonly onTime = (): void => {
    if (this.getState() === 'playing') this.reportWhenDue();
  };

  /** Only the system pauses unasked: another app, a pulled plug. */
  private readonly onPause = (): void => {
    const { paused, ended } = this.element;
    if (this.isWanted() && this.media && paused && !ended) this.pause();
  };

  private readonly onEnded = (): void => {
    if (this.media && this.element.ended) this.finish();
  };

  private readonly onError = (): void => {
    const { error } = this.element;
    if (error && this.media && !this.media.reportsErrors) {
      const isNetwork = error.code === NETWORK_ERROR || !navigator.onLine;
      this.fail({ code: isNetwork ? 'network' : 'media', message: error.message });
    }
  };
}
