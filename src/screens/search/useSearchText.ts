import { toSearchText } from '@radio/toolkit';
import { useEffect, useState } from 'react';

const REST_MS = 500;
const SHORTEST = 2;

/**
 * The text to search for: the typed text after a pause. A text that is too short counts at once, so
 * that it starts no search and shows no old results.
 */
export const useSearchText = (typed: string): string => {
  const text = toSearchText(typed);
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
