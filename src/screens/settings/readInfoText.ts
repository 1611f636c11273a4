type InfoRun = { text: string; isBold?: boolean; target?: string };

/** A link, "[text](target)", or bold text, "**text**": the station's texts use nothing else. */
const MARKS = /\[([^\]]+)\]\(([^()\s]+)\)|\*\*([^*]+)\*\*/g;

/** Splits a text of the configuration into plain, bold and linked parts. */
export const readInfoText = (text: string): InfoRun[] => {
  const runs: InfoRun[] = [];
  let end = 0;
  for (const match of text.matchAll(MARKS)) {
    const [mark, label = '', target, strong = ''] = match;
    if (match.index > end) runs.push({ text: text.slice(end, match.index) });
    if (target) runs.push({ text: label.replaceAll('**', ''), target });
    // Bold text may contain a link.
    else runs.push(...readInfoText(strong).map((run) => ({ ...run, isBold: true })));
    end = match.index + mark.length;
  }
  if (end < text.length) runs.push({ text: text.slice(end) });
  return runs;
};
