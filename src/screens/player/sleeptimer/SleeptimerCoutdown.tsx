/*
 * Counts down to the stored end time. The outer component combines the player's timer with that
 * time and passes 0 when either is missing; the inner one keeps the current time in its state and
 * formats the difference.
 */
import { useEffect, useState } from 'react';
import { type StyleProp, type TextStyle } from 'react-native';
import { CustomText } from '@/components/text/CustomText';
import { SleeptimerValue$ } from '@/player/playing/sleeptimer';
import { useObservable } from '@/signals/useObservable';
import { useAppSelector } from '@/store/hooks';
import { selectSleeptimerEndTimestamp } from '@/store/slices/tempSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { formatTimeLeft } from './timeLeft';
import { getTimerColors } from './timerColors';

/**
 * Twice per second, so that a slightly late tick doesn't make the display skip a second.
 */
const TICK_MS = 500;

type Props = { style?: StyleProp<TextStyle> };

/** The time until playback pauses; an empty line without a timer. */
export const SleeptimerCoutdown = ({ style }: Props) => {
  const isRunning = useObservable(SleeptimerValue$) !== null;
  const end = useAppSelector(selectSleeptimerEndTimestamp);
  // A new end time starts a new countdown, which is right from its first frame.
  return <Countdown key={end} end={isRunning && end ? end : 0} style={style} />;
};

const Countdown = ({ end, style }: Props & { end: number }) => {
  const [now, setNow] = useState(Date.now);
  const styles = useThemedStyles(createStyles);
  const isTicking = end > now;
  // Depends on isTicking, not on the time, so one interval serves the whole countdown. The first
  // tick at or after the end clears it.
  useEffect(() => {
    if (!isTicking) return;
    const timer = setInterval(() => setNow(Date.now()), TICK_MS);
    return () => clearInterval(timer);
  }, [isTicking]);
  return (
    <CustomText.Bold numberOfLines={1} style={[styles.text, style]} testID="sleeptimer-countdown">
      {formatTimeLeft(end - now)}
    </CustomText.Bold>
  );
};

/**
 * Digits of equal width keep the text from shifting as it counts.
 */
const createStyles = createStationStyle(({ theme }) => ({
  default: { text: { color: getTimerColors(theme).color, fontVariant: ['tabular-nums'] } },
}));
