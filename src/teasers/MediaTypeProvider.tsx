import { memo } from 'react';
import { isNGEnabled } from '@/config/getters';
import { useStationStreamsQuery } from '@/player/radio/streams';
import { type StationStream } from '@/player/types';
import { getProviderKey, isStreamTeaser } from './dispatch';
import { providers } from './providers/providers';
import { Teaser } from './Teaser';
import { type MediaTypeProviderProps, type StreamBubbleProps } from './types';

const isSameBubble = (a?: StreamBubbleProps, b?: StreamBubbleProps): boolean =>
  a?.isActiveItem === b?.isActiveItem &&
  a?.isPictureToCome === b?.isPictureToCome &&
  a?.a11yLabel === b?.a11yLabel &&
  a?.stationTag === b?.stationTag &&
  a?.animatedOffset === b?.animatedOffset;

/**
 * Lists re-render with every page that loads, and pass new functions each time. A teaser re-renders
 * only if its content changes, or its look, which the editors set for the whole row.
 */
const isSameTeaser = (a: MediaTypeProviderProps, b: MediaTypeProviderProps): boolean =>
  a.item === b.item &&
  a.teaserType === b.teaserType &&
  a.hideSubTitle === b.hideSubTitle &&
  a.forcedShape === b.forcedShape &&
  a.prominence === b.prominence &&
  a.index === b.index &&
  a.itemLength === b.itemLength &&
  a.forceImageUrl === b.forceImageUrl &&
  isSameBubble(a.bubbleProps, b.bubbleProps);

const drawTeaser = (props: MediaTypeProviderProps, streams?: readonly StationStream[]) => {
  const isNextGeneration = props.manuallyEnableNG === true || isNGEnabled();
  const key = isNextGeneration ? getProviderKey(props.item, streams) : 'base';
  // Football leagues aren't cards: they fill a row of their own.
  if (key === 'includeNetcast') return null;
  const Provider = key === 'base' ? Teaser : providers[key];
  return <Provider {...props} />;
};

/** The station's own streams have a different card from other streams. */
const StreamTeaser = (props: MediaTypeProviderProps) =>
  drawTeaser(props, useStationStreamsQuery().data);

/** One document in a list, drawn as its kind of content requires. */
export const MediaTypeProvider = memo(
  (props: MediaTypeProviderProps) =>
    isStreamTeaser(props.item) ? <StreamTeaser {...props} /> : drawTeaser(props),
  isSameTeaser,
);
MediaTypeProvider.displayName = 'MediaTypeProvider';
