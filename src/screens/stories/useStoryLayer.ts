import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useWindowDimensions } from 'react-native';
import { backButton } from '@/platform/backButton';
import { deviceFacts } from '@/platform/deviceFacts';
import { scheduleOnRN, useAnimatedStyle, useSharedValue, withTiming } from '@/platform/motion';
import { isLayerOpen } from '@/signals/layers';
import { useLeaveStory } from './useLeaveStory';

const ENTER_MS = 320;
const LEAVE_MS = 220;
/** If a story is released beyond this share of the screen's height, it closes. */
const LEAVE_SHARE = 0.2;
/** A flick of this speed (points per millisecond) closes the story, however short it is. */
const FLICK = 0.5;

/** Slides the story up over the page, and down when a finger pulls it or the listener closes it. */
export const useStoryLayer = () => {
  const navigation = useNavigation();
  const goBack = useLeaveStory();
  const { height } = useWindowDimensions();
  // Phones animate the page themselves.
  const isOwnMotion = deviceFacts.isBrowser;
  const offset = useSharedValue(isOwnMotion ? height : 0);

  useEffect(() => offset.set(withTiming(0, { duration: ENTER_MS })), [offset]);

  const close = (): void => {
    if (!isOwnMotion) return goBack();
    offset.set(
      withTiming(height, { duration: LEAVE_MS }, (isFinished) => {
        if (isFinished) scheduleOnRN(goBack);
      }),
    );
  };

  const handleBack = useEffectEvent(() => {
    // The introduction may cover a story that a link has opened.
    if (!navigation.isFocused() || isLayerOpen()) return false;
    close();
    return true;
  });
  useEffect(() => {
    const subscription = backButton.subscribe(() => handleBack());
    return () => subscription.remove();
  }, []);

  return {
    close,
    pull: (distance: number) => offset.set(Math.max(0, distance)),
    letGo: (distance: number, speed: number) => {
      const isFar = distance > LEAVE_SHARE * height && speed > -FLICK;
      if (speed > FLICK || isFar) close();
      else offset.set(withTiming(0, { duration: LEAVE_MS }));
    },
    layerStyle: useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] })),
  };
};

export type StoryLayer = ReturnType<typeof useStoryLayer>;
