/** Browsers don't need this button to show the cast dialog. */
export const NativeCastButton = () => null;
