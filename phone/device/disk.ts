export type Stored = { bytes: Uint8Array; time: number };

/** `phone.storage.isFull = true` leaves no room for anything new. */
export const storage = { isFull: false };

const place = (uri: string): string => `/disk/${encodeURIComponent(uri)}`;

/** The files outlive the app, so the page keeps them as well. */
class Disk extends Map<string, Stored> {
  #kept: Cache | undefined;
  #last: Promise<unknown> = Promise.resolve();

  async restore(): Promise<void> {
    const kept = await caches.open('disk');
    for (const { url } of await kept.keys()) {
      const bytes = new Uint8Array(await (await kept.match(url))!.arrayBuffer());
      super.set(decodeURIComponent(url.split('/').at(-1)!), { bytes, time: Date.now() });
    }
    this.#kept = kept;
  }
  override set(uri: string, file: Stored): this {
    if (storage.isFull) throw new Error('No space left on device');
    const copy = new Response(file.bytes as Uint8Array<ArrayBuffer>);
    this.#last = this.#last.then(() => this.#kept?.put(place(uri), copy));
    return super.set(uri, file);
  }
  override delete(uri: string): boolean {
    this.#last = this.#last.then(() => this.#kept?.delete(place(uri)));
    return super.delete(uri);
  }
}

/** The phone's files, by their address. */
export const disk = new Disk();
export const folders = new Set<string>(['file:///documents/', 'file:///cache/']);
export const decode = (path: string): string => decodeURI(path);
export const folderOf = (path: string): string =>
  path.slice(0, path.replace(/\/$/, '').lastIndexOf('/') + 1);

const addresses = new WeakMap<Stored, string>();
/** Where the page finds what the phone knows by this address. */
export const toAddress = (uri: string): string => {
  const file = uri.startsWith('file:') ? disk.get(decode(uri)) : undefined;
  if (!file) return uri;
  if (!addresses.has(file)) {
    // The station's pictures are drawings, which a page only reads when it is told so.
    const isDrawing = new TextDecoder().decode(file.bytes.subarray(0, 4)) === '<svg';
    const type = isDrawing ? 'image/svg+xml' : '';
    addresses.set(file, URL.createObjectURL(new Blob([file.bytes as BlobPart], { type })));
  }
  return addresses.get(file)!;
};
