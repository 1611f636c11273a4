import { handleError } from '@radio/toolkit';
import { BehaviorSubject } from 'rxjs';
import { currentTheme } from '@/config/buildConstants';
import { findTheme, themes } from './themes';
import { type Theme, type ThemeId } from './types';

/** A build for a station without a style record has no theme of its own. */
const buildTheme = findTheme(currentTheme);

/** Not stored: every start begins with the look of the build's station. */
export const themeSubject = new BehaviorSubject<Theme | undefined>(buildTheme);

/** The id that was asked for last, even when there is no such theme. */
export const themeNameSubject = new BehaviorSubject<string>(currentTheme);

export const setTheme = (id: string): void => {
  const theme = findTheme(id) ?? themes.base;
  themeNameSubject.next(id);
  themeSubject.next(theme);
};

/** The id of the current theme, for code outside of components. */
export const getTheme = (): ThemeId => {
  const theme = themeSubject.getValue();
  if (theme) {
    return theme.id;
  }
  handleError(new Error('There is no current theme'), {
    topic: 'themeHook:getTheme',
    tags: { context: 'theme', data: 'other' },
    extra: {
      location: 'themeHooks',
      solution: `Add a style record for "${currentTheme}" to src/config/styles`,
    },
  });
  return 'base';
};

export const getCurrentThemeName = (): string => themeNameSubject.getValue();
