import { type CDSDocument, CDSStreamTypeEnum } from '@/api/model';
import { tellAndReport } from '@/config/userMessages';
import { teaserToStream } from '@/player/converters';
import { stop } from '@/player/playing/facade';
import { useCurrentTrack } from '@/player/hooks';
import { loadStreamToPlayer } from '@/player/playing/loadStream';
import { refuseStart } from '@/player/playing/startRule';
import { isWanted } from '@/player/subjects';
import { type StationStream } from '@/player/types';
import { usePlayPress } from '@/teasers/actions/playPress';
import { trackButton } from '@/teasers/actions/trackButton';

/**
 * Starts or stops a document's stream. If it isn't one of the station's own, `stream` is undefined.
 */
export const useStreamPress = (item: CDSDocument, stream: StationStream | undefined) => {
  const wanted = stream ?? teaserToStream(item);
  const { currentTrack } = useCurrentTrack();
  // The card of a guest stream starts it with a different id than the player uses for streams.
  const trackId =
    currentTrack?.uuid === wanted.uuid
      ? currentTrack.id
      : `${wanted.streamType ?? ''}-${wanted.uuid}`;

  const { press, ...activity } = usePlayPress(trackId);

  const toggle = async (): Promise<boolean> => {
    try {
      if (stream && item.streamType === CDSStreamTypeEnum.Live) {
        trackButton(item, 'LIVESTREAM_CLICK');
      }
      if (isWanted(trackId)) await stop();
      else if (!refuseStart()) {
        const isGeneric = stream === undefined;
        await loadStreamToPlayer(wanted, { playAfterLoading: true, isGeneric });
        return true;
      }
    } catch (error) {
      tellAndReport(error, { topic: 'StreamDetailScreen:onPressTeaserImage' });
    }
    return false;
  };
  return { onPressTeaserImage: () => press(toggle), ...activity };
};
