/*
 * Checks that videoUrlCopy keeps its target inside the temporary directory.
 */
import { files } from '@/platform/files';
import { videoUrlCopy } from './videoUrlCopy';

test('a picked file’s name can’t lead out of the directory', async () => {
  const copy = jest.spyOn(files, 'copy').mockResolvedValue();
  // The result must be truthy, or videoUrlCopy would throw.
  jest.spyOn(files, 'stat').mockResolvedValue({ path: '', size: 1 });
  const target = `${files.temporaryPath}secret.mp4`;
  expect(await videoUrlCopy('blob:picked', '../../secret', 'mp4')).toBe(target);
  expect(copy).toHaveBeenCalledWith('blob:picked', target);
});
