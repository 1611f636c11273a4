/*
 * Offers fixed durations after which playback pauses, and a footer that shows the remaining time
 * and cancels the timer. A choice goes to two places: the store gets the end time, from which the
 * countdown is drawn, and the player's timer gets the duration in seconds. The sheet opens and
 * closes through SleeptimerModal$, and whether a timer runs is read from SleeptimerValue$, where
 * null means none.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { getA11yHiddenProps } from '@/components/a11y/utils';
import { NewActionSheet } from '@/components/sheets/ActionSheet';
import { NewActionSheetButton } from '@/components/sheets/ActionSheetButton';
import { placeholderTranslator } from '@/config/placeholders';
import { selectActionSheetScreenTexts } from '@/config/screenSelectors';
import { accessibility } from '@/platform/accessibility';
import { resetSleeptimer, setSleeptimer, SleeptimerValue$ } from '@/player/playing/sleeptimer';
import { SleeptimerModal$ } from '@/player/subjects';
import { useObservable } from '@/signals/useObservable';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { resetSleeptimerEndTimestamp, setSleeptimerEndTimestamp } from '@/store/slices/tempSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { trackPlayerChoice } from '../trackPlayerChoice';
import { SleeptimerCoutdown } from './SleeptimerCoutdown';
import { describeTimer } from './timeLeft';
import { getTimerColors } from './timerColors';

/**
 * Minutes, like HOUR below; the timer itself counts in seconds and the end time in milliseconds.
 */
const CHOICES = [5, 10, 15, 30, 45, 60];
const HOUR = 60;

const close = (): void => SleeptimerModal$.next(false);

const report = (click: string, clickTarget: string): void =>
  trackPlayerChoice({ click, clickTarget, chapter: 'Sleeptimer' });

/** The state when the sheet opened, because no option may disappear under the finger. */
const useHadTimer = (isVisible: boolean, isRunning: boolean): boolean => {
  // Opened with a running timer, this stays true after the timer is cancelled, so the footer keeps
  // its place. Opened without one, it stays false after a choice, so no footer pops up while the
  // sheet closes.
  const [opening, setOpening] = useState({ isVisible: false, hadTimer: false });
  if (opening.isVisible !== isVisible) {
    // Set during rendering rather than in an effect, so React renders again with the right answer
    // before anything is shown. The condition above ends the loop, and closing keeps the last
    // answer.
    setOpening({ isVisible, hadTimer: isVisible ? isRunning : opening.hadTimer });
  }
  return opening.hadTimer;
};

/** Lets the listener choose when playback pauses, and cancel the timer. */
export const NewActionSheetSleeptimer = () => {
  const dispatch = useAppDispatch();
  const isVisible = useObservable(SleeptimerModal$);
  const chosen = useObservable(SleeptimerValue$);
  const isRunning = chosen !== null;
  const hadTimer = useHadTimer(isVisible, isRunning);
  const texts = useAppSelector(selectActionSheetScreenTexts);

  const choose = (minutes: number, label: string): void => {
    // For 15 minutes the end lies 900,000 ms ahead, while setSleeptimer gets 900 seconds. The end
    // is stored first, so the countdown has it as soon as the timer counts as running.
    const end = Date.now() + minutes * 60_000;
    dispatch(setSleeptimerEndTimestamp(end));
    setSleeptimer(minutes * 60);
    accessibility.announceShown(describeTimer(texts.sleeptimerHeader, end));
    report(label, 'Sleeptimer starten');
    close();
  };
  const deactivate = (): void => {
    dispatch(resetSleeptimerEndTimestamp());
    resetSleeptimer();
    report(texts.sleeptimerDeactivate, 'Sleeptimer abbrechen');
    close();
  };

  const actions = CHOICES.map((minutes) => {
    const label =
      minutes === HOUR
        ? texts.sleeptimerHour
        : placeholderTranslator(texts.sleeptimerMinutes, { value: minutes });
    // Compared in seconds: the option of 15 minutes is marked when the timer was set to 900.
    const isChosen = minutes * 60 === chosen;
    return {
      id: `${minutes}`,
      label,
      type: isChosen ? ('secondary' as const) : ('primary' as const),
      isChosen,
      handle: () => choose(minutes, label),
    };
  });

  return (
    <NewActionSheet
      isVisible={isVisible}
      closeModal={close}
      header={texts.sleeptimerHeader}
      headerA11y={placeholderTranslator(texts.defaultModalTitleSuffix, { length: CHOICES.length })}
      actionGroups={{ actions }}
      footer={
        hadTimer ? (
          <Footer isRunning={isRunning} label={texts.sleeptimerDeactivate} onPress={deactivate} />
        ) : null
      }
    />
  );
};

type FooterProps = { isRunning: boolean; label: string; onPress: () => void };

/**
 * Without a running timer the footer is transparent, ignores touches and is hidden from screen
 * readers, but still takes up its space, so the options above don't move.
 */
const Footer = ({ isRunning, ...props }: FooterProps) => {
  const styles = useThemedStyles(createStyles);
  return (
    <View
      {...getA11yHiddenProps(!isRunning)}
      pointerEvents={isRunning ? 'auto' : 'none'}
      style={[styles.footer, isRunning ? null : styles.over]}
    >
      <SleeptimerCoutdown style={styles.countdown} />
      <NewActionSheetButton {...props} type="secondary" buttonStyle={styles.button} />
    </View>
  );
};

const createStyles = createStationStyle(({ theme, calcFS }) => ({
  default: {
    footer: { paddingTop: theme.padding.main, gap: theme.padding.small },
    over: { opacity: 0 },
    countdown: {
      alignSelf: 'center',
      paddingHorizontal: theme.padding.main,
      borderRadius: 20,
      fontSize: calcFS(30),
      ...getTimerColors(theme),
    },
    button: { justifyContent: 'center' },
  },
}));
