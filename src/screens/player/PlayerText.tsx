import { View } from 'react-native';
import { PagesInTab } from '@/navigation/PagesInTab';
import { useCurrentTrack, useCurrentTrackEPG } from '@/player/hooks';
import { trackHasTeaser } from '@/player/predicates';
import { MaxiPlayerTeaser } from './MaxiPlayerTeaser';

/** What is written about the present track; of a live stream, about the programme on air. */
export const PlayerText = ({ inset, hideActions }: { inset: number; hideActions?: boolean }) => {
  const { isStream } = useCurrentTrack();
  const track = useCurrentTrackEPG();
  return track && trackHasTeaser(track) ? (
    <PagesInTab>
      <View style={{ paddingHorizontal: inset }}>
        <MaxiPlayerTeaser isStream={isStream} track={track} hideActions={hideActions} />
      </View>
    </PagesInTab>
  ) : null;
};
