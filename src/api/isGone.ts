/** The service has answered, and doesn't have it (any more). */
export const isGone = (error: unknown): boolean =>
  error instanceof Error && /\bstatus (?:404|410)$/.test(error.message);
