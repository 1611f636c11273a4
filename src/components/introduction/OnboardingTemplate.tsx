/*
 * Draws the introduction's layer: a card with slides that page sideways, a close button and, if
 * there is more than one slide, a row of dots. It doesn't keep the position itself. Scroll offsets
 * and tapped dots are reported to the parent, which moves the list through flatRef and hands back
 * activeIndex. A dot is therefore filled only once the parent has accepted the new index. On
 * mounting, the layer fades in and hands its refs to the focus hook.
 */
import { type ComponentRef, type Ref, useEffect, useRef, useState } from 'react';
import {
  Animated,
  Platform,
  Pressable,
  type ScrollView,
  TouchableOpacity,
  View,
} from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { markBox } from '@/components/controls/markChosen';
import { Background } from '@/components/layout/Background';
import { SideScroll } from '@/components/layout/SideScroll';
import { CustomText } from '@/components/text/CustomText';
import { useIntroductionFocus } from './introductionFocus';
import { OnboardingSlide } from './OnboardingSlide';
import { type OnboardingSlideConfig } from '@/config/types';
import {
  selectOnboardingScreenA11yTexts,
  selectOnboardingScreenTexts,
} from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { innerFocusRing } from '@/theme/focusRing';
import { createStationStyle, useTheme, useThemedStyles } from '@/theme/theme';

const FADE_MS = 300;

type OnboardingTemplateProps = {
  onboardingScreenData: OnboardingSlideConfig[];
  activeIndex: number;
  /**
   * Used for the card and for each slide, so that one page of the list is exactly one slide. With
   * a width of 350, the third slide begins at offset 700.
   */
  slideWidth: number;
  flatRef: Ref<ScrollView>;
  /**
   * Gets the raw offset in pixels, many times during one swipe, so the receiver has to work out
   * the slide and wait for the movement to end.
   */
  onOffset: (x: number) => void;
  /**
   * Only asks for a slide; the list moves when the parent scrolls it.
   */
  onSelect: (index: number) => void;
  /**
   * Runs when the close button is pressed. Onboarding stores the slides in it, which in turn
   * removes this layer.
   */
  addToViewedOnboarding: () => void;
};

export const OnboardingTemplate = (props: OnboardingTemplateProps) => {
  const { onboardingScreenData: slides, activeIndex, flatRef, addToViewedOnboarding } = props;
  const styles = useThemedStyles(overlayStyles);
  const opacity = useFadeIn();
  // This station's layer is transparent, so the background drawn inside it covers the app. The
  // others dim the app with a half-transparent black instead.
  const hasOwnBackground = useTheme().id === 'vivanto';
  const { closeButton } = useAppSelector(selectOnboardingScreenTexts);
  const { skipOnboarding } = useAppSelector(selectOnboardingScreenA11yTexts);
  const layerRef = useRef<ComponentRef<typeof View>>(null);
  // Passed to the first slide only. React fills refs before layout effects run, so the focus hook
  // already finds the element when it starts.
  const firstTextRef = useRef<ComponentRef<typeof View>>(null);
  useIntroductionFocus(layerRef, firstTextRef);

  return (
    <Animated.View ref={layerRef} style={[styles.layer, { opacity }]} testID="onboarding">
      {hasOwnBackground ? <Background /> : null}
      <View style={[styles.card, { width: props.slideWidth }]}>
        <SideScroll
          ref={flatRef}
          pagingEnabled
          directionalLockEnabled
          bounces={false}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => props.onOffset(nativeEvent.contentOffset.x)}
          style={styles.list}
          // The arrow keys change the slide.
          {...(Platform.OS === 'web' ? { tabIndex: 0 } : null)}
        >
          {slides.map((item, index) => (
            <OnboardingSlide
              key={item.img + index}
              textRef={index === 0 ? firstTextRef : undefined}
              item={item}
              width={props.slideWidth}
              index={index}
              numberOfSlides={slides.length}
            />
          ))}
        </SideScroll>
        <View style={styles.controls}>
          <TouchableOpacity
            {...markBox}
            accessibilityRole="button"
            accessibilityLabel={skipOnboarding}
            onPress={addToViewedOnboarding}
            style={styles.close}
          >
            <CustomText.Bold style={styles.closeLabel}>{closeButton}</CustomText.Bold>
          </TouchableOpacity>
          {slides.length > 1 ? (
            <View {...setNotAccessible()} style={styles.dots}>
              {slides.map(({ img }, index) => (
                <Pressable
                  key={img + index}
                  tabIndex={-1}
                  hitSlop={8}
                  onPress={() => props.onSelect(index)}
                  style={[styles.dot, index === activeIndex && styles.activeDot]}
                  testID="onboarding-dot"
                />
              ))}
            </View>
          ) : null}
        </View>
      </View>
    </Animated.View>
  );
};

/**
 * Returns an opacity that runs from 0 to 1 once after mounting.
 */
const useFadeIn = (): Animated.Value => {
  // Kept in state so that the same value survives each render. A new one per render would start
  // again at 0 and run the effect anew.
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The native driver belongs to phones; in a browser the animation runs in JavaScript.
    const fade = Animated.timing(opacity, {
      toValue: 1,
      duration: FADE_MS,
      useNativeDriver: Platform.OS !== 'web',
    });
    fade.start();
    // Ends the animation if the layer is removed before the fade is over.
    return () => fade.stop();
  }, [opacity]);
  return opacity;
};

/**
 * The layer's padding keeps the card off the system's bars: an inset of 47 and a main padding of 8
 * put its top edge at 71. Dots are 10 wide, and the hitSlop of 8 on each side widens the touch
 * area to 26. Reversing the controls' column places the dots above the button without a second
 * markup.
 */
const overlayStyles = createStationStyle(({ theme, calcFS, insets }) => {
  const { colors, padding, fonts } = theme;
  // Shared by two stations below, so a change here affects both.
  const secondaryClose = {
    close: { backgroundColor: colors.secondaryColor },
    closeLabel: { color: colors.primaryColor },
  };
  return {
    default: {
      layer: {
        position: 'absolute',
        top: 0,
        right: 0,
        bottom: 0,
        left: 0,
        zIndex: 1000,
        alignItems: 'center',
        paddingTop: insets.top + 3 * padding.main,
        paddingBottom: insets.bottom + 3 * padding.main,
        backgroundColor: 'rgba(0, 0, 0, 0.5)',
      },
      card: {
        flex: 1,
        overflow: 'hidden',
        paddingBottom: padding.main,
        borderRadius: theme.border.actionCard,
        backgroundColor: colors.appBackground,
      },
      list: { ...innerFocusRing, flex: 1 },
      controls: { flexDirection: 'column' },
      close: {
        alignSelf: 'center',
        marginVertical: padding.main,
        paddingVertical: padding.main,
        paddingHorizontal: padding.xlarge,
        borderRadius: 50,
        backgroundColor: colors.primaryColor,
      },
      closeLabel: {
        color: colors.foregroundInvert,
        fontSize: calcFS(fonts.sizes.base),
        textAlign: 'center',
      },
      dots: {
        flexDirection: 'row',
        justifyContent: 'center',
        gap: padding.small,
        paddingVertical: padding.small,
      },
      dot: {
        width: 10,
        height: 10,
        borderRadius: 5,
        borderWidth: 1,
        borderColor: colors.primaryColor,
        backgroundColor: colors.white,
      },
      activeDot: { backgroundColor: colors.primaryColor },
    },
    orbela: {
      layer: { backgroundColor: 'rgba(0, 0, 0, 0.8)' },
      close: { backgroundColor: colors.secondaryColor },
    },
    vivanto: {
      layer: { backgroundColor: 'transparent' },
      controls: { flexDirection: 'column-reverse' },
      close: { borderRadius: 0, backgroundColor: colors.white },
      closeLabel: { color: colors.black, textTransform: 'uppercase' },
    },
    qrx2: { close: { marginVertical: 2 * padding.main, backgroundColor: colors.foreground } },
    qrx3: secondaryClose,
    qrx4: secondaryClose,
  };
});
