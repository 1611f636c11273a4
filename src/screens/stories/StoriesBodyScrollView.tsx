/*
 * Compares the height of the visible area with that of the text, and from the two derives whether
 * the text scrolls, the size of the thumb and the range of the fade. The heights are measured in a
 * layout effect when the children change, and again whenever a layout event reports them. The
 * scroll position is kept apart from them in a shared value, which drives the thumb and the fade
 * through animated styles.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentRef, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { getHeight } from '@/components/layout/drawnSize';
import { Animated, interpolate, useAnimatedStyle, useSharedValue } from '@/platform/motion';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { getFadeRange, getScrollBar } from './scrollBar';
import { STORY_CONTROLS_HEIGHT } from './storySizes';

/**
 * A text that scrolls if it is too long, with a thin scroll bar between the text and the buttons.
 */
export const StoriesBodyScrollView = ({ children }: { children: ReactNode }) => {
  const styles = useThemedStyles(getStyles);
  // Both heights are zero until measured, which keeps scrolling, fade and bar switched off.
  const [view, setView] = useState(0);
  const [content, setContent] = useState(0);
  const viewRef = useRef<ScrollView>(null);
  const contentRef = useRef<ComponentRef<typeof View>>(null);
  // Before the first frame of a text that unfolds, which would be bright down to its lower edge.
  useLayoutEffect(() => {
    if (!viewRef.current || !contentRef.current) return;
    // State set in a layout effect is rendered again before the screen is painted. The cast is
    // needed because getHeight is given a View's ref here, not a ScrollView's.
    setView(getHeight(viewRef.current as unknown as ComponentRef<typeof View>));
    setContent(getHeight(contentRef.current));
  }, [children]);
  const offset = useSharedValue(0);
  // The text may be up to one unit taller than its area without scrolling: with a view of 300, a
  // content of 301 stays still and 302 scrolls.
  const canScroll = view > 0 && content > view + 1;
  // Read from the style that places the bar, so a change of its distances there also reaches the
  // calculation of the track.
  const heightReducer = styles.bar.top + styles.bar.bottom;
  const { track, thumb, multiplier } = getScrollBar({ view, content, heightReducer });
  const fadeRange = getFadeRange({ view, content });

  // The multiplier converts scrolled distance into thumb travel: at 0.25, scrolling by 200 moves
  // the thumb by 50.
  const thumbStyle = useAnimatedStyle(
    () => ({ transform: [{ translateY: offset.get() * multiplier }] }),
    [multiplier],
  );
  // Fully visible at the start of the range and gone at its end. Clamping keeps the opacity within
  // 0 and 1 when the offset leaves the range, as when a list bounces.
  const fadeStyle = useAnimatedStyle(
    () => ({ opacity: interpolate(offset.get(), fadeRange, [1, 0], 'clamp') }),
    [fadeRange],
  );

  // The fade and the bar follow the scroll view, so they are drawn over the text, and both let
  // touches through to it. If the track has no length, the bar is left out but the fade stays.
  return (
    <View style={styles.box}>
      <ScrollView
        ref={viewRef}
        scrollEnabled={canScroll}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onLayout={({ nativeEvent }) => setView(nativeEvent.layout.height)}
        onScroll={({ nativeEvent }) => offset.set(nativeEvent.contentOffset.y)}
        style={[styles.scroller, canScroll ? styles.scrolling : null]}
        testID="story-text"
      >
        <View
          ref={contentRef}
          onLayout={({ nativeEvent }) => setContent(nativeEvent.layout.height)}
          style={styles.content}
        >
          {children}
        </View>
      </ScrollView>
      {canScroll ? (
        <>
          <Animated.View style={[styles.fade, fadeStyle]}>
            <LinearGradient colors={['#00000000', '#000000E6']} style={StyleSheet.absoluteFill} />
          </Animated.View>
          {track > 0 ? (
            <View style={styles.bar}>
              <Animated.View style={[styles.thumb, { height: thumb }, thumbStyle]} />
            </View>
          ) : null}
        </>
      ) : null}
    </View>
  );
};

const getStyles = createStationStyle(({ theme: { padding }, insets, isTablet }) => {
  // Serves as the space below the text and as the bar's lower distance, so the two end at the same
  // height. With a padding of 8 and an inset of 34 it is 42 on a phone and 8 on a tablet.
  const bottom = padding.main + (isTablet ? 0 : insets.bottom);
  return {
    default: {
      box: { flexShrink: 1 },
      scroller: {
        flexGrow: 0,
        // In a layer of its own, Safari may not draw the text of a slide that was hidden at first.
        ...Platform.select<object>({ web: { transform: 'none' }, default: {} }),
      },
      scrolling: Platform.select<object>({ web: { touchAction: 'pan-y' }, default: {} }),
      content: { paddingBottom: bottom },
      fade: {
        position: 'absolute',
        left: 0,
        right: 0,
        bottom: 0,
        height: 100,
        pointerEvents: 'none',
      },
      bar: {
        position: 'absolute',
        top: STORY_CONTROLS_HEIGHT / 2 + 2 * padding.main,
        bottom,
        right: 28,
        width: 3,
        borderRadius: 3,
        overflow: 'hidden',
        backgroundColor: '#FFFFFF66',
        pointerEvents: 'none',
      },
      thumb: { width: 3, borderRadius: 3, backgroundColor: 'white' },
    },
  };
});
