import { useEffect, useState } from 'react';

const REST_MS = 500;
const SHORTEST = 2;

/**
 * What to search for: the typed text once the listener pauses. A text too short to search for
 * counts at once, so that it is never asked for and brings back nothing that was found before.
 */
export const useSearchText = (typed: string): string => {
  const text = typed.trim();
  const wanted = text.length < SHORTEST ? '' : text;
  const [settled, setSettled] = useState('');
  if (!wanted && settled) setSettled('');
  useEffect(() => {
    if (!wanted) return undefined;
    const timer = setTimeout(() => setSettled(wanted), REST_MS);
    return () => clearTimeout(timer);
  }, [wanted]);
  return wanted && settled;
};
