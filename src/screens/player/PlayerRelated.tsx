import { PagesInTab } from '@/navigation/PagesInTab';
import { useScreenTable } from '@/navigation/screenTable';
import { useCurrentTrack } from '@/player/hooks';

/** The document that an audio was started from; streams have none. */
export const useAudioTeaser = () => {
  const { currentTrack, isLiveStream } = useCurrentTrack();
  return isLiveStream ? undefined : currentTrack?.audioTeaser;
};

/** More to hear after the present audio. */
export const PlayerRelated = ({ inset }: { inset: number }) => {
  const { RelatedContent } = useScreenTable();
  const item = useAudioTeaser();
  return RelatedContent && item ? (
    <PagesInTab>
      <RelatedContent key={item.uuid} item={item} paddingHorizontal={inset} />
    </PagesInTab>
  ) : null;
};
