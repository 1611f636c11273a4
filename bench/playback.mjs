// How long a tap takes to sound, beside an audio element of its own, and what an hour leaves behind.

const RUNS = 15;

const median = (values) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)];

const startBare = (page, url) =>
  page.evaluate(async (address) => {
    const start = performance.now();
    const audio = new Audio(address);
    const playing = new Promise((resolve) => audio.addEventListener('playing', resolve));
    await audio.play();
    await playing;
    const time = performance.now() - start;
    audio.src = '';
    return time;
  }, url);

const startInApp = (page, url, id) =>
  page.evaluate(
    async ([address, trackId]) => {
      const start = performance.now();
      void globalThis.engine.playTrack({ id: trackId, url: address });
      await globalThis.engine.waitForPlaying(trackId);
      return performance.now() - start;
    },
    [url, id],
  );

/** Milliseconds from a tap to "playing"; `page` shows a test build with the playback engine. */
export const measureStart = async (page, servicesUrl) => {
  const bare = [];
  const app = [];
  for (let run = 0; run < RUNS; run += 1) {
    const address = (kind) => `${servicesUrl}/media/audio/talk/1800/${kind}-${run}.mp3`;
    bare.push(await startBare(page, address('bare')));
    app.push(await startInApp(page, address('app'), `bench-${run}`));
  }
  await page.evaluate(() => globalThis.engine.stop());
  return { bare: median(bare), app: median(app) };
};

const readHeap = async (session) => {
  await session.send('HeapProfiler.collectGarbage');
  return (await session.send('Runtime.getHeapUsage')).usedSize;
};

/**
 * Bytes and observers that an hour of playback adds after the first ten minutes. `page` was opened
 * with its clock installed, so that the hour passes in seconds.
 */
export const measureHour = async (page, servicesUrl) => {
  const session = await page.context().newCDPSession(page);
  const url = `${servicesUrl}/media/audio/talk/7200/hour.mp3`;
  await startInApp(page, url, 'hour');
  const passMinutes = async (count) => {
    for (let minute = 0; minute < count; minute += 1) {
      await page.evaluate(() => globalThis.engine.seekByTime(60));
      await page.clock.runFor(60_000);
    }
  };
  const read = async () => ({
    heap: await readHeap(session),
    observers: await page.evaluate(() => globalThis.engine.countObservers()),
  });
  await passMinutes(10);
  const before = await read();
  await passMinutes(60);
  const after = await read();
  await page.evaluate(() => globalThis.engine.stop());
  return { heap: after.heap - before.heap, observers: after.observers - before.observers };
};
