/*
 * Gives the app a file system that lives in the shared `disk` and `folders`, with files,
 * directories, read handles, and download and upload tasks. Each object holds only a uri and looks
 * its content up again at every call, so two objects with the same uri see the same file. Uris are
 * decoded before they serve as keys. The tasks are built per phone because they depend on its
 * network and system, and report their progress as events.
 */
import { decode, disk, folderOf, folders, storage, type Stored } from './disk';
import { SharedObject } from './expoModules';
import { toBase64 } from './media';
import type { PhoneState } from '../state';

class Entry extends SharedObject {
  uri: string;
  constructor(uri: string) {
    super();
    this.uri = uri;
  }
  validatePath(): void {}
}

/**
 * Returns `never`, so it can stand on the right of `??` where a value is expected.
 */
const fail = (text: string): never => {
  throw new Error(text);
};

const checkNetwork = (state: PhoneState): void => {
  if (state.network === 'none') fail('Unable to resolve host');
};

class FileSystemFile extends Entry {
  #get(): Stored {
    // Reads of content and times go through here and throw for a missing file, whereas `exists`
    // and `size` answer false and 0.
    return disk.get(decode(this.uri)) ?? fail(`File '${this.uri}' doesn't exist`);
  }
  get exists(): boolean {
    return disk.has(decode(this.uri));
  }
  get size(): number {
    return disk.get(decode(this.uri))?.bytes.length ?? 0;
  }
  get md5(): null {
    return null;
  }
  get type(): string {
    return '';
  }
  get modificationTime(): number {
    return this.#get().time;
  }
  get creationTime(): number {
    return this.#get().time;
  }
  create(): void {
    this.write('');
  }
  open(): FileSystemFileHandle {
    // Looked up only for its error: opening a missing file must fail here and not at the first
    // read.
    this.#get();
    return new FileSystemFileHandle(this);
  }
  delete(): void {
    this.#get();
    disk.delete(decode(this.uri));
  }
  write(content: string | Uint8Array): void {
    // A file can only be written into a known folder, so the app has to create the directory
    // first.
    if (!folders.has(decode(folderOf(this.uri)))) fail(`The folder of '${this.uri}' doesn't exist`);
    // A write puts a new entry in place of the old one and never alters the stored one. `copy`
    // relies on this, since it puts the same entry under a second key.
    disk.set(decode(this.uri), {
      bytes: typeof content === 'string' ? new TextEncoder().encode(content) : content,
      time: Date.now(),
    });
  }
  async text(): Promise<string> {
    return new TextDecoder().decode(this.#get().bytes);
  }
  textSync(): string {
    return new TextDecoder().decode(this.#get().bytes);
  }
  async bytes(): Promise<Uint8Array> {
    return this.#get().bytes;
  }
  async base64(): Promise<string> {
    return toBase64(this.#get().bytes);
  }
  bytesSync(): Uint8Array {
    return this.#get().bytes;
  }
  async copy(to: Entry): Promise<void> {
    if (disk.has(decode(to.uri))) fail('Destination exists');
    disk.set(decode(to.uri), this.#get());
  }
  async move(to: Entry): Promise<void> {
    // The copy goes first: if the destination exists or the source is missing it throws, and the
    // original stays. Afterwards this object points to the new place.
    await this.copy(to);
    disk.delete(decode(this.uri));
    this.uri = to.uri;
  }
}

class FileSystemFileHandle extends SharedObject {
  offset = 0;
  /**
   * The handle keeps the file object, not its bytes, so every read sees the current content and
   * throws once the file is gone.
   */
  #file: FileSystemFile;
  constructor(file: FileSystemFile) {
    super();
    this.#file = file;
  }
  readBytes(length: number): Uint8Array {
    const start = this.offset;
    // `slice` stops at the end of the file, and the offset moves by what was really read. With 10
    // bytes, three calls of readBytes(4) give 4, 4 and 2 bytes, and a fourth gives an empty array,
    // which marks the end.
    const bytes = this.#file.bytesSync().slice(start, start + length);
    this.offset += bytes.length;
    return bytes;
  }
  close(): void {}
}

class FileSystemDirectory extends Entry {
  get exists(): boolean {
    return folders.has(decode(this.uri));
  }
  create({ intermediates = false, idempotent = false } = {}): void {
    const path = decode(this.uri).replace(/\/?$/, '/');
    if (folders.has(path)) {
      if (!idempotent) fail(`The folder '${path}' exists`);
      return;
    }
    if (!folders.has(folderOf(path)) && !intermediates)
      fail(`The parent of '${path}' doesn't exist`);
    for (let at = path; at.length > 'file:///'.length; at = folderOf(at)) folders.add(at);
  }
  delete(): void {
    const path = decode(this.uri).replace(/\/?$/, '/');
    // The closing slash in the prefix matters: without it, deleting `a` would also take the files
    // of a neighbour called `ab`.
    for (const name of disk.keys()) if (name.startsWith(path)) disk.delete(name);
    folders.delete(path);
  }
  listAsRecords(): object[] {
    const path = decode(this.uri).replace(/\/?$/, '/');
    // Only files lying directly in this folder are listed, as the folder of a deeper file is a
    // different path.
    return [...disk.keys()]
      .filter((name) => folderOf(name) === path)
      .map((uri) => ({ uri, isDirectory: false }));
  }
}

/** Android makes the file as soon as data arrive, and often keeps silent about a cancelled download. */
const createDownloadTask = (state: PhoneState) =>
  class FileSystemDownloadTask extends SharedObject {
    #abort = new AbortController();

    async start(
      url: string,
      to: Entry,
      options?: { headers?: Record<string, string> },
    ): Promise<string> {
      const isAndroid = state.os === 'android';
      const write = (bytes: Uint8Array): unknown =>
        disk.set(decode(to.uri), { bytes, time: Date.now() });
      const parts: Uint8Array[] = [];
      try {
        // Inside the try, so that being offline takes the same way out as a failing fetch.
        checkNetwork(state);
        const answer = await fetch(url, { headers: options?.headers, signal: this.#abort.signal });
        if (!answer.ok) fail(`HTTP ${answer.status}`);
        // Without a content-length header the total is -1, which tells the listener that the size
        // is unknown.
        const total = Number(answer.headers.get('content-length') ?? -1);
        let size = 0;
        const reader = answer.body!.getReader();
        for (let part = await reader.read(); !part.done; part = await reader.read()) {
          // Checked again for each part, so that switching the network off in the middle breaks a
          // running download.
          checkNetwork(state);
          parts.push(part.value);
          size += part.value.length;
          // On Android the first part is put on the disk at once, so a partial file exists if the
          // download breaks off later. With a full storage every part is written as it comes, on
          // both systems.
          if ((isAndroid && parts.length === 1) || storage.isFull) write(part.value);
          this.emit('progress', { bytesWritten: size, totalBytes: total });
        }
        // Replaces a partial file with all parts joined in order.
        write(new Uint8Array(await new Blob(parts as BlobPart[]).arrayBuffer()));
        return to.uri;
      } catch (error) {
        if (!this.#abort.signal.aborted) throw error;
        // Never settles: code awaiting `start` hangs here after a cancel, as soon as one part had
        // arrived. If none had, or on iOS, the promise rejects instead.
        if (isAndroid && parts.length > 0) await new Promise(() => undefined);
        return fail('The download was cancelled');
      }
    }
    cancel(): void {
      this.#abort.abort();
    }
  };

const createUploadTask = (state: PhoneState) =>
  class FileSystemUploadTask extends SharedObject {
    #abort = new AbortController();
    async start(url: string, file: Entry, options: any): Promise<object> {
      checkNetwork(state);
      const form = new FormData();
      // Form values are text, so numbers and booleans are converted; null parameters would become
      // the word "null".
      for (const [name, value] of Object.entries(options.parameters ?? {}))
        form.append(name, String(value));
      const bytes = (disk.get(decode(file.uri)) ?? fail('no file')).bytes;
      form.append(
        options.fieldName ?? 'file',
        new Blob([bytes as BlobPart], { type: options.mimeType }),
        file.uri.split('/').pop(),
      );
      const answer = await fetch(url, {
        method: options.httpMethod ?? 'POST',
        headers: options.headers,
        body: form,
        signal: this.#abort.signal,
      });
      // Progress is reported once, when the answer is there, and with the full size. Listeners see
      // no steps in between.
      this.emit('progress', { bytesSent: bytes.length, totalBytes: bytes.length });
      return {
        status: answer.status,
        body: await answer.text(),
        headers: Object.fromEntries(answer.headers),
      };
    }
    cancel(): void {
      this.#abort.abort();
    }
  };

export const createFileSystem = (state: PhoneState): Record<string, unknown> => ({
  FileSystemFile,
  FileSystemDirectory,
  FileSystemDownloadTask: createDownloadTask(state),
  FileSystemUploadTask: createUploadTask(state),
  FileSystemFileHandle,
  FileSystemWatcher: SharedObject,
  documentDirectory: 'file:///documents/',
  cacheDirectory: 'file:///cache/',
  bundleDirectory: 'file:///bundle/',
  totalDiskSpace: 1e11,
  // A getter, so that a change of `storage.isFull` shows at the next read.
  get availableDiskSpace() {
    return storage.isFull ? 0 : 5e10;
  },
  info: (uri: string) => ({ exists: disk.has(decode(uri)), isDirectory: folders.has(decode(uri)) }),
});
