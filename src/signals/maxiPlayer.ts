import { BehaviorSubject, Subject } from 'rxjs';

/** True while the maxi player is open; written by the ends of its opening and closing motion. */
export const MaxiPlayerModalOpenObservable = new BehaviorSubject(false);

/** The same, but it changes as soon as the motion begins. */
export const MaxiPlayerWantedObservable = new BehaviorSubject(false);

/** Asks the mounted maxi player to open or, with false, to close; lost while none is mounted. */
export const ModalForceOpenObservable = new Subject<boolean>();

/** Asks an open maxi player to give way to the page. */
export const ModalForceCloseObservable = new Subject<void>();
