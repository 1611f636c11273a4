/*
 * Stands in for the native networking module and sends the app's requests through the browser's
 * fetch. sendRequest returns nothing useful; results travel as events on the phone state, tied to
 * the request by its id. For a successful request these are response, data and completion, in that
 * order. The `requests` map holds an abort controller for each running id, which lets abortRequest
 * and the timeout stop it.
 */
import type { PhoneState } from '../state';
import { toBase64 } from './media';
import { listening } from './shared';

export const createNetwork = (state: PhoneState): Record<string, unknown> => {
  const requests = new Map<number, AbortController>();
  const toBody = (data: any): BodyInit | undefined => {
    if (!data) return undefined;
    // Tested by type and not by truth, so that an empty string still counts as a body.
    if (typeof data.string === 'string') return data.string;
    if (data.base64) return Uint8Array.from(atob(data.base64), (letter) => letter.charCodeAt(0));
    if (data.formData) {
      const form = new FormData();
      for (const part of data.formData)
        form.append(
          part.fieldName,
          part.string ?? new Blob([part.uri]),
          part.string ? undefined : part.name,
        );
      return form;
    }
    return undefined;
  };
  const send = async (
    method: string,
    url: string,
    id: number,
    headers: [string, string][],
    data: any,
    type: string,
    timeout: number,
  ): Promise<void> => {
    const abort = new AbortController();
    requests.set(id, abort);
    // A timeout of 0 or none sets no timer. The reason 'timeout' is what later distinguishes
    // running out of time from a call of abortRequest.
    const timer = timeout ? setTimeout(() => abort.abort('timeout'), timeout) : undefined;
    try {
      if (state.network === 'none') throw new Error('no network');
      const answer = await fetch(url, {
        method,
        headers,
        body: method === 'GET' ? undefined : toBody(data),
        signal: abort.signal,
      });
      // Statuses such as 404 come this way too and end without an error, because fetch rejects
      // only when no answer was obtained.
      state.emit('didReceiveNetworkResponse', [
        id,
        answer.status,
        Object.fromEntries(answer.headers),
        answer.url,
      ]);
      if (type === 'text') state.emit('didReceiveNetworkData', [id, await answer.text()]);
      else {
        const bytes = new Uint8Array(await answer.arrayBuffer());
        if (type === 'blob')
          state.emit('didReceiveNetworkData', [
            id,
            { blobId: `blob-${id}`, offset: 0, size: bytes.length, __data: toBase64(bytes) },
          ]);
        else state.emit('didReceiveNetworkData', [id, toBase64(bytes)]);
      }
      state.emit('didCompleteNetworkResponse', [id, null, false]);
    } catch (error) {
      // Failures of every kind end here as a completion with a text, possibly after the response
      // event if the body broke off. The last value is true only for a timeout.
      state.emit('didCompleteNetworkResponse', [
        id,
        String(error),
        abort.signal.reason === 'timeout',
      ]);
    } finally {
      clearTimeout(timer);
      // Once removed, a late abortRequest finds no controller and does nothing.
      requests.delete(id);
    }
  };
  return {
    ...listening,
    sendRequest: (...args: any[]) => {
      // iOS gives one object and a callback, Android a list.
      if (typeof args[1] === 'function') {
        const [{ method, url, headers, data, responseType, timeout }, callback] = args;
        const id = Math.floor(Math.random() * 1e9);
        // The id must be handed over before sending: offline, `send` emits its completion before
        // it even returns, and the caller could not match it.
        callback(id);
        void send(
          method,
          url,
          id,
          Object.entries(headers) as [string, string][],
          data,
          responseType,
          timeout,
        );
        return;
      }
      // The list is positional, and its seventh entry, just before the timeout, is skipped.
      const [method, url, id, headers, data, type, , timeout] = args;
      void send(method, url, id, headers, data, type, timeout);
    },
    abortRequest: (id: number) => requests.get(id)?.abort(),
    clearCookies: (done: (isCleared: boolean) => void) => done(true),
  };
};
