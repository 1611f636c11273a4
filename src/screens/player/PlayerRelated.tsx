import { PagesInTab } from '@/navigation/PagesInTab';
import { useScreenTable } from '@/navigation/screenTable';
import { useCurrentTrack } from '@/player/hooks';

/** The document of the current audio; streams have none. */
export const useAudioTeaser = () => {
  const { currentTrack, isLiveStream } = useCurrentTrack();
  return isLiveStream ? undefined : currentTrack?.audioTeaser;
};

/** Related content for the current audio. */
export const PlayerRelated = ({ inset }: { inset: number }) => {
  const { RelatedContent } = useScreenTable();
  const item = useAudioTeaser();
  return item ? (
    <PagesInTab>
      <RelatedContent key={item.uuid} item={item} paddingHorizontal={inset} />
    </PagesInTab>
  ) : null;
};
