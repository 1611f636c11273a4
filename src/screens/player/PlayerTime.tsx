import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { throttleTime } from 'rxjs';
import { placeholderTranslator } from '@/components/a11y/utils';
import { CustomText } from '@/components/text/CustomText';
import { selectMaxiPlayerScreenA11yTexts } from '@/config/screenSelectors';
import { useTrackIsPlaying } from '@/player/hooks';
import { PlayerProgress$ } from '@/player/subjects';
import { durationToString } from '@/player/track';
import { useAppSelector } from '@/store/hooks';
import { selectLastPlayedTrackHistory } from '@/store/slices/playerHistorySlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

const SECOND = 1000;

/** Seconds heard and left: the player's while it plays, else those of the play history. */
const useTimes = () => {
  const entry = useAppSelector(selectLastPlayedTrackHistory);
  const isPlaying = useTrackIsPlaying();
  const { progressDuration: played = 0, progressRestDuration: remaining = 0 } = entry ?? {};
  const [times, setTimes] = useState({ played, remaining });

  useEffect(() => {
    if (played || remaining) setTimes({ played, remaining });
  }, [isPlaying, played, remaining]);

  useEffect(() => {
    if (!isPlaying) return;
    const subscription = PlayerProgress$.pipe(
      throttleTime(SECOND, undefined, { leading: true, trailing: true }),
    ).subscribe(({ position, duration }) => {
      if (duration > 0) setTimes({ played: position, remaining: duration - position });
    });
    return () => subscription.unsubscribe();
  }, [isPlaying]);

  return times;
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
      {remaining > 0 ? (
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
