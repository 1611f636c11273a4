/*
 * Puts each pushed style on React Native's own status bar stack and returns the functions that
 * change or remove that entry.
 */
import { StatusBar as NativeStatusBar, type StatusBarProps } from 'react-native';
import type { StatusBar, StatusBarEntry } from './types';

const toProps = ({ style, animated }: StatusBarEntry): StatusBarProps => ({
  barStyle: style === 'light' ? 'light-content' : 'dark-content',
  animated,
});

export const statusBar: StatusBar = {
  push: (entry) => {
    let current = NativeStatusBar.pushStackEntry(toProps(entry));
    return {
      pop: () => NativeStatusBar.popStackEntry(current),
      replace: (next) => {
        // Replacing creates a new entry object, and popping looks for that very object, so the
        // latest one is kept.
        current = NativeStatusBar.replaceStackEntry(current, toProps(next));
      },
    };
  },
};
