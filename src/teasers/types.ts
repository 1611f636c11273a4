import { Dimensions, type ScaledSize, useWindowDimensions } from 'react-native';
import {
  type CDSDocument,
  CDSTeaserSpecBooleanEnum,
  type CDSTeaserSpecs,
  CDSTeaserTypeEnum,
} from '@/api/model';
import { deviceFacts } from '@/platform/deviceFacts';
import { type SharedValue } from '@/platform/motion/types';
import { getTheme } from '@/theme/currentTheme';
import { themes } from '@/theme/themes';

/** The looks that a list can ask for. */
export const TeaserTypeEnum = {
  BASE: 'base',
  QUICK: 'quick',
  MINI: 'mini',
  MINI_HIGHLIGHT: 'minihighlight',
  TEASER_NORMAL: 'teasernormal',
  TEASER_NORMAL_HIGHLIGHT: 'teasernormalhighlight',
  TEASER_STAGE: 'teaserstage',
  TEASER_STAGE_HIGHLIGHT: 'teaserstagehighlight',
  TEASER_SEARCH: 'teasersearch',
  STREAM_BUBBLE: 'streambubble',
} as const;
export type TeaserTypeEnum = (typeof TeaserTypeEnum)[keyof typeof TeaserTypeEnum];

/** What the stream carousel tells one of its bubbles. */
export interface StreamBubbleProps {
  /** What the screen reader says of the bubble. */
  a11yLabel: string;
  /** The carousel's scroll offset in points: one value for all bubbles, read on every frame. */
  animatedOffset: SharedValue<number>;
  /** An event belongs to no region, so nobody is asked for one. */
  isEventStream?: boolean;
  /** Address of the station's badge. */
  stationTag?: string;
  /** Runs at the end of a press: the carousel brings the bubble to its middle. */
  callback?: () => void;
  /** This is the bubble in the middle. */
  isActiveItem?: boolean;
}

/** Tells the list that a teaser was opened, for its click report. */
export type PressTeaser = (item: CDSDocument, click: { trackingTitle?: string }) => void;

/** One teaser as its list asks for it. */
export interface MediaTypeProviderProps {
  item: CDSDocument;
  teaserType?: TeaserTypeEnum;
  /** Place in the list, from 0. */
  index?: number;
  itemLength?: number;
  onPressTeaser?: PressTeaser;
  /** Draws the next generation whatever the configuration says. */
  manuallyEnableNG?: boolean;
  /** A stream shows its texts only in the normal layout unless this is false. */
  hideSubTitle?: boolean;
  /** Shown in place of the document's own picture. */
  forceImageUrl?: string;
  bubbleProps?: StreamBubbleProps;
  /** The only teaser of its row, which has all the width for itself. */
  isSingleTeaser?: boolean;

  /** The fields below are read by the legacy generation only. */
  forcedShape?: string;
  prominence?: string | number;
  showSeries?: boolean;
  /** -1 while no screen reader runs. */
  a11yDisplayedActiveItemIndex?: number;
  extraData?: { groupId?: string; index?: number; itemLength?: number };
}

/** The layout that the editors chose for a row. */
export const getTeaserTypeNGFromSpecs = (specs?: CDSTeaserSpecs): TeaserTypeEnum => {
  const isHighlighted = specs?.teaserhighlighting === CDSTeaserSpecBooleanEnum.TRUE;
  switch (specs?.teaserType) {
    case CDSTeaserTypeEnum.TeaserLeiste:
      return TeaserTypeEnum.QUICK;
    case CDSTeaserTypeEnum.LinkListe:
      return isHighlighted ? TeaserTypeEnum.MINI_HIGHLIGHT : TeaserTypeEnum.MINI;
    case CDSTeaserTypeEnum.AufmacherTeaserListe:
      return isHighlighted ? TeaserTypeEnum.TEASER_STAGE_HIGHLIGHT : TeaserTypeEnum.TEASER_STAGE;
    case CDSTeaserTypeEnum.TeaserListe:
      return isHighlighted ? TeaserTypeEnum.TEASER_NORMAL_HIGHLIGHT : TeaserTypeEnum.TEASER_NORMAL;
    default:
      return TeaserTypeEnum.BASE;
  }
};

/**
 * The layout of a row's teasers. Rows of includes, such as the invitation to write to the station,
 * have no layout of their own: on their stage they stand like any other large teaser.
 */
export const getRowTeaserType = (specs?: CDSTeaserSpecs): TeaserTypeEnum =>
  specs?.teaserType === CDSTeaserTypeEnum.IncludeListe
    ? TeaserTypeEnum.TEASER_STAGE
    : getTeaserTypeNGFromSpecs(specs);

/** The shape that a legacy family draws: the wanted one if it has it, else its first. */
export const getValidTeaserShape = <Shape extends string>({
  item,
  templates,
  forcedShape,
}: {
  item: CDSDocument;
  templates: Partial<Record<Shape, unknown>>;
  forcedShape?: string;
}): Shape | undefined => {
  const wanted = forcedShape || item.teaserFormat?.teaserShape || 'default';
  const shapes = Object.keys(templates) as Shape[];
  return shapes.find((shape) => shape === wanted) ?? shapes[0];
};

const PODCAST_WIDTH = 300;
const PHONE_MAX_WIDTH = 512;

/** Width of one legacy card, in points. */
export const getMaxTeaserWidth = (
  isSingleTeaser: boolean,
  kind?: 'podcast',
  window: Pick<ScaledSize, 'width' | 'height'> = Dimensions.get('window'),
): number => {
  if (kind === 'podcast') return PODCAST_WIDTH;
  // The page's display is its window, however large the monitor is.
  const display = deviceFacts.isBrowser ? window : Dimensions.get('screen');
  const short = Math.min(display.width, display.height);
  if (!deviceFacts.isTablet()) {
    return Math.min(PHONE_MAX_WIDTH, short) - (isSingleTeaser ? 0 : 30);
  }
  const { tabletTeaserMinWidth, tabletTeaserMaxWidth } = themes[getTheme()].layout;
  const isLandscape = window.width >= window.height;
  const single = short - (isLandscape ? 50 : 300);
  const several = isLandscape ? display.width / 3 : tabletTeaserMaxWidth;
  const value = Math.round(isSingleTeaser ? single : short / 2 - 30);
  return Math.min(Math.max(value, tabletTeaserMinWidth), isSingleTeaser ? single : several);
};

/** The same for what is on screen while the device is turned. */
export const useMaxTeaserWidth = (isSingleTeaser: boolean): number =>
  getMaxTeaserWidth(isSingleTeaser, undefined, useWindowDimensions());
