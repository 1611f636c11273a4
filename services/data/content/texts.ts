/** Title and teaser text. */
export type Entry = readonly [title: string, text: string];

/** Parses one entry per line, with title and text separated by " | ". */
export const entries = (table: string): readonly Entry[] =>
  table
    .trim()
    .split('\n')
    .map((line) => {
      const [title = '', text = ''] = line.split(' | ');
      return [title.trim(), text.trim()];
    });
