import { useDeferredValue } from 'react';
import { View } from 'react-native';
import { PagesInTab } from '@/navigation/PagesInTab';
import { useCurrentTrackEPG } from '@/player/hooks';
import { trackHasTeaser, trackIsStream } from '@/player/predicates';
import { MaxiPlayerTeaser } from './MaxiPlayerTeaser';

/** The text about the current track; for a live stream, about its current programme. */
export const PlayerText = ({ inset, hideActions }: { inset: number; hideActions?: boolean }) => {
  const track = useDeferredValue(useCurrentTrackEPG());
  return track && trackHasTeaser(track) ? (
    <PagesInTab>
      <View style={{ paddingHorizontal: inset }}>
        <MaxiPlayerTeaser isStream={trackIsStream(track)} track={track} hideActions={hideActions} />
      </View>
    </PagesInTab>
  ) : null;
};
