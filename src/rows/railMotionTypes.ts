import { type RefObject } from 'react';
import { type ScrollView, type ScrollViewProps, type ViewStyle } from 'react-native';

export type RailSnap = {
  /** Way from one resting place to the next. */
  interval: number;
  /** Which part of an item comes to rest at the same part of the rail. */
  align: 'start' | 'center';
};

export type GetRailSnap = (
  snap: RailSnap | undefined,
  inset: number,
) => { scrollProps: ScrollViewProps; railStyle?: ViewStyle; itemStyle?: ViewStyle };

export type UseMouseAndKeys = (
  scrollRef: RefObject<ScrollView | null>,
  snap: RailSnap | undefined,
) => void;
