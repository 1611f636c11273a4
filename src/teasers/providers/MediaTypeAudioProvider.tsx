import { StackActions, useNavigation } from '@react-navigation/native';
import { DateTime } from 'luxon';
import { getTeaserImageLastModified, getTeaserImageUrl } from '@/api/images';
import { type CDSDocument } from '@/api/model';
import { useA11yAudioTeaserActions } from '@/components/a11y/teaserActions';
import { timezone } from '@/config/buildConstants';
import { secondsToString } from '@/player/track';
import { useCopyTeaser } from '@/teasers/parts/copyTeaser';
import { durationForMediaInSeconds, useRemainingTime } from '@/teasers/parts/duration';
import { getPositionText } from '@/teasers/parts/positionText';
import { TeaserPlayButtonNG } from '@/teasers/parts/TeaserPlayButtonNG';
import { TeaserTemplate } from '@/teasers/layouts/TeaserTemplate';
import { type MediaTypeProviderProps, TeaserTypeEnum } from '@/teasers/types';

const getSearchSubTitle = ({ broadcastTime }: CDSDocument): string => {
  const date = DateTime.fromMillis(broadcastTime ?? Number.NaN, { zone: timezone });
  return date.isValid ? `Audio: ${date.toFormat('dd.MM.yyyy')}` : 'Audio';
};

/** The second line: what kind of hit this is in a search, else the programme. */
export const getAudioSubTitle = ({
  item,
  teaserType,
  hideSubTitle,
}: MediaTypeProviderProps): string | undefined => {
  if (hideSubTitle) return undefined;
  return teaserType === TeaserTypeEnum.TEASER_SEARCH ? getSearchSubTitle(item) : item.programmeName;
};

const useAudioLabel = ({ item, index, itemLength }: MediaTypeProviderProps): string => {
  const { audioTitle, programmeName = '', title = '' } = item;
  const remaining = useRemainingTime(item);
  const time = remaining ? `verbleibende Zeit ${remaining}` : '';
  const position = getPositionText(index, itemLength);
  return `${position}, Audio Beitrag, ${programmeName.toUpperCase()} - ${audioTitle ?? title} - ${time}`;
};

/** A single audio: opens its page, and plays by its button. */
export const MediaTypeAudioProvider = (props: MediaTypeProviderProps) => {
  const { item, onPressTeaser, teaserType } = props;
  const navigation = useNavigation();
  const copy = useCopyTeaser(item);
  const label = useAudioLabel(props);
  const open = (): void => {
    onPressTeaser?.(item, { trackingTitle: item.title });
    navigation.dispatch(StackActions.push('AudioDetail', { itemUUID: item.uuid }));
  };
  const actions = useA11yAudioTeaserActions(item, false, { label: 'Beitrag öffnen', action: open });
  return (
    <TeaserTemplate
      a11yTeaserPress={{ ...actions, accessibilityRole: 'link', accessibilityLabel: label }}
      bubbleProps={props.bubbleProps}
      buttonBottomRightComponent={() => <TeaserPlayButtonNG item={item} />}
      dateTimeDuration={secondsToString(durationForMediaInSeconds(item), false, true)}
      handleTeaserLongPress={copy}
      handleTeaserPress={open}
      index={props.index}
      subTitle={getAudioSubTitle(props)}
      teaserImageLastModified={getTeaserImageLastModified(item)}
      teaserType={teaserType}
      thumbnail={getTeaserImageUrl(item)}
      title={item.title}
      uuid={item.uuid}
    />
  );
};
