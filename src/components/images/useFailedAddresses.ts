import { useState } from 'react';
import { useReconnectEffect } from '@/signals/deviceEvents';

type Failures = { uri: string | undefined; addresses: readonly string[] };

/**
 * The addresses that failed to load for the picture `uri`. They are forgotten when the connection
 * returns: pictures that got lost in a tunnel are loaded then.
 */
export const useFailedAddresses = (
  uri: string | undefined,
): [failed: readonly string[], addFailure: (address: string) => void] => {
  const [failures, setFailures] = useState<Failures>({ uri, addresses: [] });
  const failed = failures.uri === uri ? failures.addresses : [];
  useReconnectEffect(() => {
    if (failed.length > 0) setFailures({ uri, addresses: [] });
  });
  return [failed, (address) => setFailures({ uri, addresses: [...failed, address] })];
};
