import { prepareHls } from '../shared/mediaSource';
import { simulation, type RemoteCommand } from '../shared/simulation';
import { ElementPlayer } from './elementPlayer';
import { followPlayer, showControls, showMetadata } from './mediaSession';
import { shareSound } from './otherTabs';
import { createQueuePlayer } from './queuePlayer';
import type { AudioCapability, AudioPlayer } from './types';

const player = new ElementPlayer(new Audio());
shareSound(player);

const remote = (name: AudioCapability, seconds = 0): void => {
  switch (name) {
    case 'play':
      return player.events.emit('remotePlay', undefined);
    case 'pause':
      return player.events.emit('remotePause', undefined);
    case 'stop':
      return player.events.emit('remoteStop', undefined);
    case 'jumpForward':
      return player.events.emit('remoteJumpForward', {});
    case 'jumpBackward':
      return player.events.emit('remoteJumpBackward', {});
    case 'seekTo':
      return player.events.emit('remoteSeek', { position: seconds });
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

const queue = createQueuePlayer(player);

export const audioPlayer: AudioPlayer = {
  ...queue,
  setup: async () => {
    followPlayer(audioPlayer);
    await queue.setup();
  },
  prepareStreams: prepareHls,
  updateOptions: async (options) => {
    await queue.updateOptions(options);
    showControls(options.capabilities ?? ['play', 'pause', 'stop'], remote);
  },
  updateMetadata: async (index, metadata) => {
    await queue.updateMetadata(index, metadata);
    showMetadata(player.getTrack());
  },
};
