import { BehaviorSubject, firstValueFrom, map, skip } from 'rxjs';
import { getWantedTrack, NextTrackIsAwaited$, PlayerIsLoadingObservable } from '@/player/subjects';

/**
 * One playback request of the listener. A start has to wait for the address, the player and the
 * cast device; a newer request cancels it at any of these steps.
 */
export interface PlayRequest {
  isCurrent(): boolean;
  /** Waits for a step. Throws if a newer request has begun meanwhile, which ends this one. */
  after<T>(step: Promise<T>): Promise<T>;
  /** The same for the step that finds the next track: until then the screens show another one. */
  afterFinding<T>(step: Promise<T>): Promise<T>;
  /** Resolves when the audio starts or fails, which can be after the work. Never rejects. */
  start?: Promise<void>;
}

const createRequest = (): PlayRequest => {
  const request: PlayRequest = {
    isCurrent: () => request === newest$.value,
    after: async (step) => {
      const result = await step;
      if (!request.isCurrent()) throw new Error('A newer request has begun');
      return result;
    },
    afterFinding: async (step) => {
      NextTrackIsAwaited$.next(true);
      try {
        return await request.after(step);
      } finally {
        if (request.isCurrent()) NextTrackIsAwaited$.next(false);
      }
    },
  };
  return request;
};

const newest$ = new BehaviorSubject(createRequest());
let newestWork: Promise<void> = Promise.resolve();

/** For the app's own background steps: any new request of the listener cancels them. */
export const getNewestRequest = (): PlayRequest => newest$.value;

/**
 * Waits for what a press has just begun. False if the listener has asked for something else since:
 * what the press would still open or move is no longer wanted then.
 */
export const isLastWish = async (begun: unknown): Promise<boolean> => {
  const request = newest$.value;
  await begun;
  return request.isCurrent();
};

type Work = (request: PlayRequest) => Promise<void>;

/** Whatever shows the loading sign for a request, it ends here. */
const carryOut = async (work: Work, request: PlayRequest): Promise<void> => {
  const endLoading = (): void => {
    // The work can be a background step, beside a start that still waits for its address.
    if (request.isCurrent() && !NextTrackIsAwaited$.value) PlayerIsLoadingObservable.next(false);
  };
  try {
    await work(request);
    if (request.start) void request.start.then(endLoading);
    else endLoading();
  } catch (error) {
    if (!request.isCurrent()) return;
    endLoading();
    throw error;
  }
};

/**
 * Runs `work` as part of the newest request. Resolves as soon as a newer request begins, because a
 * cancelled start may still wait for its address, and its button must not. Errors are then ignored.
 */
export const continueRequest = (work: Work): Promise<void> =>
  Promise.race([
    carryOut(work, newest$.value),
    firstValueFrom(
      newest$.pipe(
        skip(1),
        map(() => undefined),
      ),
    ),
  ]);

/** Runs `work` as the newest request. */
export const runRequest = (work: Work): Promise<void> => {
  newest$.next(createRequest());
  if (NextTrackIsAwaited$.value) {
    // That start is cancelled now. The track on the screens must not seem to start instead.
    NextTrackIsAwaited$.next(false);
    PlayerIsLoadingObservable.next(false);
  }
  newestWork = continueRequest(work);
  return newestWork;
};

/** True while the play button shows only that a start waits for its address. A press cancels it. */
export const isStartAwaited = (): boolean => NextTrackIsAwaited$.value && getWantedTrack() === null;

/** Waits until no request is at work. What the last one has started is then the current track. */
export const waitForRequests = async (): Promise<void> => {
  const work = newestWork;
  await work.catch(() => undefined);
  if (work !== newestWork) await waitForRequests();
};
