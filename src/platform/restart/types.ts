/** Restarts the app's code and opens its first page. */
export type RestartApp = () => Promise<void>;
