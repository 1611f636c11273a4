import { useEffect, useRef, useState } from 'react';

/** If the spinner disappeared at once, the listener couldn't tell that the list was refreshed. */
const SHORTEST_MS = 700;

/** After `hold`, `isHeld` is true for as long as a pull shows its spinner at least. */
export const useHeldSpinner = () => {
  const [isHeld, setHeld] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const hold = (): void => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setHeld(false), SHORTEST_MS);
    setHeld(true);
  };
  return { isHeld, hold };
};
