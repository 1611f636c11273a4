/*
 * Defines one station's look as a constant object: an id, three border values and a table of
 * colours. The named palette colours are spread into `colors` first and the roles follow, so a
 * role of the same name would win.
 */
import { type StationTheme } from '@/theme/types';

/**
 * `white100` has an opacity of 80 % here, so `background` and `buttonBackground` let what lies
 * beneath shine through, while `appBackground` is opaque.
 */
const palette = {
  marineBlue: 'rgb(0, 52, 94)',
  charcoal: 'rgb(78, 82, 74)',
  lightNavyBlue: 'rgb(38, 82, 118)',
  brownishGrey: 'rgb(102, 102, 102)',
  white100: 'rgba(255, 255, 255, 0.80)',
  whiteFour: 'rgb(230, 230, 230)',
  brightWhite: 'rgb(255, 255, 255)',
  white50: 'rgba(255, 255, 255, 0.5)',
} as const;

/** Purple. */
export const styleshowcase: StationTheme = {
  id: 'devazevu',
  border: { teaser: 7, actionCard: 5, badge: 3 },
  colors: {
    ...palette,
    activityColor: palette.charcoal,
    primaryColor: 'rgb(139, 71, 137)',
    secondaryColor: 'rgb(139, 71, 137)',
    white: 'rgb(248, 248, 248)',
    grey: 'rgb(80, 80, 80)',
    live: 'rgb(190, 0, 0)',
    prominenceWrapperTop: 'rgb(218, 220, 223)',
    prominenceWrapperBottom: 'rgb(243, 244, 246)',
    foregroundInvert: 'rgb(248, 248, 248)',
    background: palette.white100,
    highlight: 'rgb(139, 71, 137)',
    info: 'rgb(139, 71, 137)',
    buttonBackground: palette.white100,
    appBackground: 'rgb(248, 248, 248)',
    inputBackgroundColor: 'rgb(243, 244, 246)',
    inputPlaceholderColor: 'rgb(200, 200, 200)',
    badge: 'rgb(139, 71, 137)',
  },
};
