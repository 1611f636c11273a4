/*
 * Draws the button that opens the sleep timer's sheet by sending true to SleeptimerModal$.
 * SleeptimerValue$ decides whether it looks active, with another icon, an accent colour and a
 * ground behind the content. The end time from the store goes into the label for screen readers,
 * while the countdown reads its own data and renders an empty line without a timer.
 */
import { View } from 'react-native';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { selectActionSheetScreenTexts } from '@/config/screenSelectors';
import { SleeptimerValue$ } from '@/player/playing/sleeptimer';
import { SleeptimerModal$ } from '@/player/subjects';
import { useObservableValue } from '@/signals/useObservable';
import { useAppSelector } from '@/store/hooks';
import { selectSleeptimerEndTimestamp } from '@/store/slices/tempSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { SleeptimerCoutdown } from './SleeptimerCoutdown';
import { describeTimer } from './timeLeft';
import { getTimerColors } from './timerColors';

/** Shows whether a sleep timer is running and for how long, and opens its sheet. */
export const SleeptimerButton = () => {
  // Reduced to a yes or no, because the number of seconds doesn't matter here.
  const isRunning = useObservableValue(SleeptimerValue$, (seconds) => seconds !== null);
  const { sleeptimerHeader } = useAppSelector(selectActionSheetScreenTexts);
  // May be unset, and is passed to the label only while a timer runs; otherwise the label is just
  // the name.
  const end = useAppSelector(selectSleeptimerEndTimestamp);
  const styles = useThemedStyles(createStyles);
  return (
    <CustomTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={describeTimer(sleeptimerHeader, isRunning ? end : undefined)}
      accessibilityState={{ selected: isRunning }}
      onPress={() => SleeptimerModal$.next(true)}
      style={styles.button}
      testID="sleeptimer-button"
    >
      {isRunning ? <View style={styles.ground} /> : null}
      <IconFont
        name={isRunning ? ICON_FONT.SLEEPTIMER_ACTIVE : ICON_FONT.SLEEPTIMER}
        style={[styles.icon, isRunning ? styles.active : null]}
      />
      <SleeptimerCoutdown style={styles.countdown} />
    </CustomTouchableOpacity>
  );
};

/**
 * The ground is positioned absolutely and rendered before the icon, so it lies behind the content
 * and takes no space. On a tablet the icon grows with the text: a factor of 1.5 gives 28 + 6 * 0.5
 * = 31, while on a phone it stays at 28.
 */
const createStyles = createStationStyle(({ theme, calcFS, textFactor, isTablet }) => {
  // The background is undefined where the accent is legible on the app's own background; the
  // ground then stays transparent.
  const { color, backgroundColor } = getTimerColors(theme);
  return {
    default: {
      button: {
        flexDirection: 'row',
        alignItems: 'center',
        gap: 6,
        minHeight: 40,
        // Room for the ground, so that the content doesn't move when the timer starts.
        marginLeft: -10,
        paddingLeft: 10,
        paddingRight: 12,
        borderRadius: 20,
      },
      ground: {
        position: 'absolute',
        top: 4,
        bottom: 4,
        left: 0,
        right: 0,
        borderRadius: 20,
        backgroundColor,
      },
      icon: {
        color: theme.colors.foreground,
        fontSize: isTablet ? 28 + 6 * (textFactor - 1) : 28,
      },
      active: { color },
      countdown: { fontSize: calcFS(18) },
    },
  };
});
