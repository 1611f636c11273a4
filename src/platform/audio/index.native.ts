import { type AudioLockScreenOptions, createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { Platform } from 'react-native';
import { PhonePlayer } from './phonePlayer';
import type { AudioPlayer, AudioTrack, AudioUpdateOptions } from './types';

/** A track that follows at once takes the lock screen over; letting go between stops the service. */
const RELEASE_MS = 1500;

const native = createAudioPlayer(null, { updateInterval: 500, keepAudioSessionActive: true });
const player = new PhonePlayer(native, Platform.OS === 'ios' ? 'paused' : 'stopped');

let service: (() => Promise<void> | void) | undefined;
let options: AudioUpdateOptions = {};
let release: ReturnType<typeof setTimeout> | undefined;

const lockScreenOptions = (track: AudioTrack): AudioLockScreenOptions => ({
  isLiveStream: track.isLiveStream ?? false,
  showSeekForward: options.capabilities?.includes('jumpForward') ?? false,
  showSeekBackward: options.capabilities?.includes('jumpBackward') ?? false,
});

const showOnLockScreen = (): void => {
  clearTimeout(release);
  const track = player.getTrack();
  if (track) {
    native.setActiveForLockScreen(
      true,
      {
        title: track.title ?? undefined,
        artist: track.artist ?? undefined,
        albumTitle: track.album ?? undefined,
        artworkUrl: track.artwork || undefined,
      },
      lockScreenOptions(track),
    );
  } else {
    release = setTimeout(() => native.clearLockScreenControls(), RELEASE_MS);
  }
};

const queue = (): AudioTrack[] => {
  const track = player.getTrack();
  return track ? [track] : [];
};

export const audioPlayer: AudioPlayer = {
  supported: true,
  registerPlaybackService: (next) => {
    service = next;
  },
  setup: async () => {
    await setAudioModeAsync({
      playsInSilentMode: true,
      shouldPlayInBackground: true,
      // Anything else takes the controls off the lock screen.
      interruptionMode: 'doNotMix',
    });
    await service?.();
  },
  updateOptions: async (next) => {
    options = { ...options, ...next };
    if (next.progressUpdateEventInterval) {
      player.setProgressInterval(next.progressUpdateEventInterval);
    }
    if (player.getTrack()) {
      showOnLockScreen();
    }
  },
  setRepeatMode: async (mode) => player.setLoop(mode === 'track'),

  getQueue: async () => queue(),
  add: async (tracks) => {
    const track = tracks.at(-1);
    if (track) {
      player.add(track);
      showOnLockScreen();
    }
  },
  reset: async () => {
    player.reset();
    showOnLockScreen();
  },
  getActiveTrackIndex: async () => (player.getTrack() ? 0 : undefined),
  getTrack: async (index) => queue()[index],
  updateMetadata: async (index, metadata) => {
    const track = queue()[index];
    if (track) {
      player.replaceTrack({ ...track, ...metadata });
      showOnLockScreen();
    }
  },

  play: () => player.play(),
  pause: async () => player.pause(),
  stop: async () => player.stop(),
  seekTo: (seconds) => player.seekTo(seconds),
  seekBy: (seconds) => player.seekBy(seconds),
  getProgress: async () => player.getProgress(),
  getState: async () => player.getState(),

  on: (name, listener) => player.events.on(name, listener),
};
