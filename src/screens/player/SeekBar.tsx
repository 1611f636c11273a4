/*
 * Joins the slider, the bubble above it and the time below it into the full player's seek bar. The
 * state and the sliding handlers come from useSeekBar; Slider reports a start, then values, and
 * ends with either a completion or a cancel. Streams show their own time text below the line,
 * audios the time heard and left. What is spoken is chosen here too, as Slider only passes on its
 * label and valueText.
 */
import { View } from 'react-native';
import { CustomText } from '@/components/text/CustomText';
import { setNotAccessible } from '@/components/a11y/utils';
import { placeholderTranslator } from '@/config/placeholders';
import {
  selectMaxiPlayerScreenA11yTexts,
  selectMaxiPlayerScreenTexts,
} from '@/config/screenSelectors';
import { Animated, FadeIn, FadeOut } from '@/platform/motion';
import { useAppSelector } from '@/store/hooks';
import { getTextColorOn } from '@/theme/contrast';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { withOpacity } from '@/theme/withOpacity';
import { PlayerTime } from './PlayerTime';
import { getBubbleText } from './seekFraction';
import { Slider } from './Slider';
import { useSeekBar } from './useSeekBar';

const FADE_MS = 300;
/** Seconds per key press. */
const KEY_STEP = 15;

/** Shows the current position, and lets the listener change it. */
export const SeekBar = () => {
  const bar = useSeekBar();
  const styles = useThemedStyles(createStyles);
  const { positionRead } = useAppSelector(selectMaxiPlayerScreenA11yTexts);
  const { liveStreamPillLive } = useAppSelector(selectMaxiPlayerScreenTexts);
  // Slider's touch area is 30 high, which puts the middle of its line at 15. The placeholder's
  // margin of 13 plus half of its height of 4 gives 15 as well, so the line doesn't jump when the
  // slider replaces it.
  if (!bar.isShown) return <View style={styles.empty} />;

  // The value is a fraction of the duration, so the text needs both. An audio's slider speaks the
  // same text that the bubble shows.
  const bubbleText = getBubbleText(bar.value, bar.duration);
  // The key step must be a fraction as well: in an audio of 600 seconds, 15 seconds are 0.025. A
  // stream without a time text falls back to the live label, so that its slider still has a value
  // to speak.
  return (
    <View>
      {bar.isBubbleVisible ? (
        <Animated.View
          {...setNotAccessible()}
          entering={FadeIn.duration(FADE_MS)}
          exiting={FadeOut.duration(FADE_MS)}
          pointerEvents="none"
          style={styles.bubbleRail}
        >
          <View style={[styles.bubblePlace, { left: `${bar.value * 100}%` }]}>
            <View style={styles.bubble}>
              <CustomText.Plain style={styles.bubbleText}>{bubbleText}</CustomText.Plain>
            </View>
          </View>
        </Animated.View>
      ) : null}
      <Slider
        value={bar.value}
        disabled={bar.isDisabled}
        step={KEY_STEP / bar.duration}
        label={bar.isStream ? liveStreamPillLive : placeholderTranslator(positionRead, {}).trim()}
        valueText={bar.isStream ? bar.streamTime || liveStreamPillLive : bubbleText}
        colors={{ played: styles.played.backgroundColor, rest: styles.rest.backgroundColor }}
        onSlidingStart={bar.handleSlidingStart}
        onValueChange={bar.handleValueChange}
        onSlidingComplete={bar.handleSlidingComplete}
        onSlidingCancel={bar.handleSlidingCancel}
      />
      {bar.isStream ? (
        <CustomText.Plain style={styles.streamTime} testID="stream-time">
          {bar.streamTime}
        </CustomText.Plain>
      ) : (
        <PlayerTime />
      )}
    </View>
  );
};

/**
 * The component reads the backgroundColor of played and rest and hands it to Slider as a plain
 * colour, so an entry that changes them must use that key.
 */
const createStyles = createStationStyle(({ theme, calcFS, textFactor }) => {
  const { colors } = theme;
  const bubbleWidths: Partial<Record<number, number>> = { 1.5: 90, 2: 104 };
  // Only the exact factors 1.5 and 2 widen the bubble for larger text; any other factor gets 70.
  const width = bubbleWidths[textFactor] ?? 70;
  const faded = { backgroundColor: withOpacity(colors.foreground, 0.4) };
  // The bubble's place has no width and centres its child, so the middle of the bubble, not its
  // left edge, stands at the percentage.
  return {
    default: {
      // In the same place as the slider's line.
      empty: { height: 4, marginTop: 13, borderWidth: 0.5, borderRadius: 2, borderColor: 'grey' },
      bubbleRail: { position: 'absolute', top: -32, left: 10, right: 20, height: 32, zIndex: 1 },
      bubblePlace: { position: 'absolute', width: 0, alignItems: 'center' },
      bubble: {
        width,
        height: calcFS(24),
        alignItems: 'center',
        justifyContent: 'center',
        borderWidth: 1,
        borderColor: colors.greyLight,
        borderRadius: 4,
        backgroundColor: colors.white,
      },
      bubbleText: { color: getTextColorOn(colors.white, colors), fontSize: calcFS(14) },
      played: { backgroundColor: colors.primaryColor },
      rest: { backgroundColor: colors.scrubbarTrack },
      streamTime: { color: colors.mainText, fontSize: calcFS(14) },
    },
    orbela: { empty: { borderColor: colors.foreground }, rest: faded },
    vivanto: { empty: { borderColor: colors.foreground }, rest: faded },
  };
});
