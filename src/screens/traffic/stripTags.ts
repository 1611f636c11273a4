import { decodeCharacters } from '@/components/richText/parse';

/**
 * The text without its markup; a tag that doesn't end takes the rest along. Sentences that a line
 * break has parted don't run together.
 */
export const stripTags = (text: string): string =>
  decodeCharacters(text.replace(/\s*<br\s*\/?>\s*/gi, ' ').replace(/<[^>]*(>|$)/g, '')).trim();
