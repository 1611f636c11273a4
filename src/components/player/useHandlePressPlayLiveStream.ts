import { showNoLivestreams, tellAndReport } from '@/config/userMessages';
import { loadStreamToPlayer } from '@/player/playing/loadStream';
import { runRequest } from '@/player/playing/playRequest';
import { refuseStart } from '@/player/playing/startRule';
import { getSelectedStream, hasSelectedStream, useSelectedStream } from '@/player/radio/streams';
import { PlayerDelay$, PlayerIsLoadingObservable } from '@/player/subjects';
import { type StationStream } from '@/player/types';

const reportFailure = (error: unknown): void => {
  // Reporting may be switched off; the listener wants to know all the same.
  tellAndReport(error, {
    topic: 'LivestreamPill:handlePress',
    extra: { file: 'LivestreamPill', location: 'handlePress' },
  });
};

/**
 * The list of streams may have failed to load when the app started. Returns `undefined` if the
 * listener has given up or started another track in the meantime.
 */
const askAgain = async (): Promise<StationStream | null | undefined> => {
  let stream: StationStream | null | undefined;
  await runRequest(async (request) => {
    PlayerIsLoadingObservable.next(true);
    stream = await request.afterFinding(getSelectedStream());
  });
  return stream;
};

/** Starts the selected stream at live, or first lets the listener choose a region. */
export const useHandlePressPlayLiveStream = (showActionSheet: () => void): (() => void) => {
  const selectedStream = useSelectedStream();
  const press = async (): Promise<void> => {
    const stream = selectedStream ?? (await askAgain());
    if (stream === undefined) return;
    if (!stream) {
      showNoLivestreams();
    } else if (refuseStart()) {
      return;
    } else if (hasSelectedStream()) {
      PlayerDelay$.next(0);
      await loadStreamToPlayer(stream, { playAfterLoading: true, isGeneric: false });
    } else {
      showActionSheet();
    }
  };
  return () => void press().catch(reportFailure);
};
