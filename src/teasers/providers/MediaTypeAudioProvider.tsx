/*
 * Draws the card of an audio with its duration, date line and buttons. One function reports the
 * press and then pushes the detail page; it serves both the tap and the screen reader's action, so
 * the two can't drift apart. Playing is left to the buttons at the bottom, and a long press runs
 * the copy handler.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useA11yAudioTeaserActions } from '@/teasers/actions/screenReaderActions';
import { secondsToString } from '@/player/track';
import { useAudioLabel } from '@/teasers/parts/audioLabel';
import { useCopyTeaser } from '@/teasers/parts/copyTeaser';
import { durationForMediaInSeconds } from '@/teasers/parts/duration';
import { getSearchSubTitle } from '@/teasers/parts/searchSubTitle';
import { TeaserAudioButtons } from '@/teasers/parts/TeaserAudioButtons';
import { TeaserDotMenuNG } from '@/teasers/parts/TeaserDotMenuNG';
import { TeaserTemplate } from '@/teasers/layouts/TeaserTemplate';
import { type MediaTypeProviderProps, TeaserTypeEnum } from '@/teasers/types';

/** The second line: in a search the kind of content, otherwise the programme. */
export const getAudioSubTitle = ({
  item,
  teaserType,
  hideSubTitle,
}: MediaTypeProviderProps): string | undefined => {
  // Hiding wins over the layout, so even a search shows no second line then.
  if (hideSubTitle) return undefined;
  // Outside a search this may still be undefined, when the item names no programme.
  return teaserType === TeaserTypeEnum.TEASER_SEARCH
    ? getSearchSubTitle('Audio', item)
    : item.programmeName;
};

/** An audio's card: opens its page, and its button plays it. */
export const MediaTypeAudioProvider = (props: MediaTypeProviderProps) => {
  const { item, onPressTeaser } = props;
  const navigation = useNavigation();
  const copy = useCopyTeaser(item);
  const label = useAudioLabel(props);
  const open = (): void => {
    // The press is reported before the page changes. Where no callback is given, the page opens
    // all the same.
    onPressTeaser?.(item, { trackingTitle: item.title });
    // A push adds a new page even if one of the same name is already open, so an audio opened from
    // another audio's page gets its own entry to go back from.
    navigation.dispatch(StackActions.push('AudioDetail', { itemUUID: item.uuid }));
  };
  // Hands the same function to the screen reader as to the tap below.
  const actions = useA11yAudioTeaserActions(item, false, { action: open });
  return (
    <TeaserTemplate
      a11yTeaserPress={{ ...actions, accessibilityRole: 'link', accessibilityLabel: label }}
      buttonBottomRightComponent={() => <TeaserAudioButtons item={item} />}
      buttonTopRightComponent={(look) => <TeaserDotMenuNG {...look} item={item} />}
      dateTimeDuration={secondsToString(durationForMediaInSeconds(item), false, true)}
      handleTeaserLongPress={copy}
      handleTeaserPress={open}
      subTitle={getAudioSubTitle(props)}
      teaser={props}
    />
  );
};
