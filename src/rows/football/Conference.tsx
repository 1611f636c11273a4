/*
 * Fills a MatchCard with a commentator's picture and the word for a conference. The report to play
 * or open is built from the conference, the league's parameters and the artist text, and the time
 * from the start of the stream. Pressing, size and accessibility are left to MatchCard.
 */
import { View } from 'react-native';
import { type CDSParameterAttributes, type NetcastConference } from '@/api/model';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { getClockTime } from './shownLeagues';
import { getConferenceReport } from './liveReports';
import { MatchCard } from './MatchCard';
import { getPictureSize, paint } from './paint';
import { Commentator } from './pictures';

type ConferenceProps = {
  conference: NetcastConference;
  parameters: CDSParameterAttributes;
  /** The artist line of the full player. */
  artist: string;
  /**
   * True if the league has exactly one match. The card then fills the window except for its
   * margins, unless a tablet is held in landscape.
   */
  isOnlyItem: boolean;
};

/** The live report that follows all matches of a match day in turn. */
export const Conference = (props: ConferenceProps) => {
  const { conference, parameters, artist, isOnlyItem } = props;
  const styles = useThemedStyles(getStyles);
  // Without isFinished the card keeps its play button and stays pressable.
  return (
    <MatchCard
      isOnlyItem={isOnlyItem}
      report={getConferenceReport(conference, parameters, artist)}
      time={getClockTime(conference.streamStart)}
    >
      <View style={styles.content}>
        <Commentator size={styles.picture.width} />
        <CustomText style={styles.text}>Konferenz</CustomText>
      </View>
    </MatchCard>
  );
};

/**
 * At text factor 2 the picture stands above the word. The component passes picture.width on as a
 * size and doesn't apply it as a style.
 */
const getStyles = createStationStyle(({ theme, calcFS, textFactor }) => ({
  default: {
    content: {
      flexDirection: textFactor === 2 ? 'column' : 'row',
      alignItems: 'center',
      gap: textFactor === 2 ? 4 : theme.padding.main,
    },
    picture: { width: getPictureSize(textFactor) },
    text: { color: paint.text, fontSize: calcFS(theme.fonts.sizes.baseplus) },
  },
}));
