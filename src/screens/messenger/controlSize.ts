const sizes: Partial<Record<number, number>> = { 1.5: 45, 2: 50 };

/** The diameter of the messenger's buttons and pictures for a text size. */
export const getControlSize = (textFactor: number): number => sizes[textFactor] ?? 40;
