import { BehaviorSubject } from 'rxjs';

/** True exactly while the introduction lies over the app; written only by it. */
export const OnboardingObservable = new BehaviorSubject(false);
