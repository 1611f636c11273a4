import { prepareHls } from '../shared/mediaSource';
import { simulation, type RemoteCommand } from '../shared/simulation';
import { ElementPlayer } from './elementPlayer';
import { followPlayer, showControls, showMetadata } from './mediaSession';
import { createQueuePlayer } from './queuePlayer';
import type { AudioCapability, AudioPlayer, AudioUpdateOptions } from './types';

const player = new ElementPlayer(new Audio());

let options: AudioUpdateOptions = {};

const remote = (name: AudioCapability, seconds?: number): void => {
  switch (name) {
    case 'play':
      return player.events.emit('remotePlay', undefined);
    case 'pause':
      return player.events.emit('remotePause', undefined);
    case 'stop':
      return player.events.emit('remoteStop', undefined);
    case 'jumpForward':
      return player.events.emit('remoteJumpForward', {
        interval: seconds ?? options.forwardJumpInterval ?? 15,
      });
    case 'jumpBackward':
      return player.events.emit('remoteJumpBackward', {
        interval: seconds ?? options.backwardJumpInterval ?? 15,
      });
    case 'seekTo':
      return player.events.emit('remoteSeek', { position: seconds ?? 0 });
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
  updateOptions: async (next) => {
    options = { ...options, ...next };
    await queue.updateOptions(next);
    showControls(next.capabilities ?? ['play', 'pause', 'stop'], remote);
  },
  updateMetadata: async (index, metadata) => {
    await queue.updateMetadata(index, metadata);
    showMetadata(player.getTrack());
  },
};
