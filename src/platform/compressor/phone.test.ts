import type { CompressFile } from './types';

const mockCompress = jest.fn(async () => '');

jest.mock('react-native-compressor', () => ({ Image: { compress: () => mockCompress() } }));

// Not a normal import, because the tests are type-checked with the browser's modules.
const { compressFile } = jest.requireActual<{ compressFile: CompressFile }>('./index.native');

test('a photo that can’t be compressed is not sent as it is, with the place where it was taken', async () => {
  await expect(compressFile('Image', 'file:///photo.jpg')).rejects.toThrow();
  mockCompress.mockResolvedValueOnce('/cache/copy.jpg');
  expect(await compressFile('Image', 'file:///photo.jpg')).toBe('file:///cache/copy.jpg');
});
