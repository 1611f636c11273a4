/** True if the service answered that the document doesn't exist (any more). */
export const isGone = (error: unknown): boolean =>
  error instanceof Error && /\bstatus (?:404|410)$/.test(error.message);
