import { useCallback, useState } from 'react';
import { useReconnectEffect } from '@/signals/deviceEvents';

/**
 * For a page that asks again and again until it has an answer: whether the last try has failed, also
 * while the next one runs. The offer to try again would otherwise come and go under the finger, and
 * the screen reader would read the notice each time. The returned function begins anew, for a try of
 * the listener's; so does the return of the connection.
 */
export const useStandingFailure = (failedAt: number): [hasFailed: boolean, forget: () => void] => {
  const [begunAt, setBegunAt] = useState(Date.now);
  const forget = useCallback(() => setBegunAt(Date.now()), []);
  useReconnectEffect(forget);
  return [failedAt >= begunAt, forget];
};
