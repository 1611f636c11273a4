import type { Files } from './types';

const mockDisk = { names: [] as string[] };
const mockRequested: string[] = [];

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
    static createDownloadTask(url: string, { uri }: { uri: string }): object {
      mockRequested.push(url);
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

// Android plays an audio whatever its address contains, but is strict about downloads.
test.each([
  [' https://media.example/Fußball 100%.mp3', 'https://media.example/Fu%C3%9Fball%20100%25.mp3'],
  ['https://media.example/a%20b[1].mp3?t=c|d', 'https://media.example/a%20b%5B1%5D.mp3?t=c%7Cd'],
  ['https://media.example/a+b%2520.mp3?t=%7C', 'https://media.example/a+b%2520.mp3?t=%7C'],
])('%s is requested as %s', async (given, expected) => {
  const { done, cancel } = files.download(given, 'file:///documents/b.mp3');
  cancel();
  await expect(done).rejects.toMatchObject({ name: 'AbortError' });
  expect(mockRequested.at(-1)).toBe(expected);
});
