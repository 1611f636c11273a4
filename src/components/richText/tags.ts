import { type Run } from './runs';

export type Look = Omit<Run, 'text' | 'link'>;

const bold: Look = { isBold: true };
const italic: Look = { isItalic: true };

const LINE = 1;
const PARAGRAPH = 2;

type Tag = {
  look?: Look;
  /** Line breaks between the element and what stands before and behind it. */
  breaks?: number;
};

/** How elements look; of all others only the words count. */
export const tags: Partial<Record<string, Tag>> = {
  b: { look: bold },
  strong: { look: bold },
  i: { look: italic },
  em: { look: italic },
  caption: { look: { isSmall: true }, breaks: LINE },
  p: { breaks: PARAGRAPH },
  blockquote: { breaks: PARAGRAPH },
  h1: { look: bold, breaks: PARAGRAPH },
  h2: { look: bold, breaks: PARAGRAPH },
  h3: { look: bold, breaks: PARAGRAPH },
  h4: { look: bold, breaks: PARAGRAPH },
  h5: { look: bold, breaks: PARAGRAPH },
  h6: { look: bold, breaks: PARAGRAPH },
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
};

/** Code is no text. */
export const codeTags: readonly string[] = ['script', 'style'];
