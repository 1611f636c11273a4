import { withTimeLimit } from '@radio/toolkit';
import type { RestartApp, RestartIfUpdated } from './types';

/** A normal reload would open the current page again instead of the first one. */
export const restartApp: RestartApp = async () => {
  globalThis.location.replace('/');
};

/** The names of the files with the app's code contain a hash, so each version has its own. */
const getCode = (page: Document): string =>
  Array.from(page.querySelectorAll('script[src][defer]'), (node) =>
    node.getAttribute('src'),
  ).join();

/** Who asks for this is waiting for a page. */
const LONGEST_WAIT_MS = 5000;

export const restartIfUpdated: RestartIfUpdated = async () => {
  const text = await withTimeLimit(LONGEST_WAIT_MS, async (signal) => {
    const headers = { accept: 'text/html' };
    const answer = await fetch('/', { headers, cache: 'no-store', signal });
    return answer.ok ? answer.text() : '';
  });
  const newest = getCode(new DOMParser().parseFromString(text, 'text/html'));
  if (!newest || newest === getCode(document)) return;
  globalThis.location.reload();
  // Nothing else may happen before the page is gone.
  await new Promise(() => undefined);
};
