import { createHash } from 'node:crypto';
import { pictureUrl } from '../../pictures/url';

/** The station, address and time that an answer is built for. */
export interface Setting {
  station: string;
  baseUrl: string;
  /** Milliseconds since 1970, from the services' clock. */
  now: number;
}

export const HOUR = 3_600_000;
export const DAY = 24 * HOUR;
/** One hour longer, so that at least five days remain during a test. */
export const FIVE_DAYS = 5 * DAY + HOUR;
/** The prefix of ids from other systems. */
export const EXTERNAL = 'extern-';
export const PICTURES_CHANGED = 1_760_000_000_000;

/** A number from 0 up to, but not including, the limit; the same words give the same number. */
export const pick = (limit: number, ...words: (string | number)[]): number =>
  createHash('sha1').update(words.join('/')).digest().readUInt32BE(0) % limit;

const SPELLING: Readonly<Record<string, string>> = { ä: 'ae', ö: 'oe', ü: 'ue', ß: 'ss' };

export const slugOf = (text: string): string =>
  text
    .toLowerCase()
    .replace(/[äöüß]/g, (letter) => SPELLING[letter] ?? letter)
    .normalize('NFD')
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '')
    .slice(0, 60);

/** The last part, without its extension, is the document's id in the editorial system. */
export const shareLinkOf = ({ station }: Setting, kind: string, title: string): string =>
  `https://www.funkhaus.example/${station}/${kind}/${slugOf(title)}-${kind}-100.html`;

export const pictureOf = ({ baseUrl, station }: Setting, topic: string, name: string) => ({
  url: pictureUrl(baseUrl, `${station}.${topic}-${slugOf(name).slice(0, 32)}`),
  sophoraLastModified: PICTURES_CHANGED,
});
