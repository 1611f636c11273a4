/** The id that every message carries which the listener didn't write. */
export const adminId = 'adminId';
