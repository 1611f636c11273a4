import { type CDSDocument, CDSMediaTypeEnum } from '@/api/model';
import { type StationStream } from '@/player/types';
import { isStreamTeaser } from '@/teasers/dispatch';
import { getPositionText } from '@/teasers/parts/positionText';

/** Part of the spoken label; screen readers turn the punctuation into a pause. */
const HINT = ';fpp; Zum starten und stoppen doppeltippen';

type Bubble = Pick<CDSDocument, 'mediaType' | 'streamType' | 'title' | 'programmeName'> & {
  teaser?: { title?: string };
};

/** The screen-reader label of a stream's bubble; others, such as videos, have their own. */
export const getBubbleLabel = (
  bubble: CDSDocument | StationStream,
  index: number,
  itemLength: number,
): string => {
  const { mediaType, streamType, title, teaser, programmeName } = bubble as Bubble;
  if (mediaType === CDSMediaTypeEnum.Video || !isStreamTeaser({ streamType })) return '';
  const name = title || teaser?.title || programmeName || '';
  const position = itemLength === 1 ? '' : `${getPositionText(index, itemLength)}; `;
  return `${position}${name}${HINT}`;
};
