/*
 * Plays video through an HTML video element and reports to the app in the native player's events.
 * Element events pass through two private setters, which emit only on a real change, while the
 * app's properties and calls act on the element directly. Each element is registered in a shared
 * map under the player's object id, from construction until release.
 */
import { SharedObject, SharedRef } from './expoModules';
import { videos } from '../screen/pictures';

/** The phone's video player: the page's own, with the events of the native one. */
class VideoPlayer extends SharedObject {
  readonly element = document.createElement('video');
  status = 'idle';
  #clock: ReturnType<typeof setInterval> | undefined;
  #interval = 0;

  constructor(source: any) {
    super();
    const { element } = this;
    videos.set(this.__expo_shared_object_id__, element);
    // Both events are needed: play comes on request, playing also after a stall. Starting without
    // data gives true, then false and loading at waiting, readyToPlay at canplay, and true again
    // at playing.
    element.onplay = element.onplaying = () => this.#setPlaying(true);
    element.onpause = () => this.#setPlaying(false);
    element.onwaiting = () => {
      this.#setPlaying(false);
      this.#setStatus('loading');
    };
    element.oncanplay = () => this.#setStatus('readyToPlay');
    element.onended = () => this.emit('playToEnd');
    element.onerror = () => this.#setStatus('error', { message: 'The video can’t be played' });
    element.onloadedmetadata = () =>
      this.emit('sourceLoad', {
        videoSource: source,
        duration: element.duration,
        availableVideoTracks: [],
        availableSubtitleTracks: [],
        availableAudioTracks: [],
      });
    this.replace(source);
  }
  playing = false;
  #setPlaying(isPlaying: boolean): void {
    // The element may report the same thing twice; this keeps it to one event and makes the old
    // value surely the opposite of the new one.
    if (isPlaying === this.playing) return;
    this.playing = isPlaying;
    this.emit('playingChange', { isPlaying, oldIsPlaying: !isPlaying });
  }
  #setStatus(status: string, error?: object): void {
    if (status === this.status) return;
    const oldStatus = this.status;
    this.status = status;
    this.emit('statusChange', { status, oldStatus, error });
  }
  get currentTime() {
    return this.element.currentTime;
  }
  set currentTime(seconds: number) {
    this.element.currentTime = seconds;
  }
  get duration() {
    // Before the metadata is there, readyState is 0 and the element's duration is NaN, so the app
    // gets 0.
    return this.element.readyState > 0 ? this.element.duration : 0;
  }
  get muted() {
    return this.element.muted;
  }
  set muted(on: boolean) {
    this.element.muted = on;
  }
  get loop() {
    return this.element.loop;
  }
  set loop(on: boolean) {
    this.element.loop = on;
  }
  get timeUpdateEventInterval() {
    return this.#interval;
  }
  set timeUpdateEventInterval(seconds: number) {
    this.#interval = seconds;
    // The old clock goes first, so there is never more than one. 0.25 ticks each 250 ms, 0 or less
    // leaves it stopped, and ticks while paused emit nothing.
    clearInterval(this.#clock);
    if (seconds > 0)
      this.#clock = setInterval(
        () =>
          this.playing &&
          this.emit('timeUpdate', {
            currentTime: this.currentTime,
            bufferedPosition: 0,
            currentLiveTimestamp: null,
            currentOffsetFromLive: null,
          }),
        seconds * 1000,
      );
  }
  replace(source: any): void {
    const uri = typeof source === 'string' ? source : source?.uri;
    // A source without an address leaves the present video and status untouched.
    if (!uri) return;
    this.element.src = uri;
    this.#setStatus('loading');
  }
  async replaceAsync(source: any) {
    this.replace(source);
  }
  play() {
    // The browser rejects the promise when it forbids playing or a pause comes first; unhandled,
    // that would surface as a page error.
    void this.element.play().catch(() => undefined);
  }
  pause() {
    this.element.pause();
  }
  seekBy(seconds: number) {
    this.element.currentTime += seconds;
  }
  replay() {
    this.element.currentTime = 0;
    this.play();
  }
  /**
   * Without clearing the clock, its callback would keep this player alive and ticking.
   */
  override release(): void {
    clearInterval(this.#clock);
    this.element.pause();
    this.element.removeAttribute('src');
    videos.delete(this.__expo_shared_object_id__);
  }
}

export const expoVideo = {
  VideoPlayer,
  VideoThumbnail: SharedRef,
  isPictureInPictureSupported: () => true,
};
