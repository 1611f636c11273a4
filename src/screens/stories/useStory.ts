import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { type StorySlide } from '@/api/storySlides';
import { useScreenReader } from '@/components/a11y/screenReader';
import { useAppStateEffect } from '@/signals/deviceEvents';
import { OnboardingObservable } from '@/signals/onboarding';
import { useSubject } from '@/signals/useSubject';
import { getSlideDuration, PICTURE_MS } from './slideDuration';
import { useStoryTimer } from './useStoryTimer';

/** The way through a story: by itself as time passes, or at the listener's wish. */
export const useStory = (slides: readonly StorySlide[], close: () => void) => {
  const isManual = useScreenReader();
  const isFocused = useIsFocused();
  const isAppActive = useAppStateEffect({}) === 'active';
  const [index, setIndex] = useState(0);
  const [isPaused, setPaused] = useState(false);
  const [isBodyExpanded, setBodyExpanded] = useState(false);
  /** The listener reads or shares something elsewhere and will be back. */
  const [isElsewhere, setElsewhere] = useState(false);
  // The welcome may lie on top of a story that a link has opened.
  const isAway = useSubject(OnboardingObservable) || isElsewhere;
  const slide = slides[index];

  const position = useStoryTimer({
    index,
    duration: slide ? getSlideDuration(slide) : PICTURE_MS,
    isRunning: slide !== undefined && isFocused && isAppActive && !isPaused && !isAway,
    isManual,
    // Nobody is torn away from a text: the story goes on when it is closed.
    onEnd: () => (isBodyExpanded ? setPaused(true) : goForward()),
  });

  const isOver = (): boolean => isManual || position.get() >= index + 1;

  const show = (next: number): void => {
    setIndex(next);
    setPaused(false);
    setBodyExpanded(false);
  };

  const goForward = (): void => {
    if (index + 1 < slides.length) show(index + 1);
    else if (isOver()) close();
  };

  const goBack = (): void => {
    if (index > 0) show(index - 1);
  };

  const collapseBody = (): void => {
    setBodyExpanded(false);
    if (isOver() && !isManual) goForward();
  };

  return {
    index,
    position,
    isManual,
    isPaused,
    isBodyExpanded,
    isAway,
    goForward,
    goBack,
    setPaused,
    /** A finger rests on the picture; an open text has stopped it from mattering. */
    hold: (isHeld: boolean) => {
      if (!isBodyExpanded) setPaused(isHeld);
    },
    expandBody: () => setBodyExpanded(true),
    /** A press on the picture: back or forward, but an open text is closed first. */
    step: (direction: 'back' | 'forward') => {
      if (isBodyExpanded) collapseBody();
      else if (direction === 'forward') goForward();
      else goBack();
    },
    /** The story waits until the listener is back from it. */
    leaveFor: async (errand: () => Promise<unknown>): Promise<void> => {
      setElsewhere(true);
      try {
        await errand();
      } finally {
        setElsewhere(false);
      }
    },
  };
};

export type StoryControl = ReturnType<typeof useStory>;
