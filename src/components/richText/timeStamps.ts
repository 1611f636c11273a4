const stamp = /(\d\d):(\d\d)(?::(\d\d))?/;
const stampsInBrackets = /\(\d\d(?::\d\d){1,2}\)/g;

/** Seconds of the first "minutes:seconds" or "hours:minutes:seconds" in a text. */
export const getSeconds = (text: string): number | undefined => {
  const [, ...groups] = stamp.exec(text) ?? [];
  const numbers = groups.filter((group) => group !== undefined).map(Number);
  return numbers.length > 0 ? numbers.reduce((sum, number) => 60 * sum + number) : undefined;
};

/** "(12:34)" in a text about an audio is a place in it. */
export const markTimeStamps = (html: string): string =>
  html.replace(stampsInBrackets, '<time>$&</time>');
