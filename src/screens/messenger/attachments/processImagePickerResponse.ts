/*
 * Swaps a library video that lacks an extension for a temporary copy that has one, and returns
 * other responses unchanged.
 */
import { getMimeType } from '@radio/toolkit/files';
import {
  type MediaSource,
  type MediaType,
  type PickerResponse,
} from '@/platform/mediaPicker/types';
import { findMissingEnding } from './fileEndings';
import { dropPicked } from './sendMedia';
import { videoUrlCopy } from './videoUrlCopy';

/**
 * Gives videos without a file extension a copy that has one, because the editors' system needs it.
 */
export const processImagePickerResponse = async (
  response: PickerResponse,
  type: MediaType,
  from: MediaSource,
): Promise<PickerResponse> => {
  const [asset, ...others] = response.assets;
  if (!asset?.fileName || type !== 'video' || from !== 'library') return response;
  const { uri, fileName } = asset;
  const ending = findMissingEnding(uri, getMimeType(uri), asset.type);
  if (!ending) return response;
  const copy = await videoUrlCopy(uri, fileName, ending);
  // Must follow the copying, which reads this file. If videoUrlCopy throws, the picked file stays.
  await dropPicked({ path: uri });
  // With the ending "mov", the name "film" becomes "film.mov".
  const named = { ...asset, uri: copy, fileName: `${fileName}.${ending}` };
  return { ...response, assets: [named, ...others] };
};
