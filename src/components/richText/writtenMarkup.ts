import { decodeCharacters } from './parse';
import { tags } from './tags';

const isDrawn = (name: string): boolean => name in tags || ['a', 'br'].includes(name);

/**
 * Some editors' markup arrives escaped: "&lt;b&gt;". Only known elements become markup again,
 * because "&lt;studio@funkhaus.example&gt;" would get lost as a tag.
 */
export const readWrittenMarkup = (text: string): string =>
  text.replace(
    /&lt;(\/?([a-z][a-z\d]*)(?:\s.*?)?\/?)&gt;/gi,
    (written, tag: string, name: string) =>
      isDrawn(name.toLowerCase()) ? `<${decodeCharacters(tag)}>` : written,
  );
