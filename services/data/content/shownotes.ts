type EpisodeNotes = {
  programme: { uuid: string; title: string };
  /** Duration of the audio; the timestamps in the text must not exceed it. */
  seconds: number;
};

const chapters: readonly [part: number, title: string][] = [
  [0.08, 'Worum es heute geht'],
  [0.35, 'Was wir unterwegs gefunden haben'],
  [0.7, 'Die Frage zum Schluss'],
];

const markOf = (seconds: number): string =>
  [Math.floor(seconds / 60), Math.floor(seconds) % 60]
    .map((part) => String(part).padStart(2, '0'))
    .join(':');

/** What an editor writes about an episode, with the markup of the editorial system. */
export const writeShownotes = ({ programme, seconds }: EpisodeNotes): string => {
  const items = chapters
    .filter(([part]) => part * seconds < 6000)
    .map(([part, title]) => `<li>(${markOf(part * seconds)}) ${title}</li>`);
  return [
    `<strong>In dieser Folge</strong><ul>${items.join('\n')}</ul>`,
    `<p>Alle Folgen: <a rel="${programme.uuid}">${programme.title}</a></p>`,
    '<p>Fragen &amp; Ideen: studio@funkhaus.example oder 0800 555 0100, kostenlos.</p>',
  ].join('\n');
};
