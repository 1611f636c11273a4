import { type ViewStyle } from 'react-native';
import { type StationKey } from '@/config/buildConstants';

export type ThemeId = 'base' | StationKey;

/** Colours are named by role: in a dark theme `white` is the dark surface of cards. */
type ColorRoles = {
  /** activity spinners, small live dots, forecast titles */
  activityColor: string;
  /** brand colour: headlines, icons, filled buttons */
  primaryColor: string;
  /** subdued brand colour for thin borders and labels */
  primaryColorDull: string;
  /** outline buttons: border and text */
  primaryColorBorder: string;
  /** accent fills (play buttons, pills, progress) */
  secondaryColor: string;
  /** card and sheet surface; text on brand fills */
  white: string;
  /** muted text and icons on dark or brand fills */
  whiteLight: string;
  /** secondary text and icons (meta lines, share icons) */
  grey: string;
  /** placeholder text of the focused search input */
  grey55: string;
  /** descriptive text of a saved place (weather) */
  grey23: string;
  /** light grey fills and input borders */
  greyLight: string;
  /** avatars, thin borders, muted sub-headlines */
  greyish: string;
  /** light frame colour (voice recorder) */
  borderTabBar: string;
  /** fill of live badges and pills */
  live: string;
  /** plain black text and shadows */
  black: string;
  /** top colour of the gradient behind emphasised teaser blocks */
  prominenceWrapperTop: string;
  /** bottom colour of that gradient */
  prominenceWrapperBottom: string;
  /** a transparent fill */
  transparent: string;
  /** labels of disabled tab-bar entries */
  disabledGray: string;
  /** default text and icon colour */
  foreground: string;
  /** text and icons on inverted or active fills */
  foregroundInvert: string;
  /** default surface of screens and boxes */
  background: string;
  /** inverted surface; also text on light boxes */
  backgroundInvert: string;
  /** translucent surface of menu items and code inputs */
  background80: string;
  /** body text */
  text: string;
  /** placeholder text */
  placeholderColor: string;
  /** highlighted borders and fills */
  highlight: string;
  /** error texts and frames; the offline status bar */
  error: string;
  /** destructive actions (delete fills, error frames) */
  danger: string;
  /** light informational text (input text on dark fills) */
  info: string;
  /** switch track, on */
  settingsToggleOn: string;
  /** switch track, off */
  settingsToggleOff: string;
  /** switch thumb, on */
  settingsToggleThumbOn: string;
  /** switch thumb, off */
  settingsToggleThumbOff: string;
  /** image cropper: active control */
  cropperActiveWidgetColor: string;
  /** image cropper: status bar */
  cropperStatusBarColor: string;
  /** image cropper: toolbar */
  cropperToolbarColor: string;
  /** image cropper: toolbar controls */
  cropperToolbarWidgetColor: string;
  /** fill of plain buttons and context-menu buttons */
  buttonBackground: string;
  /** text and icons of plain buttons */
  buttonText: string;
  /** road-number sign of federal roads (traffic) */
  bundesstrasseYellow: string;
  /** road-number sign of motorways (traffic) */
  autobahnBlue: string;
  /** titles of teasers, sheets and headlines */
  mainText: string;
  /** second lines under titles */
  subText: string;
  /** call-to-action text */
  ctaText: string;
  /** live mark on teasers */
  liveIndicator: string;
  /** fill of the circular more-button on stage teasers */
  stageHighlightButton: string;
  /** separator lines between teasers and rows */
  teaserSeparator: string;
  /** title, subline and date on stage teasers */
  stageHighlightText: string;
  /** more-icon (three dots) on teasers */
  dotMenuTeaser: string;
  /** more-icon on the circular button of stage teasers */
  dotMenuImage: string;
  /** top colour of the rounded background's gradient behind the top of list screens; fill of the header and list of such screens */
  roundedBackgroundStart: string;
  /** bottom colour of that gradient and fill of the rounded shape */
  roundedBackgroundEnd: string;
  /** fill of the whole app behind every screen */
  appBackground: string;
  /** unplayed part of the seek bar */
  scrubbarTrack: string;
  /** keyboard appearance */
  keyboardColor: 'light' | 'dark';
  /** fill of text inputs */
  inputBackgroundColor?: string;
  /** placeholder of text inputs */
  inputPlaceholderColor?: string;
  /** track of progress rings and thin dividers */
  progressBackground?: string;
  /** fill of count badges */
  badge?: string;
  /** fill of circular header buttons */
  headerButtonBackground?: string;
  /** fill behind each word of a list headline */
  horizontalListHeaderBackground?: string;
  /** fill behind each word of a list sub-headline */
  horizontalListSubHeaderBackground?: string;
  /** muted labels and forecast precipitation */
  greyPinkish?: string;
  /** labels of the played-tracks rows */
  foregroundSecondary?: string;
};

/** Named colours of single stations, for the styles that only these stations have. */
type PaletteColor =
  | 'marineBlue'
  | 'charcoal'
  | 'lightNavyBlue'
  | 'greyishTwo'
  | 'brownishGrey'
  | 'white100'
  | 'bubbleGrey'
  | 'whiteFour'
  | 'brightWhite'
  | 'white50'
  | 'darkCharcoal'
  | 'lightestgrey'
  | 'darkgray'
  | 'mediumgray'
  | 'highlightBlue'
  | 'orbelaTeal'
  | 'darkGray'
  | 'lighterGray'
  | 'orbelaLive'
  | 'gray'
  | 'lightGray'
  | 'qrx3olivegreen'
  | 'qrx4Orange'
  | 'greyishBrown';

type ThemeColors = ColorRoles & Partial<Record<PaletteColor, string>>;

export type FontRole = 'plain' | 'bold' | 'extraBold' | 'italic';

export type FontSize =
  'xsmall' | 'small' | 'base' | 'baseplus' | 'large' | 'xlarge' | 'xxlarge' | 'xxxlarge';

/** Corner radii. */
type ThemeBorder = { teaser: number; actionCard: number; badge: number };

type ThemePadding = {
  main: number;
  discover: number;
  stream: number;
  small: number;
  medium: number;
  xlarge: number;
  xxlarge: number;
  profilInput: number;
  separationHorizontal: number;
  separationVertical: number;
};

type ThemeLayout = {
  /** Without the safe-area inset. */
  headerHeight: number;
  maxContentWidth: number;
  detailPageMaxWidth: number;
  mainTabBarHeight: number;
  miniPlayerHeight: number;
  tabBarPlayButtonWidth: number;
  tabletTeaserMinWidth: number;
  tabletTeaserMaxWidth: number;
  teaserImageNGDefaultHeight: number;
  teaserImageStageNGDefaultHeight: number;
  teaserNormalHighlightDefaultHeight: number;
  teaserMiniImageHeight: number;
  teaserImageBorderRadius: number;
  teaserLiveIndicatorBorderRadius: number;
  dotBtnSizeM: number;
  dotBtnSizeL: number;
  dotBtnSizeXL: number;
  playButtonSizeS: number;
  playButtonSizeM: number;
  playButtonSizeL: number;
  playButtonSizeXL: number;
  playButtonSizeXXL: number;
  playButtonSizeXXXL: number;
};

type ShadowStyle = Pick<
  ViewStyle,
  'shadowColor' | 'shadowOffset' | 'shadowOpacity' | 'shadowRadius' | 'elevation'
>;

export type Theme = {
  id: ThemeId;
  border: ThemeBorder;
  colors: ThemeColors;
  padding: ThemePadding;
  /** Sizes are those before scaling by the listener's text factor. */
  fonts: { sizes: Record<FontSize, number>; families: Record<FontRole, string> };
  layout: ThemeLayout;
  shadows: { teaserShadow: ShadowStyle };
};

/** The values in which a station's theme differs from the base theme. */
export type StationTheme = {
  id: ThemeId;
  border: ThemeBorder;
  colors: Partial<ThemeColors>;
  layout?: Partial<ThemeLayout>;
  shadows?: Partial<Theme['shadows']>;
};
