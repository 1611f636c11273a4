import { createAudioPlayer } from 'expo-audio';
import { audioMode } from '../audio/audioMode';
import { lendHeadset } from '../audio/headset';
import type { CreateVoicePlayer } from './types';

export const createVoicePlayer: CreateVoicePlayer = (source, events) => {
  const player = createAudioPlayer(
    { uri: source },
    // Otherwise a pause also ends what an iPhone begins to play or to record instead.
    { updateInterval: 200, keepAudioSessionActive: true },
  );
  let failure: Error | undefined;
  let hasEnded = false;
  let isReleased = false;
  let wasPlaying = false;
  let returnHeadset = (): void => undefined;
  player.addListener('playbackStatusUpdate', (status) => {
    const { error, didJustFinish, playing, isBuffering } = status;
    if (isReleased) return;
    // While it waits for data it isn't paused. Reports from before the end may arrive after it.
    if (playing !== wasPlaying && !isBuffering && !hasEnded) {
      wasPlaying = playing;
      events.onPlaying(playing);
    }
    if (error && !failure) {
      failure = new Error(error);
      returnHeadset();
      events.onFailure(failure);
    }
    if (didJustFinish) {
      hasEnded = true;
      wasPlaying = false;
      returnHeadset();
      events.onEnded();
    }
  });
  return {
    play: async () => {
      if (failure) throw failure;
      // After the end, the player stays there, so it has to seek to the beginning first.
      if (hasEnded) await player.seekTo(0);
      hasEnded = false;
      void audioMode.forPlayback();
      player.play();
      returnHeadset = lendHeadset(() => {
        if (player.playing) player.pause();
        else player.play();
        return true;
      });
    },
    pause: () => {
      player.pause();
      returnHeadset();
    },
    getPosition: () => player.currentTime * 1000,
    getDuration: () => (player.duration > 0 ? player.duration * 1000 : undefined),
    release: () => {
      isReleased = true;
      returnHeadset();
      player.pause();
      player.remove();
      // On Android, `remove` alone doesn't free the decoder.
      player.release();
    },
  };
};
