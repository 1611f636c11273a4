import { type ReactNode, useState } from 'react';
import { type PanResponderInstance, Platform, Pressable, View } from 'react-native';
import { useScreenReader } from '@/components/a11y/screenReader';
import { getA11yHiddenProps, setNotAccessible } from '@/components/a11y/utils';
import { useDimensions } from '@/components/layout/layout';
import { animateMaxiPlayerUp } from '@/components/player/maxiPlayerMotion';
import { useModalContext } from '@/components/player/ModalContext';
import { markBox } from '@/components/controls/markChosen';
import { selectGeneralScreenA11yTexts } from '@/config/screenSelectors';
import { Animated, interpolate, useAnimatedStyle } from '@/platform/motion';
import { useCurrentTrack, useTrackIsPlaying } from '@/player/hooks';
import { MaxiPlayerModalOpenObservable } from '@/signals/maxiPlayer';
import { useObservable } from '@/signals/useObservable';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { dragArea, pressWithoutPointer } from './browserDrag';
import { CastButton, useOutput } from './cast/CastButton';
import { miniPlayerPanResponder, usePanResponder } from './maxiPlayerDrag';
import { MaxiPlayerImages } from './MaxiPlayerImages';
import { MetaContainer } from './MetaContainer';
import { MiniPlayerLivePill } from './MiniPlayerLivePill';
import { ProgressBar } from './ProgressBar';

/** The bar above the tab bar: shows the current track, and opens the full player. */
export const MiniPlayer = () => {
  const [isAnimating, setAnimating] = useState(false);
  const panResponder = usePanResponder(miniPlayerPanResponder, setAnimating);
  return (
    <MiniPlayerContainer>
      <MiniPlayerTemplate panResponder={panResponder} isAnimating={isAnimating} />
    </MiniPlayerContainer>
  );
};

/**
 * Lies above the open player's header, so it must let touches through. Set `pointerEvents` only on
 * this view: in a browser an inner "box-none" would catch touches again.
 */
const MiniPlayerContainer = ({ children }: { children: ReactNode }) => {
  const isOpen = useObservable(MaxiPlayerModalOpenObservable);
  const styles = useThemedStyles(createStyles);
  return (
    <View
      style={styles.container}
      pointerEvents={isOpen ? 'none' : 'box-none'}
      // In a browser the open player keeps the focus to itself.
      {...(Platform.OS === 'web' ? null : getA11yHiddenProps(isOpen))}
    >
      {children}
    </View>
  );
};

const useOpenPlayer = () => {
  const { modalValueRef } = useModalContext();
  const { openAudioPlayer } = useAppSelector(selectGeneralScreenA11yTexts);
  return { label: openAudioPlayer, open: () => animateMaxiPlayerUp(modalValueRef) };
};

/** On Android a screen reader can't drag, so for it the whole bar is one button. */
const TouchContainer = ({ children }: { children: ReactNode }) => {
  const isScreenReaderOn = useScreenReader();
  const { label, open } = useOpenPlayer();
  const styles = useThemedStyles(createStyles);
  if (Platform.OS !== 'android') return <View style={styles.touch}>{children}</View>;
  return (
    <Pressable
      accessible
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={!isScreenReaderOn}
      onPress={open}
      style={styles.touch}
    >
      {children}
    </Pressable>
  );
};

/** In a browser the drag area itself is the button, for keyboards and screen readers. */
const useBrowserButton = (): object | null => {
  const { label, open } = useOpenPlayer();
  return Platform.OS === 'web'
    ? { role: 'button', tabIndex: 0, 'aria-label': label, ...pressWithoutPointer(open) }
    : null;
};

/** In a lower window, like that of a page zoomed to 400 %, the bar would hide what one reads. */
const LOW_WINDOW = 300;

type TemplateProps = { panResponder: PanResponderInstance; isAnimating: boolean };

const MiniPlayerTemplate = ({ panResponder, isAnimating }: TemplateProps) => {
  const { modalValueRef } = useModalContext();
  const { height } = useDimensions().windowSize;
  const isLow = height < LOW_WINDOW;
  const { isStream } = useCurrentTrack();
  const isPlaying = useTrackIsPlaying();
  const { isConnected } = useOutput();
  const styles = useThemedStyles(createStyles);
  const browserButton = useBrowserButton();

  const motion = useAnimatedStyle(() => {
    const value = modalValueRef.get();
    const start = Math.max(0, height - 300);
    return {
      opacity: interpolate(value, [start, start + 100], [0, 1], 'clamp'),
      transform: [{ scale: interpolate(value, [0.9 * height, height], [1, 0.97], 'clamp') }],
    };
  });

  return (
    <Animated.View style={[styles.bar, isLow ? styles.corner : null, motion]}>
      <TouchContainer>
        <View {...markBox} style={[styles.card, isAnimating ? null : styles.shadow]} />
        <View style={styles.top} {...(Platform.OS === 'android' ? setNotAccessible() : null)}>
          <View
            {...panResponder.panHandlers}
            {...browserButton}
            style={styles.dragArea}
            testID="mini-player"
          >
            <MaxiPlayerImages maxHeight={42} cornerRadius={4} />
            <MetaContainer isMiniPlayer />
          </View>
          {/* Outside the window, buttons would take the focus unseen. */}
          {isLow ? null : <MiniPlayerLivePill />}
          {isConnected && !isLow ? <CastButton /> : null}
        </View>
        <ProgressBar disabled={isStream && !isPlaying} />
      </TouchContainer>
    </Animated.View>
  );
};

const edge = { borderWidth: 1, borderBottomWidth: 0 } as const;

const createStyles = createStationStyle(({ theme, isLandscape }) => {
  const { colors, layout } = theme;
  const shadow = {
    shadowColor: 'black',
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.3,
    shadowRadius: 5,
    elevation: 5,
  };
  return {
    default: {
      container: { zIndex: 1, width: '100%', alignItems: 'center' },
      bar: {
        width: isLandscape ? '60%' : '100%',
        maxWidth: layout.maxContentWidth,
        height: layout.miniPlayerHeight,
        // The closed bar is scaled down, but stays attached to the tab bar.
        transformOrigin: 'bottom',
      },
      // Only the picture is inside the window.
      corner: { alignSelf: 'flex-start', left: '100%', marginLeft: -58 },
      touch: {
        flex: 1,
        padding: 5,
      },
      card: {
        position: 'absolute',
        top: 0,
        right: 0,
        bottom: 0,
        left: 0,
        borderTopLeftRadius: 5,
        borderTopRightRadius: 5,
        backgroundColor: colors.white,
      },
      shadow: {},
      top: {
        height: 48,
        flexDirection: 'row',
        alignItems: 'center',
        gap: theme.padding.small,
        paddingBottom: 6,
      },
      dragArea: {
        flex: 1,
        flexDirection: 'row',
        alignItems: 'center',
        gap: theme.padding.main,
        ...dragArea,
      },
    },
    // As light as the page: without an edge, cards and texts would end in mid-air above it.
    devazevu: { card: { ...edge, borderColor: colors.teaserSeparator } },
    // As dark as cards: without an edge, it would melt into a card behind it.
    orbela: { card: { ...edge, borderColor: colors.appBackground } },
    qrx2: { card: { backgroundColor: colors.brightWhite }, shadow },
    qrx3: { card: { backgroundColor: colors.foregroundInvert }, shadow },
    qrx4: { card: { backgroundColor: colors.background }, shadow },
    qrx5: { shadow },
    vivanto: {
      card: { ...edge, borderColor: colors.appBackground, backgroundColor: colors.background },
    },
  };
});
