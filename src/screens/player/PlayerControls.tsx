/*
 * Lays out the seek bar, the play button and the jumps, and carries out those jumps. One hook
 * turns position, length and stream state into a permission and a handler for each jump, and a
 * shared lock lets only one seek run at a time. The component then decides which buttons exist at
 * all, and whether the outer two stand beside the play button or in a row of their own. Buttons
 * that exist but can't be used now stay in place and look inactive.
 */
import { handleError } from '@radio/toolkit';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { ICON_FONT } from '@/components/icons/iconNames';
import { TabBarPlayButton } from '@/components/player/TabBarPlayButton';
import { selectMaxiPlayerScreenA11yTexts } from '@/config/screenSelectors';
import { seekByTime } from '@/player/playing/facade';
import { useCurrentTrack, usePlayerProgress, useTrackState } from '@/player/hooks';
import { MaxiPlayerModalOpenObservable } from '@/signals/maxiPlayer';
import { useObservable } from '@/signals/useObservable';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { useHasPillRow } from './playerSizes';
import { FastForwardButton, LiveButton, PlayerRoundButton, RewindButton } from './PlayerButtons';
import { SeekBar } from './SeekBar';
import { SleeptimerButton } from './sleeptimer/SleeptimerButton';
import { SoundIndicator } from './SoundIndicator';
import { forgetDrag } from './seekbarProgress';

/** Jumps in seconds. */
const SKIP = 15;
/**
 * The pills call this distance "5m", so their texts depend on it.
 */
const LEAP = 300;

/** Only one jump at a time, because the player reports its new position only after the seek. */
const useJumps = () => {
  const { isDelayed } = useTrackState();
  const { isStream, isSeekable } = useCurrentTrack();
  const { position, duration } = usePlayerProgress();
  const [isBusy, setBusy] = useState(false);
  // The state would come too late for a second tap before the next render.
  const isRunning = useRef(false);
  // A length below one second, such as the 0 of an unknown one, allows no jump. A running jump
  // withdraws all four permissions at once.
  const canJump = isSeekable && duration >= 1 && !isBusy;
  const rest = duration - position;

  // At position 100 of 400 seconds, the rest is 300: leaping forward is just allowed, leaping back
  // isn't, and both skips are.
  const canRewind = canJump && position >= LEAP;
  const canSeekBackward = canJump && position >= SKIP;
  // For a stream the delay decides instead of the rest, since there is nothing ahead of the live
  // programme to jump to.
  const canSeekForward = canJump && (isStream ? isDelayed : rest >= SKIP);
  // Streams never leap forward; for a live stream, the live button takes that place.
  const canFastForward = canJump && !isStream && rest >= LEAP;

  // The permission is the one of the render that built the handler, while the ref is read at the
  // tap. So a handler from before the jump is stopped as well.
  const makeJump = (seconds: number, isAllowed: boolean) => (): void => {
    if (isRunning.current || !isAllowed) return;
    isRunning.current = true;
    setBusy(true);
    // Runs only for a jump that is really made, and before its seek starts.
    forgetDrag();
    seekByTime(seconds)
      .catch((error: unknown) => handleError(error, { topic: 'PlayerControls:seekByTime' }))
      .finally(() => {
        // Comes after the `catch`, so a failed seek releases the lock, too. Without that, the
        // buttons would stay blocked until the player is mounted again.
        isRunning.current = false;
        setBusy(false);
      });
  };

  return {
    isBusy,
    canRewind,
    canSeekBackward,
    canSeekForward,
    canFastForward,
    onPressRewind: makeJump(-LEAP, canRewind),
    onPressSkipTimeBackward: makeJump(-SKIP, canSeekBackward),
    onPressSkipTimeForward: makeJump(SKIP, canSeekForward),
    onPressFastForward: makeJump(LEAP, canFastForward),
  };
};

/** In a closed player nobody sees the bars, but they would keep the device busy. */
const Bars = () =>
  useObservable(MaxiPlayerModalOpenObservable) ? <SoundIndicator width={22} height={19} /> : null;

/** Seek bar, jump buttons and play button of the full player. */
export const PlayerControls = ({ hideSeekbar = true }: { hideSeekbar?: boolean }) => {
  const { isPlaying, isLoading, isDelayed } = useTrackState();
  const { isLiveStream, isSeekable } = useCurrentTrack();
  const texts = useAppSelector(selectMaxiPlayerScreenA11yTexts);
  const jumps = useJumps();
  const hasPillRow = useHasPillRow();
  const styles = useThemedStyles(createStyles);
  // The default hides the jumps, so a caller must pass false to get them. The seek bar component
  // below is rendered in either case.
  const hasJumps = !hideSeekbar && isSeekable;
  // Loading counts as live, so the live button is highlighted before the sound starts.
  const isPlayingLive = isLiveStream && (isPlaying || isLoading) && !isDelayed;

  const firstPill = hasJumps ? (
    <RewindButton active={jumps.canRewind} isBusy={jumps.isBusy} onPress={jumps.onPressRewind} />
  ) : null;
  // The live button doesn't depend on the jumps, so it is also there for a live stream that can't
  // be sought in.
  const lastPill = isLiveStream ? (
    <LiveButton highlighted={isPlayingLive} />
  ) : hasJumps ? (
    <FastForwardButton
      active={jumps.canFastForward}
      isBusy={jumps.isBusy}
      onPress={jumps.onPressFastForward}
    />
  ) : null;

  // Places without a button are still rendered, which keeps the play button in the middle. In the
  // separate row, the first pill has a wrapper for the same reason: even empty, it holds the last
  // pill at the right edge.
  return (
    <View style={styles.block}>
      <View style={styles.air} />
      <View>
        <View style={styles.tools}>
          <SleeptimerButton />
          <Bars />
        </View>
        <View style={styles.seekBar}>
          <SeekBar />
        </View>
      </View>
      <View style={styles.narrowAir} />
      <View style={styles.transport}>
        {hasPillRow ? null : <View style={[styles.place, styles.first]}>{firstPill}</View>}
        <View style={styles.place}>
          {hasJumps ? (
            <PlayerRoundButton
              active={jumps.canSeekBackward}
              isBusy={jumps.isBusy}
              onPress={jumps.onPressSkipTimeBackward}
              icon={ICON_FONT.SKIPTIME_BACKWARD}
              accessibilityLabel={texts.skipTimeBackward}
            />
          ) : null}
        </View>
        <View style={[styles.place, styles.middle]}>
          <TabBarPlayButton size={styles.playButton.width} />
        </View>
        <View style={styles.place}>
          {hasJumps ? (
            <PlayerRoundButton
              active={jumps.canSeekForward}
              isBusy={jumps.isBusy}
              onPress={jumps.onPressSkipTimeForward}
              icon={ICON_FONT.SKIPTIME_FORWARD}
              accessibilityLabel={texts.skipTimeForward}
            />
          ) : null}
        </View>
        {hasPillRow ? null : <View style={[styles.place, styles.last]}>{lastPill}</View>}
      </View>
      {hasPillRow && (firstPill || lastPill) ? (
        <View style={styles.pills}>
          <View>{firstPill}</View>
          {lastPill}
        </View>
      ) : null}
      <View style={styles.air} />
    </View>
  );
};

/**
 * The places share the width by their flex values. Five of them add up to 5.2, so of 390 points
 * the middle gets 90 and each other one 75. The play button's style serves only as a number,
 * handed on as its size: on a tablet with a text factor of 1.5 it is 86.
 */
const createStyles = createStationStyle(({ textFactor, isTablet }) => ({
  default: {
    block: { flexGrow: 1, width: '100%', minHeight: isTablet ? 180 : 160 },
    // Takes up the spare height, so that the bar and the buttons stay together.
    air: { flexGrow: 2 },
    narrowAir: { flexGrow: 1 },
    tools: {
      minHeight: 40,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
    },
    // Keeps its height while the bar appears and disappears.
    seekBar: { minHeight: 48, zIndex: 1 },
    transport: { flexDirection: 'row', alignItems: 'center', height: isTablet ? 100 : 80 },
    place: { flex: 1, alignItems: 'center' },
    middle: { flex: 1.2 },
    first: { alignItems: 'flex-start' },
    last: { alignItems: 'flex-end' },
    pills: { flexDirection: 'row', justifyContent: 'space-between', minHeight: 38 },
    playButton: { width: isTablet ? 80 + 12 * (textFactor - 1) : 68 },
  },
}));
