import { getMimeType } from '@radio/toolkit/files';
import {
  type MediaSource,
  type MediaType,
  type PickerResponse,
} from '@/platform/mediaPicker/types';
import { findMissingEnding } from './fileEndings';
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
  const named = {
    ...asset,
    uri: await videoUrlCopy(uri, fileName, ending),
    fileName: `${fileName}.${ending}`,
  };
  return { ...response, assets: [named, ...others] };
};
