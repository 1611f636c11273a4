/** Restarts the app's code and opens its first page. */
export type RestartApp = () => Promise<void>;

/**
 * Opens the current page in the app's newest version, if there is one. Without it, code that hasn't
 * been loaded yet may be gone from the server. Resolves if the app is up to date.
 */
export type RestartIfUpdated = () => Promise<void>;
