import { View } from 'react-native';
import { PagesInTab } from '@/navigation/PagesInTab';
import { useCurrentTrack, useCurrentTrackEPG } from '@/player/hooks';
import { trackHasTeaser } from '@/player/predicates';
import { MaxiPlayerTeaser } from './MaxiPlayerTeaser';

/** The text about the current track; for a live stream, about its current programme. */
export const PlayerText = ({ inset, hideActions }: { inset: number; hideActions?: boolean }) => {
  const { isStream } = useCurrentTrack();
  const track = useCurrentTrackEPG();
  // Without a programme on air only a stream's headline would be left.
  const hasTeaser = trackHasTeaser(track) && (!isStream || track?.teaserText?.some(Boolean));
  return track && hasTeaser ? (
    <PagesInTab>
      <View style={{ paddingHorizontal: inset }}>
        <MaxiPlayerTeaser isStream={isStream} track={track} hideActions={hideActions} />
      </View>
    </PagesInTab>
  ) : null;
};
