import { useEffect, useState } from 'react';

/** Most code and most answers arrive faster than this; a loading indicator would only flicker. */
const PATIENCE_MS = 300;

/** True once loading takes so long that the listener should be told. */
export const useIsLate = (patienceMs = PATIENCE_MS): boolean => {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timeout = setTimeout(() => setLate(true), patienceMs);
    return () => clearTimeout(timeout);
  }, [patienceMs]);
  return isLate;
};
