import { type AudioLockScreenOptions, createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { Platform } from 'react-native';
import { PhonePlayer } from './phonePlayer';
import { playbackMode } from './playbackMode';
import { createQueuePlayer } from './queuePlayer';
import type { AudioPlayer, AudioTrack, AudioUpdateOptions } from './types';

/** A track that follows at once takes the lock screen over; letting go between stops the service. */
const RELEASE_MS = 1500;

const native = createAudioPlayer(null, { updateInterval: 500, keepAudioSessionActive: true });
const player = new PhonePlayer(native, Platform.OS === 'ios' ? 'paused' : 'stopped');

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

const queue = createQueuePlayer(player);

export const audioPlayer: AudioPlayer = {
  ...queue,
  setup: async () => {
    await setAudioModeAsync(playbackMode);
    await queue.setup();
  },
  updateOptions: async (next) => {
    options = { ...options, ...next };
    await queue.updateOptions(next);
    if (player.getTrack()) showOnLockScreen();
  },
  add: async (tracks) => {
    await queue.add(tracks);
    showOnLockScreen();
  },
  reset: async () => {
    await queue.reset();
    showOnLockScreen();
  },
  updateMetadata: async (index, metadata) => {
    await queue.updateMetadata(index, metadata);
    showOnLockScreen();
  },
};
