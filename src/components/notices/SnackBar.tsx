/*
 * Draws the current notice as a bar that slides in below the header, in one place even if several
 * snackbars are mounted. Each `SnackBar` follows the shared `Notice$`; while a notice is to be
 * drawn, it enters its number in `DrawnSnackbars$`, and only the highest number renders a
 * `MovingBar`. That one turns the state of the notice into an animated value, and the template
 * turns the value into position and opacity. Because the notice is kept outside the components,
 * another snackbar can take it over in the middle of its time.
 */
import { type ComponentType, memo, useEffect, useState } from 'react';
import { Animated, Easing, Platform, Pressable, View } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { CustomText } from '@/components/text/CustomText';
import { useHeaderInsets } from '@/components/layout/headerInsets';
import { keepFocus } from '@/components/controls/keepFocus';
import { markBox } from '@/components/controls/markChosen';
import { useSingleTap } from '@/components/controls/secondTap';
import { DrawnSnackbars$ } from '@/signals/snackbar';
import { useObservable, useObservableValue } from '@/signals/useObservable';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { followNotices, HIDE_MS, Notice$, pressNotice, SHOW_MS } from './notice';

type SnackBarTemplateProps = {
  title: string;
  /**
   * Only "success" makes a difference here: it adds a check mark and, on one station, another
   * colour.
   */
  intent?: string;
  /** 0: behind the header, 100: in place. */
  animatedValue: Animated.Value;
  onPress: () => void;
  /**
   * While false, the notice lets touches through to the page.
   */
  isVisible: boolean;
  isOverflowHidden: boolean;
  /**
   * Extra distance in addition to the header's inset.
   */
  topMargin?: number;
};

type SnackBarProps = {
  /** Display time of a notice without its own duration. */
  duration: number;
  /** The app's own one lies below every sheet, also below one that was there before. */
  isLowest?: boolean;
  /**
   * Replaces the look only; order and movement stay the same. The default is read on rendering, so
   * `SnackBarTemplate` may be declared further down.
   */
  template?: ComponentType<SnackBarTemplateProps>;
};

/**
 * Shows the newest notice below the header. There is no queue: a newer one takes the place of
 * the one on show.
 */
export const SnackBar = memo(
  ({ duration, isLowest = false, template = SnackBarTemplate }: SnackBarProps) => {
    // Runs in every mounted snackbar, also in one that is covered. The result of `followNotices`
    // serves as the clean-up on unmount or when the duration changes.
    useEffect(() => followNotices(duration), [duration]);
    const isDrawn = useObservableValue(Notice$, (notice) => notice.isDrawn);
    const isOnTop = useIsOnTop(isDrawn, isLowest);
    return isDrawn && isOnTop ? <MovingBar template={template} /> : null;
  },
);
SnackBar.displayName = 'SnackBar';

/**
 * The last number given out. It only grows, so a snackbar mounted later lies above the earlier
 * ones: page 0, first sheet 1, a sheet on top of it 2.
 */
let mounted = 0;

const useIsOnTop = (isDrawn: boolean, isLowest: boolean): boolean => {
  // The initializer keeps the number for the life of the component. The lowest one takes 0 without
  // counting, so there should be just one of it at a time: two would both be on top, and one
  // leaving would remove both entries.
  const [me] = useState(() => (isLowest ? 0 : (mounted += 1)));
  useEffect(() => {
    if (!isDrawn) return undefined;
    DrawnSnackbars$.next([...DrawnSnackbars$.value, me]);
    // Filters the list as it is at that moment, not as it was on entering; otherwise snackbars
    // that came in between would be lost.
    return () => DrawnSnackbars$.next(DrawnSnackbars$.value.filter((other) => other !== me));
  }, [isDrawn, me]);
  // The number is entered in an effect, so the first render is not on top yet. With an empty list
  // `Math.max` gives -Infinity, which matches no snackbar.
  return useObservableValue(DrawnSnackbars$, (all) => Math.max(...all) === me);
};

const MovingBar = ({ template: Template }: Required<Pick<SnackBarProps, 'template'>>) => {
  const { message, isWanted, isVisible } = useObservable(Notice$);
  const isMoving = useAnimations();
  // A notice that another snackbar has shown so far stays where it is.
  const [animatedValue] = useState(() => new Animated.Value(isVisible ? 100 : 0));
  // A new animation on the same value stops the running one and goes on from where that stood, so
  // a notice called back halfway turns round without a jump. Without animations the duration is 0
  // and the bar is in place at once.
  useEffect(() => {
    const duration = isWanted ? SHOW_MS : HIDE_MS;
    Animated.timing(animatedValue, {
      toValue: isWanted ? 100 : 0,
      duration: isMoving ? duration : 0,
      easing: isWanted ? Easing.out(Easing.quad) : Easing.in(Easing.quad),
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  }, [animatedValue, isMoving, isWanted]);
  return (
    <Template
      title={message.title}
      intent={message.intent}
      topMargin={message.topMargin}
      animatedValue={animatedValue}
      isVisible={isVisible}
      isOverflowHidden={isVisible}
      onPress={pressNotice}
    />
  );
};

/** A layer that opens in a browser leaves the notice above it in reach. */
const markNotice: object = { dataSet: { notice: '' } };

/**
 * The container spans the full width, but "box-none" makes only the bar itself take touches, so
 * the page beside it stays usable.
 */
export const SnackBarTemplate = (props: SnackBarTemplateProps) => {
  const {
    title,
    intent,
    animatedValue,
    onPress,
    isVisible,
    isOverflowHidden,
    topMargin = 0,
  } = props;
  const styles = useThemedStyles(snackBarStyles, { intent });
  const { headerInset } = useHeaderInsets();
  // At 50 the bar is 100 points above its place and half transparent; at 0 it is 200 points above
  // and invisible.
  const translateY = animatedValue.interpolate({ inputRange: [0, 100], outputRange: [-200, 0] });
  const opacity = animatedValue.interpolate({ inputRange: [0, 100], outputRange: [0, 1] });
  return (
    <View
      pointerEvents={isVisible ? 'box-none' : 'none'}
      style={[
        styles.container,
        { top: headerInset + topMargin, overflow: isOverflowHidden ? 'visible' : 'hidden' },
      ]}
      {...markNotice}
      testID="snackbar"
    >
      <Animated.View {...markBox} style={[styles.bar, { opacity, transform: [{ translateY }] }]}>
        <Pressable
          {...keepFocus}
          android_ripple={{ color: 'rgba(255, 255, 255, 0.3)' }}
          onPress={useSingleTap(onPress)}
          style={({ pressed }) => [
            styles.press,
            pressed && Platform.OS !== 'android' && styles.pressed,
          ]}
        >
          {/* On some stations the colour of success looks like a warning. */}
          {intent === 'success' ? (
            <IconFont name={ICON_FONT.CHECKMARK} style={styles.text} />
          ) : null}
          <CustomText.Bold style={[styles.text, styles.title]}>{title}</CustomText.Bold>
        </Pressable>
      </Animated.View>
    </View>
  );
};

/**
 * A station's entry names only what differs from `default`: "vivanto" adds a shadow but no
 * background of its own. For "qrx2" the entry is `false` unless the intent is "success", and the
 * usual colour remains.
 */
const snackBarStyles = createStationStyle(
  ({ theme, calcFS, intent }: StyleFactoryParams & { intent?: string }) => {
    const { colors } = theme;
    const black = { color: colors.black };
    return {
      default: {
        container: {
          position: 'absolute',
          left: 0,
          right: 0,
          // Above the introduction too.
          zIndex: 1100,
        },
        bar: { backgroundColor: colors.primaryColor },
        press: {
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'center',
          gap: theme.padding.small,
          paddingVertical: theme.padding.main,
          paddingHorizontal: theme.padding.medium,
        },
        pressed: { opacity: 0.6 },
        text: { color: colors.white, fontSize: calcFS(16) },
        title: { flexShrink: 1, textAlign: 'center' },
      },
      orbela: { bar: { backgroundColor: colors.orbelaLive }, text: black },
      qrx2: { bar: intent === 'success' && { backgroundColor: colors.secondaryColor } },
      qrx3: {
        bar: { backgroundColor: colors.qrx3olivegreen },
        text: { color: colors.foreground },
      },
      qrx4: { bar: { backgroundColor: colors.qrx4Orange }, text: { color: colors.foreground } },
      vivanto: {
        bar: {
          shadowColor: colors.black,
          shadowOffset: { width: 0, height: 5 },
          shadowOpacity: 0.6,
          shadowRadius: 3,
          elevation: 15,
        },
        text: { ...black, textTransform: 'uppercase' },
      },
    };
  },
);
