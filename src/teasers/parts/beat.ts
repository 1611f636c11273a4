import { type StyleProp, type ViewStyle } from 'react-native';

export type BeatingRingProps = { isBeating: boolean; style: StyleProp<ViewStyle> };

/** The ring of a playing bubble beats once a second, so lightly that nobody is distracted. */
export const BEAT_MS = 1000;
export const BEAT_SCALE = 1.04;
