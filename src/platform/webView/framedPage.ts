/** Pages may stretch with their frame: without an end both would grow for ever. */
const MOST_HEIGHT = 8000;

const style = (isScrollable: boolean): string =>
  `html{background:#fff;color:#000;font:16px/1.4 system-ui,sans-serif${isScrollable ? '' : ';overflow:hidden'}}` +
  'body{margin:0;display:flow-root}img,video,iframe,table{max-width:100%}';

/**
 * Tells how high the content is, at first and whenever it changes. Browsers draw no frame that is
 * out of sight, and observe nothing in it: the first height must not wait for that.
 */
const script = (tell: string): string =>
  `addEventListener('load',()=>{const report=()=>{` +
  `const height=Math.ceil(document.body.getBoundingClientRect().height);${tell}` +
  `};report();new ResizeObserver(report).observe(document.body)})`;

/**
 * A whole page around a piece of one, as wide as its frame. Addresses without a host belong to
 * nobody here, least of all to the app. `tell` is the statement that hands on `height`.
 */
export const toFramedPage = (html: string, isScrollable: boolean, tell: string): string =>
  '<!doctype html><html lang="de"><meta charset="utf-8"><base href="about:blank" target="_blank">' +
  '<meta name="viewport" content="width=device-width,initial-scale=1">' +
  `<style>${style(isScrollable)}</style><script>${script(tell)}</script>${html}`;

/** What comes out of a foreign page can be anything. */
export const readHeight = (message: unknown): number | undefined => {
  const height = typeof message === 'string' && message.trim() ? Number(message) : message;
  return typeof height === 'number' && height > 0 ? Math.min(height, MOST_HEIGHT) : undefined;
};
