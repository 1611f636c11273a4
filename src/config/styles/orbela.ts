/*
 * Defines a dark station look: an id, border values and a colour table that starts with the whole
 * palette and then assigns colours to roles. Most accents point back to the palette, so changing
 * its teal or coral changes many roles together. The platform is read once, when the module loads,
 * and decides the four switch colours.
 */
import { Platform } from 'react-native';
import { type StationTheme } from '@/theme/types';

/**
 * Roles name a use, not a shade: `white` and `whiteLight` get `darkGray`, rgb(47, 47, 47), so
 * whatever paints with them turns dark. A switch that is on has a teal track and a dark thumb on
 * iOS; on Android the thumb is teal, and the track takes a darker teal of its own.
 */
const palette = {
  orbelaTeal: 'rgb(0, 165, 145)',
  darkGray: 'rgb(47, 47, 47)',
  lighterGray: 'rgb(80, 80, 80)',
  orbelaLive: 'rgb(255, 92, 110)',
  gray: 'rgb(102, 102, 102)',
  lightGray: 'rgb(200, 200, 200)',
} as const;

/** The switches of iOS and Android need different colours for track and thumb. */
const ios = Platform.OS === 'ios';

/** Dark: white text, teal accents, coral for live and errors. */
export const styleorbela: StationTheme = {
  id: 'orbela',
  border: { teaser: 7, actionCard: 5, badge: 3 },
  colors: {
    ...palette,
    activityColor: palette.orbelaTeal,
    primaryColor: 'rgb(255, 255, 255)',
    primaryColorDull: palette.orbelaTeal,
    primaryColorBorder: palette.orbelaTeal,
    secondaryColor: palette.orbelaTeal,
    white: palette.darkGray,
    whiteLight: palette.darkGray,
    grey: palette.lightGray,
    greyLight: palette.darkGray,
    borderTabBar: 'rgb(0, 0, 0)',
    live: palette.orbelaLive,
    prominenceWrapperTop: 'rgb(0, 0, 0)',
    prominenceWrapperBottom: 'rgb(0, 0, 0)',
    foreground: 'rgb(255, 255, 255)',
    foregroundInvert: 'rgb(0, 0, 0)',
    background: 'rgb(0, 0, 0)',
    backgroundInvert: 'rgb(255, 255, 255)',
    background80: 'rgb(255, 255, 255)',
    text: 'rgb(255, 255, 255)',
    placeholderColor: 'rgb(180, 180, 180)',
    highlight: palette.orbelaLive,
    error: palette.orbelaLive,
    settingsToggleOn: ios ? palette.orbelaTeal : 'rgba(28, 94, 86, 1)',
    settingsToggleOff: ios ? palette.lightGray : palette.gray,
    settingsToggleThumbOn: ios ? palette.darkGray : palette.orbelaTeal,
    settingsToggleThumbOff: ios ? palette.darkGray : 'rgba(180, 180, 180, 1)',
    buttonBackground: palette.darkGray,
    buttonText: 'rgb(180, 180, 180)',
    mainText: 'rgb(255, 255, 255)',
    subText: 'rgb(180, 180, 180)',
    ctaText: palette.orbelaTeal,
    liveIndicator: palette.orbelaTeal,
    teaserSeparator: 'rgb(55, 60, 60)',
    dotMenuTeaser: 'rgb(255, 255, 255)',
    dotMenuImage: palette.gray,
    roundedBackgroundStart: 'rgb(0, 0, 0)',
    roundedBackgroundEnd: 'rgb(43, 43, 43)',
    appBackground: 'rgb(0, 0, 0)',
    keyboardColor: 'dark',
    inputBackgroundColor: palette.lightGray,
    inputPlaceholderColor: palette.lightGray,
    progressBackground: palette.gray,
    badge: palette.orbelaLive,
    headerButtonBackground: 'rgb(48, 50, 50)',
  },
};
