import { decodeCharacters } from '@radio/toolkit';

/**
 * The text without its markup; an unclosed tag removes the rest. Line breaks become spaces, so that
 * sentences stay separate.
 */
export const stripTags = (text: string): string =>
  decodeCharacters(text.replace(/\s*<br\s*\/?>\s*/gi, ' ').replace(/<[^>]*(>|$)/g, '')).trim();
