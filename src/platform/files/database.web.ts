const STORE = 'files';

let opened: Promise<IDBDatabase> | undefined;

const open = (): Promise<IDBDatabase> => {
  opened ??= new Promise<IDBDatabase>((resolve, reject) => {
    // Without a version number, this also opens what a newer version of the app has left.
    const request = indexedDB.open('files');
    request.onupgradeneeded = () => request.result.createObjectStore(STORE);
    request.onsuccess = () => {
      const database = request.result;
      // Lets a newer version of the app in another tab change the database.
      database.onversionchange = () => database.close();
      resolve(database);
    };
    request.onerror = () => reject(request.error ?? new Error('The file store cannot be opened'));
    request.onblocked = () => reject(new Error('The file store is in use by an older page'));
  }).catch((error: unknown) => {
    // The next call tries again: private windows may allow it later.
    opened = undefined;
    throw error;
  });
  return opened;
};

const run = async <Result>(
  mode: IDBTransactionMode,
  act: (store: IDBObjectStore) => IDBRequest<Result>,
): Promise<Result> => {
  const begin = async (): Promise<IDBTransaction> => (await open()).transaction(STORE, mode);
  const transaction = await begin().catch(() => {
    // Browsers close the database when they clear it, and some after a while in the background.
    opened = undefined;
    return begin();
  });
  return new Promise<Result>((resolve, reject) => {
    const request = act(transaction.objectStore(STORE));
    const fail = (): void => reject(transaction.error ?? request.error ?? new Error('File store'));
    // Only an aborted transaction tells its error, such as a full disk.
    transaction.oncomplete = () => resolve(request.result);
    transaction.onabort = fail;
    // If the browser closes the database meanwhile, the transaction never ends.
    request.onerror = fail;
  });
};

/** The form in which Safari's private windows store a file: they refuse blobs. */
interface Content {
  bytes: ArrayBuffer;
  type: string;
}

export const getBlob = async (path: string): Promise<Blob | undefined> => {
  const file = (await run<unknown>('readonly', (store) => store.get(path))) as
    Blob | Content | undefined;
  if (!file || file instanceof Blob) return file;
  return new Blob([file.bytes], { type: file.type });
};

const put = (path: string, file: Blob | Content): Promise<unknown> =>
  run('readwrite', (store) => store.put(file, path));

export const putBlob = async (path: string, blob: Blob): Promise<void> => {
  try {
    await put(path, blob);
  } catch {
    await put(path, { bytes: await blob.arrayBuffer(), type: blob.type });
  }
};

/** All files of a folder. */
export const deleteBlobs = async (folder: string): Promise<void> => {
  await run('readwrite', (store) => store.delete(IDBKeyRange.bound(folder, `${folder}\uffff`)));
};

export const deleteBlob = async (path: string): Promise<void> => {
  await run('readwrite', (store) => store.delete(path));
};
