import { type RefObject } from 'react';
import { type ScrollView } from 'react-native';

/** `interval` is the distance between two resting places, if there are any. */
export type UseMouseDrag = (scrollRef: RefObject<ScrollView | null>, interval?: number) => void;
