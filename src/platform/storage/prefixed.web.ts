/** Both storages share localStorage, so each has its own prefix and can be cleared separately. */
export const prefixed = (prefix: string) => {
  const keys = (): string[] => {
    const found: string[] = [];
    for (let index = 0; index < localStorage.length; index += 1) {
      const key = localStorage.key(index);
      if (key?.startsWith(prefix)) {
        found.push(key.slice(prefix.length));
      }
    }
    return found;
  };

  return {
    keys,
    get: (key: string): string | null => localStorage.getItem(prefix + key),
    set: (key: string, value: string): void => localStorage.setItem(prefix + key, value),
    remove: (key: string): void => localStorage.removeItem(prefix + key),
    clear: (): void => keys().forEach((key) => localStorage.removeItem(prefix + key)),
  };
};
