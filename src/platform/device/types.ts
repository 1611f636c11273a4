/** Installs the simulated device in browsers. Does nothing on phones. */
export type InstallDevice = () => void;
