/*
 * Defines a light station look with green accents, as an id, border values and a colour table that
 * begins with the palette. It sets fewer roles than a full theme could: `primaryColor` and
 * `background`, for example, are left out, which `StationTheme` allows.
 */
import { type StationTheme } from '@/theme/types';

/**
 * Of these colours only `charcoal` is also given to a role, `subText`; the others reach the theme
 * through the spread alone.
 */
const palette = {
  marineBlue: 'rgb(0, 52, 94)',
  charcoal: 'rgb(78, 82, 74)',
  lightNavyBlue: 'rgb(38, 82, 118)',
  greyishTwo: 'rgb(191, 191, 191)',
  brownishGrey: 'rgb(102, 102, 102)',
  white100: 'rgba(255, 255, 255, 1)',
  bubbleGrey: 'rgb(176, 198, 213)',
} as const;

/** Navy with green accents. */
export const styleqrx5: StationTheme = {
  id: 'qrx5',
  border: { teaser: 7, actionCard: 5, badge: 3 },
  colors: {
    ...palette,
    live: 'rgb(190, 0, 0)',
    error: 'rgb(190, 0, 0)',
    danger: 'rgb(190, 0, 0)',
    info: 'rgb(25, 72, 110)',
    subText: palette.charcoal,
    ctaText: 'rgb(120, 180, 30)',
    liveIndicator: 'rgb(120, 180, 30)',
    roundedBackgroundStart: 'rgb(243, 244, 246)',
    roundedBackgroundEnd: 'rgb(233, 236, 238)',
    appBackground: 'rgb(243, 244, 246)',
    inputBackgroundColor: 'rgb(243, 244, 246)',
    inputPlaceholderColor: 'rgb(80, 80, 80)',
    progressBackground: 'rgb(225, 225, 225)',
    badge: 'rgb(120, 180, 30)',
  },
};
