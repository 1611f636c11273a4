import { Subject } from 'rxjs';

/** Tells every row on show to go back to its first teaser. */
export const DiscoverScreenRefreshObservable = new Subject<void>();
