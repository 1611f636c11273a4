/**
 * Reports which items were visible long enough to count as seen. Items are identified by key, so
 * that the list may grow or move.
 */
export const createViewability = (minimumViewTime: number, onChange: (keys: string[]) => void) => {
  const visibleSince = new Map<string, number>();
  const timers = new Set<ReturnType<typeof setTimeout>>();
  let seen: string[] = [];

  const report = (): void => {
    const due = Date.now() - minimumViewTime;
    const next = [...visibleSince].filter(([, since]) => since <= due).map(([key]) => key);
    if (next.length === seen.length && next.every((key) => seen.includes(key))) return;
    seen = next;
    onChange(next);
  };

  const reportLater = (): void => {
    const timer = setTimeout(() => {
      timers.delete(timer);
      report();
    }, minimumViewTime);
    timers.add(timer);
  };

  return {
    /** Call this at every movement with the visible items. */
    update: (keys: readonly string[]): void => {
      const before = visibleSince.size;
      for (const key of [...visibleSince.keys()]) {
        if (!keys.includes(key)) visibleSince.delete(key);
      }
      const added = keys.filter((key) => !visibleSince.has(key));
      const hasLeft = visibleSince.size < before;
      added.forEach((key) => visibleSince.set(key, Date.now()));
      if (hasLeft || added.length > 0) reportLater();
    },
    stop: (): void => timers.forEach(clearTimeout),
  };
};
