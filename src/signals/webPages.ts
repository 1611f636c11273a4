import { BehaviorSubject } from 'rxjs';

/** The number of web pages that cover the app; a new one may open before the previous one closes. */
export const WebPagesObservable = new BehaviorSubject(0);
