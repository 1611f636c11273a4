import { Platform, type ViewStyle } from 'react-native';
import { useAnimatedStyle } from '@/platform/motion';
import { type SharedValue } from '@/platform/motion/types';
import { useBubbleSizes } from './bubbleSizes';

/** How far the badge stands out over the bubble's edges. */
const BADGE_OVERHANG = 6;

const isWeb = Platform.OS === 'web';

/** Overshoots slightly before it comes to rest. */
const elastic = (part: number): number => {
  'worklet';
  return 1 - Math.cos((part * Math.PI) / 2) ** 3 * Math.cos(part * Math.PI);
};

/** Distance from the carousel's middle in slots: from -1 on the right to 1 on the left. */
const getDistance = (offset: number | undefined, index: number, slot: number): number => {
  'worklet';
  // Outside a carousel every bubble looks like the middle one.
  return offset === undefined ? 0 : Math.min(Math.max(offset / slot - index, -1), 1);
};

const blend = (distance: number, away: number, middle: number): number => {
  'worklet';
  return middle + (away - middle) * Math.abs(distance);
};

const fade = (distance: number, away: number, middle: number): number => {
  'worklet';
  return distance < 0
    ? away + (middle - away) * elastic(1 + distance)
    : middle + (away - middle) * elastic(distance);
};

type Bubble = { animatedOffset?: SharedValue<number>; index: number; isPlaying: boolean };

/**
 * The styles that follow the carousel's scroll offset. They only move and scale the views, so that
 * no frame needs a new layout.
 */
export const useBubbleMotion = ({ animatedOffset, index, isPlaying }: Bubble) => {
  const { bubble, ring, badge, margin, ITEM_CONTAINER_WIDTH } = useBubbleSizes();

  const image = useAnimatedStyle(() => {
    const distance = getDistance(animatedOffset?.get(), index, ITEM_CONTAINER_WIDTH);
    return {
      transform: [
        { translateX: (-distance * margin.away) / 2 },
        { scale: blend(distance, bubble.away, bubble.middle) / bubble.middle },
      ],
    };
  });

  const halo = useAnimatedStyle(() => {
    const distance = getDistance(animatedOffset?.get(), index, ITEM_CONTAINER_WIDTH);
    return {
      transform: [
        { translateX: (-distance * margin.away) / 2 },
        { scale: blend(distance, ring.away, ring.middle) / ring.middle },
      ],
    };
  });

  /** Position of the badge, and of the play button that replaces it: at the bubble's lower left. */
  const place = (distance: number) => {
    'worklet';
    const size = blend(distance, badge.away, badge.middle);
    const edge = blend(distance, bubble.away, bubble.middle) / 2 + BADGE_OVERHANG - size / 2;
    return [
      { translateX: (-distance * margin.away) / 2 - edge },
      { translateY: edge },
      { scale: size / badge.middle },
    ];
  };

  const tag = useAnimatedStyle(() => {
    const distance = getDistance(animatedOffset?.get(), index, ITEM_CONTAINER_WIDTH);
    return { opacity: fade(distance, 1, 0), transform: place(distance) };
  });

  const button = useAnimatedStyle(() => {
    const distance = getDistance(animatedOffset?.get(), index, ITEM_CONTAINER_WIDTH);
    const opacity = isPlaying ? 1 : fade(distance, 0, 1);
    const style: ViewStyle = { opacity, transform: place(distance) };
    // In a browser the keyboard must not reach an invisible button.
    return isWeb ? { ...style, visibility: opacity === 0 ? 'hidden' : 'inherit' } : style;
  });

  return { image, halo, tag, button };
};
