import type { CDSParagraph } from './model';

type Value = CDSParagraph['paragraphValue'];

/** Lists hold several texts, all other paragraphs one; either may come as the other, or empty. */
export const toItems = (value: Value): string[] =>
  [value].flat().flatMap((text) => (text ? [String(text)] : []));

export const toText = (value: Value): string => toItems(value).join(' ');
