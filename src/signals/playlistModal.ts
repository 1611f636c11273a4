import { BehaviorSubject } from 'rxjs';

/** Whether the choice of the stream whose played tracks are listed is open. */
export const playlistModalIsVisible$ = new BehaviorSubject(false);
