type InfoRun = { text: string; isBold?: boolean; target?: string };

/** A link, "[text](target)", or strong words, "**text**": more the station's texts don't use. */
const MARKS = /\[([^\]]+)\]\(([^()\s]+)\)|\*\*([^*]+)\*\*/g;

/** Parts a text of the configuration into plain, strong and linked pieces. */
export const readInfoText = (text: string): InfoRun[] => {
  const runs: InfoRun[] = [];
  let end = 0;
  for (const match of text.matchAll(MARKS)) {
    const [mark, label = '', target, strong = ''] = match;
    if (match.index > end) runs.push({ text: text.slice(end, match.index) });
    if (target) runs.push({ text: label.replaceAll('**', ''), target });
    // Strong words may hold a link.
    else runs.push(...readInfoText(strong).map((run) => ({ ...run, isBold: true })));
    end = match.index + mark.length;
  }
  if (end < text.length) runs.push({ text: text.slice(end) });
  return runs;
};
