/*
 * Turns a teaser's league data into one horizontal rail of cards per league, or into a single line
 * of text if no league is to be shown. One point in time from useFreshResults decides which
 * leagues and cards appear and which date comes next, so these choices agree within a render. Each
 * rail can mix conferences and single matches, and isConference picks the component for a card.
 */
import { View } from 'react-native';
import {
  type CDSDocument,
  type NetcastConference,
  type NetcastLeague,
  type SoccerEvent,
} from '@/api/model';
import { CustomText } from '@/components/text/CustomText';
import { translateTemplateString } from '@/components/text/templateString';
import { selectDiscoverScreenTexts } from '@/config/screenSelectors';
import { Rail } from '@/rows/Rail';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useTheme, useThemedStyles } from '@/theme/theme';
import { Conference } from './Conference';
import { findNextDate, getCardKey, getCards, getShownLeagues, isConference } from './shownLeagues';
import { paint } from './paint';
import { SingleEncounter } from './SingleEncounter';
import { useFreshResults } from './useFreshResults';

type Card = NetcastConference | SoccerEvent;

const League = ({ league, now }: { league: NetcastLeague; now: number }) => {
  // The default applies only if the field is undefined; an empty text from the configuration is
  // kept.
  const { maxiPlayerArtist: artist = 'Livestream' } =
    useAppSelector(selectDiscoverScreenTexts).netcast;
  // Serves as both gap and inset. The title has the same horizontal padding, so the first card
  // starts in line with it.
  const { main: gap } = useTheme().padding;
  const styles = useThemedStyles(getStyles);
  const { parameterAttributes: parameters = {}, matches = [] } = league;
  // Both kinds of card take these props, so a new one added here reaches both.
  const shared = { parameters, artist, isOnlyItem: matches.length === 1 };
  const renderCard = (card: Card) =>
    isConference(card) ? (
      <Conference conference={card} {...shared} />
    ) : (
      <SingleEncounter soccerEvent={card} {...shared} />
    );
  return (
    <View style={styles.league}>
      <CustomText.Bold style={styles.title}>{parameters.title?.toUpperCase()}</CustomText.Bold>
      <Rail
        gap={gap}
        getKey={getCardKey}
        inset={gap}
        items={getCards(league, now)}
        memoryKey={league.uuid}
        renderItem={renderCard}
      />
    </View>
  );
};

/** Shown between match days: the date of the next one, if known. */
const Outlook = ({ leagues, now }: { leagues: readonly NetcastLeague[]; now: number }) => {
  const { nextStreamAtDate, noContent } = useAppSelector(selectDiscoverScreenTexts).netcast;
  const styles = useThemedStyles(getStyles);
  // Searches all leagues, since this text appears just when none of them is shown.
  const next = findNextDate(leagues, now);
  return (
    <CustomText.Bold style={styles.outlook}>
      {next ? translateTemplateString(nextStreamAtDate, next) : noContent}
    </CustomText.Bold>
  );
};

/** Live football reports and current scores. */
export const Leagues = ({ item }: { item: CDSDocument }) => {
  const now = useFreshResults(item.uuid);
  // Missing data counts as an empty list, so the helpers below can rely on an array.
  const leagues = item.data ?? [];
  const shown = getShownLeagues(leagues, now);
  // The index serves as key for a league without a uuid.
  return shown.length > 0 ? (
    shown.map((league, index) => <League key={league.uuid || index} league={league} now={now} />)
  ) : (
    <Outlook leagues={leagues} now={now} />
  );
};

/**
 * In the outlook, paint.legible is spread last, so its values win over the ones above it.
 */
const getStyles = createStationStyle(({ theme: { fonts, padding }, calcFS }) => ({
  default: {
    league: { gap: padding.small },
    title: {
      paddingHorizontal: padding.main,
      color: paint.onPicture,
      fontSize: calcFS(fonts.sizes.baseplus),
    },
    outlook: {
      width: '75%',
      minHeight: 50,
      alignSelf: 'center',
      textAlign: 'center',
      color: paint.onPicture,
      fontSize: calcFS(fonts.sizes.baseplus),
      ...paint.legible,
    },
  },
}));
