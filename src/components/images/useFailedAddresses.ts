import { useState } from 'react';
import { useReconnectEffect } from '@/signals/deviceEvents';

type Failures = { uri: string | undefined; addresses: readonly string[] };

/**
 * The addresses that failed to load for the picture `uri`. If none of its `variants` is left, they
 * are forgotten when the connection returns: pictures that got lost in a tunnel are loaded then.
 * Others stay, because they would disappear until a variant is found again.
 */
export const useFailedAddresses = (
  uri: string | undefined,
  variants: readonly string[],
): [failed: readonly string[], addFailure: (address: string) => void] => {
  const [failures, setFailures] = useState<Failures>({ uri, addresses: [] });
  const failed = failures.uri === uri ? failures.addresses : [];
  useReconnectEffect(() => {
    const isLost = variants.every((address) => failed.includes(address));
    if (isLost && failed.length > 0) setFailures({ uri, addresses: [] });
  });
  return [failed, (address) => setFailures({ uri, addresses: [...failed, address] })];
};
