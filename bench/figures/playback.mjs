// Measures the work during playback: writes to storage, renders of elements that don't show the
// progress, and what piles up in an hour.
import { openPhone } from '../browser.mjs';

const SECONDS = 20;

/** Counts writes and renders, except for the card that shows the progress. */
const watchWork = () => {
  const work = (globalThis.work = { writes: 0, renders: 0 });
  const write = Storage.prototype.setItem;
  Storage.prototype.setItem = function (...args) {
    work.writes += 1;
    return write.apply(this, args);
  };

  const isHeard = (element) => {
    const card = element.closest(':has([role=link])');
    const isOne = card?.querySelectorAll('[role=link]').length === 1;
    return isOne && card.querySelector('button:not([aria-label=Abspielen])') !== null;
  };
  const isPage = (element) => element.closest('[data-testid=discover-list]') && !isHeard(element);
  const PERFORMED_WORK = 1;
  const isComponent = ({ type }) => typeof type === 'function' || typeof type?.type === 'function';
  const findElement = (fiber) => {
    for (let part = fiber; part; part = part.child) {
      if (part.stateNode instanceof Element) return part.stateNode;
    }
    return null;
  };
  const visit = (fiber) => {
    for (let part = fiber; part; part = part.sibling) {
      const before = part.alternate;
      if (before && isComponent(part) && part.flags & PERFORMED_WORK) {
        const element = findElement(part);
        if (element && isPage(element)) work.renders += 1;
      }
      if (!before || before.child !== part.child) visit(part.child);
    }
  };
  globalThis.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
    supportsFiber: true,
    checkDCE: () => undefined,
    inject: () => 1,
    onCommitFiberRoot: (_id, root) => visit(root.current),
    onCommitFiberUnmount: () => undefined,
    onPostCommitFiberRoot: () => undefined,
  };
};

/** The state of an earlier visit, with a history of the maximum length. */
const withHistory = (storageState) => {
  const state = structuredClone(storageState);
  const entry = state.origins[0].localStorage.find(({ name }) => name === 'async:root');
  const root = JSON.parse(entry.value);
  const [heard] = root.playerHistory.items;
  root.playerHistory.items = Array.from({ length: 100 }, (_, index) => {
    const id = index === 0 ? heard.id : `${heard.id}-${index}`;
    return { ...heard, id, item: { ...heard.item, uuid: id } };
  });
  entry.value = JSON.stringify(root);
  return state;
};

const startSound = async (page, app) => {
  await page.goto(app);
  const play = page.locator('[data-testid=teaser-rail] [aria-label=Abspielen]').first();
  await play.click();
  await page.waitForFunction(() => globalThis.playing);
};

/** Showing the next song would count as work, so the station plays one song until it is reset. */
const holdSong = async ({ app, station }) => {
  const path = `/radioapi/${station}/radiotext`;
  const body = await (await fetch(`${app}${path}/main.txt`)).text();
  const scenario = JSON.stringify({ match: { path }, reply: { body } });
  await fetch(`${app}/__scenario`, { method: 'POST', body: scenario });
  return () => fetch(`${app}/__scenario`, { method: 'DELETE' });
};

const measureWork = async (bench) => {
  const { browser, app, storageState } = bench;
  const reset = await holdSong(bench);
  const options = { storageState: withHistory(storageState), script: watchWork };
  const { page, close } = await openPhone(browser, options);
  await startSound(page, app);
  // Waits until the changes at the start of playback are over, because they don't count.
  await page.waitForTimeout(8_000);
  const before = await page.evaluate(() => ({ ...globalThis.work }));
  await page.waitForTimeout(SECONDS * 1000);
  const after = await page.evaluate(() => globalThis.work);
  await close();
  await reset();
  return {
    writes: (after.writes - before.writes) / SECONDS,
    renders: ((after.renders - before.renders) / SECONDS) * 60,
  };
};

/** The audio's position follows the page's clock, which runs faster than audio can play. */
const followClock = () => {
  const { get, set } = Object.getOwnPropertyDescriptor(HTMLMediaElement.prototype, 'currentTime');
  Object.defineProperty(HTMLMediaElement.prototype, 'currentTime', {
    get() {
      return this.jump ? this.jump.to + (Date.now() - this.jump.at) / 1000 : get.call(this);
    },
    set(to) {
      this.jump = { to, at: Date.now() };
      set.call(this, to);
    },
  });
};

/**
 * Bytes of the app's own objects and texts. The whole heap would hide what piles up, because the code
 * that the browser compiles grows and shrinks by more.
 */
const measureData = async (devtools) => {
  const parts = [];
  const take = ({ chunk }) => parts.push(chunk);
  devtools.on('HeapProfiler.addHeapSnapshotChunk', take);
  await devtools.send('HeapProfiler.takeHeapSnapshot');
  devtools.off('HeapProfiler.addHeapSnapshotChunk', take);
  const { snapshot, nodes } = JSON.parse(parts.join(''));
  const { node_fields: fields, node_types: types } = snapshot.meta;
  const [type, size] = [fields.indexOf('type'), fields.indexOf('self_size')];
  const others = ['code', 'native', 'synthetic', 'hidden'].map((name) => types[type].indexOf(name));
  let sum = 0;
  for (let node = 0; node < nodes.length; node += fields.length) {
    if (!others.includes(nodes[node + type])) sum += nodes[node + size];
  }
  return sum;
};

const measureHour = async ({ browser, app, storageState }) => {
  const { page, devtools, close } = await openPhone(browser, { storageState, script: followClock });
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  await devtools.send('Performance.enable');
  await page.clock.install();
  await startSound(page, app);
  const passMinutes = async (count) => {
    for (let minute = 0; minute < count; minute += 1) {
      await page.evaluate((at) => globalThis.device.remote('seek', at), (minute % 20) * 60);
      // In small steps, because answers still take real time and must not come too late.
      for (let step = 0; step < 12; step += 1) {
        await page.waitForTimeout(20);
        await page.clock.runFor(5_000);
      }
    }
    const data = await measureData(devtools);
    const { metrics } = await devtools.send('Performance.getMetrics');
    return { data, listeners: metrics.find(({ name }) => name === 'JSEventListeners').value };
  };
  // Until then, parts of the page are drawn again for the first time, and React keeps both versions.
  const before = await passMinutes(70);
  const after = await passMinutes(60);
  await close();
  return {
    data: after.data - before.data,
    listeners: after.listeners - before.listeners,
  };
};

export const measurePlayback = async (bench) => {
  const { writes, renders } = await measureWork(bench);
  const { data, listeners } = await measureHour(bench);
  return [
    { figure: 'writes to storage in a second of playback', app: writes, budget: 1 },
    { figure: 'renders in the page in a minute of playback', app: renders, budget: 0 },
    { figure: 'growth in the second hour of playback', unit: 'kB', app: data, budget: 100e3 },
    { figure: 'listeners added in the second hour of playback', app: listeners, budget: 0 },
  ];
};
