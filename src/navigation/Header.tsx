/*
 * Draws a blur or a colour behind a row of left buttons, centred title and right buttons. Both
 * sides report their measured widths into state, and the title's room is worked out from them, so
 * a change in the buttons leads to another render. Scroll offset and collapse progress are
 * animated values read inside animated styles, which change the look without a render. The offset
 * comes from the caller if one is passed, otherwise from the shared scroll signal.
 */
import { type ReactNode, useState } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { skip } from 'rxjs';
import { useIsAccessbilityHidden, useScreenReader } from '@/components/a11y/screenReader';
import { BackgroundBlurView } from '@/components/layout/BackgroundBlurView';
import { useHeaderInsets } from '@/components/layout/headerInsets';
import { selectGeneralScreenTexts } from '@/config/screenSelectors';
import { Animated, interpolate, useAnimatedStyle, useSharedValue } from '@/platform/motion';
import { type SharedValue } from '@/platform/motion/types';
import { ScrollViewContentOffsetY$ } from '@/signals/navigation';
import { useObservableEffect } from '@/signals/useObservable';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useTheme, useThemedStyles } from '@/theme/theme';
import { HeaderLeftBack, HeaderSide, HeaderText } from './HeaderParts';

/**
 * `Header` calls this as a plain function while it renders, so an implementation must not use
 * hooks itself; the elements it returns may.
 */
type HeaderElement = (props: { canGoBack: boolean }) => ReactNode;

export type HeaderProps = {
  options: {
    title?: string;
    /** Shown instead of the title, which names the browser's tab; empty for no text. */
    headerTitle?: string | object;
    headerLeft?: HeaderElement | undefined;
    headerRight?: HeaderElement | undefined;
    headerBackVisible?: boolean;
  };
  /**
   * Only its presence counts: it becomes the `canGoBack` that the header elements receive.
   */
  back?: object;
  navigation: { canGoBack: () => boolean; goBack: () => void; isFocused: () => boolean };
  isBlur?: boolean;
  /** 0: fully shown, 1: collapsed. */
  collapsibleHeaderProgress?: SharedValue<number>;
  scrollViewContentOffsetY?: SharedValue<number>;
  /**
   * Replaces the height of the row only. The blur and the space taken with a screen reader still
   * follow `useHeaderInsets`.
   */
  headerHeight?: number;
  backgroundColor?: string;
  children?: ReactNode;
};

const isIos = Platform.OS === 'ios';

/** A list reports nothing before it is scrolled. */
const scrolls$ = ScrollViewContentOffsetY$.pipe(skip(1));

/**
 * The scroll offset of the page's list as an animated value, so that scrolling doesn't render the
 * header.
 */
const useScrollOffset = (
  navigation: HeaderProps['navigation'],
  start: number,
  own?: SharedValue<number>,
): SharedValue<number> => {
  // Created even when the caller brings its own offset, because hooks can't be called
  // conditionally; it then stays at its start value.
  const offset = useSharedValue(start);
  useObservableEffect(scrolls$, (value) => {
    // The lists of the pages above this one publish here too.
    if (!own && navigation.isFocused()) offset.set(value);
  });
  return own ?? offset;
};

const useBackgroundColor = (given: string | undefined, isBlur: boolean): string => {
  const { colors } = useTheme();
  const isScreenReaderOn = useScreenReader();
  const { hasRoundedBackground } = useAppSelector(selectGeneralScreenTexts);
  const { roundedBackgroundStart, appBackground } = colors;
  // Some stations have no such colour: the page would be visible between the header's words.
  const isRounded = hasRoundedBackground && roundedBackgroundStart !== 'transparent';
  const base = given ?? (isRounded ? roundedBackgroundStart : appBackground);
  // On iOS the blur layer is the background, so even a colour given by the caller gives way to it.
  // With a screen reader on, the colour stays.
  return isBlur && isIos && !isScreenReaderOn ? 'transparent' : base;
};

const FadingBlur = ({ offset, inset }: { offset: SharedValue<number>; inset: number }) => {
  // With an inset of 100 the blur is absent at -101 and complete at -90. The start offset of -100
  // gives 1/11, about 0.09. Clamping keeps the opacity between 0 and 1 for offsets outside that
  // range.
  const style = useAnimatedStyle(() => ({
    opacity: interpolate(offset.get(), [-inset - 1, -inset + 10], [0, 1], 'clamp'),
  }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, style]}>
      <BackgroundBlurView />
    </Animated.View>
  );
};

/** The app's own header above the page, whose content scrolls below it. */
export const Header = (props: HeaderProps) => {
  // The default also covers an explicit undefined, which `CollapsibleHeader` passes when its page
  // sets no `isBlur`.
  const { options, back, navigation, isBlur = true, children } = props;
  const { collapsibleHeaderProgress: collapsed } = props;
  const { headerHeight, headerInset, safeAreaInsets } = useHeaderInsets();
  const isScreenReaderOn = useScreenReader();
  const offset = useScrollOffset(navigation, -headerInset, props.scrollViewContentOffsetY);
  const backgroundColor = useBackgroundColor(props.backgroundColor, isBlur);
  // Both widths are 0 until `HeaderSide` measures its buttons in a layout effect. That effect runs
  // after each render, and it settles because setting an unchanged number causes no further
  // update.
  const [left, setLeft] = useState(0);
  const [right, setRight] = useState(0);
  const { width } = useWindowDimensions();
  const styles = useThemedStyles(createStyles);
  // A width of 390 with a padding of 16 and buttons of 80 and 40 leaves 390 - 32 - 120 = 238 for
  // the title. The lower bound of 0 matters when the buttons need more than the whole row.
  const room = Math.max(0, width - 2 * styles.row.paddingHorizontal - left - right);
  const widest = Math.max(left, right);
  // Only the row fades as the header collapses, not the background. Without a progress value it
  // stays at full opacity.
  const rowStyle = useAnimatedStyle(() => ({ opacity: 1 - (collapsed?.get() ?? 0) }));
  const canGoBack = Boolean(back);
  // An empty `headerTitle` is still a string, so it wins over `title` and no text is drawn. An
  // object or a missing value falls back to `title`.
  const title = typeof options.headerTitle === 'string' ? options.headerTitle : options.title;
  const goBack = (): void => {
    if (navigation.canGoBack()) navigation.goBack();
  };

  return (
    <View
      {...useIsAccessbilityHidden()}
      style={[
        // With a screen reader the header takes its own space, so it is read before the page.
        isScreenReaderOn ? { height: headerInset } : styles.over,
        { backgroundColor, paddingTop: safeAreaInsets.top },
      ]}
    >
      {isBlur && isIos ? <FadingBlur offset={offset} inset={headerInset} /> : null}
      <Animated.View style={[styles.row, { height: props.headerHeight ?? headerHeight }, rowStyle]}>
        <HeaderSide width={left} widest={widest} onWidth={setLeft}>
          {options.headerBackVisible ? <HeaderLeftBack onPress={goBack} /> : null}
          {options.headerLeft?.({ canGoBack })}
        </HeaderSide>
        <View style={[styles.centre, { maxWidth: room }]}>
          {title ? <HeaderText room={room}>{title}</HeaderText> : null}
        </View>
        <HeaderSide isRight width={right} widest={widest} onWidth={setRight}>
          {options.headerRight?.({ canGoBack })}
        </HeaderSide>
      </Animated.View>
      {children}
    </View>
  );
};

/**
 * `Header` reads `row.paddingHorizontal` as a number to work out the title's room, so the padding
 * has to stay numeric and under that key.
 */
const createStyles = createStationStyle(({ theme, isTablet }) => ({
  default: {
    over: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 10 },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      width: '100%',
      // In line with the rows beneath it.
      paddingHorizontal: isTablet ? 2 * theme.padding.main : theme.padding.main,
    },
    centre: { flexGrow: 1, flexShrink: 0, alignItems: 'center' },
  },
}));
