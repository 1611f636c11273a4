import type { CDSParagraph } from './model';

type Value = CDSParagraph['paragraphValue'];

/** Lists hold several texts, all other paragraphs one; either may come as the other. */
export const toItems = (value: Value = ''): string[] =>
  typeof value === 'string' ? [value] : value;

export const toText = (value: Value): string => toItems(value).join(' ');
