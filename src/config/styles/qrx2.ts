/*
 * Defines a light station look with one strong red, as an id, border values and a colour table.
 * The palette is spread in first, so its names can be used beside the roles that follow. The red
 * is written out in each role that uses it, so a new shade must be entered in all of them.
 */
import { type StationTheme } from '@/theme/types';

/**
 * `charcoal` is the grey of text, buttons and placeholders alike. `white100` is fully opaque, so
 * `background` hides what lies beneath it.
 */
const palette = {
  marineBlue: 'rgb(0, 52, 94)',
  charcoal: 'rgb(80, 80, 80)',
  lightNavyBlue: 'rgb(38, 82, 118)',
  greyishTwo: 'rgb(191, 191, 191)',
  brownishGrey: 'rgb(102, 102, 102)',
  white100: 'rgba(255, 255, 255, 1)',
  whiteFour: 'rgb(230, 230, 230)',
  brightWhite: 'rgb(255, 255, 255)',
  white50: 'rgba(255, 255, 255, 0.5)',
} as const;

/** Red. */
export const styleqrx2: StationTheme = {
  id: 'qrx2',
  border: { teaser: 7, actionCard: 5, badge: 3 },
  colors: {
    ...palette,
    activityColor: palette.charcoal,
    primaryColor: 'rgb(225, 0, 40)',
    secondaryColor: 'rgb(225, 0, 40)',
    white: 'rgb(248, 248, 248)',
    grey: palette.charcoal,
    live: 'rgb(190, 0, 0)',
    prominenceWrapperTop: 'rgb(218, 220, 223)',
    prominenceWrapperBottom: 'rgb(243, 244, 246)',
    foregroundInvert: 'rgb(248, 248, 248)',
    background: palette.white100,
    text: palette.charcoal,
    highlight: 'rgb(225, 0, 40)',
    info: 'rgb(225, 0, 40)',
    buttonText: palette.charcoal,
    subText: palette.charcoal,
    ctaText: 'rgb(225, 0, 40)',
    liveIndicator: 'rgb(225, 0, 40)',
    teaserSeparator: 'rgb(221, 226, 229)',
    roundedBackgroundStart: 'rgb(243, 244, 246)',
    roundedBackgroundEnd: 'rgba(233, 236, 238, 1)',
    appBackground: 'rgb(243, 244, 246)',
    inputBackgroundColor: 'rgb(243, 244, 246)',
    inputPlaceholderColor: palette.charcoal,
    progressBackground: 'rgb(208, 210, 213)',
    badge: 'rgb(225, 0, 40)',
  },
};
