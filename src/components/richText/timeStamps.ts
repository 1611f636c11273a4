const stamp = /(\d\d):(\d\d)(?::(\d\d))?/;
/** Whole tags come first, so that an address with a stamp in it stays whole. */
const tagsAndStamps = /<\/?[a-z][^>]*>|\(\d\d(?::\d\d){1,2}\)/gi;

/** Seconds of the first "minutes:seconds" or "hours:minutes:seconds" in a text. */
export const getSeconds = (text: string): number | undefined => {
  const [, ...groups] = stamp.exec(text) ?? [];
  const numbers = groups.filter((group) => group !== undefined).map(Number);
  return numbers.length > 0 ? numbers.reduce((sum, number) => 60 * sum + number) : undefined;
};

/** "(12:34)" in a text about an audio is a place in it. */
export const markTimeStamps = (html: string): string =>
  html.replace(tagsAndStamps, (found) => (found.startsWith('<') ? found : `<time>${found}</time>`));
