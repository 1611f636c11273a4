import { type CDSDocument } from '@/api/model';
import { type StationStream } from '@/player/types';
import { isStreamTeaser } from '@/teasers/dispatch';
import { getPositionText } from '@/teasers/parts/positionText';

/** Part of the spoken text: screen readers make a pause of it. */
const HINT = ';fpp; Zum starten und stoppen doppeltippen';

type Bubble = Pick<CDSDocument, 'streamType' | 'title' | 'programmeName'> & {
  teaser?: { title?: string };
};

/** What a screen reader says of a bubble: where it is, and what it does. */
export const getBubbleLabel = (
  bubble: CDSDocument | StationStream,
  index: number,
  itemLength: number,
): string => {
  const { streamType, title, teaser, programmeName } = bubble as Bubble;
  if (!isStreamTeaser({ streamType })) return '';
  const name = title || teaser?.title || programmeName || '';
  const position = itemLength === 1 ? '' : `${getPositionText(index, itemLength)}; `;
  return `${position}${name}${HINT}`;
};
