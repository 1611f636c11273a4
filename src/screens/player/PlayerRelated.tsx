import { NavigationContext, type NavigationProp } from '@react-navigation/native';
import { type ReactNode, use, useMemo } from 'react';
import { useMaxiPlayerClose } from '@/components/player/maxiPlayerMotion';
import { useScreenTable } from '@/navigation/screenTable';
import { useCurrentTrack } from '@/player/hooks';
import { navigate } from '@/signals/navigation';

/** The document that an audio was started from; streams have none. */
export const useAudioTeaser = () => {
  const { currentTrack, isLiveStream } = useCurrentTrack();
  return isLiveStream ? undefined : currentTrack?.audioTeaser;
};

type PageAction = { payload?: { name?: string; params?: object } };

/**
 * The player belongs to no tab, so a teaser's own way to its page would lead nowhere from here: the
 * page opens among the discover pages, and the player gives way.
 */
const PagesBelowPlayer = ({ children }: { children: ReactNode }) => {
  const navigation = use(NavigationContext);
  const close = useMaxiPlayerClose();
  const redirected = useMemo(() => {
    const open = (screen?: string, params?: object): void => {
      navigate('Home', { screen: 'DiscoverTab', params: { screen, initial: false, params } });
      close();
    };
    return {
      ...navigation,
      navigate: open,
      dispatch: ({ payload }: PageAction) => open(payload?.name, payload?.params),
    } as NavigationProp<ReactNavigation.RootParamList>;
  }, [close, navigation]);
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
