import { handleError } from '@radio/toolkit';
import { BehaviorSubject } from 'rxjs';
import { currentTheme } from '@/config/buildConstants';
import { findTheme, themes } from './themes';
import { type Theme, type ThemeId } from './types';

/** `undefined` if the build's station has no theme. */
const buildTheme = findTheme(currentTheme);

/** Not stored, so that the app always starts with the theme of the build's station. */
export const themeSubject = new BehaviorSubject<Theme | undefined>(buildTheme);

/** The last requested id, even if there is no such theme. */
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
