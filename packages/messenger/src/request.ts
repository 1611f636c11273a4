/** The service reads these two names as they are written here. */
export const headerConfigRegister = {
  ContentType: 'text/html;charset=UTF-8',
  'Cache-Control': 'no-cache',
  'Acceppt-Encoding': 'gzip, deflate, br',
};

export const headerConfigMessages = {
  ContentType: 'application/json',
  'Cache-Control': 'no-cache',
};

/** A short text that takes longer than this counts as failed. */
const TIMEOUT_MS = 30_000;

export type Answer = { status: number; text: string };

/**
 * Rejects when the service refuses or stays silent; says nothing of the address, which names the
 * listener. What the service has taken stays taken, however its answer ends.
 */
export const request = async (address: string, options: RequestInit): Promise<Answer> => {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), TIMEOUT_MS);
  try {
    const answer = await fetch(address, { ...options, signal: abort.signal });
    const { status } = answer;
    if (!answer.ok) throw new Error(`The messenger answered with status ${status}`);
    return { status, text: await answer.text().catch(() => '') };
  } catch (error) {
    throw abort.signal.aborted ? new Error('The messenger gave no answer') : error;
  } finally {
    clearTimeout(timer);
  }
};

export const getWithQuery = (
  address: string,
  query: Readonly<Record<string, string>>,
  headers: Readonly<Record<string, string>>,
): Promise<Answer> => {
  const fields = Object.entries(query).map(([key, value]) => `${key}=${encodeURIComponent(value)}`);
  return request(`${address}?${fields.join('&')}`, { headers });
};

/** Data when it is JSON, else the text. */
export const parseBody = (text: string): unknown => {
  try {
    return JSON.parse(text) as unknown;
  } catch {
    return text;
  }
};
