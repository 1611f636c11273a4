import { BehaviorSubject } from 'rxjs';

/** True while the sheet that selects the stream for the list of played tracks is open. */
export const playlistModalIsVisible$ = new BehaviorSubject(false);
