import { BehaviorSubject } from 'rxjs';

/** True once the station's splash has finished. */
export const IsDoneAnimatingSplashObservable = new BehaviorSubject(false);

/** True once start-up has finished: the page below the splash can be shown. */
export const IsAppReadyObservable = new BehaviorSubject(false);

export const SplashScreenIsLoadingIndicator = new BehaviorSubject(true);
