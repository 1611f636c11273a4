import { queryClient } from '@/api/queryClient';
import { audioPlayer } from '@/platform/audio';
import { PlaybackService } from '@/player/playing/service';
import { initTrackPlayer } from '@/player/playing/trackPlayer';

/** Sets up the player as after an app start, with fake timers and without repeated requests. */
export const startPlayer = async (streams?: readonly object[]): Promise<void> => {
  jest.useFakeTimers();
  audioPlayer.registerPlaybackService(PlaybackService);
  await initTrackPlayer();
  queryClient.setDefaultOptions({ queries: { staleTime: Infinity, retry: false } });
  if (streams) queryClient.setQueryData(['stationStreamsQueryKey'], streams);
};
