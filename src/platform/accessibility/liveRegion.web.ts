const HIDDEN =
  'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%);white-space:nowrap';

/** Long enough to be read. After that, who reads to the end of the page must not find it there. */
const STAY_MS = 10_000;

let region: HTMLElement | undefined;
/** Two parts of the app may tell the same at once. */
let justTold: string | undefined;

/**
 * In a closed shadow tree, so that a text that is also shown is found only once on the page. It comes
 * first: at the page's end, it would take a press of the Tab key in Chromium.
 */
const createRegion = (): HTMLElement => {
  const host = document.createElement('div');
  const lines = document.createElement('div');
  // Without a role: who reads from the top of the page would hear it before everything else.
  lines.setAttribute('aria-live', 'polite');
  host.style.cssText = HIDDEN;
  host.attachShadow({ mode: 'closed' }).append(lines);
  document.body.prepend(host);
  return lines;
};

/** Each text gets its own element, so that screen readers also read a repeated text. */
export const announceInLiveRegion = (text: string): void => {
  if (text === justTold) return;
  justTold = text;
  setTimeout(() => (justTold = undefined));
  if (!region?.isConnected) region = createRegion();
  const line = document.createElement('div');
  line.textContent = text;
  region.append(line);
  setTimeout(() => line.remove(), STAY_MS);
};
