const running = new Map<string, Promise<unknown>>();

/**
 * Runs actions with the same key one after the other. After two quick taps, the second action
 * starts with the result of the first, not with the old state.
 */
export const inTurn = async <Result>(key: string, act: () => Promise<Result>): Promise<Result> => {
  const before = running.get(key) ?? Promise.resolve();
  const turn = before.then(act, act);
  running.set(key, turn);
  try {
    return await turn;
  } finally {
    if (running.get(key) === turn) running.delete(key);
  }
};
