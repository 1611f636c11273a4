/** A random UUID (version 4) from the device's secure source. */
export type CreateRandomId = () => string;
