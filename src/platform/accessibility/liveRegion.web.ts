const HIDDEN =
  'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%);white-space:nowrap';

/** Long enough to be read. After that, who reads to the end of the page must not find it there. */
const STAY_MS = 10_000;

/** Screen readers only read what is added to a region that they know. */
const NOTICE_MS = 100;

type Region = { host: HTMLElement; lines: HTMLElement };
let region: Region | undefined;
/** Two parts of the app may tell the same at once. */
let justTold: string | undefined;

/**
 * In a closed shadow tree, so that a text that is also shown is found only once on the page. It comes
 * first: at the page's end, it would take a press of the Tab key in Chromium.
 */
const createRegion = (): Region => {
  const host = document.createElement('div');
  const lines = document.createElement('div');
  // Without a role: who reads from the top of the page would hear it before everything else.
  lines.setAttribute('aria-live', 'polite');
  host.style.cssText = HIDDEN;
  host.attachShadow({ mode: 'closed' }).append(lines);
  return { host, lines };
};

/** Makes sure that the region can be heard: an open dialog silences everything outside it. */
const placeRegion = ({ host, lines }: Region): void => {
  const place = [...document.querySelectorAll('dialog[open]')].at(-1) ?? document.body;
  if (host.parentElement === place) return;
  // They would be read again.
  lines.replaceChildren();
  place.prepend(host);
};

/** Each text gets its own element, so that screen readers also read a repeated text. */
export const announceInLiveRegion = (text: string): void => {
  if (text === justTold) return;
  justTold = text;
  setTimeout(() => (justTold = undefined));
  region ??= createRegion();
  placeRegion(region);
  const { lines } = region;
  const line = document.createElement('div');
  line.textContent = text;
  setTimeout(() => lines.append(line), NOTICE_MS);
  setTimeout(() => line.remove(), STAY_MS);
};
