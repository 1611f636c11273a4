/*
 * Carries out the app's Expo fetch with the browser's own fetch. A NativeRequest is given its
 * NativeResponse at construction and fills it in `start`: first the answer with its status and
 * headers, then a promise for the whole body. The response's readers all wait on that one promise,
 * so they are usable only after `start` has resolved.
 */
import { SharedObject } from './expoModules';
import { log, type PhoneState } from '../state';

export const createExpoFetch = (state: PhoneState): Record<string, unknown> => {
  class NativeResponse extends SharedObject {
    answer?: Response;
    body?: Promise<ArrayBuffer>;
    get bodyUsed(): boolean {
      return false;
    }
    get _rawHeaders(): [string, string][] {
      return [...(this.answer?.headers ?? [])];
    }
    get status(): number {
      // Before an answer has come the status reads -1, and the other getters fall back to empty
      // values.
      return this.answer?.status ?? -1;
    }
    get statusText(): string {
      return this.answer?.statusText ?? '';
    }
    get url(): string {
      return this.answer?.url ?? '';
    }
    get redirected(): boolean {
      return this.answer?.redirected ?? false;
    }
    async startStreaming(): Promise<Uint8Array> {
      // The body arrives as a single piece once it is complete, not part by part.
      return new Uint8Array(await this.body!);
    }
    cancelStreaming(): void {}
    async arrayBuffer(): Promise<ArrayBuffer> {
      return this.body!;
    }
    async text(): Promise<string> {
      return new TextDecoder().decode(await this.body);
    }
  }

  class NativeRequest extends SharedObject {
    #abort = new AbortController();
    response: NativeResponse;
    constructor(response: NativeResponse) {
      super();
      this.response = response;
    }
    async start(
      url: string,
      { method, headers, redirect }: any,
      body: Uint8Array | null,
    ): Promise<void> {
      // Logged before the network check, so requests that fail offline are recorded too.
      log.requests.push({ url, at: new Date() });
      if (state.network === 'none') throw new Error('Unable to resolve host');
      const answer = await fetch(url, {
        method,
        headers,
        redirect,
        body: body as BodyInit | null,
        signal: this.#abort.signal,
        credentials: 'omit',
      });
      this.response.answer = answer;
      // Not awaited: `start` resolves when the headers are in, while the body may still be
      // loading.
      this.response.body = answer.arrayBuffer();
      // The event comes on failure as well, and the second handler keeps this chain from rejecting
      // unhandled. Whoever reads the body still gets the error.
      this.response.body.then(
        () => this.response.emit('readyForJSFinalization'),
        () => this.response.emit('readyForJSFinalization'),
      );
    }
    cancel(): void {
      this.#abort.abort();
    }
  }
  return { NativeResponse, NativeRequest };
};
