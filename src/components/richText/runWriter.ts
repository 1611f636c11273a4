import { type Run, type RunLink } from './runs';
import { type Look } from './tags';

export type Style = { look: Look; link?: RunLink };

const signs = ['isBold', 'isItalic', 'isSmall', 'isHeadline'] as const;

const CELL_GAP = ' | ';

const looksSame = (run: Run, { look, link }: Style): boolean =>
  run.link === link &&
  // A link is one run, even if its words have different styles.
  (link !== undefined || signs.every((sign) => run[sign] === look[sign]));

/** Joins the parts of a text, with line breaks between them where needed. */
export class RunWriter {
  readonly runs: Run[] = [];
  /** Line breaks at the current end; before the first word none are needed. */
  private breaks = Number.POSITIVE_INFINITY;
  private wantedBreaks = 0;
  private last: 'text' | 'break' = 'text';
  /** Waits for the item's first word, because an item may be empty or begin with a list. */
  private marker = '';
  private isRowEmpty = true;

  private append(text: string, style: Style): void {
    const run = this.runs.at(-1);
    if (run && looksSame(run, style)) run.text += text;
    else this.runs.push({ text, ...style.look, ...(style.link ? { link: style.link } : null) });
    const atEnd = /\n*$/.exec(text)?.[0].length ?? 0;
    this.breaks = atEnd === text.length ? this.breaks + atEnd : atEnd;
  }

  /** Starts a new line for the next text. */
  separate(breaks: number): void {
    if (!this.marker) this.wantedBreaks = Math.max(this.wantedBreaks, breaks);
  }

  break(style: Style): void {
    if (this.marker) return;
    if (this.runs.length > 0) this.append('\n', style);
    this.last = 'break';
  }

  write(text: string, style: Style): void {
    const words = this.withoutSourceBreaks(text);
    if (!words) return;
    const missing = this.wantedBreaks - this.breaks;
    if (missing > 0) this.append('\n'.repeat(missing), { look: {} });
    this.wantedBreaks = 0;
    if (this.marker) this.append(this.marker, { look: {} });
    this.marker = '';
    this.append(words, style);
    this.last = 'text';
    this.isRowEmpty = false;
  }

  /** Begins a list item with its bullet or number. */
  startItem(marker: string): void {
    if (this.marker === CELL_GAP) this.wantedBreaks = 1;
    this.marker = marker;
  }

  startRow(): void {
    this.isRowEmpty = true;
  }

  /** Keeps the cells of a table's row in one line. */
  startCell(): void {
    if (this.isRowEmpty) return;
    this.wantedBreaks = 0;
    this.marker = CELL_GAP;
  }

  endItem(): void {
    this.marker = '';
  }

  /** Removes line breaks of the source where the text already has its own. */
  private withoutSourceBreaks(text: string): string {
    if (this.wantedBreaks > 0 || this.marker) return text.replace(/^[ \t\n]+/, '');
    return this.last === 'break' ? text.replace(/^[ \t]*\n/, '') : text;
  }
}
