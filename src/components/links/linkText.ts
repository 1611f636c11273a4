import { getTLDs } from './topLevelDomains';

/** Letters also of "straße", "rené" and "çiçek". */
const NAME = String.raw`a-z0-9\u00C0-\u024F`;
/** Most other signs beside an address belong to the sentence. */
const LETTER = `${NAME}_`;
const EMAIL = String.raw`[${LETTER}.+%&~-]+@[${LETTER}.-]+\.[a-z]{2,}`;
/** Brackets in an address: "/wiki/Merkur_(Planet)"; a single one belongs to the sentence. */
const BRACKETS = String.raw`\([^\s()]+\)`;
const LINK = [
  // A name of one letter needs a scheme: "https://t.me", but not "u.a".
  String.raw`(?:https?:\/\/[${LETTER}.-]+|(?:[${NAME}.-]*\.)?[${NAME}-]{2,})`,
  // Not within a word: "danke.grüße".
  String.raw`\.\w+[a-z0-9](?![${NAME}])`,
  String.raw`(?:[/|?](?:[${LETTER}/&=?:.,%#+~@-]|${BRACKETS})*(?:[${LETTER}/=%#+~]|${BRACKETS})|\/)?`,
].join('');

const link = new RegExp(LINK, 'i');
const emailOrLink = new RegExp(`(${EMAIL})|(${LINK})`, 'gi');
/** "Ich höre euch gern.Es ist toll": the blank between two sentences is missing. */
const twoSentences = /^[^./]+\.[A-Z][a-z]+$/;
/** A file such as "song.mp3" has no top-level domain, but "mp" is one. */
const domain = new RegExp(String.raw`(?:[a-z0-9]+\.)?[${NAME}-]+\.([a-z]+)(?![a-z0-9])`, 'i');
const hostWithScheme = /^https?:\/\/[^/|?]+\.([a-z]+)/i;

/**
 * Splits a text at its addresses: the text before, then for each match its e-mail address or
 * undefined, its link or undefined, and the text behind.
 */
export const getTextParts = (text: string | null | undefined): (string | undefined)[] =>
  text == null ? [] : text.split(emailOrLink);

/** Words such as "Frage.Antwort" look like a link: only a known top-level domain makes one. */
export const isLinkText = (text: string | null | undefined): boolean => {
  if (!text || !link.test(text) || twoSentences.test(text)) return false;
  const topLevel = (hostWithScheme.exec(text) ?? domain.exec(text))?.[1];
  return topLevel !== undefined && getTLDs().has(topLevel.toUpperCase());
};

/** A link as a listener reads it: without its scheme. */
export const getLinkText = (text: string | null | undefined): string =>
  (text ?? '').replace(/https?[:/]+/g, '');
