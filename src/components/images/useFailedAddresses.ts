import { useEffect, useEffectEvent, useState } from 'react';
import { appState } from '@/platform/appState';
import { useReconnectEffect } from '@/signals/deviceEvents';

type Failures = { uri: string | undefined; addresses: readonly string[]; tries: number };

const startAnew = (uri: string | undefined, tries = 0): Failures => ({ uri, addresses: [], tries });

/** Until a lost picture is tried again; each further try waits twice as long. */
const FIRST_WAIT_MS = 10_000;
const LONGEST_WAIT_MS = 3_600_000;

/**
 * The addresses that failed to load for the picture `uri`. If none of its `variants` is left, they
 * are forgotten when the connection returns: pictures that got lost in a tunnel are loaded then.
 * Others stay, because they would disappear until a variant is found again. Pictures lost to a fault
 * of their server are tried again after a while. If one of the `defaults` is on show, which has to
 * disappear for that, the try waits until the listener returns to the app.
 */
export const useFailedAddresses = (
  uri: string | undefined,
  variants: readonly string[],
  defaults: readonly string[],
): [failed: readonly string[], addFailure: (address: string) => void] => {
  const [failures, setFailures] = useState(() => startAnew(uri));
  const { addresses: failed, tries } = failures.uri === uri ? failures : startAnew(uri);
  // An empty address stands for a default picture that doesn't exist.
  const isFailed = (address: string): boolean => !address || failed.includes(address);
  const isLost = failed.length > 0 && variants.every(isFailed);
  const isEmpty = isLost && defaults.every(isFailed);

  useReconnectEffect(() => {
    if (isLost) setFailures(startAnew(uri));
  });
  const tryAgain = useEffectEvent(() => setFailures(startAnew(uri, tries + 1)));
  useEffect(() => {
    if (!isLost) return undefined;
    const wait = Math.min(FIRST_WAIT_MS * 2 ** tries, LONGEST_WAIT_MS);
    const lostAt = Date.now();
    const returns = appState.subscribe((state) => {
      if (state === 'active' && Date.now() - lostAt >= wait) tryAgain();
    });
    const timer = isEmpty ? setTimeout(() => tryAgain(), wait) : undefined;
    return () => {
      returns.remove();
      clearTimeout(timer);
    };
  }, [isLost, isEmpty, tries]);

  return [failed, (address) => setFailures({ uri, addresses: [...failed, address], tries })];
};
