/** Header and first sample of a sound file; "gICA" are three more silent samples. */
const START = 'UklGRmMfAABXQVZFZm10IBAAAAABAAEAQB8AAEAfAAABAAgAZGF0YT8fAACA';

/** A second of nothing: long enough for a press on the lock screen to show. */
export const SILENCE = `data:audio/wav;base64,${START}${'gICA'.repeat(2666)}`;
