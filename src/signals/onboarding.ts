import { BehaviorSubject } from 'rxjs';

/** True while the introduction covers the app; only the introduction sets it. */
export const OnboardingObservable = new BehaviorSubject(false);
