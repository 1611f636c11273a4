import { BehaviorSubject, firstValueFrom, map, skip } from 'rxjs';
import { getWantedTrack, isCasting, PlayerIsLoadingObservable } from '@/player/subjects';

/**
 * One playback request of the listener. A start has to wait for the address, the player and the
 * cast device; a newer request cancels it at any of these steps.
 */
export interface PlayRequest {
  isCurrent(): boolean;
  /** Waits for a step. Throws if a newer request has begun meanwhile, which ends this one. */
  after<T>(step: Promise<T>): Promise<T>;
}

const createRequest = (): PlayRequest => {
  const request: PlayRequest = {
    isCurrent: () => request === newest$.value,
    after: async (step) => {
      const result = await step;
      if (!request.isCurrent()) throw new Error('A newer request has begun');
      return result;
    },
  };
  return request;
};

const newest$ = new BehaviorSubject(createRequest());
let newestWork: Promise<void> = Promise.resolve();
let isAtWork = false;

/** For the app's own background steps: any new request of the listener cancels them. */
export const getNewestRequest = (): PlayRequest => newest$.value;

type Work = (request: PlayRequest) => Promise<void>;

const carryOut = async (work: Work, request: PlayRequest): Promise<void> => {
  try {
    await work(request);
    // A cast device reports its own loading, so nothing else would end that of a cancelled start.
    if (request.isCurrent() && isCasting()) PlayerIsLoadingObservable.next(false);
  } catch (error) {
    if (!request.isCurrent()) return;
    // After an error the loading indicator must not stay.
    PlayerIsLoadingObservable.next(false);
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
  const request = newest$.value;
  isAtWork = true;
  newestWork = continueRequest(work).finally(() => {
    if (request.isCurrent()) isAtWork = false;
  });
  return newestWork;
};

/**
 * True while a start of the listener waits for its address: until then the screens show another
 * track. The loading flag alone doesn't tell, because the app's start sets it for the last audio.
 */
export const isStartAwaited = (): boolean =>
  isAtWork && PlayerIsLoadingObservable.value && getWantedTrack() === null;

/** Waits until no request is at work. What the last one has started is then the current track. */
export const waitForRequests = async (): Promise<void> => {
  const work = newestWork;
  await work.catch(() => undefined);
  if (work !== newestWork) await waitForRequests();
};
