import { useIsFocused } from '@react-navigation/native';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { Platform, type View } from 'react-native';
import { type StorySlide } from '@/api/storySlides';
import { useScreenReader } from '@/components/a11y/screenReader';
import { accessibility } from '@/platform/accessibility';
import { forgetWindows, SystemWindows$ } from '@/platform/shared/systemWindows';
import { useAppStateEffect } from '@/signals/deviceEvents';
import { OpenLayers$ } from '@/signals/layers';
import { useObservable, useObservableValue } from '@/signals/useObservable';
import { LoadingForm$ } from '@/teasers/actions/openMessengerForm';
import { getSlideDuration, PICTURE_MS } from './slideDuration';
import { getSlideText } from './slideLabel';
import { useKeyFocus } from './useKeyFocus';
import { useStoryTimer } from './useStoryTimer';

/** Moves through a story: automatically as time passes, or when the listener taps. */
export const useStory = (slides: readonly StorySlide[], close: () => void) => {
  const isManual = useScreenReader();
  const isFocused = useIsFocused();
  const isAppActive = useAppStateEffect({}) === 'active';
  const [activeItemIndex, setActiveItemIndex] = useState(0);
  const area = useRef<ComponentRef<typeof View>>(null);
  const isKeyFocused = useKeyFocus({ area, index: activeItemIndex });
  /** Undefined until the listener decides. Who looks round with the keyboard needs time. */
  const [isHalted, setHalted] = useState<boolean>();
  const isPaused = isHalted ?? isKeyFocused;
  const [isBodyExpanded, setBodyExpanded] = useState(false);
  // On iPhones a story lies above the app's own layers.
  const isBelowLayer = useObservable(OpenLayers$) > 0 && Platform.OS !== 'ios';
  const isBelowWindow = useObservable(SystemWindows$).length > 0;
  // The slide's form opens only if the story is still there when it has loaded. A form that was
  // pressed before the story doesn't count.
  const [earlierForm] = useState(LoadingForm$.value);
  const isFormLoading = useObservableValue(
    LoadingForm$,
    (press) => Boolean(press) && press !== earlierForm,
  );
  const isAway = isBelowLayer || isBelowWindow || isFormLoading;
  const slide = slides[activeItemIndex];

  const position = useStoryTimer({
    index: activeItemIndex,
    duration: slide ? getSlideDuration(slide) : PICTURE_MS,
    isRunning: slide !== undefined && isFocused && isAppActive && !isPaused && !isAway,
    isManual,
    // While a text is open, the next slide waits until the listener closes it.
    onEnd: () => (isBodyExpanded ? setHalted(true) : increaseActiveItemIndex()),
  });

  const getIsAnimationDone = (): boolean => position.get() >= activeItemIndex + 1;

  const show = (next: number): void => {
    setActiveItemIndex(next);
    if (isHalted) setHalted(undefined);
    setBodyExpanded(false);
  };

  const increaseActiveItemIndex = (): void => {
    if (activeItemIndex + 1 < slides.length) show(activeItemIndex + 1);
    else if (isManual || getIsAnimationDone()) close();
  };

  const decreaseActiveItemIndex = (): void => {
    if (activeItemIndex > 0) show(activeItemIndex - 1);
  };

  const collapseBody = (): void => {
    setBodyExpanded(false);
    if (getIsAnimationDone() && !isManual) increaseActiveItemIndex();
  };

  // A browser doesn't tell about its screen reader, which would say nothing of a new slide.
  const text = slide && !isBelowLayer ? getSlideText(slide, activeItemIndex, slides.length) : '';
  useEffect(() => accessibility.announceShown(text, true), [text]);

  return {
    area,
    activeItemIndex,
    position,
    isManual,
    isPaused,
    isBodyExpanded,
    isAway,
    increaseActiveItemIndex,
    decreaseActiveItemIndex,
    setPaused: setHalted,
    /** Pauses while a finger rests on the picture. With an open text this has no effect. */
    hold: (isHeld: boolean) => {
      if (!isBodyExpanded) setHalted(isHeld || undefined);
    },
    expandBody: () => setBodyExpanded(true),
    /** A press on the picture: closes an open text, otherwise goes back or forward. */
    step: (direction: 'back' | 'forward') => {
      forgetWindows();
      if (isBodyExpanded) collapseBody();
      else if (direction === 'forward') increaseActiveItemIndex();
      else decreaseActiveItemIndex();
    },
  };
};

export type StoryControl = ReturnType<typeof useStory>;
