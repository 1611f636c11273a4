import { type Run } from './runs';

/**
 * Only the drawn text shows how many words fit into a few lines. So it is drawn with fewer and
 * fewer words, until the number is found.
 */
type Fold = {
  /** The position after each word. */
  ends: readonly number[];
  fits: number;
  tooMany: number;
};

export const startFold = (runs: readonly Run[]): Fold => {
  const text = runs.map((run) => run.text).join('');
  const ends = Array.from(text.matchAll(/\S+/g), ({ 0: word, index }) => index + word.length);
  return { ends, fits: 0, tooMany: ends.length + 1 };
};

/** How many words to try next: all of them at first, as most texts are short. */
export const getCandidate = ({ ends, fits, tooMany }: Fold): number =>
  tooMany > ends.length ? ends.length : Math.floor((fits + tooMany) / 2);

export const narrowFold = (fold: Fold, isFitting: boolean): Fold =>
  isFitting ? { ...fold, fits: getCandidate(fold) } : { ...fold, tooMany: getCandidate(fold) };

export const isFolded = ({ fits, tooMany }: Fold): boolean => tooMany - fits <= 1;

export const isWhole = ({ ends }: Fold, words: number): boolean => words >= ends.length;

/** The first words of a text, followed by an ellipsis. */
export const cutRuns = (runs: readonly Run[], { ends }: Fold, words: number): Run[] => {
  const kept: Run[] = [];
  let rest = ends[words - 1] ?? 0;
  for (const run of runs) {
    if (rest <= 0) break;
    kept.push({ ...run, text: run.text.slice(0, rest) });
    rest -= run.text.length;
  }
  const last = kept.pop();
  // Otherwise a full stop and the ellipsis would make four dots.
  if (last) kept.push({ ...last, text: last.text.replace(/[\s.,:;–-]+$/, '') });
  return [...kept, { text: '...' }];
};
