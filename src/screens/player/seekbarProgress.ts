import { BehaviorSubject } from 'rxjs';

/** Where the seek bar stands, 0 to 1; the thin line of the mini player draws the same. */
export const SeekbarProgressObservable = new BehaviorSubject(0);
