/** A browser's dialog needs none. */
export const NativeCastButton = () => null;
