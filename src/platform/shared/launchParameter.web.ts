/**
 * What started the app stands in the page's address. It is read before the navigation looks there,
 * and taken out of it: a reload is a start of its own.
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
