import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentRef, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { type FocusEvent, type LayoutChangeEvent, Platform, StyleSheet, View } from 'react-native';
import { useScreenReader } from '@/components/a11y/screenReader';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { getHeight } from '@/components/layout/drawnSize';
import { FoldStart, showStart } from '@/components/layout/FoldStart';
import {
  Animated,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from '@/platform/motion';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { withOpacity } from '@/theme/withOpacity';
import { CustomTouchableOpacity } from './CustomTouchableOpacity';

const DURATION_MS = 300;

/** A longer text, cut to a few lines until the listener expands it. */
export const FadeAccordion = ({ children }: { children: ReactNode }) => {
  const styles = useThemedStyles(getStyles);
  const isScreenReaderOn = useScreenReader();
  const start = useRef<ComponentRef<typeof View>>(null);
  const content = useRef<ComponentRef<typeof View>>(null);
  const [naturalHeight, setNaturalHeight] = useState(0);
  const [isOpen, setOpen] = useState(false);
  /** 0: open, 1: closed. */
  const closed = useSharedValue(1);
  const { height: closedHeight } = styles.closed;
  const isCut = !isScreenReaderOn && naturalHeight > closedHeight;
  const lowest = isScreenReaderOn ? Math.max(naturalHeight, closedHeight) : closedHeight;

  // Also cuts a text that isn't measured yet: phones change this style only after the first frame.
  const blockStyle = useAnimatedStyle(
    () => ({ maxHeight: interpolate(closed.get(), [0, 1], [naturalHeight, lowest]) }),
    [naturalHeight, lowest],
  );
  const fadeStyle = useAnimatedStyle(() => ({ opacity: closed.get() }));
  // Before the first frame, which would lack the button and then move what follows it.
  useLayoutEffect(() => {
    if (content.current) setNaturalHeight(getHeight(content.current));
  }, []);
  const measure = ({ nativeEvent }: LayoutChangeEvent): void =>
    setNaturalHeight(nativeEvent.layout.height);
  const toggle = (): void => {
    if (isOpen) showStart(start.current);
    closed.set(withTiming(isOpen ? 1 : 0, { duration: DURATION_MS }));
    setOpen(!isOpen);
  };

  /** Opens the text if a key reaches a link inside: the browser would scroll its start away. */
  const openForKeys = ({ target }: FocusEvent): void => {
    const isByKey = (target as unknown as Partial<Element>).matches?.(':focus-visible');
    if (!isByKey || !isCut || isOpen) return;
    toggle();
    // This pushes down the link, or what quick keys have reached since, maybe below the bars.
    setTimeout(
      () => document.querySelector(':focus-visible')?.scrollIntoView({ block: 'nearest' }),
      DURATION_MS,
    );
  };

  return (
    <View style={isCut ? null : styles.whole}>
      <FoldStart ref={start} />
      <Animated.View style={[styles.block, blockStyle]}>
        {/* Always measured, because rotating the device or a new text size changes the height. */}
        <View ref={content} onFocus={openForKeys} onLayout={measure}>
          {children}
        </View>
        {isCut ? (
          <Animated.View style={[styles.fade, fadeStyle]}>
            <LinearGradient
              colors={[styles.clear.color, styles.ground.color]}
              style={StyleSheet.absoluteFill}
            />
          </Animated.View>
        ) : null}
      </Animated.View>
      {isCut ? (
        <CustomTouchableOpacity
          accessibilityLabel={isOpen ? 'Weniger anzeigen' : 'Mehr anzeigen'}
          accessibilityRole="button"
          aria-expanded={isOpen}
          onPress={toggle}
          style={styles.toggle}
        >
          <IconFont name={isOpen ? ICON_FONT.CHEVRON_LIGHT_UP : ICON_FONT.CHEVRON_LIGHT_DOWN} />
        </CustomTouchableOpacity>
      ) : null}
    </View>
  );
};

const getStyles = createStationStyle(({ theme: { colors, padding }, textFactor }) => {
  return {
    default: {
      whole: { marginBottom: padding.xlarge },
      closed: { height: 80 * textFactor },
      // Within "hidden", phones make no text higher than the block, so that a long one seems to fit.
      block: { overflow: Platform.OS === 'web' ? 'hidden' : 'scroll' },
      fade: {
        position: 'absolute',
        left: 0,
        right: 0,
        bottom: 0,
        height: 40 * textFactor,
        pointerEvents: 'none',
      },
      // On an iPhone, a gradient from another transparent colour would look grey.
      clear: { color: withOpacity(colors.appBackground, 0) },
      ground: { color: colors.appBackground },
      toggle: { height: 40, alignItems: 'center', justifyContent: 'center' },
    },
  };
});
