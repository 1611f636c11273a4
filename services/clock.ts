import { onReset } from './state';

let offset = 0;
onReset(() => (offset = 0));

/** The services' own time in milliseconds since 1970; all demo data depends on it. */
export const now = (): number => Date.now() + offset;

/** Sets the clock to the given time; it keeps running from there. */
export const setNow = (milliseconds: number): void => {
  offset = milliseconds - Date.now();
};
