import type { Subscription } from './emitter';

/**
 * Each layer above the page gets its own entry in the browser's history, so that "back" closes the
 * layer and not the page. The navigation only knows the entries of pages. If it changes the history
 * while a layer's entry is active, the change waits until the page's entry is active again.
 */
interface Layer {
  /** Returns false if the layer must stay open. */
  close: () => unknown;
  /** The layer is closing, so it no longer needs a history entry. */
  isLeaving: boolean;
}

interface Entry {
  /** The navigation's id of the page. */
  id?: string;
  /** The number of layers above the page; missing in the page's own entry. */
  layer?: number;
}

/** Longer than any closing animation. A layer that still exists after this time has stayed open. */
const LEAVE_MS = 1000;
/** Browsers don't report a refused history step, so it is tried again after this time. */
const STEP_MS = 1000;
/** A slow device may still make the step until then. */
const LATE_MS = 10_000;

const { history } = globalThis;
const pushState = history?.pushState.bind(history);
const replaceState = history?.replaceState.bind(history);
const go = history?.go.bind(history);

/** A part of the browser's newer interface, which older browsers lack. */
interface Navigation {
  currentEntry: { index: number } | null;
  entries(): { key: string }[];
  traverseTo(key: string): { committed: Promise<unknown>; finished: Promise<unknown> };
}

const getNavigation = () => (globalThis as { navigation?: Navigation }).navigation;

/**
 * Leaves the entries of closed layers. It names the entry to arrive at, because `history.go` also
 * counts each link that was followed in a frame, and goes too far if a slow browser is asked twice.
 */
const leaveEntries = (count: number): void => {
  const navigation = getNavigation();
  const target = navigation?.entries()[(navigation.currentEntry?.index ?? 0) - count];
  if (!navigation || !target) return go(-count);
  const { committed, finished } = navigation.traverseTo(target.key);
  // A refused step is tried again later.
  [committed, finished].forEach((step) => step.catch(() => undefined));
};

const readEntry = (): Entry => (history.state as Entry | null) ?? {};

/**
 * The app's first entry is always a page's. If a layer opens while the page is being reloaded, the
 * browser keeps that layer's state there; leaving it would lead out of the app.
 */
const getDepth = (): number =>
  getNavigation()?.currentEntry?.index === 0 ? 0 : (readEntry().layer ?? 0);

const layers: Layer[] = [];
let pageId: string | undefined;
/** The navigation's changes that wait for the page's own entry. */
let waiting: (() => void)[] = [];
let isPageWanted = false;
let stepTimer: ReturnType<typeof setTimeout> | undefined;
/** A step that has taken so long that it counts as refused. */
let lateStep = { depth: 0, until: 0 };

/** Whoever waits for a step of the navigation; undefined while there is none. */
let afterStep: (() => void)[] | undefined;
let stepLimit: ReturnType<typeof setTimeout> | undefined;

const endStep = (): void => {
  clearTimeout(stepLimit);
  afterStep?.forEach((callBack) => setTimeout(callBack));
  afterStep = undefined;
};

const getOpenLayers = (): Layer[] => layers.filter(({ isLeaving }) => !isLeaving);

/** Adds history entries for open layers, and removes those of closed ones. */
const settle = (): void => {
  if (stepTimer !== undefined) return;
  const wanted = isPageWanted ? 0 : getOpenLayers().length;
  const depth = getDepth();
  if (depth > wanted) {
    stepTimer = setTimeout(() => {
      stepTimer = undefined;
      lateStep = { depth: wanted, until: Date.now() + LATE_MS };
      settle();
    }, STEP_MS);
    leaveEntries(depth - wanted);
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
    // If a layer stays open, the layers below it stay open too.
    if (layer.close() === false) return;
    expectToLeave(layer);
  }
};

/** The app's own steps remove entries of closed layers; a step of the listener closes a layer. */
const endOwnStep = (): boolean => {
  const isLate = getDepth() === lateStep.depth && Date.now() < lateStep.until;
  const isOwnStep = stepTimer !== undefined || isLate;
  clearTimeout(stepTimer);
  stepTimer = undefined;
  lateStep.until = 0;
  return isOwnStep;
};

/** After links were followed in a frame, Safari keeps the state of the entry that it has left. */
const correctState = ({ state }: PopStateEvent): void => {
  const { id, layer } = (state as Entry | null) ?? {};
  const entry = readEntry();
  if (id !== entry.id || layer !== entry.layer) replaceState(state, '');
};

const handleStep = (event: PopStateEvent): void => {
  correctState(event);
  const isOwnStep = endOwnStep();
  const { id } = readEntry();
  if (!isOwnStep && id !== pageId) {
    // The page has changed. The navigation must handle this event before the entries change again.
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
  // Layers that open a page also close themselves, but a little later.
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
      // Shows the new page's address immediately, before the layer has closed.
      replaceState({ ...data, layer: depth }, title, url);
      leaveForPage(() => pushState(data, title, url));
    }
  };
  history.replaceState = (data: Entry, title, url) => {
    const depth = getDepth();
    replaceState(depth === 0 ? data : { ...data, layer: depth }, title, url);
    if (depth > 0) waiting.push(() => replaceState(data, title, url));
    else pageId = data?.id;
    // The navigation updates the entry that it has gone back to.
    endStep();
  };
  history.go = (delta) => {
    endStep();
    afterStep = [];
    stepLimit = setTimeout(endStep, STEP_MS);
    if (getDepth() === 0) go(delta);
    else leaveForPage(() => go(delta));
  };
  addEventListener('popstate', handleStep, { capture: true });
  pageId = readEntry().id;
  // After a reload no layer is open, so their old entries are removed.
  if (document.readyState === 'complete') settle();
  else addEventListener('load', () => settle(), { once: true });
};

if (history) install();

/** Calls back once the browser has made the navigation's latest step, which takes some a while. */
export const whenStepped = (callBack: () => void): void => {
  if (afterStep) afterStep.push(callBack);
  else callBack();
};

export const addLayer = (close: () => unknown): Subscription => {
  const layer: Layer = { close, isLeaving: false };
  layers.push(layer);
  settle();
  return {
    remove: () => {
      const index = layers.indexOf(layer);
      if (index < 0) return;
      layers.splice(index, 1);
      // Often another layer opens directly afterwards and can reuse the entry.
      setTimeout(settle);
    },
  };
};
