import { PlayerIsLoadingObservable } from './subjects';

/**
 * One wish of the listener. Starting a track waits for its address, the player and the cast
 * device; whatever the listener asks for next ends it, wherever it waits.
 */
export interface PlayRequest {
  isCurrent(): boolean;
  /** Waits for a step. Throws, and so ends the work, when a newer request has begun meanwhile. */
  after<T>(step: Promise<T>): Promise<T>;
}

const createRequest = (): PlayRequest => {
  const request: PlayRequest = {
    isCurrent: () => request === newest,
    after: async (step) => {
      const result = await step;
      if (!request.isCurrent()) throw new Error('A newer request has begun');
      return result;
    },
  };
  return request;
};

let newest: PlayRequest = createRequest();

/** For what the app does by itself: it ends as soon as the listener asks for anything. */
export const getNewestRequest = (): PlayRequest => newest;

/**
 * Runs `work` as the newest request. Once a newer one has ended it, its failure no longer matters
 * and is dropped.
 */
export const runRequest = async (work: (request: PlayRequest) => Promise<void>): Promise<void> => {
  const request = createRequest();
  newest = request;
  try {
    await work(request);
  } catch (error) {
    if (!request.isCurrent()) return;
    // No failure leaves a spinner behind.
    PlayerIsLoadingObservable.next(false);
    throw error;
  }
};
