import { decodeCharacters } from '@radio/toolkit';
import { tags } from './tags';

const isDrawn = (name: string): boolean => name in tags || ['a', 'br'].includes(name);

/**
 * Some editors' markup arrives escaped: "&lt;b&gt;". Only known elements become markup again,
 * because "&lt;studio@funkhaus.example&gt;" would get lost as a tag. So would a "<Word>", which is
 * escaped here.
 */
export const readWrittenMarkup = (text: string): string =>
  text
    .replace(/<(?=([A-Z][a-z]+)>)/g, (start, name: string) =>
      isDrawn(name.toLowerCase()) ? start : '&lt;',
    )
    .replace(/&lt;(\/?([a-z][a-z\d]*)(?:\s.*?)?\/?)&gt;/gi, (written, tag: string, name: string) =>
      isDrawn(name.toLowerCase()) ? `<${decodeCharacters(tag)}>` : written,
    );

/** The words of a text that may contain markup, for a line that can show none. */
export const toPlainLine = (text: string): string =>
  decodeCharacters(
    readWrittenMarkup(text).replace(
      /<\/?([a-z][a-z\d]*)(?:\s[^<>]*)?\/?>/gi,
      (tag, name: string) => {
        const element = name.toLowerCase();
        if (!isDrawn(element)) return tag;
        return element === 'br' || tags[element]?.breaks ? ' ' : '';
      },
    ),
  )
    .replace(/\s+/g, ' ')
    .trim();
