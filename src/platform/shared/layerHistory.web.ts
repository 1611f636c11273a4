import type { Subscription } from './emitter';

/**
 * What lies over the page has a step of its own in the browser's history, so that "back" closes it
 * and leaves the page alone. The navigation keeps a list of the entries and would lose count: it
 * must only ever meet those of pages. So what it asks of the history while a layer's entry is the
 * present one waits until the page's own is back.
 */
interface Layer {
  /** Answers false where the layer has to stay. */
  close: () => unknown;
  /** Its entry is gone; the layer itself still moves out. */
  isLeaving: boolean;
}

interface Entry {
  /** The navigation's name for the page. */
  id?: string;
  /** How many layers lie over the page; missing for the page's own entry. */
  layer?: number;
}

/** Longer than any layer takes to leave: one that is still there then has been kept open. */
const LEAVE_MS = 1000;
/** A browser that refuses a step says nothing. */
const STEP_MS = 1000;

const { history } = globalThis;
const pushState = history?.pushState.bind(history);
const replaceState = history?.replaceState.bind(history);
const go = history?.go.bind(history);

const readEntry = (): Entry => (history.state as Entry | null) ?? {};
const getDepth = (): number => readEntry().layer ?? 0;

const layers: Layer[] = [];
let pageId: string | undefined;
/** For the page's own entry, in this order. */
let waiting: (() => void)[] = [];
let isPageWanted = false;
let stepTimer: ReturnType<typeof setTimeout> | undefined;

const getOpenLayers = (): Layer[] => layers.filter(({ isLeaving }) => !isLeaving);

/** Gives each open layer its entry, and takes back those of closed ones. */
const settle = (): void => {
  if (stepTimer !== undefined) return;
  const wanted = isPageWanted ? 0 : getOpenLayers().length;
  const depth = getDepth();
  if (depth > wanted) {
    stepTimer = setTimeout(() => {
      stepTimer = undefined;
      settle();
    }, STEP_MS);
    go(wanted - depth);
  }
  for (let layer = depth + 1; layer <= wanted; layer += 1) {
    pushState({ ...readEntry(), layer }, '');
  }
};

const arriveAtPage = (): void => {
  const steps = waiting;
  waiting = [];
  isPageWanted = false;
  steps.forEach((step) => step());
  pageId = readEntry().id;
};

const expectToLeave = (layer: Layer): void => {
  layer.isLeaving = true;
  setTimeout(() => {
    layer.isLeaving = false;
    settle();
  }, LEAVE_MS);
};

const closeDownTo = (depth: number): void => {
  for (const layer of getOpenLayers().slice(depth).reverse()) {
    // What lies beneath a question waits for the answer as well.
    if (layer.close() === false) return;
    expectToLeave(layer);
  }
};

const handleStep = (event: PopStateEvent): void => {
  const isOwnStep = stepTimer !== undefined;
  clearTimeout(stepTimer);
  stepTimer = undefined;
  const { id } = readEntry();
  if (!isOwnStep && id !== pageId) {
    // Another page: the navigation's business, which must hear of it before the entries move on.
    pageId = id;
    waiting = [];
    closeDownTo(getDepth());
    setTimeout(settle);
    return;
  }
  event.stopImmediatePropagation();
  const depth = getDepth();
  if (depth === 0) arriveAtPage();
  if (!isOwnStep) closeDownTo(depth);
  settle();
};

const leaveForPage = (step: () => void): void => {
  waiting.push(step);
  isPageWanted = true;
  // Whoever opens a page from a layer closes that one as well, if a little later.
  getOpenLayers().forEach(expectToLeave);
  settle();
};

const install = (): void => {
  history.pushState = (data: Entry, title, url) => {
    const depth = getDepth();
    if (depth === 0) {
      pushState(data, title, url);
      pageId = data?.id;
    } else {
      // The address is the new page's at once, before the layer has closed.
      replaceState({ ...data, layer: depth }, title, url);
      leaveForPage(() => pushState(data, title, url));
    }
  };
  history.replaceState = (data: Entry, title, url) => {
    const depth = getDepth();
    replaceState(depth === 0 ? data : { ...data, layer: depth }, title, url);
    if (depth > 0) waiting.push(() => replaceState(data, title, url));
    else pageId = data?.id;
  };
  history.go = (delta) => {
    if (getDepth() === 0) go(delta);
    else leaveForPage(() => go(delta));
  };
  addEventListener('popstate', handleStep, { capture: true });
  pageId = readEntry().id;
  // After a reload nothing is open any more.
  if (document.readyState === 'complete') settle();
  else addEventListener('load', () => settle(), { once: true });
};

if (history) install();

export const addLayer = (close: () => unknown): Subscription => {
  const layer: Layer = { close, isLeaving: false };
  layers.push(layer);
  settle();
  return {
    remove: () => {
      const index = layers.indexOf(layer);
      if (index < 0) return;
      layers.splice(index, 1);
      // One layer often gives way to the next, which takes over its entry.
      setTimeout(settle);
    },
  };
};
