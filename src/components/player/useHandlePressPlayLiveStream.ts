import { handleError, voidPromise } from '@radio/toolkit';
import {
  getErrorMessageFromEbbo,
  handleUserMessage,
  showErrorSnackbar,
} from '@/config/userMessages';
import { usePlayerIsDisabled } from '@/player/hooks';
import { loadStreamToPlayer } from '@/player/loadStream';
import { handleDisabledPlayer } from '@/player/messages';
import { hasSelectedStream, useSelectedStream } from '@/player/streams';
import { PlayerDelay$, PlayerIsLoadingObservable } from '@/player/subjects';

const reportFailure = (error: unknown): void => {
  PlayerIsLoadingObservable.next(false);
  // Reporting may be switched off; the listener wants to know all the same.
  handleUserMessage(error);
  handleError(error, {
    topic: 'LivestreamPill:handlePress',
    extra: { file: 'LivestreamPill', location: 'handlePress' },
  });
};

/** Starts the selected stream at live, or first lets the listener choose a region. */
export const useHandlePressPlayLiveStream = (showActionSheet: () => void) => {
  const stream = useSelectedStream();
  const isDisabled = usePlayerIsDisabled();
  return (startPosition?: number) => (): void => {
    if (!stream) {
      showErrorSnackbar(getErrorMessageFromEbbo('noLivestreams').message);
    } else if (isDisabled) {
      voidPromise(handleDisabledPlayer());
    } else if (hasSelectedStream()) {
      PlayerDelay$.next(0);
      loadStreamToPlayer(stream, {
        playAfterLoading: true,
        isGeneric: false,
        resetTrack: true,
        startPosition,
      }).catch(reportFailure);
    } else {
      showActionSheet();
    }
  };
};
