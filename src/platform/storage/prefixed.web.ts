/** Both storages share localStorage, so each has its own prefix and can be cleared separately. */
export const prefixed = (prefix: string) => {
  /** The key without its prefix; undefined if it belongs to the other storage. */
  const getName = (key: string | null): string | undefined =>
    key?.startsWith(prefix) ? key.slice(prefix.length) : undefined;

  const keys = (): string[] => {
    const found: string[] = [];
    for (let index = 0; index < localStorage.length; index += 1) {
      const name = getName(localStorage.key(index));
      if (name !== undefined) found.push(name);
    }
    return found;
  };

  return {
    keys,
    getName,
    get: (key: string): string | null => localStorage.getItem(prefix + key),
    set: (key: string, value: string): void => localStorage.setItem(prefix + key, value),
    remove: (key: string): void => localStorage.removeItem(prefix + key),
    clear: (): void => keys().forEach((key) => localStorage.removeItem(prefix + key)),
  };
};
