import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, use } from 'react';
import { useMaxiPlayerClose } from '@/components/player/maxiPlayerMotion';
import { useScreenTable } from '@/navigation/screenTable';
import { useCurrentTrack } from '@/player/hooks';
import { navigate } from '@/signals/navigation';
import { type DetailParams, type TabParams } from '@/signals/routes';

/** The document that an audio was started from; streams have none. */
export const useAudioTeaser = () => {
  const { currentTrack, isLiveStream } = useCurrentTrack();
  return isLiveStream ? undefined : currentTrack?.audioTeaser;
};

type Page = { screen: keyof DetailParams; params: object | undefined };
type PushAction = { payload: { name: keyof DetailParams; params?: object } };

/**
 * The player belongs to no tab, so a teaser's own way to its page would lead nowhere from here: the
 * page opens among the discover pages, and the player gives way.
 */
const PagesBelowPlayer = ({ children }: { children: ReactNode }) => {
  const navigation = use(NavigationContext);
  const close = useMaxiPlayerClose();
  const open = (page: Page): void => {
    const params = { ...page, initial: false } as TabParams['DiscoverTab'];
    navigate('Home', { screen: 'DiscoverTab', params });
    close();
  };
  const redirected = {
    ...navigation,
    navigate: (screen: Page['screen'], params?: object) => open({ screen, params }),
    dispatch: ({ payload }: PushAction) => open({ screen: payload.name, params: payload.params }),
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
