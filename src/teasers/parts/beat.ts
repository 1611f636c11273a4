import { type StyleProp, type ViewStyle } from 'react-native';

export type BeatingRingProps = { isBeating: boolean; style: StyleProp<ViewStyle> };

/** A playing bubble's ring pulses once a second, too slightly to distract. */
export const BEAT_MS = 1000;
export const BEAT_SCALE = 1.04;
