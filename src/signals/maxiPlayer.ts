import { BehaviorSubject, Subject } from 'rxjs';

/** True while the maxi player is open; written by the ends of its opening and closing motion. */
export const MaxiPlayerModalOpenObservable = new BehaviorSubject(false);

/** A true value asks the mounted maxi player to open; lost while none is mounted. */
export const ModalForceOpenObservable = new Subject<boolean>();
