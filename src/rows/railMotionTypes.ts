import { type RefObject } from 'react';
import { type ScrollView, type ScrollViewProps, type ViewStyle } from 'react-native';

export type RailSnap = {
  /** Distance between two resting places. */
  interval: number;
  /** Whether items snap by their start or by their middle. */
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

/** Called when this changes, for rails that snap. */
export type SwitchSnap = (scrollRef: RefObject<ScrollView | null>, isScrollable: boolean) => void;
