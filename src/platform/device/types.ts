/** Readies what stands in for the phone; phones need nothing. */
export type InstallDevice = () => void;
