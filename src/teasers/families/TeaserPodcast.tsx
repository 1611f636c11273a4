/*
 * Draws a programme's card and connects its press, its subscribe button and its screen reader
 * actions to store and navigation. The two handlers are shared by the visible card and the
 * accessibility actions, so both routes have the same effects. Whether the programme is subscribed
 * is read from the store by uuid and handed, with the date of the newest episode, to a layout from
 * `podcastShapes`.
 */
import { toStationDate } from '@/config/stationDate';
import { removeEpisodeBadge, toggleSendungFavorite } from '@/library/subscriptions';
import { useAppSelector } from '@/store/hooks';
import { isSendungFavorite } from '@/store/slices/favoritesSlice';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { useA11yPodcastTeaserActions } from '@/teasers/actions/screenReaderActions';
import { trackButton } from '@/teasers/actions/trackButton';
import { useDetailNavigation } from '@/teasers/actions/useDetailNavigation';
import { useProgrammeLabel } from '@/teasers/parts/programmeLabel';
import { getProgrammeShape, getSmallProgrammeWidth } from '@/teasers/programmeSizes';
import { type LegacyTeaserProps } from '@/teasers/Teaser';
import { getMaxTeaserWidth } from '@/teasers/teaserWidth';
import { LegacyCard } from './LegacyCard';
import { podcastShapes } from './TeaserPodcastShapes';

/** The same on tablets, because many programmes' names are one long word. */
const SIDE_SPACE = 24;

/** Small in a row of several; a single card has room for more. */
const useWidth = ({ item, forcedShape, isSingleTeaser }: LegacyTeaserProps): number => {
  const small = getSmallProgrammeWidth(item, forcedShape, useAppSelector(getTextFactor));
  // The side space comes off the maximum alone, not off the small width: a maximum of 300 would
  // give 276. A row also uses this value if the small width is 0 or missing.
  return (!isSingleTeaser && small) || getMaxTeaserWidth(false, 'podcast') - SIDE_SPACE;
};

/** A programme's card: opens its page, and its button follows the programme. */
export const TeaserPodcast = (props: LegacyTeaserProps) => {
  const { item, forcedShape, isEmphasised } = props;
  const { uuid = '', title } = item;
  const navigation = useDetailNavigation();
  const isSubscribed = useAppSelector((state) => isSendungFavorite(state, uuid));
  const handleTeaserPress = (): void => {
    props.onPressTeaser?.(item, { trackingTitle: title });
    navigation.navigate('SendungDetail', { itemUUID: uuid });
    // Opening the page counts as having seen the new episode, so the programme leaves the list of
    // updated ones and loses its badge.
    removeEpisodeBadge(uuid);
  };
  const handleToggleSubscription = async (): Promise<void> => {
    // Awaited before tracking, so a toggle that rejects isn't counted as a press on the button.
    await toggleSendungFavorite(uuid);
    trackButton(item, 'SUBSCRIPTION');
  };
  const actions = useA11yPodcastTeaserActions(
    handleToggleSubscription,
    handleTeaserPress,
    isSubscribed,
  );
  // A shape name without an entry in the map ends at the default layout.
  const Shape = podcastShapes[getProgrammeShape(item, forcedShape)] ?? podcastShapes.default;
  // `useProgrammeLabel` and `useWidth` are hooks called within this JSX, so an early return above
  // it would change the order of hooks between renders.
  return (
    <LegacyCard
      a11y={{
        ...actions,
        accessibilityRole: 'link',
        accessibilityLabel: useProgrammeLabel(props),
      }}
      isEmphasised={isEmphasised}
      onPress={handleTeaserPress}
      width={useWidth(props)}
    >
      <Shape
        handleToggleSubscription={handleToggleSubscription}
        isEmphasised={isEmphasised}
        isSubscribed={isSubscribed}
        item={item}
        newest={toStationDate(item.broadcastTime)}
      />
    </LegacyCard>
  );
};
