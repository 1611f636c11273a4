import { getTextParts, isLinkText } from '@/components/links/linkText';
import { findPhoneNumbers, getDialled } from './phoneNumbers';

/** Where a pressed part of a text leads. */
export type RunLink =
  /** "https:", "mailto:" or "tel:" in front, or as it stands in the text. */
  | { kind: 'address'; address: string }
  /** A document of the station; the address is used if the document no longer exists. */
  | { kind: 'document'; uuid: string; address?: string }
  | { kind: 'time'; seconds: number };

/** A part of a text with one style and one link. */
export type Run = {
  text: string;
  isBold?: boolean;
  isItalic?: boolean;
  isSmall?: boolean;
  isHeadline?: boolean;
  link?: RunLink;
};

const findNumbers = (text: string): Run[] =>
  findPhoneNumbers(text).map(({ piece, isNumber }) =>
    isNumber
      ? { text: piece, link: { kind: 'address', address: getDialled(piece) } }
      : { text: piece },
  );

/** Cuts a plain text at its web addresses, e-mail addresses and phone numbers. */
export const getTextRuns = (text: string): Run[] => {
  const runs: Run[] = [];
  let plain = '';
  getTextParts(text).forEach((part = '', index) => {
    // Each address takes up two parts, an e-mail address the first of them.
    const isEmail = part !== '' && index % 3 === 1;
    // An account of a social network: "@funk.radio", "@funk@radio.social"
    const isAccount = plain.endsWith('@');
    if (isAccount || (!isEmail && !isLinkText(part))) {
      // What only looks like an address may hold the end of a number: "0800 123 456.Danke".
      plain += part;
      return;
    }
    const address = isEmail ? `mailto:${part}` : part;
    runs.push(...findNumbers(plain), { text: part, link: { kind: 'address', address } });
    plain = '';
  });
  return [...runs, ...findNumbers(plain)];
};

/** The same for a styled text; existing links stay whole. */
export const linkAddresses = (runs: readonly Run[]): Run[] =>
  runs.flatMap((run) =>
    run.link ? [run] : getTextRuns(run.text).map((piece) => ({ ...run, ...piece })),
  );

/** Splits a text into paragraphs, so that a screen reader gets an element for each. */
export const splitLines = (runs: readonly Run[]): Run[][] => {
  const lines: Run[][] = [[]];
  for (const run of runs) {
    run.text.split('\n').forEach((text, index) => {
      if (index > 0) lines.push([]);
      if (text) lines.at(-1)?.push({ ...run, text });
    });
  }
  return lines.filter((line) => line.some(({ text }) => text.trim()));
};
