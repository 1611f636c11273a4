/**
 * Aborts a request that takes longer than `limit` milliseconds, including the time for its body.
 * Without a limit, one lost answer would block all later refreshes.
 */
export const withTimeLimit = async <Result>(
  limit: number,
  request: (signal: AbortSignal) => Promise<Result>,
): Promise<Result> => {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), limit);
  try {
    return await request(abort.signal);
  } finally {
    clearTimeout(timer);
  }
};
