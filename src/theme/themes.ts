import { mergeRecords } from '@/config/mergeRecords';
import { styleshowcase } from '@/config/styles/devazevu';
import { styleorbela } from '@/config/styles/orbela';
import { styleqrx2 } from '@/config/styles/qrx2';
import { styleqrx3 } from '@/config/styles/qrx3';
import { styleqrx4 } from '@/config/styles/qrx4';
import { styleqrx5 } from '@/config/styles/qrx5';
import { stylevivanto } from '@/config/styles/vivanto';
import { stylebase } from './stylebase';
import { type StationTheme, type Theme, type ThemeId } from './types';

/** Lays a station's theme over the base theme. */
export const deepMerge = (base: Theme, station: StationTheme): Theme =>
  mergeRecords(base, station) as Theme;

/**
 * Every build contains all themes, because the developers' screen can switch between them. Together
 * they are smaller than one small picture.
 */
export const themes: Readonly<Record<ThemeId, Theme>> = {
  base: stylebase,
  qrx5: deepMerge(stylebase, styleqrx5),
  qrx2: deepMerge(stylebase, styleqrx2),
  vivanto: deepMerge(stylebase, stylevivanto),
  orbela: deepMerge(stylebase, styleorbela),
  qrx3: deepMerge(stylebase, styleqrx3),
  qrx4: deepMerge(stylebase, styleqrx4),
  devazevu: deepMerge(stylebase, styleshowcase),
};

/** Finds a theme by an id from outside; there may be no such theme. */
export const findTheme = (id: string): Theme | undefined =>
  Object.hasOwn(themes, id) ? themes[id as ThemeId] : undefined;
