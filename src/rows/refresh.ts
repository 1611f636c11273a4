import { Subject } from 'rxjs';

/** Tells every visible row to go back to its first teaser. */
export const DiscoverScreenRefreshObservable = new Subject<void>();
