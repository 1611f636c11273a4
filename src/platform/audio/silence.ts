/** Header and first sample of a WAV file; "gICA" is three more silent samples. */
const START = 'UklGRmMfAABXQVZFZm10IBAAAAABAAEAQB8AAEAfAAABAAgAZGF0YT8fAACA';

/** One second of silence: long enough to notice when the lock screen's play button starts it. */
export const SILENCE = `data:audio/wav;base64,${START}${'gICA'.repeat(2666)}`;
