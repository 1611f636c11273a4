import { CustomError, type ErrorOptions } from './customError';
import { handleError } from './handleError';

/** Prefers the details of the request layer, which describe the failed request best. */
export const handleData = (error: unknown, fallback: ErrorOptions): ErrorOptions =>
  error instanceof CustomError && error.extra?.bubbled === true
    ? { extra: error.extra, topic: error.topic, tags: error.tags }
    : fallback;

/** For promises that aren't awaited: their errors are still reported. */
export const voidPromise = (promise: PromiseLike<unknown>, options?: ErrorOptions): void => {
  Promise.resolve(promise).catch((error: unknown) => handleError(error, options));
};

/** Returns a function that runs `run` asynchronously and reports its errors. */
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
