/*
 * Builds the browser's player around a single audio element. Commands run through the base player
 * to that element, while presses on media keys or the simulated headset come back as events on the
 * same player. A press changes nothing here; the app's listeners decide.
 */
import { prepareHls } from '../shared/mediaSource';
import { simulation, type RemoteCommand } from '../shared/simulation';
import { ElementPlayer } from './elementPlayer';
import { followPlayer, showControls, showMetadata } from './mediaSession';
import { shareSound } from './otherTabs';
import { toAudioPlayer } from './toAudioPlayer';
import type { AudioCapability, AudioEvents, AudioPlayer } from './types';

const player = new ElementPlayer(new Audio());
shareSound(player);

const REMOTE_EVENTS = {
  play: 'remotePlay',
  pause: 'remotePause',
  stop: 'remoteStop',
  jumpForward: 'remoteJumpForward',
  jumpBackward: 'remoteJumpBackward',
  seekTo: 'remoteSeek',
  // The simulated headset has shorter names.
  forward: 'remoteJumpForward',
  back: 'remoteJumpBackward',
  seek: 'remoteSeek',
} as const satisfies Record<AudioCapability | RemoteCommand, keyof AudioEvents>;

/** Only a seek has a position; the other events ignore it. */
const remote = (name: AudioCapability | RemoteCommand, position = 0): void =>
  player.events.emit(REMOTE_EVENTS[name], { position });

simulation.on('remote', ({ command, seconds }) => remote(command, seconds));

const base = toAudioPlayer(player);

export const audioPlayer: AudioPlayer = {
  ...base,
  setup: async () => {
    // Comes first, so that events during the base's setup reach the media session too.
    followPlayer(audioPlayer);
    await base.setup();
  },
  prepareStreams: prepareHls,
  updateOptions: async (options) => {
    await base.updateOptions(options);
    // Without a list, the keys for jumping and seeking get no handler.
    showControls(options.capabilities ?? ['play', 'pause', 'stop'], remote);
  },
  updateMetadata: async (metadata) => {
    await base.updateMetadata(metadata);
    // Reads the track after the base's update, so that the new texts are shown.
    showMetadata(player.getTrack());
  },
};
