import { type CDSDocument } from '@/api/model';
import { type SharedValue } from '@/platform/motion/types';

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
  /** The picture's address isn't known yet. */
  isPictureToCome?: boolean;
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

  // The following fields are for the legacy generation.
  forcedShape?: string;
  prominence?: string | number;
  showSeries?: boolean;
  extraData?: { groupId?: string };
}
