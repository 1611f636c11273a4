/*
 * Draws one row of teasers by giving HorizontalList a callback that wraps each teaser in a
 * MediaTypeProvider. The callback also attaches a press handler, which reports the click together
 * with the row and the card's position in it. Props from getCardProps are spread last, so they can
 * replace the defaults, including that handler.
 */
import { useCallback } from 'react';
import { type OverviewSection } from '@/api/model';
import { selectDiscoverScreenTexts } from '@/config/screenSelectors';
import { store } from '@/store/store';
import { MediaTypeProvider } from '@/teasers/MediaTypeProvider';
import { type MediaTypeProviderProps, type PressTeaser } from '@/teasers/types';
import { trackTeaserClick } from '@/tracking/events';
import { describeTeaser } from '@/tracking/impressions';
import { TEASERCLICKACTION_TYPE } from '@/tracking/tables';
import { HorizontalList } from './HorizontalList';
import { type HorizontalListRenderArgs, type RenderTeaser } from './types';

/** Who taps quickly has left before the card counts as seen, so the report brings its place along. */
const reportPress =
  (row: OverviewSection, vPos: number, hPos: number): PressTeaser =>
  (teaser, click) => {
    // Read from the store at the moment of the press, because a hook can't be called in an event
    // handler.
    const { tracking_noCategory: noCategory } = selectDiscoverScreenTexts(store.getState());
    trackTeaserClick(
      {
        trackingId: teaser.uuid,
        clickAction: TEASERCLICKACTION_TYPE.TEASER_CLICK,
        ...click,
      },
      describeTeaser({ teaser, row, vPos, hPos }, noCategory),
    );
  };

/**
 * Called for each card as it is rendered. The result may be partial, because it is laid over the
 * default props.
 */
export type GetCardProps = (
  row: OverviewSection,
  args: HorizontalListRenderArgs,
) => Partial<MediaTypeProviderProps>;

type CuratedRowProps = {
  indexv: number;
  lengthv: number;
  verticalItem: OverviewSection;
  /** Extra props for each card of the row; pass the same function to all rows. */
  getCardProps?: GetCardProps;
};

/** A row of a curated page with its teasers. */
export const CuratedRow = (props: CuratedRowProps) => {
  const { indexv, lengthv, verticalItem, getCardProps } = props;
  // The function stays the same until the row, its index or getCardProps changes, so the memoized
  // HorizontalList isn't redrawn for nothing. Reported positions count from 1: the third card of
  // the first row has indexes 2 and 0, and is reported with hPos 3 and vPos 1.
  const renderTeaser: RenderTeaser = useCallback(
    (args) => (
      <MediaTypeProvider
        item={args.item}
        index={args.index}
        itemLength={args.itemLength}
        isSingleTeaser={args.isSingleTeaser}
        extraData={{ groupId: verticalItem.id }}
        teaserType={args.teaserType}
        onPressTeaser={reportPress(verticalItem, indexv + 1, args.index + 1)}
        {...getCardProps?.(verticalItem, args)}
      />
    ),
    [getCardProps, indexv, verticalItem],
  );
  return (
    <HorizontalList
      indexv={indexv}
      lengthv={lengthv}
      verticalItem={verticalItem}
      prominence={verticalItem.prominence}
      render={renderTeaser}
    />
  );
};
