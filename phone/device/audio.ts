/*
 * Gives the page an audio player whose playback state lives in a FakePhone, while the length comes
 * from the real source. On replace, the address is first registered as something that loads almost
 * endlessly; then the playlist or an audio element is asked for the length, and the address is
 * registered and loaded again with the answer. Status events of the fake are passed on through
 * emit. Each player also enters the shared players list, through which other code reaches the
 * fakes.
 */
import { readPlaylistLength } from '../../src/platform/audio/playlist';
import { FakePhone } from '../../src/platform/audio/testing/fakePhone';
import { disk } from './disk';
import { SharedObject } from './expoModules';

export const players: any[] = [];

/** The system's player as the unit tests know it, at the length that the real file has. */
export const createPlayerClass = (isIos: boolean) =>
  class AudioPlayer extends SharedObject {
    readonly id = crypto.randomUUID();
    readonly fake = new FakePhone(isIos);
    source = '';
    lockScreen: unknown;
    muted = false;
    volume = 1;
    playbackRate = 1;

    constructor(source: any) {
      super();
      players.push(this);
      // The defaults stand before the spread, so a status that brings its own error or
      // didJustFinish wins over them.
      this.fake.addListener('playbackStatusUpdate', (status: object) =>
        this.emit('playbackStatusUpdate', { didJustFinish: false, error: null, ...status }),
      );
      // Comes after the listener is attached, so that what the fake reports about this first
      // source is passed on as well.
      if (source) this.replace(source);
    }
    get playing() {
      return this.fake.playing;
    }
    get paused() {
      return this.fake.paused;
    }
    get requestedAt() {
      return this.fake.requestedAt;
    }
    get isLoaded() {
      return this.fake.isLoaded;
    }
    get isBuffering() {
      return this.fake.isBuffering;
    }
    get currentTime() {
      return this.fake.currentTime;
    }
    get duration() {
      return this.fake.duration;
    }
    get loop() {
      return this.fake.loop;
    }
    set loop(on: boolean) {
      this.fake.loop = on;
    }
    play() {
      this.fake.play();
    }
    pause() {
      this.fake.pause();
    }
    seekTo(seconds: number) {
      return this.fake.seekTo(seconds);
    }

    replace(source: any) {
      const uri: string = typeof source === 'string' ? source : source.uri;
      this.source = uri;
      if (uri.startsWith('data:')) return this.fake.replace({ uri });
      // 1e8 ms are almost 28 hours, so the fake stays in loading until know puts the measured
      // entry in its place.
      this.fake.media.set(uri, { loadMs: 1e8 });
      this.fake.replace({ uri });
      const know = (media: object) => {
        // An answer for an earlier source can arrive after the next replace; without this check it
        // would load the old address over the new one.
        if (this.source !== uri) return;
        this.fake.media.set(uri, { loadMs: 1, ...media });
        this.fake.replace({ uri });
      };
      // A playlist is live and gets its length from its own text. A bad status and a failed
      // connection both end as a source that fails.
      if (uri.includes('.m3u8'))
        return void fetch(uri).then(
          async ({ ok }) =>
            know(ok ? { isLive: true, duration: await readPlaylistLength(uri) } : { fails: true }),
          () => know({ fails: true }),
        );
      // The browser can't fetch an address of the simulated disk, so the stored bytes are offered
      // as a blob.
      const file = new Audio(
        disk.has(uri) ? URL.createObjectURL(new Blob([disk.get(uri)!.bytes as BlobPart])) : uri,
      );
      file.onloadedmetadata = () => {
        // An endless stream reports Infinity as its duration, which becomes isLive with a duration
        // of 0.
        know(
          Number.isFinite(file.duration)
            ? { duration: file.duration }
            : { isLive: true, duration: 0 },
        );
        // An endless stream would keep its connection, and a browser has only six for each server.
        file.removeAttribute('src');
        // Taking the attribute away doesn't stop the download; only load() makes the element drop
        // its resource.
        file.load();
      };
      file.onerror = () => know({ fails: true });
    }
    setPlaybackRate(rate: number) {
      this.playbackRate = rate;
    }
    setAudioSamplingEnabled() {}
    setActiveForLockScreen(isActive: boolean, metadata?: unknown, options?: unknown) {
      this.lockScreen = isActive ? { metadata, options } : undefined;
    }
    updateLockScreenMetadata(metadata: unknown) {
      this.lockScreen = { ...(this.lockScreen as object), metadata };
    }
    clearLockScreenControls() {
      this.lockScreen = undefined;
    }
    remove() {
      this.fake.pause();
    }
  };
