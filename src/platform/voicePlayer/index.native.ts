import { createAudioPlayer } from 'expo-audio';
import type { CreateVoicePlayer } from './types';

export const createVoicePlayer: CreateVoicePlayer = (source, { onEnded, onFailure }) => {
  const player = createAudioPlayer({ uri: source }, { updateInterval: 200 });
  let failure: Error | undefined;
  let hasEnded = false;
  player.addListener('playbackStatusUpdate', ({ error, didJustFinish }) => {
    if (error && !failure) {
      failure = new Error(error);
      onFailure(failure);
    }
    if (didJustFinish) {
      hasEnded = true;
      onEnded();
    }
  });
  return {
    play: async () => {
      if (failure) throw failure;
      // After the end, the player stays there, so it has to seek to the beginning first.
      if (hasEnded) await player.seekTo(0);
      hasEnded = false;
      player.play();
    },
    pause: () => player.pause(),
    getPosition: () => player.currentTime * 1000,
    getDuration: () => (player.duration > 0 ? player.duration * 1000 : undefined),
    release: () => {
      player.pause();
      player.remove();
      // On Android, `remove` alone doesn't free the decoder.
      player.release();
    },
  };
};
