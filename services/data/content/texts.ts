/** Title and teaser text. */
export type Entry = readonly [title: string, text: string];

/** One entry a line, title and text parted by " | ": reads and edits like the list it is. */
export const entries = (table: string): readonly Entry[] =>
  table
    .trim()
    .split('\n')
    .map((line) => {
      const [title = '', text = ''] = line.split(' | ');
      return [title.trim(), text.trim()];
    });
