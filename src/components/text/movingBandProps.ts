import { type ReactNode } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

/** Pause before each step. */
export const REST_MS = 1000;

export type MovingBandProps = {
  /** Distance of one step: the content and one separator. */
  step: number;
  /** Duration of one step without the pause before it. */
  duration: number;
  /** A held band stays where it is; a resting one goes back to its start. */
  state: 'running' | 'held' | 'resting';
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};
