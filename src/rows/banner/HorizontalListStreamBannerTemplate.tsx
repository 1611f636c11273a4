import { type ReactNode, startTransition, useCallback, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { type CDSDocument, CDSMediaTypeEnum } from '@/api/model';
import { useDimensions } from '@/components/layout/layout';
import { haptics } from '@/platform/haptics';
import { useSharedValue } from '@/platform/motion';
import { useLatestRef } from '@/platform/shared/useLatestRef';
import { findMatchingStreamByUuid, useStationStreamsQuery } from '@/player/radio/streams';
import { useAppSelector } from '@/store/hooks';
import {
  selectHasRegionalStream,
  selectSelectedStreamUuid,
} from '@/store/slices/stationStreamsSlice';
import { useBubbleSizes } from '@/teasers/layouts/bubbleSizes';
import { getLeftOffset, Rail } from '@/rows/Rail';
import { RowHeader } from '@/rows/RowFrame';
import { getDocumentKey } from '@/rows/TeaserList';
import { type HorizontalListTemplateProps } from '@/rows/types';
import { BannerFrame } from './BannerFrame';
import { getBubbleLabel } from './bubble';
import { HorizontalBubbleListItem } from './HorizontalBubbleListItem';
import { StreamMetaContainer } from './StreamMetaContainer';

/** The station's streams as bubbles: the one in the middle is large, and tells what it plays. */
export const HorizontalListStreamBannerTemplate = (props: HorizontalListTemplateProps) => {
  const { horizontalListData, itemLength, indexv, flatRef } = props;
  const { id = '', teasers } = horizontalListData;
  const { data: streams } = useStationStreamsQuery();
  const hasRegional = useAppSelector(selectHasRegionalStream);
  const selectedUuid = useAppSelector(selectSelectedStreamUuid);
  const { width } = useDimensions().windowSize;
  const { ITEM_CONTAINER_HEIGHT, ITEM_CONTAINER_WIDTH } = useBubbleSizes();
  // A bubble keeps its first callback, but the slots grow with the window.
  const slotWidth = useLatestRef(ITEM_CONTAINER_WIDTH);
  const inset = Math.floor(width / 2 - ITEM_CONTAINER_WIDTH / 2);
  // Streams may have ended while the row was off screen. If only one is left, nothing can scroll, so
  // no scroll event would correct the place.
  const lastOffset = (itemLength - 1) * ITEM_CONTAINER_WIDTH;
  const [startOffset] = useState(() => Math.min(getLeftOffset(id), lastOffset));
  const animatedOffset = useSharedValue(startOffset);
  const [activeIndex, setActiveIndex] = useState(Math.round(startOffset / ITEM_CONTAINER_WIDTH));
  const activeTeaser = teasers[activeIndex];

  const lastInset = useRef(inset);
  useEffect(() => {
    // Turning the device or resizing the window moves the middle, so the banner returns to its first bubble.
    if (lastInset.current !== inset) flatRef.current?.scrollTo(0, false);
    lastInset.current = inset;
  }, [inset, flatRef]);

  const middle = useRef(activeIndex);
  const handleOffset = useCallback(
    (offset: number) => {
      animatedOffset.set(offset);
      const index = Math.round(offset / ITEM_CONTAINER_WIDTH);
      if (index === middle.current || index < 0 || index >= itemLength) return;
      middle.current = index;
      haptics.trigger('light');
      // The bubbles must follow the finger without delay, so ring and texts update later.
      startTransition(() => setActiveIndex(index));
    },
    [animatedOffset, itemLength, ITEM_CONTAINER_WIDTH],
  );

  const renderBubble = (item: CDSDocument, index: number): ReactNode => {
    const stream = findMatchingStreamByUuid(item.uuid, streams, hasRegional, selectedUuid);
    return (
      <HorizontalBubbleListItem
        index={index}
        item={item}
        stream={stream}
        animatedOffset={animatedOffset}
        stationTag={stream?.parameters?.stationTag}
        a11yLabel={getBubbleLabel(stream ?? item, index, itemLength)}
        itemsLength={itemLength}
        isActiveItem={index === activeIndex}
        callback={() => flatRef.current?.scrollTo(index * slotWidth.current, true)}
      />
    );
  };

  return (
    <BannerFrame>
      <RowHeader row={horizontalListData} itemLength={itemLength} indexv={indexv} hasMore />
      <View style={{ minHeight: ITEM_CONTAINER_HEIGHT }}>
        <Rail
          ref={flatRef}
          memoryKey={id}
          testID="stream-banner"
          items={teasers}
          getKey={getDocumentKey}
          renderItem={renderBubble}
          itemWidth={ITEM_CONTAINER_WIDTH}
          inset={inset}
          snap={{ interval: ITEM_CONTAINER_WIDTH, align: 'center' }}
          onOffsetChange={handleOffset}
          onEndReached={props.handleOnEndReached}
          onViewableItemsChanged={props.onViewableItemsChanged}
        />
      </View>
      {activeTeaser?.mediaType === CDSMediaTypeEnum.Audio ? (
        <StreamMetaContainer teaser={activeTeaser} />
      ) : null}
    </BannerFrame>
  );
};
