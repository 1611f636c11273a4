import { files } from '../files';
import { allowSound } from '../shared/allowSound';
import { isHls } from '../shared/hls';
import { measure } from '../shared/liveWindow';
import { type AttachedMedia, prepareMedia } from '../shared/mediaSource';
import { Patience } from './patience';
import { PlayerCore } from './playerCore';
import type { AudioError, AudioProgress, AudioTrack } from './types';

/** If no data arrives for this long, playback fails with a network error. */
const SILENCE_LIMIT = 20000;

/** Some seeks never report their end; after this time the caller continues anyway. */
const SEEK_LIMIT = 5000;

/** Between two attempts to load the audio again. */
const RETRY_DELAY = 1000;

/**
 * With a fast connection, browsers are also idle for a moment between the first data and the audio's
 * duration. This is longer than they need.
 */
const IDLE_LIMIT = 500;

/** Seconds. The start of a live stream moves on in steps, so a little behind it isn't lost yet. */
const LOST_BEHIND = 60;

/** Seconds. Whoever is nearer to live hasn't gone back: the shortest jump is one of 15 seconds. */
const AT_LIVE = 10;

/**
 * Seconds that a listener at live may fall behind until the sound goes on at live. On a slow network
 * that silences it for a while, so it mustn't happen often.
 */
const LATE = 60;

/** Seconds. The time can still move on by a moment after the sound has broken off. */
const HEARD = 0.5;

/**
 * The player for browsers, with an `<audio>` element. Its events are queued and can belong to the
 * previous track, so each handler checks the element's current state first.
 */
export class ElementPlayer extends PlayerCore {
  private media: AttachedMedia | null = null;
  /**
   * Still in the element after a stop: once it is empty, browsers remove the lock screen's controls,
   * and the media keys start nothing.
   */
  private stopped: AttachedMedia | null = null;
  /** The system has paused the sound, for a call perhaps, and may start it again. */
  private isInterrupted = false;
  /** Changes with every load and unload, so that async code can detect that it is outdated. */
  private generation = 0;
  private silenceTimer: ReturnType<typeof setTimeout> | undefined;
  private readonly patience = new Patience();
  /** A pause has ended the attempts to load the broken audio again, so the next start does it. */
  private isLeftBroken = false;
  /** The listener hears a live stream at live, and hasn't paused or jumped since. */
  private isAtLive = false;
  /** Where the sound has last broken off or been moved to. */
  private silentAt = 0;
  /** The place when the page was last left. */
  private left: AudioProgress | undefined;

  constructor(private readonly element: HTMLAudioElement) {
    super();
    element.preload = 'metadata';
    element.addEventListener('loadedmetadata', this.onMetadata);
    element.addEventListener('playing', this.onPlaying);
    element.addEventListener('waiting', this.onWaiting);
    element.addEventListener('seeking', this.noteSilence);
    element.addEventListener('pause', this.onPause);
    element.addEventListener('ended', this.onEnded);
    element.addEventListener('progress', this.watchSilence);
    element.addEventListener('suspend', this.onIdle);
    element.addEventListener('timeupdate', this.onTime);
    addEventListener('pagehide', () => (this.left = this.getProgress()));
    addEventListener('pageshow', this.onReturn);
    addEventListener('click', () => allowSound(element), { capture: true, once: true });
  }

  setLoop(on: boolean): void {
    this.element.loop = on;
  }

  protected load(track: AudioTrack): void {
    void this.fetch(track);
  }

  protected unload(isStopped: boolean): void {
    this.generation += 1;
    this.isLeftBroken = false;
    if (isStopped) {
      this.media?.rest();
      // A start that still waits for its code has put nothing new into the element.
      this.stopped ??= this.media;
    } else {
      this.media?.detach();
    }
    this.media = null;
  }

  protected start(): void {
    if (this.isLeftBroken) this.reload();
    if (!this.media) return;
    const { generation, element } = this;
    // The beginning could be heard before the stored position is reached. But a phone that saves data
    // is idle until it is asked to play, and doesn't even load what `onMetadata` needs to go on.
    // To set `currentTime` before there is any data would spare the wait, but WebKit then stands still.
    if (this.hasPlace() && element.networkState !== HTMLMediaElement.NETWORK_IDLE) return;
    element.play().catch((error: unknown) => {
      // Other errors are reported by the media as well, or come from a command that was replaced.
      const isRefused = error instanceof Error && error.name === 'NotAllowedError';
      if (isRefused && generation === this.generation && this.isWanted()) this.refuse(error);
    });
  }

  protected halt(): void {
    this.isInterrupted = false;
    this.isAtLive = false;
    this.element.pause();
  }

  protected moveTo(seconds: number): Promise<void> {
    const { seekable } = this.element;
    const isFixed = seekable.length > 0 && seekable.end(seekable.length - 1) === 0;
    // Some servers only send whole files. The browser would start them again from the beginning.
    if (isFixed && seconds > 0) return Promise.resolve();
    this.isAtLive = false;
    this.element.currentTime = measure(this.element, this.media?.live()).offset + seconds;
    // Loading can take a while, so the listener sees the new position immediately.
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
    const track = this.getTrack();
    // In Firefox, an endless file is as long as what has arrived of it.
    if (track?.isEndless && !isHls(track.url, track.type)) {
      return { position: 0, duration: 0, buffered: 0 };
    }
    const { position, duration, buffered } = measure(this.element, this.media?.live());
    return { position, duration, buffered };
  }

  protected override handleState(): void {
    this.noteSilence();
    this.patience.noteState(this.getState(), this.isLoaded());
    this.watchSilence();
  }

  protected override fail(failure: AudioError): void {
    if (!this.isWanted() || !this.patience.outlasts()) {
      super.fail(failure);
      return;
    }
    const { ended, error } = this.element;
    if (ended || error) this.becomeWaiting();
    this.watchSilence();
    this.loadAgain();
  }

  private loadAgain(): void {
    const { generation } = this;
    setTimeout(() => {
      if (generation !== this.generation) return;
      if (!this.isWanted()) this.isLeftBroken = true;
      // What has been loaded is still heard to its end, unless hls.js has emptied the element.
      else if (this.getState() === 'playing' && !this.element.paused) this.loadAgain();
      else this.reload();
    }, RETRY_DELAY);
  }

  private async fetch(track: AudioTrack): Promise<void> {
    this.generation += 1;
    const { generation } = this;
    const isCurrent = (): boolean => generation === this.generation;
    try {
      const attach = await prepareMedia(await files.resolve(track.url), track.type);
      if (!isCurrent()) return;
      this.stopped?.detach();
      this.stopped = null;
      const report = (failure: AudioError): void => {
        if (isCurrent()) this.fail(failure);
      };
      this.media = attach(this.element, report, (failure) => {
        if (this.isWanted()) report(failure);
      });
      if (this.isWanted()) this.start();
    } catch (error) {
      const message = error instanceof Error ? error.message : '';
      if (isCurrent()) this.fail({ code: 'media', message });
    }
  }

  /** Restarts the timeout whenever data arrives. */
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
      const track = this.getTrack();
      const isOver = track?.isEndless && isHls(track.url, track.type) && !this.media.live();
      if (isOver && this.patience.isUnderWay()) {
        // What is left of a stream that has ended would play again from its beginning.
        this.unload(false);
        this.finish();
        return;
      }
      this.becomeReady();
      // After a fault, hls.js loads the stream again, which pauses the element without an event.
      if (this.isWanted() && this.element.paused) this.start();
    }
  };

  /** Just after a new address is set, the phone isn't idle yet, so `start` has only waited. */
  private readonly onIdle = (): void => {
    const { generation } = this;
    setTimeout(() => {
      if (generation === this.generation && this.isWanted() && this.hasPlace()) this.start();
    }, IDLE_LIMIT);
  };

  private readonly onPlaying = (): void => {
    if (this.element.paused) return;
    if (this.isWanted()) {
      if (this.media) this.becomePlaying();
      return;
    }
    // The system goes on after a call, even with what was stopped meanwhile: the app decides.
    this.element.pause();
    if (this.isInterrupted) this.events.emit('remotePlay', undefined);
  };

  /** For a page that comes back, WebKit loads the audio again, and would start from its beginning. */
  private readonly onReturn = ({ persisted }: PageTransitionEvent): void => {
    const isLost = this.element.readyState < HTMLMediaElement.HAVE_METADATA;
    if (!persisted || !isLost || !this.isLoaded()) return;
    this.becomeWaiting();
    this.reload(this.left);
  };

  private readonly noteSilence = (): void => {
    this.silentAt = this.element.currentTime;
  };

  private readonly onWaiting = (): void => {
    const { paused, readyState } = this.element;
    if (!paused && readyState < HTMLMediaElement.HAVE_FUTURE_DATA) this.becomeWaiting();
  };

  /** Browsers slow down timers of hidden pages, but `timeupdate` events continue. */
  private readonly onTime = (): void => {
    this.events.emit('awake', undefined);
    this.leaveLostPlace();
    const { currentTime } = this.element;
    // WebKit often reports a silence, but not its end.
    if (this.getState() === 'buffering' && currentTime > this.silentAt + HEARD) this.onPlaying();
    if (this.getState() !== 'playing') return;
    this.patience.noteSound();
    this.reportWhenDue();
  };

  /**
   * While the device sleeps, a live stream moves on. What is left in the buffer plays until the
   * network is back; then the stream's present extent is known. Who was at live doesn't want to hear
   * the news of an hour ago; who had gone back goes on there for as long as the stream reaches back.
   */
  private leaveLostPlace(): void {
    const live = this.media?.live();
    if (!live || this.getState() !== 'playing') return;
    const behind = live.position - this.element.currentTime;
    if (behind < AT_LIVE) this.isAtLive = true;
    const isLost = behind > (this.isAtLive ? LATE : live.length + LOST_BEHIND);
    if (isLost) this.element.currentTime = live.position;
  }

  /** A pause without a command or a fault comes from the system: another app, lost headphones. */
  private readonly onPause = (): void => {
    const { paused, ended, error } = this.element;
    if (!this.isWanted() || !this.media || !paused || ended || error) return;
    this.pause();
    this.isInterrupted = true;
  };

  private readonly onEnded = (): void => {
    if (this.media && this.element.ended) this.finish();
  };
}
