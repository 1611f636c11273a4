/*
 * Gives an engine timers and animation frames that run on the page's own but hold their callbacks
 * while the phone sleeps. Each callback goes through run, which either calls it or queues it for
 * wake.
 */
import type { Global } from './globals';

/** A sleeping phone runs none of the app's timers: they fire when it wakes up. */
export const createTimers = () => {
  let asleep = false;
  let held: (() => void)[] = [];
  let next = 1;
  const running = new Map<number, () => void>();

  const run = (job: () => void): void => {
    if (asleep) held.push(job);
    else job();
  };

  const setTimer =
    (repeat: boolean) =>
    (callback: (...args: unknown[]) => void, ms = 0, ...args: unknown[]) => {
      const id = next++;
      let isHeld = false;
      const fire = () => {
        // An interval waits at most once: one of 1000 ms that sleeps for ten seconds fires once on
        // waking, not ten times.
        if (isHeld) return;
        isHeld = true;
        run(() => {
          isHeld = false;
          // The app may have cleared the timer while its callback was held.
          if (!running.has(id)) return;
          if (!repeat) running.delete(id);
          callback(...args);
        });
      };
      const handle = repeat ? setInterval(fire, ms) : setTimeout(fire, ms);
      running.set(id, () => (repeat ? clearInterval(handle) : clearTimeout(handle)));
      return id;
    };
  const clear = (id: number): void => {
    running.get(id)?.();
    running.delete(id);
  };

  const frames = new Map<number, number>();
  const install = (global: Global): void => {
    global.setTimeout = setTimer(false);
    global.setInterval = setTimer(true);
    global.clearTimeout = clear;
    global.clearInterval = clear;
    global.requestAnimationFrame = (callback: (time: number) => void) => {
      const id = next++;
      // Deleting the id also tells whether it was still there, so a frame cancelled during sleep
      // doesn't run on waking.
      frames.set(
        id,
        requestAnimationFrame((time) => run(() => frames.delete(id) && callback(time))),
      );
      return id;
    };
    global.cancelAnimationFrame = (id: number) => {
      cancelAnimationFrame(frames.get(id) ?? 0);
      frames.delete(id);
    };
  };

  return {
    install,
    sleep: () => void (asleep = true),
    wake: () => {
      asleep = false;
      const jobs = held;
      // Emptied before the jobs run, so what they cause to be held goes into a new list.
      held = [];
      for (const job of jobs) job();
    },
  };
};
