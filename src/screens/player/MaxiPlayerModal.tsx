import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useScreenReader } from '@/components/a11y/screenReader';
import { getA11yHiddenProps } from '@/components/a11y/utils';
import { BackgroundBlurView } from '@/components/layout/BackgroundBlurView';
import { useDimensions } from '@/components/layout/layout';
import {
  animateMaxiPlayerUp,
  snapMaxiPlayer,
  useMaxiPlayerClose,
} from '@/components/player/maxiPlayerMotion';
import { useModalContext } from '@/components/player/ModalContext';
import {
  Animated,
  interpolate,
  scheduleOnRN,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from '@/platform/motion';
import { useCurrentTrack } from '@/player/hooks';
import { MaxiPlayerModalOpenObservable, ModalForceOpenObservable } from '@/signals/maxiPlayer';
import { useSubject } from '@/signals/useSubject';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { trackPageDisplay } from '@/tracking/screens';
import { TRACKING_SCREEN_NAMES } from '@/tracking/tables';
import { getHeaderSizes } from './headerSizes';
import { MaxiPlayer } from './MaxiPlayer';
import { MaxiPlayerHeader } from './MaxiPlayerHeader';
import { PlayerGround } from './PlayerGround';
import { StreamSelect } from './StreamSelect';
import { useModalFocus } from './modalFocus';

const LIST_MS = 200;

const finishListMotion = (isOpen: boolean): void =>
  trackPageDisplay(
    isOpen ? TRACKING_SCREEN_NAMES.STREAMS_SCREEN : TRACKING_SCREEN_NAMES.MAXIPLAYER_SCREEN,
  );

/** The list of streams over the player; it stays as it was while the player is closed. */
const useStreamList = () => {
  const progress = useSharedValue(0);
  const [isOpen, setOpen] = useState(false);
  /** The list is drawn until it has faded away. */
  const [isDrawn, setDrawn] = useState(false);
  const toggle = (): void => {
    const next = !isOpen;
    const finish = (): void => {
      finishListMotion(next);
      setDrawn(next);
    };
    setOpen(next);
    setDrawn(true);
    progress.set(
      withTiming(next ? 1 : 0, { duration: LIST_MS }, (isFinished) => {
        // Toggled again on its way: only the latest motion says whether the list is still drawn.
        if (isFinished) scheduleOnRN(finish);
      }),
    );
  };
  return { progress, isOpen, isDrawn, toggle };
};

const useMaxiPlayerValue = () => {
  const { modalValueRef } = useModalContext();
  const { height } = useDimensions().windowSize;

  useEffect(() => snapMaxiPlayer(modalValueRef, height), [height, modalValueRef]);

  useEffect(() => {
    const subscription = ModalForceOpenObservable.subscribe((isOpenAskedFor) => {
      if (isOpenAskedFor) animateMaxiPlayerUp(modalValueRef);
    });
    return () => subscription.unsubscribe();
  }, [modalValueRef]);

  return { modalValueRef, height };
};

/** The full player: slides up over every page and back down to the mini player. */
export const MaxiPlayerModal = () => {
  const { modalValueRef, height } = useMaxiPlayerValue();
  const isOpen = useSubject(MaxiPlayerModalOpenObservable);
  const isScreenReaderOn = useScreenReader();
  const streamList = useStreamList();
  const close = useMaxiPlayerClose();
  const root = useRef<ComponentRef<typeof View>>(null);
  const isDrawn = isOpen || !isScreenReaderOn;
  const { currentTrack } = useCurrentTrack();
  const isStreamChoice = !currentTrack?.audioTeaser;
  const isListShown = isOpen && isStreamChoice && streamList.isDrawn;
  const isBodyCovered = isListShown && streamList.isOpen;
  const styles = useThemedStyles(createStyles);

  useModalFocus({
    root,
    isOpen,
    onBack: isBodyCovered ? streamList.toggle : close,
  });

  const place = useAnimatedStyle(() => {
    const miniPlayer = styles.miniPlayer.height;
    const value = modalValueRef.get();
    const way = [0, height - miniPlayer, height];
    return {
      // Some tab bars let what waits behind them shine through.
      opacity: value < height ? 1 : 0,
      transform: [{ translateY: interpolate(value, way, [0, 0, miniPlayer], 'clamp') }],
    };
  });
  const listStyle = useAnimatedStyle(() => ({
    opacity: streamList.progress.get(),
    height: streamList.progress.get() * height,
  }));

  if (!isDrawn) return null;
  return (
    <Animated.View
      ref={root}
      accessibilityViewIsModal
      onAccessibilityEscape={close}
      style={[styles.layer, place]}
      testID="maxi-player"
    >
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
        // Not even keys reach what the list of streams covers.
        {...(Platform.OS === 'web' ? { inert: isBodyCovered } : null)}
        style={[styles.body, isStreamChoice ? styles.belowBothRows : styles.belowFirstRow]}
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
    </Animated.View>
  );
};

const createStyles = createStationStyle(({ theme, insets, isTablet, textFactor }) => {
  const { firstRow, secondRow } = getHeaderSizes(isTablet, textFactor);
  const { main } = theme.padding;
  return {
    default: {
      miniPlayer: { height: theme.layout.miniPlayerHeight },
      layer: { position: 'absolute', bottom: 0, left: 0, width: '100%', height: '100%' },
      body: { flex: 1 },
      belowFirstRow: { paddingTop: insets.top + firstRow + main },
      belowBothRows: { paddingTop: insets.top + firstRow + secondRow + main },
      list: {
        position: 'absolute',
        top: 0,
        left: 0,
        right: 0,
        paddingTop: 130,
        overflow: 'hidden',
      },
      backdrop: {
        ...StyleSheet.absoluteFill,
        backgroundColor: theme.colors.appBackground,
        opacity: Platform.OS === 'ios' ? 0.8 : 1,
      },
      header: { position: 'absolute', top: insets.top, left: 0, right: 0, zIndex: 1 },
    },
  };
});
