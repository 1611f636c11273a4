type Early = { answer: Promise<Response>; abort: AbortController };

const page = globalThis as { earlyAnswers?: Map<string, Early> };

/** Lets the web page send a request while the app's code is still loading. */
export const askEarly = (address: string): Promise<Response> => {
  const abort = new AbortController();
  const headers = { Accept: 'application/json' };
  const answer = fetch(address, { headers, cache: 'no-cache', signal: abort.signal });
  // The caller of `takeEarlyAnswer` handles the failure.
  answer.catch(() => undefined);
  page.earlyAnswers ??= new Map();
  page.earlyAnswers.set(address, { answer, abort });
  return answer;
};

/** True until the answer is taken or dropped. */
export const isAnswerWaiting = (address: string): boolean =>
  page.earlyAnswers?.has(address) ?? false;

/** Returns each answer only once, because a second request needs new data. */
export const takeEarlyAnswer = (address: string): Early | undefined => {
  const early = page.earlyAnswers?.get(address);
  page.earlyAnswers?.delete(address);
  return early;
};

/** Drops the answers that start-up didn't use, because they are soon out of date. */
export const dropEarlyAnswers = (): void => {
  page.earlyAnswers?.forEach(({ abort }) => abort.abort());
  page.earlyAnswers = undefined;
};
