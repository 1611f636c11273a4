import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, use } from 'react';
import { useScreenTable } from '@/navigation/screenTable';
import { useCurrentTrack } from '@/player/hooks';
import { openPage } from '@/signals/pages';
import { type DetailParams } from '@/signals/routes';

/** The document that an audio was started from; streams have none. */
export const useAudioTeaser = () => {
  const { currentTrack, isLiveStream } = useCurrentTrack();
  return isLiveStream ? undefined : currentTrack?.audioTeaser;
};

type Open = (screen: keyof DetailParams, params?: object) => void;
type PushAction = { payload: { name: keyof DetailParams; params?: object } };

/**
 * The player belongs to no tab, so a teaser's own way to its page would lead nowhere from here.
 */
export const PagesBelowPlayer = ({ children }: { children: ReactNode }) => {
  const navigation = use(NavigationContext);
  const open = openPage as Open;
  const redirected = {
    ...navigation,
    navigate: open,
    dispatch: ({ payload }: PushAction) => open(payload.name, payload.params),
  } as unknown as typeof navigation;
  return <NavigationContext value={redirected}>{children}</NavigationContext>;
};

/** More to hear after the present audio. */
export const PlayerRelated = ({ inset }: { inset: number }) => {
  const { RelatedContent } = useScreenTable();
  const item = useAudioTeaser();
  return RelatedContent && item ? (
    <PagesBelowPlayer>
      <RelatedContent key={item.uuid} item={item} paddingHorizontal={inset} />
    </PagesBelowPlayer>
  ) : null;
};
