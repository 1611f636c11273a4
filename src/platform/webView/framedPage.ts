/** Some pages grow with their frame. Without a limit, both would grow endlessly. */
const MOST_HEIGHT = 8000;

const style = (isScrollable: boolean): string =>
  `html{background:#fff;color:#000;font:16px/1.4 system-ui,sans-serif${isScrollable ? '' : ';overflow:hidden'}}` +
  'body{margin:0;display:flow-root}img,video,iframe,table{max-width:100%}';

/** A frame may get its size only after its page has loaded, so the first height can be wrong. */
const SETTLED_MS = 500;

/**
 * Reports the content's height after loading and after each change. The first reports don't use the
 * observer, because browsers don't run it in frames that are off-screen.
 */
const script = (tell: string): string =>
  `addEventListener('load',()=>{const report=()=>{` +
  `const height=Math.ceil(document.body.getBoundingClientRect().height);${tell}` +
  `};report();setTimeout(report,${SETTLED_MS});new ResizeObserver(report).observe(document.body)})`;

/**
 * A link to another part of the same page would open an empty tab. Links that the page handles
 * itself, such as its own tabs, stay with it.
 */
const FOLLOW_INNER_LINKS =
  `addEventListener('click',(event)=>{const link=event.target.closest('a[href^="#"]');` +
  `if(!link||event.defaultPrevented)return;` +
  `event.preventDefault();document.getElementById(decodeURI(link.hash.slice(1)))?.scrollIntoView()});`;

/**
 * Wraps a piece of HTML in a complete page, as wide as its frame. The base address prevents that
 * relative links lead into the app. `tell` is the statement that passes on `height`.
 */
export const toFramedPage = (html: string, isScrollable: boolean, tell: string): string =>
  '<!doctype html><html lang="de"><meta charset="utf-8"><base href="about:blank" target="_blank">' +
  '<meta name="viewport" content="width=device-width,initial-scale=1">' +
  `<style>${style(isScrollable)}</style><script>${FOLLOW_INNER_LINKS}${script(tell)}</script>${html}`;

/** External pages can send any message, so it is checked and limited. */
export const readHeight = (message: unknown): number | undefined => {
  const height = typeof message === 'string' && message.trim() ? Number(message) : message;
  return typeof height === 'number' && height > 0 ? Math.min(height, MOST_HEIGHT) : undefined;
};
