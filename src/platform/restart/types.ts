/** Starts the app's scripts anew, at its first screen. */
export type RestartApp = () => Promise<void>;
