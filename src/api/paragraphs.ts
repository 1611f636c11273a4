import type { CDSParagraph } from './model';

type Value = CDSParagraph['paragraphValue'];

/** Returns a list for any paragraph, because the service may send one text, several or none. */
export const toItems = (value: Value): string[] =>
  [value].flat().flatMap((text) => (text ? [String(text)] : []));

export const toText = (value: Value): string => toItems(value).join(' ');
