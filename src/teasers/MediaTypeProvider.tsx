import { memo } from 'react';
import { isNGEnabled } from '@/config/getters';
import { useStationStreamsQuery } from '@/player/streams';
import { getProviderKey } from './dispatch';
import { providers } from './providers/providers';
import { Teaser } from './Teaser';
import { type MediaTypeProviderProps, type StreamBubbleProps } from './types';

const isSameBubble = (a?: StreamBubbleProps, b?: StreamBubbleProps): boolean =>
  a?.isActiveItem === b?.isActiveItem &&
  a?.a11yLabel === b?.a11yLabel &&
  a?.stationTag === b?.stationTag &&
  a?.isEventStream === b?.isEventStream &&
  a?.animatedOffset === b?.animatedOffset;

/**
 * Lists draw anew with every page that arrives, and hand over new functions each time. A teaser
 * follows only what it shows.
 */
export const isSameTeaser = (a: MediaTypeProviderProps, b: MediaTypeProviderProps): boolean =>
  a.item === b.item &&
  a.index === b.index &&
  a.itemLength === b.itemLength &&
  a.forceImageUrl === b.forceImageUrl &&
  isSameBubble(a.bubbleProps, b.bubbleProps);

/** One document in a list, drawn as its kind of content asks for. */
export const MediaTypeProvider = memo((props: MediaTypeProviderProps) => {
  const { data: streams } = useStationStreamsQuery();
  const isNextGeneration = props.manuallyEnableNG === true || isNGEnabled();
  const key = isNextGeneration ? getProviderKey(props.item, streams) : 'base';
  const Provider = key === 'base' ? Teaser : providers[key];
  return Provider ? <Provider {...props} /> : null;
}, isSameTeaser);
MediaTypeProvider.displayName = 'MediaTypeProvider';
