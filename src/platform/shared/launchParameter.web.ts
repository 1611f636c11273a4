/**
 * The page's address can contain the link or notification that started the app. It is read before
 * the navigation reads the address, and removed, so that a reload doesn't open it again.
 */
export const readLaunchParameter = (name: string): (() => string | null) => {
  const address = new URL(globalThis.location.href);
  let value = address.searchParams.get(name);
  if (value !== null) {
    address.searchParams.delete(name);
    globalThis.history.replaceState(globalThis.history.state, '', address);
  }
  return () => {
    const taken = value;
    value = null;
    return taken;
  };
};
