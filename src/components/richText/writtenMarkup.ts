import { decodeCharacters } from './parse';
import { tags } from './tags';

const isDrawn = (name: string): boolean => name in tags || ['a', 'br'].includes(name);

/**
 * Some editors' markup arrives as text: "&lt;b&gt;". Only elements that are drawn become markup
 * again: "&lt;studio@funkhaus.example&gt;" would be lost as one.
 */
export const readWrittenMarkup = (text: string): string =>
  text.replace(
    /&lt;(\/?([a-z][a-z\d]*)(?:\s.*?)?\/?)&gt;/gi,
    (written, tag: string, name: string) =>
      isDrawn(name.toLowerCase()) ? `<${decodeCharacters(tag)}>` : written,
  );
