/*
 * Chooses the German wording for a run by the kind of its link and, for addresses, by their
 * scheme.
 */
import { readDurationHumanize } from '@/components/a11y/utils';
import { type Run } from './runs';

/** The label of a link among the screen reader's actions. */
export const getActionLabel = ({ text, link }: Run, externalLabel?: string): string => {
  // The seconds are turned into milliseconds: 90 becomes 90000.
  if (link?.kind === 'time') return `Ab ${readDurationHumanize(1000 * link.seconds)} hören`;
  if (link?.kind !== 'address') return text;
  if (link.address.startsWith('mailto:')) return `Email an ${text} öffnen`;
  if (link.address.startsWith('tel:')) return `${text} anrufen`;
  return externalLabel ? `${text}, ${externalLabel}` : text;
};
