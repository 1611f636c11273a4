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

/** What the stream carousel passes to each bubble. */
export interface StreamBubbleProps {
  /** The bubble's screen-reader label. */
  a11yLabel: string;
  /** The carousel's scroll offset in points: one value for all bubbles, read on every frame. */
  animatedOffset: SharedValue<number>;
  /** Address of the station's badge. */
  stationTag?: string;
  /** Called at the end of a press: the carousel scrolls the bubble to the middle. */
  callback?: () => void;
  /** This is the bubble in the middle. */
  isActiveItem?: boolean;
}

/** Tells the list that a teaser was opened, for its click report. */
export type PressTeaser = (item: CDSDocument, click: { trackingTitle?: string }) => void;

/** The props that a list passes to a teaser. */
export interface MediaTypeProviderProps {
  item: CDSDocument;
  teaserType?: TeaserTypeEnum;
  /** Place in the list, from 0. */
  index?: number;
  itemLength?: number;
  onPressTeaser?: PressTeaser;
  /** Uses the next generation even if the configuration doesn't. */
  manuallyEnableNG?: boolean;
  /** A stream shows its texts only in the normal layout unless this is false. */
  hideSubTitle?: boolean;
  /** Replaces the document's own picture. */
  forceImageUrl?: string;
  bubbleProps?: StreamBubbleProps;
  /** True for the only teaser of a row, which gets the full width. */
  isSingleTeaser?: boolean;

  /** The following fields are only used by the legacy generation. */
  forcedShape?: string;
  prominence?: string | number;
  showSeries?: boolean;
  /** -1 while no screen reader is on. */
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
 * The layout of a row's teasers. Rows without a layout of their own, such as the invitation to write
 * to the station, are drawn as large teasers.
 */
export const getRowTeaserType = (specs?: CDSTeaserSpecs): TeaserTypeEnum => {
  const type = getTeaserTypeNGFromSpecs(specs);
  return type === TeaserTypeEnum.BASE ? TeaserTypeEnum.TEASER_STAGE : type;
};

/** The shape of a legacy card: the requested one if its family has it, otherwise the first one. */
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
  // In a browser the window counts, however large the screen is.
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

/** The same as a hook, which follows the device's rotation. */
export const useMaxTeaserWidth = (isSingleTeaser: boolean): number =>
  getMaxTeaserWidth(isSingleTeaser, undefined, useWindowDimensions());
