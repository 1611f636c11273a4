import { readDurationHumanize } from '@/components/a11y/utils';
import { type Run } from './runs';

/** How a screen reader offers the link of a text. */
export const getActionLabel = ({ text, link }: Run, externalLabel?: string): string => {
  if (link?.kind === 'time') return `Ab ${readDurationHumanize(1000 * link.seconds)} hören`;
  if (link?.kind !== 'address') return text;
  if (link.address.startsWith('mailto:')) return `Email an ${text} öffnen`;
  if (link.address.startsWith('tel:')) return `${text} anrufen`;
  return externalLabel ? `${text}, ${externalLabel}` : text;
};
