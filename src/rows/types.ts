import { type ReactNode, type RefObject } from 'react';
import { type CDSDocument, type OverviewSection } from '@/api/model';
import { type TeaserTypeEnum } from '@/teasers/types';
import { type RailHandle } from './Rail';

/** What a row's template passes to the page to draw a document. */
export type HorizontalListRenderArgs = {
  item: CDSDocument;
  index: number;
  itemLength: number;
  isSingleTeaser: boolean;
  teaserType: TeaserTypeEnum;
};

export type RenderTeaser = (args: HorizontalListRenderArgs) => ReactNode;

export type HorizontalListTemplateProps = {
  horizontalListData: OverviewSection & { teasers: CDSDocument[] };
  itemLength: number;
  teaserType: TeaserTypeEnum;
  /** Distance between two teasers, in points. */
  snapToInterval: number;
  refreshing: boolean;
  handleOnEndReached: (isNear: boolean) => void;
  /** Called with the positions of the visible teasers. */
  onViewableItemsChanged: (viewable: number[]) => void;
  flatRef: RefObject<RailHandle | null>;
  lastHorizontalList: boolean;
  indexv: number;
  prominence: string | number;
  render: RenderTeaser;
};
