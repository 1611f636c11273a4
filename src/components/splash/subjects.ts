import { BehaviorSubject } from 'rxjs';

/** True once the station's splash has shown what it has to show. */
export const IsDoneAnimatingSplashObservable = new BehaviorSubject(false);

export const SplashScreenIsLoadingIndicator = new BehaviorSubject(true);
