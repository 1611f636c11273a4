/*
 * Puts the full player together: the ground, the header, the scrolled body and, for tracks without
 * an audio teaser, a list of streams that unfolds over the body. One toggle function serves the
 * picker in the header, the list's own close button, the Escape key and the layer. It changes the
 * state at once and starts an animation, whose end unmounts the list after closing and reports the
 * page now visible. The shared progress value drives the list and the header's chevron together.
 */
import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { getA11yHiddenProps } from '@/components/a11y/utils';
import { BackgroundBlurView } from '@/components/layout/BackgroundBlurView';
import { useDimensions } from '@/components/layout/layout';
import {
  Animated,
  scheduleOnRN,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from '@/platform/motion';
import { useCurrentTrack } from '@/player/hooks';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { useLayer } from '@/signals/layers';
import { MaxiPlayerModalOpenObservable, MaxiPlayerWantedObservable } from '@/signals/maxiPlayer';
import { useObservable } from '@/signals/useObservable';
import { trackPageDisplay } from '@/tracking/screens';
import { TRACKING_SCREEN_NAMES } from '@/tracking/tables';
import { useHeaderSizes } from './playerSizes';
import { MaxiPlayer } from './MaxiPlayer';
import { MaxiPlayerHeader } from './MaxiPlayerHeader';
import { PlayerGround } from './PlayerGround';
import { PlayerLayer } from './PlayerLayer';
import { StreamSelect } from './StreamSelect';

const LIST_MS = 200;

const { MAXIPLAYER_SCREEN, STREAMS_SCREEN } = TRACKING_SCREEN_NAMES;

/** The list of streams above the player; it keeps its state while the player is closed. */
const useStreamList = () => {
  const progress = useSharedValue(0);
  const [isOpen, setOpen] = useState(false);
  /** The list stays mounted until it has faded out. */
  const [isDrawn, setDrawn] = useState(false);
  const toggle = (): void => {
    // Kept for the whole animation, so that finish reports and draws the state which this very
    // press aimed at.
    const next = !isOpen;
    const finish = (): void => {
      trackPageDisplay(next ? STREAMS_SCREEN : MAXIPLAYER_SCREEN);
      setDrawn(next);
    };
    // Open changes at once in both directions, but drawn becomes false only in finish. A second
    // press after 100 of the 200 ms cancels the first animation, whose callback then gets false;
    // only the second one runs finish, so one page display is tracked and not two.
    setOpen(next);
    setDrawn(true);
    progress.set(
      withTiming(next ? 1 : 0, { duration: LIST_MS }, (isFinished) => {
        // After a toggle during an animation, only the latest one may unmount the list.
        if (isFinished) scheduleOnRN(finish);
      }),
    );
  };
  return { progress, isOpen, isDrawn, toggle };
};

/** The full player: slides up over every page and back down to the mini player. */
export const MaxiPlayerModal = () => {
  const isOpen = useObservable(MaxiPlayerModalOpenObservable);
  const isWanted = useObservable(MaxiPlayerWantedObservable);
  const { height } = useDimensions().windowSize;
  const streamList = useStreamList();
  const { currentTrack } = useCurrentTrack();
  const isStreamChoice = !currentTrack?.audioTeaser;
  // Closing the player or changing to a track with a teaser only hides the list. Its state and
  // progress stay, so an open list is there again when both conditions return.
  const isListShown = isOpen && isStreamChoice && streamList.isDrawn;
  // False from the moment the list starts to close, so the body can be used again while the list
  // still fades.
  const isBodyCovered = isListShown && streamList.isOpen;
  const { headerHeight } = useHeaderSizes();
  const styles = useThemedStyles(createStyles, { headerHeight });

  // Toggle can only close here, because a covered body implies that the list is open. The same
  // holds for onEscape below.
  useLayer(isWanted && isBodyCovered, streamList.toggle);

  // In a window 800 high, progress 0.5 gives a half-transparent list of 400; what is longer is cut
  // off by its hidden overflow.
  const listStyle = useAnimatedStyle(() => ({
    opacity: streamList.progress.get(),
    height: streamList.progress.get() * height,
  }));

  return (
    <PlayerLayer onEscape={isBodyCovered ? streamList.toggle : undefined} testID="maxi-player">
      <PlayerGround isOpen={isOpen} />
      <View style={styles.header} pointerEvents="box-none">
        <MaxiPlayerHeader
          hasStreamPicker={isStreamChoice}
          isStreamListOpen={streamList.isOpen}
          streamListProgress={streamList.progress}
          onPressPicker={streamList.toggle}
        />
      </View>
      <View
        {...getA11yHiddenProps(isBodyCovered)}
        // The keyboard must not reach what the list of streams covers.
        {...(Platform.OS === 'web' ? { inert: isBodyCovered } : null)}
        style={styles.body}
      >
        <MaxiPlayer shouldLoadBelowBreak={isOpen} />
      </View>
      {isListShown ? (
        <Animated.View style={[styles.list, listStyle]}>
          <View style={styles.backdrop} />
          {Platform.OS === 'ios' ? <BackgroundBlurView /> : null}
          <StreamSelect onPressClose={streamList.toggle} />
        </Animated.View>
      ) : null}
    </PlayerLayer>
  );
};

/** From the header's lower edge to the list of streams. */
const LIST_GAP = 55;

/**
 * The header is positioned absolutely and takes no room, so the body has to leave it free with its
 * own padding. The header's zIndex keeps the picker within reach above the list, which starts at
 * the top edge and is drawn later.
 */
const createStyles = createStationStyle(
  ({ theme, insets, headerHeight }: StyleFactoryParams & { headerHeight: number }) => ({
    default: {
      body: { flex: 1, paddingTop: insets.top + headerHeight + theme.padding.main },
      list: {
        position: 'absolute',
        top: 0,
        left: 0,
        right: 0,
        paddingTop: headerHeight + LIST_GAP,
        overflow: 'hidden',
      },
      backdrop: {
        ...StyleSheet.absoluteFill,
        backgroundColor: theme.colors.appBackground,
        opacity: Platform.OS === 'ios' ? 0.8 : 1,
      },
      header: { position: 'absolute', top: insets.top, left: 0, right: 0, zIndex: 1 },
    },
  }),
);
