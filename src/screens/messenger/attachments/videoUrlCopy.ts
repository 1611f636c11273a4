import { files } from '@/platform/files';

/** A file name from outside must not point to another directory. */
const toFileName = (name: string): string => {
  const last = name.split(/[/\\]/).at(-1) ?? '';
  return ['', '.', '..'].includes(last) ? 'video' : last;
};

/** Copies a chosen video to a temporary file whose name has an extension. */
export const videoUrlCopy = async (
  path: string,
  name: string,
  extension?: string,
): Promise<string> => {
  const target = `${files.temporaryPath}${toFileName(name)}${extension ? `.${extension}` : ''}`;
  await files.copy(path, target);
  if (!(await files.stat(target))) throw new Error('The copy of the video is missing');
  return target;
};
