import { type ComponentRef, type ReactNode, useEffect, useRef } from 'react';
import { Platform, type View, type ViewStyle } from 'react-native';
import { merge } from 'rxjs';
import { useScreenReader } from '@/components/a11y/screenReader';
import { useDimensions } from '@/components/layout/layout';
import { snapMaxiPlayer, useMaxiPlayerClose } from '@/components/player/maxiPlayerMotion';
import { useModalContext } from '@/components/player/ModalContext';
import { Animated, interpolate, useAnimatedStyle } from '@/platform/motion';
import { useLayer } from '@/signals/layers';
import { MaxiPlayerModalOpenObservable, MaxiPlayerWantedObservable } from '@/signals/maxiPlayer';
import { RouteObservable } from '@/signals/navigation';
import { isCovered } from '@/signals/pages';
import { useObservableEffect, useObservable } from '@/signals/useObservable';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { useModalFocus } from './modalFocus';

/** Browsers keep drawing and animating what is only transparent. */
const [shown, hidden] = Platform.select<object[]>({
  web: [{ visibility: 'inherit' }, { visibility: 'hidden' }],
  default: [],
});

const steps$ = merge(RouteObservable, MaxiPlayerModalOpenObservable);

type PlayerLayerProps = {
  children: ReactNode;
  /** What a screen reader's escape gesture does, if it doesn't close the player. */
  onEscape?: () => void;
  style?: ViewStyle;
  testID: string;
};

/** The layer that slides up over every page, for the full player and its placeholder. */
export const PlayerLayer = ({ children, onEscape, style, testID }: PlayerLayerProps) => {
  const root = useRef<ComponentRef<typeof View>>(null);
  const { modalValueRef } = useModalContext();
  const { height } = useDimensions().windowSize;
  const isOpen = useObservable(MaxiPlayerModalOpenObservable);
  const isWanted = useObservable(MaxiPlayerWantedObservable);
  // A screen reader must not find the closed player behind the bar.
  const isDrawn = !useScreenReader() || isOpen;
  const close = useMaxiPlayerClose();
  const styles = useThemedStyles(createStyles);

  useEffect(() => snapMaxiPlayer(modalValueRef, height), [height, modalValueRef]);

  useObservableEffect(steps$, () => {
    // Two quick taps can open the player and a page above it; "back" would close the hidden player.
    if (MaxiPlayerWantedObservable.value && isCovered()) close();
  });

  useLayer(isWanted, close);
  useModalFocus({ root, isOpen, isDrawn });

  const place = useAnimatedStyle(() => {
    const miniPlayer = styles.miniPlayer.height;
    const value = modalValueRef.get();
    const way = [0, height - miniPlayer, height];
    return {
      // Some tab bars are transparent, so the closed player behind them would be visible.
      opacity: value < height ? 1 : 0,
      ...(value < height ? shown : hidden),
      transform: [{ translateY: interpolate(value, way, [0, 0, miniPlayer], 'clamp') }],
    };
  });

  return isDrawn ? (
    <Animated.View
      ref={root}
      accessibilityViewIsModal
      onAccessibilityEscape={onEscape ?? close}
      style={[styles.layer, place, style]}
      testID={testID}
    >
      {children}
    </Animated.View>
  ) : null;
};

const createStyles = createStationStyle(({ theme }) => ({
  default: {
    miniPlayer: { height: theme.layout.miniPlayerHeight },
    layer: { position: 'absolute', bottom: 0, left: 0, width: '100%', height: '100%' },
  },
}));
