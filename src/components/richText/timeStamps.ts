const stamp = /(\d\d):(\d\d)(?::(\d\d))?/;
/** Whole tags match first, so that a time stamp inside a tag's attribute isn't changed. */
const tagsAndStamps = /<\/?[a-z](?:"[^"]*"|[^<>"])*>|\(\d\d(?::\d\d){1,2}\)/gi;

/** Seconds of the first "minutes:seconds" or "hours:minutes:seconds" in a text. */
export const getSeconds = (text: string): number | undefined => {
  const [, ...groups] = stamp.exec(text) ?? [];
  const numbers = groups.filter((group) => group !== undefined).map(Number);
  return numbers.length > 0 ? numbers.reduce((sum, number) => 60 * sum + number) : undefined;
};

/** Turns "(12:34)" in a text about an audio into a link to that position. */
export const markTimeStamps = (html: string): string =>
  html.replace(tagsAndStamps, (found) => (found.startsWith('<') ? found : `<time>${found}</time>`));
