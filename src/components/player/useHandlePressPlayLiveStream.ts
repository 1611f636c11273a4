import { getErrorMessageFromEbbo, tellAndReport, showErrorSnackbar } from '@/config/userMessages';
import { loadStreamToPlayer } from '@/player/playing/loadStream';
import { getNewestRequest } from '@/player/playing/playRequest';
import { refuseStart } from '@/player/playing/startRule';
import { getSelectedStream, hasSelectedStream, useSelectedStream } from '@/player/radio/streams';
import { PlayerDelay$, PlayerIsLoadingObservable } from '@/player/subjects';
import { type StationStream } from '@/player/types';

const reportFailure = (error: unknown): void => {
  PlayerIsLoadingObservable.next(false);
  // Reporting may be switched off; the listener wants to know all the same.
  tellAndReport(error, {
    topic: 'LivestreamPill:handlePress',
    extra: { file: 'LivestreamPill', location: 'handlePress' },
  });
};

/** The list of streams may have failed to load when the app started. */
const askAgain = async (): Promise<StationStream | null> => {
  PlayerIsLoadingObservable.next(true);
  const stream = await getSelectedStream();
  PlayerIsLoadingObservable.next(false);
  return stream;
};

/** Starts the selected stream at live, or first lets the listener choose a region. */
export const useHandlePressPlayLiveStream = (showActionSheet: () => void): (() => void) => {
  const selectedStream = useSelectedStream();
  const press = async (): Promise<void> => {
    const request = getNewestRequest();
    const stream = selectedStream ?? (await askAgain());
    // The listener may have started another track in the meantime.
    if (!request.isCurrent()) return;
    if (!stream) {
      showErrorSnackbar(getErrorMessageFromEbbo('noLivestreams').message);
    } else if (refuseStart()) {
      return;
    } else if (hasSelectedStream()) {
      PlayerDelay$.next(0);
      await loadStreamToPlayer(stream, {
        playAfterLoading: true,
        isGeneric: false,
        resetTrack: true,
      });
    } else {
      showActionSheet();
    }
  };
  return () => void press().catch(reportFailure);
};
