import { View } from 'react-native';
import { CustomText } from '@/components/text/CustomText';
import { placeholderTranslator } from '@/config/placeholders';
import { selectMaxiPlayerScreenA11yTexts } from '@/config/screenSelectors';
import { getPlace } from '@/player/playing/history';
import { usePlayerProgress } from '@/player/hooks';
import { durationToString } from '@/player/track';
import { useAppSelector } from '@/store/hooks';
import { selectLastPlayedTrackHistory } from '@/store/slices/playerHistorySlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/** Seconds heard and left: from the player, or from the position where the next start begins. */
const useTimes = () => {
  const entry = useAppSelector(selectLastPlayedTrackHistory);
  const progress = usePlayerProgress();
  const { position, duration } = progress.duration > 0 ? progress : getPlace(entry);
  return { played: position, remaining: duration - position };
};

/** The time heard and the time left of an audio, below its seek bar. */
export const PlayerTime = () => {
  const { played, remaining } = useTimes();
  const { positionRead, remainingRead } = useAppSelector(selectMaxiPlayerScreenA11yTexts);
  const styles = useThemedStyles(createStyles);
  const speak = (text: string, seconds: number): string =>
    placeholderTranslator(text, { time: durationToString(seconds, { long: true }) });
  return (
    <View style={styles.row}>
      <CustomText.Plain
        accessible
        accessibilityLabel={speak(positionRead, played)}
        style={styles.time}
        testID="time-played"
      >
        {durationToString(played, { unit: true })}
      </CustomText.Plain>
      {/* Audios seldom end on a whole second: dragged to its end, a paused one would show "-00:00". */}
      {remaining >= 1 ? (
        <CustomText.Plain
          accessible
          accessibilityLabel={speak(remainingRead, remaining)}
          style={styles.time}
        >
          {`-${durationToString(remaining, { unit: true })}`}
        </CustomText.Plain>
      ) : null}
    </View>
  );
};

const createStyles = createStationStyle(({ theme: { colors, fonts }, calcFS }) => ({
  default: {
    row: { flexDirection: 'row', justifyContent: 'space-between' },
    time: {
      color: colors.mainText,
      fontSize: calcFS(fonts.sizes.small),
      fontVariant: ['tabular-nums'],
    },
  },
  qrx3: { time: { color: colors.grey } },
  qrx4: { time: { color: colors.grey } },
  vivanto: { time: { color: colors.foreground } },
}));
