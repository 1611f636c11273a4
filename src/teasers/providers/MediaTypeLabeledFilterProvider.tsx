/*
 * Draws a programme's card, which leads to its page and lets the listener follow it. Whether it is
 * followed is read from the store, and the icon, the button's label and the screen reader's
 * actions are all derived from that one value. Following changes the subscription, and the card
 * redraws when the store does. Opening the page also removes the badge for new episodes.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { voidPromise } from '@radio/toolkit';
import { ICON_FONT } from '@/components/icons/iconNames';
import {
  selectFavoritesScreenTextsV2,
  selectGeneralScreenA11yTexts,
} from '@/config/screenSelectors';
import { toDateText } from '@/config/stationTime';
import { removeEpisodeBadge, toggleSendungFavorite } from '@/library/subscriptions';
import { useAppSelector } from '@/store/hooks';
import { isSendungFavorite } from '@/store/slices/favoritesSlice';
import { useA11yPodcastTeaserActions } from '@/teasers/actions/screenReaderActions';
import { trackButton } from '@/teasers/actions/trackButton';
import { TeaserTemplate } from '@/teasers/layouts/TeaserTemplate';
import { useProgrammeLabel } from '@/teasers/parts/programmeLabel';
import { type MediaTypeProviderProps, TeaserTypeEnum } from '@/teasers/types';

/** The second line: in a search the kind of content and its date. */
export const getProgrammeSubTitle = ({
  item,
  teaserType,
  hideSubTitle,
}: MediaTypeProviderProps): string | undefined => {
  if (hideSubTitle) return undefined;
  // Each layout is settled in turn: the normal one shows the item's own subtitle, a search goes on
  // to the date below, and the others get no line.
  if (teaserType === TeaserTypeEnum.TEASER_NORMAL) return item.subTitle;
  if (teaserType !== TeaserTypeEnum.TEASER_SEARCH) return undefined;
  const date = toDateText(item.broadcastTime);
  // For 5 March 2024 this gives "Sendung | aktualisiert: 05.03.2024". Without a usable date the
  // text ends in a space, which the tests expect.
  return date ? `Sendung | aktualisiert: ${date}` : 'Sendung ';
};

/** The date of the newest episode; a single space keeps the line empty. */
const useDateLine = ({ item, teaserType }: MediaTypeProviderProps): string => {
  // Read before the early return, since React needs the same hooks in the same order on each
  // drawing.
  const { newPodcastsLabelLarge } = useAppSelector(selectFavoritesScreenTextsV2);
  if (teaserType === TeaserTypeEnum.TEASER_STAGE_HIGHLIGHT) return '';
  // The label and the date are joined without a space, so a gap between them has to come from the
  // configured text.
  const date = toDateText(item.broadcastTime, true);
  return date ? `${newPodcastsLabelLarge}${date}` : ' ';
};

/** A programme's card: opens its page, and the button at its top follows it. */
export const MediaTypeLabeledFilterProvider = (props: MediaTypeProviderProps) => {
  const { item, onPressTeaser } = props;
  // The defaults let an item without uuid or title still be drawn.
  const { uuid = '', title = '' } = item;
  const navigation = useNavigation();
  const isSubscribed = useAppSelector((state) => isSendungFavorite(state, uuid));
  const { podcastSubscribeLabel, podcastUnsubscribeLabel } = useAppSelector(
    selectGeneralScreenA11yTexts,
  );
  const label = useProgrammeLabel(props);
  const dateLine = useDateLine(props);

  // The result isn't awaited: the button keeps its old icon and label until the store reports the
  // change through isSubscribed.
  const toggle = (): void => {
    trackButton(item, 'SUBSCRIPTION');
    voidPromise(toggleSendungFavorite(uuid));
  };
  // Serves the tap and the screen reader alike. The badge goes after the page has been pushed, as
  // opening it counts as having seen the news.
  const open = (): void => {
    onPressTeaser?.(item, { trackingTitle: item.title });
    navigation.dispatch(StackActions.push('SendungDetail', { itemUUID: uuid }));
    removeEpisodeBadge(uuid);
  };
  const actions = useA11yPodcastTeaserActions(toggle, open, isSubscribed);

  return (
    <TeaserTemplate
      a11yTeaserPress={{ ...actions, accessibilityLabel: label }}
      buttonTopRightProps={{
        icon: isSubscribed ? ICON_FONT.ABONNIERT : ICON_FONT.ABONNIEREN,
        label: isSubscribed ? podcastUnsubscribeLabel : podcastSubscribeLabel,
        onPress: toggle,
      }}
      dateTimeDuration={dateLine}
      handleTeaserPress={open}
      subTitle={getProgrammeSubTitle(props)}
      teaser={props}
      title={title}
    />
  );
};
