import { type ReactNode, type Ref } from 'react';
import { type CDSDocument, type OverviewSection } from '@/api/model';
import { type TeaserTypeEnum } from '@/teasers/types';
import { type RailHandle } from './Rail';

/** What a row's template tells about one document, for the page to draw it. */
export type HorizontalListRenderArgs = {
  item: CDSDocument;
  index: number;
  itemLength: number;
  isSingleTeaser: boolean;
  teaserType: TeaserTypeEnum;
  a11yDisplayedActiveItemIndex: number;
};

export type RenderTeaser = (args: HorizontalListRenderArgs) => ReactNode;

export type HorizontalListTemplateProps = {
  horizontalListData: OverviewSection & { teasers: CDSDocument[] };
  itemLength: number;
  activeItemIndex: number;
  teaserType: TeaserTypeEnum;
  /** Way from one teaser to the next, in points. */
  snapToInterval: number;
  refreshing: boolean;
  handleOnEndReached: (isNear: boolean) => void;
  /** Takes the positions of the teasers that have been seen, and of those that changed. */
  onViewableItemsChanged: (viewable: number[], changed: number[]) => void;
  flatRef: Ref<RailHandle>;
  lastHorizontalList: boolean;
  indexv: number;
  prominence: string | number;
  render: RenderTeaser;
};
