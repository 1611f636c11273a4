import { toSearchText } from '@radio/toolkit';
import { useEffect, useState } from 'react';

const REST_MS = 500;
const SHORTEST = 2;

/**
 * The text to search for: the typed text after a pause. What a restored page begins with counts at
 * once. So does a text that is too short: it starts no search and shows no old results.
 */
export const useSearchText = (typed: string): string => {
  const text = toSearchText(typed);
  const wanted = text.length < SHORTEST ? '' : text;
  const [settled, setSettled] = useState(wanted);
  if (!wanted && settled) setSettled('');
  useEffect(() => {
    if (!wanted) return undefined;
    const timer = setTimeout(() => setSettled(wanted), REST_MS);
    return () => clearTimeout(timer);
  }, [wanted]);
  return wanted && settled;
};
