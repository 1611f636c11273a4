import type { Files } from './types';

const mockDisk = { names: [] as string[] };

jest.mock('expo-file-system', () => ({
  Paths: { document: { uri: 'file:///documents/' }, cache: { uri: 'file:///cache/' } },
  File: class {
    readonly uri: string;
    parentDirectory = { create: () => undefined };
    constructor(uri: string) {
      this.uri = uri;
    }
    get exists(): boolean {
      return mockDisk.names.includes(this.uri);
    }
    delete(): void {
      mockDisk.names = mockDisk.names.filter((name) => name !== this.uri);
    }
    /** As on Android, which keeps silent about a cancelled download once data have arrived. */
    static createDownloadTask(_url: string, { uri }: { uri: string }): object {
      return {
        downloadAsync: () => {
          mockDisk.names.push(uri);
          return new Promise(() => undefined);
        },
        cancel: () => undefined,
      };
    }
  },
}));

// Not a normal import, because the tests are type-checked with the browser's modules.
const { files } = jest.requireActual<{ files: Files }>('./index.native');

test('a cancelled download ends at once, and leaves no file', async () => {
  const { done, cancel } = files.download('https://media.example/a.mp3', 'file:///documents/a.mp3');
  expect(mockDisk.names).toHaveLength(1);
  cancel();
  await expect(done).rejects.toMatchObject({ name: 'AbortError' });
  expect(mockDisk.names).toEqual([]);
});
