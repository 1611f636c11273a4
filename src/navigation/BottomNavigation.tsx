import { type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useScreenReader } from '@/components/a11y/screenReader';
import { useDimensions, useKeyboard } from '@/components/layout/layout';
import { animateMaxiPlayerDown, animateMaxiPlayerUp } from '@/components/player/maxiPlayerMotion';
import { useModalContext } from '@/components/player/ModalContext';
import { keyboard } from '@/platform/keyboard';
import { Animated, interpolate, useAnimatedStyle } from '@/platform/motion';
import { isLayerOpen } from '@/signals/layers';
import {
  MaxiPlayerModalOpenObservable,
  MaxiPlayerWantedObservable,
  ModalForceCloseObservable,
  ModalForceOpenObservable,
} from '@/signals/maxiPlayer';
import { RouteObservable } from '@/signals/navigation';
import { useObservable, useObservableEffect, useObservableValue } from '@/signals/useObservable';
import { useTheme } from '@/theme/theme';
import { useScreenTable } from './screenTable';
import { NewTabBar } from './TabBar';

type CurrentRoute = typeof RouteObservable.value;

const hidesMiniPlayer = (route: CurrentRoute): boolean =>
  route?.name === 'QuasslMessenger' ||
  Boolean((route?.params as { hideMiniPlayer?: boolean } | undefined)?.hideMiniPlayer);

/**
 * Mini player, tab bar and full player in one layer as high as the window. An animated value sets
 * its position, so dragging causes no render.
 */
export const BottomNavigation = (props: BottomTabBarProps) => {
  const { modalValueRef } = useModalContext();
  const { height } = useDimensions().windowSize;
  const { bottom } = useSafeAreaInsets();
  const { layout } = useTheme();
  const { MiniPlayer, MaxiPlayerModal } = useScreenTable();
  const isKeyboardVisible = useKeyboard().visible;
  const isMaxiPlayerOpen = useObservable(MaxiPlayerModalOpenObservable);
  const isMaxiPlayerWanted = useObservable(MaxiPlayerWantedObservable);
  const isScreenReaderOn = useScreenReader();
  const isMiniPlayerHidden = useObservableValue(RouteObservable, hidesMiniPlayer);

  // Not in the player itself, which isn't there while somebody types.
  useObservableEffect(ModalForceOpenObservable, (isOpenAskedFor) => {
    if (!isOpenAskedFor || isLayerOpen()) return;
    if (isKeyboardVisible) keyboard.dismiss();
    animateMaxiPlayerUp(modalValueRef);
  });
  useObservableEffect(ModalForceCloseObservable, () =>
    animateMaxiPlayerDown(modalValueRef, height),
  );

  // The way back can lead from the open player to a page that has no room for it.
  useEffect(() => {
    if (isMiniPlayerHidden && isMaxiPlayerWanted) animateMaxiPlayerDown(modalValueRef, height);
  }, [height, isMaxiPlayerWanted, isMiniPlayerHidden, modalValueRef]);

  const barsHeight = bottom + layout.mainTabBarHeight;
  const closedShift = height - barsHeight - layout.miniPlayerHeight;
  const containerStyle = useAnimatedStyle(() => ({
    transform: [
      {
        translateY: isMiniPlayerHidden
          ? closedShift
          : interpolate(modalValueRef.get(), [0, height], [0, closedShift], 'clamp'),
      },
    ],
  }));
  const tabBarStyle = useAnimatedStyle(() => ({
    transform: [
      { translateY: interpolate(modalValueRef.get(), [0, height], [height, 0], 'clamp') },
    ],
  }));

  return (
    <Animated.View
      // A browser lets clicks through the player until it is open: the second one of a double click
      // would press what lies below.
      pointerEvents={isMaxiPlayerWanted ? 'auto' : 'box-none'}
      style={[
        styles.container,
        isScreenReaderOn && isMaxiPlayerOpen ? styles.inLayout : styles.floating,
        { height },
        isKeyboardVisible ? styles.away : null,
        containerStyle,
      ]}
    >
      {isMiniPlayerHidden ? (
        // Its place stays, so that the bars needn't move when it returns. A phone moves them only after it
        // has drawn the mini player, which would lie on the tabs and take the second tap of a double tap.
        <View pointerEvents="none" style={{ height: layout.miniPlayerHeight }} />
      ) : isKeyboardVisible ? null : (
        <MiniPlayer />
      )}
      {/* Kept while somebody types: a new tab bar would begin without its mark for new messages. */}
      <NewTabBar {...props} style={tabBarStyle} />
      {isKeyboardVisible ? null : <MaxiPlayerModal />}
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  container: { width: '100%', zIndex: 100 },
  floating: { position: 'absolute', bottom: 0, left: 0, right: 0 },
  inLayout: { position: 'relative' },
  away: { display: 'none' },
});
