import { Emitter } from '../shared/emitter';
import { simulation, type RemoteCommand } from '../shared/simulation';
import { ElementPlayer } from './elementPlayer';
import { followPlayer, showControls, showMetadata } from './mediaSession';
import type {
  AudioCapability,
  AudioEvents,
  AudioPlayer,
  AudioTrack,
  AudioUpdateOptions,
} from './types';

const player = new ElementPlayer(new Audio());
const remotes = new Emitter<AudioEvents>();
const own = ['state', 'progress', 'activeTrack', 'error'] as const;

let service: (() => Promise<void> | void) | undefined;
let options: AudioUpdateOptions = {};

const remote = (name: AudioCapability, seconds?: number): void => {
  switch (name) {
    case 'play':
      return remotes.emit('remotePlay', undefined);
    case 'pause':
      return remotes.emit('remotePause', undefined);
    case 'stop':
      return remotes.emit('remoteStop', undefined);
    case 'jumpForward':
      return remotes.emit('remoteJumpForward', {
        interval: seconds ?? options.forwardJumpInterval ?? 15,
      });
    case 'jumpBackward':
      return remotes.emit('remoteJumpBackward', {
        interval: seconds ?? options.backwardJumpInterval ?? 15,
      });
    case 'seekTo':
      return remotes.emit('remoteSeek', { position: seconds ?? 0 });
  }
};

const COMMANDS: Record<RemoteCommand, AudioCapability> = {
  play: 'play',
  pause: 'pause',
  stop: 'stop',
  forward: 'jumpForward',
  back: 'jumpBackward',
  seek: 'seekTo',
};
simulation.on('remote', ({ command, seconds }) => remote(COMMANDS[command], seconds));

own.forEach((name) => player.on(name, (event) => remotes.emit(name, event)));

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
    followPlayer(audioPlayer);
    await service?.();
  },
  updateOptions: async (next) => {
    options = { ...options, ...next };
    if (next.progressUpdateEventInterval) {
      player.setProgressInterval(next.progressUpdateEventInterval);
    }
    showControls(next.capabilities ?? ['play', 'pause', 'stop'], remote);
  },
  setRepeatMode: async (mode) => player.setLoop(mode === 'track'),

  getQueue: async () => queue(),
  add: async (tracks) => {
    const track = tracks.at(-1);
    if (track) {
      await player.add(track);
    }
  },
  reset: async () => player.reset(),
  getActiveTrackIndex: async () => (player.getTrack() ? 0 : undefined),
  getTrack: async (index) => queue()[index],
  updateMetadata: async (index, metadata) => {
    const track = queue()[index];
    if (track) {
      player.replaceTrack({ ...track, ...metadata });
      showMetadata(player.getTrack());
    }
  },

  play: () => player.play(),
  pause: async () => player.pause(),
  stop: async () => player.stop(),
  seekTo: (seconds) => player.seekTo(seconds),
  seekBy: (seconds) => player.seekBy(seconds),
  getProgress: async () => player.getProgress(),
  getState: async () => player.getState(),

  on: (name, listener) => remotes.on(name, listener),
};
