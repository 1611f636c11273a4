import { CustomError, type ErrorOptions } from './customError';
import { handleError } from './handleError';

/** Keeps the words of the request layer, which knows the failed request best. */
export const handleData = (error: unknown, fallback: ErrorOptions): ErrorOptions =>
  error instanceof CustomError && error.extra?.bubbled === true
    ? { extra: error.extra, topic: error.topic, tags: error.tags }
    : fallback;

/** For work that nobody waits for: its failure is still reported. */
export const voidPromise = (promise: PromiseLike<unknown>, options?: ErrorOptions): void => {
  Promise.resolve(promise).catch((error: unknown) => handleError(error, options));
};

/** Runs the function after the current piece of work, never inside the caller's own call. */
export const voidify =
  <Args extends unknown[]>(run: (...args: Args) => unknown, options?: ErrorOptions) =>
  (...args: Args): void =>
    voidPromise(
      Promise.resolve().then(() => run(...args)),
      options,
    );

export const stringify = (value: unknown): string | undefined => {
  try {
    return JSON.stringify(value);
  } catch {
    return 'No value';
  }
};
