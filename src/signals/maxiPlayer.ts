import { BehaviorSubject, Subject } from 'rxjs';

/** True while the full player is open; changes at the end of its opening or closing animation. */
export const MaxiPlayerModalOpenObservable = new BehaviorSubject(false);

/** The same, but it changes when the animation begins. */
export const MaxiPlayerWantedObservable = new BehaviorSubject(false);

/** `true` opens the full player if no layer is open; `false` has no effect. */
export const ModalForceOpenObservable = new Subject<boolean>();

/** Closes the full player, so that the page is visible. */
export const ModalForceCloseObservable = new Subject<void>();
