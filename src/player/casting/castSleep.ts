import { FellAsleep$, isCastSounding } from '@/player/subjects';

let isAwaited = false;
let startedAt = 0;

FellAsleep$.subscribe((end) => {
  // The timer may be late: what was started after its end plays on.
  isAwaited = startedAt <= end && isCastSounding();
});

/**
 * Whether the cast device still has to pause because the sleep timer has ended. The command is lost
 * if the connection is, or if the device is still loading.
 */
export const castSleep = {
  isAwaited: (): boolean => isAwaited,
  end: (): void => {
    isAwaited = false;
  },
  /** The listener starts something on the cast device. */
  handleStart: (): void => {
    isAwaited = false;
    startedAt = Date.now();
  },
};
