import { View } from 'react-native';
import { useCurrentTrack, useCurrentTrackEPG } from '@/player/hooks';
import { trackHasTeaser } from '@/player/predicates';
import { MaxiPlayerTeaser } from './MaxiPlayerTeaser';
import { PagesBelowPlayer } from './PlayerRelated';

/** What is written about the present track; of a live stream, about the programme on air. */
export const PlayerText = ({ inset }: { inset: number }) => {
  const { isStream } = useCurrentTrack();
  const track = useCurrentTrackEPG();
  return track && trackHasTeaser(track) ? (
    <PagesBelowPlayer>
      <View style={{ paddingHorizontal: inset }}>
        <MaxiPlayerTeaser isStream={isStream} track={track} />
      </View>
    </PagesBelowPlayer>
  ) : null;
};
