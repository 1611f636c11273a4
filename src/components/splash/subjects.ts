import { BehaviorSubject } from 'rxjs';

/** True once the station's splash has shown what it has to show. */
export const IsDoneAnimatingSplashObservable = new BehaviorSubject(false);

/** True once start-up has its outcome: what lies beneath the splash is ready to be seen. */
export const IsAppReadyObservable = new BehaviorSubject(false);

export const SplashScreenIsLoadingIndicator = new BehaviorSubject(true);
