import { queryClient } from '@/api/queryClient';
import { audioPlayer } from '@/platform/audio';
import { PlaybackService } from '../service';
import { initTrackPlayer } from '../trackPlayer';

/** The player as after the app's start, on a clock that the test moves; nothing is asked for anew. */
export const startPlayer = async (streams?: readonly object[]): Promise<void> => {
  jest.useFakeTimers();
  audioPlayer.registerPlaybackService(PlaybackService);
  await initTrackPlayer();
  queryClient.setDefaultOptions({ queries: { staleTime: Infinity, retry: false } });
  if (streams) queryClient.setQueryData(['stationStreamsQueryKey'], streams);
};
