type Early = { answer: Promise<Response>; abort: AbortController };

const page = globalThis as { earlyAnswers?: Map<string, Early> };

/** For the browser's page, which asks while the app's code is still on its way. */
export const askEarly = (address: string): Promise<Response> => {
  const abort = new AbortController();
  const headers = { Accept: 'application/json' };
  const answer = fetch(address, { headers, cache: 'no-cache', signal: abort.signal });
  // Whoever takes the answer gets its failure as well.
  answer.catch(() => undefined);
  page.earlyAnswers ??= new Map();
  page.earlyAnswers.set(address, { answer, abort });
  return answer;
};

/** Nobody has taken or dropped the answer yet. */
export const isAnswerWaiting = (address: string): boolean =>
  page.earlyAnswers?.has(address) ?? false;

/** Each answer serves once: whoever asks again wants news. */
export const takeEarlyAnswer = (address: string): Early | undefined => {
  const early = page.earlyAnswers?.get(address);
  page.earlyAnswers?.delete(address);
  return early;
};

/** What the start had no use for is soon out of date. */
export const dropEarlyAnswers = (): void => {
  page.earlyAnswers?.forEach(({ abort }) => abort.abort());
  page.earlyAnswers = undefined;
};
