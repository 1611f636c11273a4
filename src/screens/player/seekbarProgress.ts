import { BehaviorSubject } from 'rxjs';

/** Position of the seek bar, from 0 to 1; the mini player's line shows the same. */
export const SeekbarProgressObservable = new BehaviorSubject(0);
