/*
 * Holds values that can change and animate without React. While `follow` runs an effect, each
 * `get` adds its value to `notes`, and the effect is then subscribed to those values. `set`
 * cancels a running animation and either writes at once or starts a motion, which writes once per
 * frame; each write that changes the value calls the subscribed effects.
 */
import { useState } from 'react';
import type { SharedValue } from './types';

/** An animation of a value, starting at its current value. */
export interface Motion {
  duration: number;
  /**
   * Gets the milliseconds since the start, at most `duration`, and the value that the animation
   * started from.
   */
  at(time: number, from: number): number;
  onEnd?: (isFinished: boolean) => void;
}

const isMotion = (value: unknown): value is Motion =>
  typeof value === 'object' && value !== null && 'at' in value;

type Listener = () => void;
const listeners = new WeakMap<object, Set<Listener>>();
const running = new WeakMap<object, () => void>();

/** Collects the values that the running effect reads. */
let notes: Set<object> | undefined;

/** Runs an effect now, and again whenever a value that it has read changes. */
export const follow = (effect: () => void): (() => void) => {
  let values = new Set<object>();
  const stop = (): void => values.forEach((value) => listeners.get(value)?.delete(run));
  const run = (): void => {
    // Drops the old subscriptions first, because an effect with a condition may read other values
    // this time.
    stop();
    values = new Set();
    notes = values;
    try {
      effect();
    } finally {
      // There is only one `notes`, so an effect must not call `follow` itself: the outer effect's
      // later reads would go unnoticed.
      notes = undefined;
    }
    values.forEach((value) => listeners.get(value)?.add(run));
  };
  run();
  return stop;
};

export const cancelAnimation = (value: object): void => running.get(value)?.();

const run = (value: object, motion: Motion, from: number, write: (next: number) => void): void => {
  let frame = 0;
  const end = (isFinished: boolean): void => {
    cancelAnimationFrame(frame);
    // Comes before `onEnd`, which may start a new animation of the same value; deleting afterwards
    // would make that one impossible to cancel.
    running.delete(value);
    motion.onEnd?.(isFinished);
  };
  const start = performance.now();
  const step = (): void => {
    const time = Math.min(performance.now() - start, motion.duration);
    write(motion.at(time, from));
    if (time < motion.duration) frame = requestAnimationFrame(step);
    else end(true);
  };
  running.set(value, () => end(false));
  // Even a motion with a duration of 0 writes its target only in the next frame.
  frame = requestAnimationFrame(step);
};

const createSharedValue = <Value>(initial: Value): SharedValue<Value> => {
  let current = initial;
  const own = new Set<Listener>();
  const write = (next: Value): void => {
    if (Object.is(next, current)) return;
    current = next;
    // Iterates over a copy, because listeners subscribe again while they run.
    [...own].forEach((listener) => listener());
  };
  const shared = {
    get: () => {
      notes?.add(shared);
      return current;
    },
    set: (next: Value | ((value: Value) => Value)) => {
      // Otherwise the old animation's next frame would overwrite the new value. A new motion
      // starts from wherever the old one stopped.
      cancelAnimation(shared);
      if (isMotion(next)) run(shared, next, Number(current), (value) => write(value as Value));
      else write(next instanceof Function ? next(current) : next);
    },
    get value() {
      return shared.get();
    },
    set value(next: Value) {
      shared.set(next);
    },
  };
  listeners.set(shared, own);
  return shared as SharedValue<Value>;
};

export const useSharedValue = <Value>(initial: Value): SharedValue<Value> =>
  useState(() => createSharedValue(initial))[0];
