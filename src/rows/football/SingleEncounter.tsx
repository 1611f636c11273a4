/*
 * Builds the card of one football match from the event and its league's parameters.
 * SingleEncounter turns them into a score text, a time and a playable report, and hands these to
 * MatchCard with the two teams and the score as its content. The image address comes from the app
 * texts in the store, and all sizes follow the text factor through getStyles.
 */
import { View } from 'react-native';
import { type CDSParameterAttributes, type SoccerEvent, type SoccerTeam } from '@/api/model';
import { CustomImage } from '@/components/images/FallbackImage';
import { CustomText } from '@/components/text/CustomText';
import { selectDiscoverScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { getClockTime } from './shownLeagues';
import { getMatchReport } from './liveReports';
import { MatchCard } from './MatchCard';
import { getPictureSize, paint } from './paint';

const Team = ({ team }: { team: SoccerTeam }) => {
  const { imagesEndpoint } = useAppSelector(selectDiscoverScreenTexts).netcast;
  const styles = useThemedStyles(getStyles);
  return (
    <View style={styles.team}>
      <CustomImage
        containerStyle={styles.emblem}
        // A default picture could be mistaken for the club's emblem.
        defaultImageUrl=""
        resizeMode="contain"
        source={{ uri: `${imagesEndpoint}200x200/${team.id}.png` }}
      />
      <CustomText numberOfLines={1} style={styles.name}>
        {team.microname}
      </CustomText>
    </View>
  );
};

/**
 * Results are matched by team id and not by position, so their order in the data is free. A team
 * without an entry gives an empty string.
 */
const getGoals = ({ matchResults }: SoccerEvent, { id }: SoccerTeam): string =>
  matchResults?.matchResult?.find(({ team }) => team?.id === id)?.result ?? '';

type SingleEncounterProps = {
  soccerEvent: SoccerEvent;
  parameters: CDSParameterAttributes;
  /** The artist line of the full player. */
  artist: string;
  isOnlyItem: boolean;
};

/** One match with its score and, until it is over, its live report. */
export const SingleEncounter = (props: SingleEncounterProps) => {
  const { soccerEvent, parameters, artist, isOnlyItem } = props;
  const { home, away, matchTime, streamStart, realLiveStatus } = soccerEvent;
  const styles = useThemedStyles(getStyles);
  // Both teams are needed for the score and the report's label. The return has to stay below the
  // hook calls, since React needs the same hooks in the same order on each render.
  if (!home || !away) return null;
  // With 2 goals at home and 1 away this gives "2 : 1"; before there are results only the colon
  // with its spaces remains.
  const result = `${getGoals(soccerEvent, home)} : ${getGoals(soccerEvent, away)}`;
  return (
    <MatchCard
      isFinished={realLiveStatus === 'finished'}
      isOnlyItem={isOnlyItem}
      report={getMatchReport(soccerEvent, { home, away }, parameters, artist)}
      time={matchTime || getClockTime(streamStart)}
      value={result}
    >
      <Team team={home} />
      <CustomText.Bold style={styles.result}>{result}</CustomText.Bold>
      <Team team={away} />
    </MatchCard>
  );
};

/**
 * At text factor 1 the score gets a fixed width of 77, at 2 at least 77 without shrinking,
 * otherwise 64. At factor 2 the teams also lose their minimum width of 70, which leaves the score
 * its room.
 */
const getStyles = createStationStyle(({ theme, calcFS, textFactor }) => {
  const side = getPictureSize(textFactor);
  const isLargest = textFactor === 2;
  // In large text the names of the teams need this room.
  const resultWidth = textFactor === 1 ? 77 : 64;
  return {
    default: {
      team: { alignItems: 'center', gap: 4, flexShrink: 1, minWidth: isLargest ? undefined : 70 },
      emblem: { width: side, height: side },
      name: { color: paint.text, fontSize: calcFS(theme.fonts.sizes.small) },
      result: {
        // Large figures need more room: "0 : 12" must not break.
        ...(isLargest ? { minWidth: 77, flexShrink: 0 } : { width: resultWidth, flexShrink: 1 }),
        textAlign: 'center',
        color: paint.text,
        fontSize: calcFS(20),
        fontVariant: ['tabular-nums'],
      },
    },
  };
});
