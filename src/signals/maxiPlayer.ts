import { BehaviorSubject, Subject } from 'rxjs';

/** True while the full player is open; changes at the end of its opening or closing animation. */
export const MaxiPlayerModalOpenObservable = new BehaviorSubject(false);

/** The same, but it changes when the animation begins. */
export const MaxiPlayerWantedObservable = new BehaviorSubject(false);

/** Opens the full player, or closes it with `false`; has no effect while it isn't mounted. */
export const ModalForceOpenObservable = new Subject<boolean>();

/** Closes the full player, so that the page is visible. */
export const ModalForceCloseObservable = new Subject<void>();
