import { useEffect, useEffectEvent, useState } from 'react';
import { appState } from '@/platform/appState';
import { useReconnectEffect } from '@/signals/deviceEvents';

type Failures = { uri: string | undefined; addresses: readonly string[]; tries: number };

const startAnew = (uri: string | undefined, tries = 0): Failures => ({ uri, addresses: [], tries });

/** Until an empty place is tried again; each further try waits twice as long. */
const FIRST_WAIT_MS = 10_000;

/**
 * The addresses that failed to load for the picture `uri`. If none of its `variants` is left, they
 * are forgotten when the connection or the listener returns: pictures that got lost in a tunnel, or
 * to a fault of their server, are loaded then. Others stay, because they would disappear until a
 * variant is found again. If even the `defaults` have failed, there is nothing that could disappear,
 * and the picture is tried again after a while.
 */
export const useFailedAddresses = (
  uri: string | undefined,
  variants: readonly string[],
  defaults: readonly string[],
): [failed: readonly string[], addFailure: (address: string) => void] => {
  const [failures, setFailures] = useState(() => startAnew(uri));
  const { addresses: failed, tries } = failures.uri === uri ? failures : startAnew(uri);
  const isFailed = (address: string): boolean => failed.includes(address);
  const isLost = failed.length > 0 && variants.every(isFailed);
  const isEmpty = isLost && defaults.every(isFailed);

  const tryAgain = useEffectEvent((count: number) => setFailures(startAnew(uri, count)));
  useReconnectEffect(() => {
    if (isLost) setFailures(startAnew(uri));
  });
  useEffect(() => {
    if (!isLost) return undefined;
    const returns = appState.subscribe((state) => {
      if (state === 'active') tryAgain(0);
    });
    const timer = isEmpty
      ? setTimeout(() => tryAgain(tries + 1), FIRST_WAIT_MS * 2 ** tries)
      : undefined;
    return () => {
      returns.remove();
      clearTimeout(timer);
    };
  }, [isLost, isEmpty, tries]);

  return [failed, (address) => setFailures({ uri, addresses: [...failed, address], tries })];
};
