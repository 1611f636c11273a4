import { useCallback, useState } from 'react';
import { useReconnectEffect } from '@/signals/deviceEvents';

/**
 * For a page that asks again and again until it has an answer: whether the last try has failed, also
 * while the next one runs. The offer to try again would otherwise come and go under the finger, and
 * the screen reader would read the notice each time. The returned function begins anew, for a try of
 * the listener's; so does the return of the connection.
 */
export const useStandingFailure = (failedAt: number): [hasFailed: boolean, forget: () => void] => {
  const [forgotten, setForgotten] = useState(failedAt);
  const forget = useCallback(() => setForgotten(failedAt), [failedAt]);
  useReconnectEffect(forget);
  // Any other failure counts, not only a later one: the device's clock may have been set back.
  return [failedAt > 0 && failedAt !== forgotten, forget];
};
