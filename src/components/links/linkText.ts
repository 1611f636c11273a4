import { getTLDs } from './topLevelDomains';

/** Punctuation after an address belongs to the sentence. */
const LAST = String.raw`[^\s@^&.\-,;:!?()\]}>"'“”„»«]`;
/**
 * No "/" before the "@": in "funk.de/@name.radio" the name belongs to a web address. The other signs
 * separate the address from what is written next to it: "E-Mail:studio@funk.de,chor@funk.de".
 */
const EMAIL = String.raw`[^\s@/(<["'„“»:;,]+@[^\s@;,]+\.[^\s@;,]*${LAST}`;
/** Brackets in an address: "/wiki/Merkur_(Planet)"; a single one belongs to the sentence. */
const BRACKETS = String.raw`\([^\s()]+\)`;
const LINK = [
  String.raw`(?:(?:https?)?:\/\/)*`,
  String.raw`(?:[a-z0-9.-]*\.)?`,
  String.raw`[a-z0-9äöü-]{2,}`,
  String.raw`\.\w+`,
  String.raw`(?:[/|?](?:[a-z\u00C0-\u024F0-9/&=?:.,_%#+~@-]|${BRACKETS})*(?:${LAST}|${BRACKETS})|${LAST})`,
].join('');

const link = new RegExp(LINK, 'i');
const emailOrLink = new RegExp(`(${EMAIL})|(${LINK})`, 'gi');
const domain = /(?:[a-z0-9]+\.)?[a-z0-9äöü-]+\.([a-z]+)\/*/i;

/**
 * Splits a text at its addresses: the text before, then for each match its e-mail address or
 * undefined, its link or undefined, and the text behind.
 */
export const getTextParts = (text: string | null | undefined): (string | undefined)[] =>
  text == null ? [] : text.split(emailOrLink);

/** Words such as "Frage.Antwort" look like a link: only a known top-level domain makes one. */
export const isLinkText = (text: string | null | undefined): boolean => {
  if (!text || !link.test(text)) return false;
  const topLevel = domain.exec(text)?.[1];
  return topLevel !== undefined && getTLDs().has(topLevel.toUpperCase());
};

/** A link as a listener reads it: without its scheme. */
export const getLinkText = (text: string | null | undefined): string =>
  (text ?? '').replace(/https?[:/]+/g, '');
