import { type ComponentType, memo, useEffect, useRef, useState } from 'react';
import { Animated, Easing, Platform, Pressable, View } from 'react-native';
import { delay, filter, of, skip, switchMap, takeUntil } from 'rxjs';
import { useAnimations } from '@/components/a11y/screenReader';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { CustomText } from '@/components/text/CustomText';
import { useHeaderInsets } from '@/components/layout/headerInsets';
import { keepFocus } from '@/components/controls/keepFocus';
import { markBox } from '@/components/controls/markChosen';
import { useLatestRef } from '@/platform/shared/useLatestRef';
import {
  DrawnSnackbars$,
  SnackbarDismissed$,
  type SnackbarMessage,
  SnackbarObservable,
} from '@/signals/snackbar';
import { useObservableValue } from '@/signals/useObservable';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';

const TAKE_IN_MS = 100;
const SHOW_MS = 300;
const HIDE_MS = 500;

type SnackBarTemplateProps = {
  title: string;
  intent?: string;
  /** 0: behind the header, 100: in place. */
  animatedValue: Animated.Value;
  onPress: () => void;
  isVisible: boolean;
  isOverflowHidden: boolean;
  topMargin?: number;
};

type SnackBarProps = {
  /** Display time of a notice without its own duration. */
  duration: number;
  /** The app's own one lies below every sheet, also below one that opened before it was loaded. */
  isLowest?: boolean;
  template?: ComponentType<SnackBarTemplateProps>;
};

/**
 * Shows the newest notice below the header. There is no queue: a newer one takes the place of
 * the one on show.
 */
export const SnackBar = memo(
  ({ duration, isLowest = false, template: Template = SnackBarTemplate }: SnackBarProps) => {
    const { message, isDrawn, press, ...motion } = useNotice(duration);
    const isOnTop = useIsOnTop(isDrawn, isLowest);
    return isDrawn && isOnTop ? (
      <Template
        {...motion}
        title={message.title}
        intent={message.intent}
        topMargin={message.topMargin}
        onPress={press}
      />
    ) : null;
  },
);
SnackBar.displayName = 'SnackBar';

let mounted = 0;

const useIsOnTop = (isDrawn: boolean, isLowest: boolean): boolean => {
  const [me] = useState(() => (isLowest ? 0 : (mounted += 1)));
  useEffect(() => {
    if (!isDrawn) return undefined;
    DrawnSnackbars$.next([...DrawnSnackbars$.value, me]);
    return () => DrawnSnackbars$.next(DrawnSnackbars$.value.filter((other) => other !== me));
  }, [isDrawn, me]);
  return useObservableValue(DrawnSnackbars$, (all) => Math.max(...all) === me);
};

/** The snackbar's code loads after the first page, so a notice may already be waiting. */
let isFirstOfApp = true;

const useNotice = (defaultDuration: number) => {
  const [message, setMessage] = useState<SnackbarMessage>(SnackbarObservable.value);
  const [isDrawn, setDrawn] = useState(false);
  const [isVisible, setVisible] = useState(false);
  const [animatedValue] = useState(() => new Animated.Value(0));
  const pressHandler = useRef<() => void>(undefined);
  const nextStep = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isMoving = useAnimations();
  const options = useLatestRef({ defaultDuration, isMoving });

  const [{ showAnimation, hideAnimation }] = useState(() => {
    const move = (toValue: number, motionMs: number, onEnd: () => void): void => {
      const duration = options.current.isMoving ? motionMs : 0;
      Animated.timing(animatedValue, {
        toValue,
        duration,
        easing: toValue > 0 ? Easing.out(Easing.quad) : Easing.in(Easing.quad),
        useNativeDriver: Platform.OS !== 'web',
      }).start();
      clearTimeout(nextStep.current);
      // A sheet's snackbar that takes the place of this one also ends its animation, anywhere.
      nextStep.current = setTimeout(() => {
        animatedValue.setValue(toValue);
        onEnd();
      }, duration);
    };
    const hideAnimation = (): void => {
      setVisible(false);
      move(0, HIDE_MS, () => setDrawn(false));
    };
    const showAnimation = (duration: number): void => {
      setDrawn(true);
      move(100, SHOW_MS, () => {
        setVisible(true);
        nextStep.current = setTimeout(hideAnimation, duration);
      });
    };
    return { showAnimation, hideAnimation };
  });

  useEffect(() => {
    // The subject emits its current notice at once, which an earlier snackbar has already shown.
    const notices$ = SnackbarObservable.pipe(
      skip(isFirstOfApp ? 0 : 1),
      filter(({ title }) => Boolean(title)),
    );
    isFirstOfApp = false;
    const subscription = notices$.subscribe((next) => {
      setMessage(next);
      pressHandler.current = next.onPress?.();
    });
    // An Android in the pocket holds the timer, so a notice may no longer hold when it would show.
    const due$ = notices$.pipe(
      switchMap((next) => of(next).pipe(delay(TAKE_IN_MS), takeUntil(SnackbarDismissed$))),
    );
    subscription.add(
      due$.subscribe(({ duration }) => {
        showAnimation(duration || options.current.defaultDuration);
      }),
    );
    subscription.add(SnackbarDismissed$.subscribe(hideAnimation));
    return () => {
      subscription.unsubscribe();
      clearTimeout(nextStep.current);
    };
  }, [showAnimation, hideAnimation, options]);

  const press = (): void => {
    // The snackbars beneath this one hold the same notice.
    SnackbarDismissed$.next();
    pressHandler.current?.();
  };
  return { message, isDrawn, isVisible, isOverflowHidden: isVisible, animatedValue, press };
};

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
  const translateY = animatedValue.interpolate({ inputRange: [0, 100], outputRange: [-200, 0] });
  const opacity = animatedValue.interpolate({ inputRange: [0, 100], outputRange: [0, 1] });
  return (
    <View
      pointerEvents={isVisible ? 'box-none' : 'none'}
      style={[
        styles.container,
        { top: headerInset + topMargin, overflow: isOverflowHidden ? 'visible' : 'hidden' },
      ]}
      testID="snackbar"
    >
      <Animated.View {...markBox} style={[styles.bar, { opacity, transform: [{ translateY }] }]}>
        <Pressable
          {...keepFocus}
          android_ripple={{ color: 'rgba(255, 255, 255, 0.3)' }}
          onPress={onPress}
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
