const running = new Map<string, Promise<unknown>>();

/**
 * Two quick taps are two wishes: the second begins from what the first has left, not from the
 * state that both have seen.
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
