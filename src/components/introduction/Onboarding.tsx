import { useCallback, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { type ScrollView } from 'react-native';
import { useReadingStart } from '@/components/a11y/screenReader';
import { TapCover } from '@/components/controls/TapCover';
import { useDimensions } from '@/components/layout/layout';
import { getVisibleSlides } from './onboardingSlides';
import { type OnboardingSlideConfig } from '@/config/types';
import { OnboardingTemplate } from './OnboardingTemplate';
import { selectEbboConfig } from '@/config/selectors';
import { useLayer } from '@/signals/layers';
import { OnboardingObservable } from '@/signals/onboarding';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getOnboardingSlides, setOnboardingSlides } from '@/store/slices/globalSettingsSlice';
import { isComputerWindow } from '@/theme/look';
import { trackPageDisplay } from '@/tracking/screens';
import { TRACKING_SCREEN_NAMES } from '@/tracking/tables';

/** Space in the window's width that the card leaves free. */
const CARD_MARGIN = 24;
/** In a computer's window the card is about as wide as its picture. */
const COMPUTER_CARD = 960;
/** Time that the overlay needs to be laid out before its list can be moved or focused. */
const SETTLE_MS = 300;
/** A slide counts as viewed after this time, not when the listener swipes past it. */
const VIEWED_MS = 1000;

/**
 * The introduction above the whole app, shown at the first start and on request. Closing it stores
 * its slides; while any are stored it doesn't open by itself.
 */
export const Onboarding = () => {
  const dispatch = useAppDispatch();
  const configuration = useAppSelector(selectEbboConfig).onboardingConfiguration;
  const seenSlides = useAppSelector(getOnboardingSlides);
  const slides = useMemo(() => getVisibleSlides(configuration), [configuration]);
  const isShown = seenSlides.length === 0 && slides.length > 0;
  const [activeIndex, setActiveIndex] = useState(0);

  useEffect(() => {
    OnboardingObservable.next(isShown);
    return () => OnboardingObservable.next(false);
  }, [isShown]);

  const close = useCallback(() => {
    dispatch(setOnboardingSlides(slides));
    // When opened again, it starts with the first slide.
    setActiveIndex(0);
  }, [dispatch, slides]);

  useLayer(isShown, close);

  const headline = slides[activeIndex]?.headline;
  useEffect(() => {
    if (isShown) trackPageDisplay(TRACKING_SCREEN_NAMES.ONBOARDING_SCREEN, { param1: headline });
  }, [isShown, activeIndex, headline]);

  return (
    <>
      {isShown ? (
        <Overlay
          slides={slides}
          activeIndex={activeIndex}
          onActiveIndex={setActiveIndex}
          onClose={close}
        />
      ) : null}
      <TapCover isOpen={isShown} testID="onboarding" />
    </>
  );
};

type OverlayProps = {
  slides: OnboardingSlideConfig[];
  activeIndex: number;
  onActiveIndex: (index: number) => void;
  onClose: () => void;
};

/** Mounted only while the introduction is shown, so its timers end with it. */
const Overlay = ({ slides, activeIndex, onActiveIndex, onClose }: OverlayProps) => {
  const listRef = useRef<ScrollView>(null);
  const viewedTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const { windowSize, isLandscape } = useDimensions();
  const slideWidth = isComputerWindow(windowSize.width)
    ? COMPUTER_CARD
    : windowSize.width - CARD_MARGIN;

  const goTo = (index: number, animated: boolean): void =>
    listRef.current?.scrollTo({ x: index * slideWidth, animated });

  const returnToSlide = useEffectEvent(() => goTo(activeIndex, false));
  useEffect(() => {
    const timer = setTimeout(() => returnToSlide(), SETTLE_MS);
    return () => clearTimeout(timer);
  }, [isLandscape]);

  useReadingStart(() => listRef.current, { delayMs: SETTLE_MS });

  // A new configuration starts with the first slide again.
  const firstSlides = useRef(slides);
  useEffect(() => {
    if (firstSlides.current !== slides) listRef.current?.scrollTo({ x: 0, animated: false });
    firstSlides.current = slides;
  }, [slides]);

  useEffect(() => () => clearTimeout(viewedTimer.current), []);
  const handleOffset = (x: number): void => {
    clearTimeout(viewedTimer.current);
    const index = Math.round(x / slideWidth);
    viewedTimer.current = setTimeout(() => {
      if (index >= 0 && index < slides.length) onActiveIndex(index);
    }, VIEWED_MS);
  };

  return (
    <OnboardingTemplate
      onboardingScreenData={slides}
      activeIndex={activeIndex}
      slideWidth={slideWidth}
      flatRef={listRef}
      onOffset={handleOffset}
      onSelect={(index) => goTo(index, true)}
      addToViewedOnboarding={onClose}
    />
  );
};
