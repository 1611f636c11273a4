export type Stored = { bytes: Uint8Array; time: number };

/** The phone's files, by their address. */
export const disk = new Map<string, Stored>();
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
