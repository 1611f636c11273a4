import { type Run } from './runs';

type Word = { length: number; /** Position after the word. */ end: number; beginsLine: boolean };

/**
 * Only the drawn text shows where its lines end. So it is drawn with fewer and fewer words: first
 * without the label, until the words of the first lines are known, then with it, until it fits.
 */
type Fold = {
  words: readonly Word[];
  fits: number;
  tooMany: number;
  /** The words before the label, once those of the first lines are known. */
  kept?: number;
  isReady: boolean;
};

export const startFold = (runs: readonly Run[]): Fold => {
  const text = runs.map((run) => run.text).join('');
  const words = Array.from(
    text.matchAll(/(\n\s*)?(\S+)/g),
    ({ 0: match, 1: gap, 2: word, index }) => ({
      length: word?.length ?? 0,
      end: index + match.length,
      beginsLine: gap !== undefined,
    }),
  );
  return { words, fits: 0, tooMany: words.length + 1, isReady: false };
};

export const isWhole = ({ words }: Fold, count: number): boolean => count >= words.length;

/** How many words to try next: all of them at first, as most texts are short. */
export const getCandidate = ({ words, fits, tooMany, kept }: Fold): number =>
  kept ?? (tooMany > words.length ? words.length : Math.floor((fits + tooMany) / 2));

const SHORT = 4;
const MOST_DROPPED = 3;

/** Makes room for the label: drops the last word, and up to two short ones before it. */
const dropEnd = ({ words, fits }: Fold): number => {
  const isShort = (place: number): boolean =>
    !words[place + 1]?.beginsLine && (words[place]?.length ?? Infinity) <= SHORT;
  let kept = fits - 1;
  while (fits - kept < MOST_DROPPED && isShort(kept - 1)) kept -= 1;
  return kept;
};

export const narrowFold = (fold: Fold, isFitting: boolean): Fold => {
  const candidate = getCandidate(fold);
  if (fold.kept !== undefined) {
    return isFitting || candidate <= 0
      ? { ...fold, isReady: true }
      : { ...fold, kept: candidate - 1 };
  }
  const next = { ...fold, ...(isFitting ? { fits: candidate } : { tooMany: candidate }) };
  if (next.tooMany - next.fits > 1) return next;
  return isWhole(next, next.fits)
    ? { ...next, kept: next.fits, isReady: true }
    : { ...next, kept: Math.max(0, dropEnd(next)) };
};

/** The first words of a text. */
export const takeWords = (runs: readonly Run[], { words }: Fold, count: number): Run[] => {
  const taken: Run[] = [];
  let rest = words[count - 1]?.end ?? 0;
  for (const run of runs) {
    if (rest <= 0) break;
    taken.push({ ...run, text: run.text.slice(0, rest) });
    rest -= run.text.length;
  }
  return taken;
};

/** A word of more letters may fill a line of a narrow slide in the largest text. */
const FITS_WITH_LABEL = 8;

/**
 * The same, followed by an ellipsis. The label stays beside the last word, unless that is so long
 * that the line would break within the label.
 */
export const cutRuns = (runs: readonly Run[], fold: Fold, count: number): Run[] => {
  const kept = takeWords(runs, fold, count);
  const last = kept.pop();
  // Otherwise a full stop and the ellipsis would make four dots.
  if (last) kept.push({ ...last, text: last.text.replace(/[\s.,:;–-]+$/, '') });
  const { length } = fold.words[count - 1] ?? { length: 0 };
  return [...kept, { text: length > FITS_WITH_LABEL ? '... ' : '...\u00A0' }];
};
