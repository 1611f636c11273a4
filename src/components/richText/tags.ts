import { type Run } from './runs';

export type Look = Omit<Run, 'text' | 'link'>;

const bold: Look = { isBold: true };
const italic: Look = { isItalic: true };

const headline: Look = { isBold: true, isHeadline: true };

const LINE = 1;
const PARAGRAPH = 2;

type Tag = {
  look?: Look;
  /** Line breaks before and after the element. */
  breaks?: number;
  /** Line breaks after the element, if different. */
  breaksAfter?: number;
};

const headlineTag: Tag = { look: headline, breaks: PARAGRAPH, breaksAfter: LINE };

/** The style of each element; of all others only the text is kept. */
export const tags: Partial<Record<string, Tag>> = {
  b: { look: bold },
  strong: { look: bold },
  i: { look: italic },
  em: { look: italic },
  caption: { look: { isSmall: true }, breaks: LINE },
  p: { breaks: PARAGRAPH },
  blockquote: { breaks: PARAGRAPH },
  h1: headlineTag,
  h2: headlineTag,
  h3: headlineTag,
  h4: headlineTag,
  h5: headlineTag,
  h6: headlineTag,
  div: { breaks: LINE },
  section: { breaks: LINE },
  article: { breaks: LINE },
  ul: { breaks: LINE },
  ol: { breaks: LINE },
  li: { breaks: LINE },
  dt: { look: bold, breaks: LINE },
  dd: { breaks: LINE },
  hr: { breaks: LINE },
  tr: { breaks: LINE },
  td: { breaks: LINE },
  th: { look: bold, breaks: LINE },
  // Drawn like the text around them, but known as markup.
  font: {},
  s: {},
  small: {},
  span: {},
  sub: {},
  sup: {},
  u: {},
};

/** Their content isn't text. */
export const codeTags: readonly string[] = ['script', 'style'];
