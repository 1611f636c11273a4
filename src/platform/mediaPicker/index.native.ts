import { Directory, File } from 'expo-file-system';
import {
  getCameraPermissionsAsync,
  getMediaLibraryPermissionsAsync,
  type ImagePickerAsset,
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
  UIImagePickerPreferredAssetRepresentationMode,
  VideoExportPreset,
} from 'expo-image-picker';
import { requestPermissionsAsync, saveToLibraryAsync } from 'expo-media-library/legacy';
import { Platform } from 'react-native';
import { Image as ImageCompressor } from 'react-native-compressor';
import { fromExpo } from '../permissions/fromExpo';
import { files } from '../files';
import { fastStorage } from '../storage';
import { PORTRAIT_SIZE, toPickerError } from './portrait';
import { toFailure } from './toFailure';
import type { MediaPicker, MediaSource, MediaType, PickedAsset, PickerResponse } from './types';

const MAX_RECORDING_SECONDS = 120;

const launchers: Record<MediaSource, (options: ImagePickerOptions) => Promise<ImagePickerResult>> =
  { camera: launchCameraAsync, library: launchImageLibraryAsync };

/** The system's animation takes half a second. */
const CLOSING_MS = 700;

/**
 * An iPhone answers as soon as its picker begins to close. Until it is gone, a sheet below it can't
 * close, which would block the app, and no other window can open.
 */
const launch = async (
  source: MediaSource,
  options: ImagePickerOptions,
): Promise<ImagePickerResult> => {
  try {
    return await launchers[source](options);
  } finally {
    if (Platform.OS === 'ios') await new Promise((resolve) => setTimeout(resolve, CLOSING_MS));
  }
};

const getOptions = (type: MediaType): ImagePickerOptions => ({
  mediaTypes: type === 'photo' ? 'images' : 'videos',
  quality: 0.8,
  base64: type === 'photo',
  // The editors' computers can't read the phones' own formats. An iPhone converts a chosen film
  // here; it would take much longer if the picker also did so first.
  videoExportPreset: VideoExportPreset.MediumQuality,
  preferredAssetRepresentationMode:
    type === 'photo'
      ? UIImagePickerPreferredAssetRepresentationMode.Compatible
      : UIImagePickerPreferredAssetRepresentationMode.Current,
});

/** Temporary copies that `clean` deletes. */
const copies = new Set<string>();

/** Converts pictures from the iPhone's own format, which many other devices can't read. */
const makeReadable = async (uri: string): Promise<string> => {
  if (Platform.OS !== 'ios' || !/\.hei[cf]$/i.test(uri)) return uri;
  const copy = await ImageCompressor.compress(uri, { output: 'jpg', quality: 0.8 });
  copies.add(copy);
  return copy;
};

const toAsset = async (asset: ImagePickerAsset): Promise<PickedAsset> => ({
  uri: await makeReadable(asset.uri),
  fileName: asset.fileName ?? undefined,
  type: asset.mimeType,
  base64: asset.base64 ?? undefined,
});

const readCode = (error: unknown): string => {
  const { code = 'others' } = (error ?? {}) as { code?: string };
  return /PERMISSION/i.test(code) ? 'permission' : code;
};

const pick = async (
  source: MediaSource,
  type: MediaType,
  options?: ImagePickerOptions,
): Promise<PickerResponse> => {
  try {
    const { canceled, assets } = await launch(source, { ...getOptions(type), ...options });
    return {
      didCancel: canceled,
      assets: await Promise.all((assets ?? []).slice(0, 1).map(toAsset)),
    };
  } catch (error) {
    return toFailure(readCode(error));
  }
};

/** Also saves new photos and videos in the phone's own library. */
const keep = async ({ uri }: Pick<PickedAsset, 'uri'>): Promise<void> => {
  const isWriteOnly = true;
  await requestPermissionsAsync(isWriteOnly);
  await saveToLibraryAsync(uri);
};

/** When the camera was opened; stays if the app ends behind it. */
const OPENED_KEY = 'cameraOpened';

const takeMedia: MediaPicker['takeMedia'] = async (type) => {
  fastStorage.set(OPENED_KEY, String(Date.now()));
  const response = await pick('camera', type, { videoMaxDuration: MAX_RECORDING_SECONDS });
  fastStorage.remove(OPENED_KEY);
  // The listener may refuse access to the library; the file can be sent anyway.
  await Promise.all(response.assets.map(keep)).catch(() => undefined);
  return response;
};

/**
 * The file that Android's camera wrote after the app had ended. The library only finds it if the
 * app has gone on in the background.
 */
const findLostFile = (): File | undefined => {
  const opened = fastStorage.getString(OPENED_KEY);
  if (!opened) return undefined;
  fastStorage.remove(OPENED_KEY);
  return new Directory(`${files.temporaryPath}ImagePicker`)
    .list()
    .filter((entry) => entry instanceof File)
    .find(({ size, modificationTime }) => size > 0 && (modificationTime ?? 0) >= Number(opened));
};

const takeLostPhoto: MediaPicker['takeLostPhoto'] = async () => {
  const file = findLostFile();
  if (file) await keep(file).catch(() => undefined);
  // Nobody could look at a film again before it is sent.
  if (!file || file.extension === '.mp4') return { didCancel: true, assets: [] };
  return { didCancel: false, assets: [{ uri: file.uri, base64: await file.base64() }] };
};

const pickPortrait: MediaPicker['pickPortrait'] = async (from) => {
  // Only the camera needs a permission, the library doesn't.
  if (from === 'camera' && !(await requestCameraPermissionsAsync()).granted) {
    throw toPickerError('E_PICKER_NO_CAMERA_PERMISSION');
  }
  const { canceled, assets } = await launch(from, {
    mediaTypes: 'images',
    allowsEditing: true,
    aspect: [1, 1],
    shape: 'oval',
    quality: 1,
  }).catch((error: unknown) => {
    throw toPickerError(
      from === 'camera' ? 'E_FAILED_TO_OPEN_CAMERA' : 'E_FAILED_TO_SHOW_PICKER',
      error,
    );
  });
  if (canceled) throw toPickerError('E_PICKER_CANCELLED');
  const picture = assets[0];
  if (!picture) throw toPickerError('E_NO_IMAGE_DATA_FOUND');
  const path = await ImageCompressor.compress(picture.uri, {
    compressionMethod: 'manual',
    maxWidth: PORTRAIT_SIZE,
    maxHeight: PORTRAIT_SIZE,
    output: 'jpg',
    quality: 0.9,
  }).catch((error: unknown) => {
    throw toPickerError('E_CANNOT_SAVE_IMAGE', error);
  });
  copies.add(picture.uri).add(path);
  return { path };
};

export const mediaPicker: MediaPicker = {
  getPermission: async (source) =>
    fromExpo(
      source === 'camera'
        ? await getCameraPermissionsAsync()
        : await getMediaLibraryPermissionsAsync(),
    ),
  requestPermission: async (source) =>
    fromExpo(
      source === 'camera'
        ? await requestCameraPermissionsAsync()
        : await requestMediaLibraryPermissionsAsync(),
    ),
  takeMedia,
  chooseMedia: (type) => pick('library', type),
  takeLostPhoto,
  pickPortrait,
  clean: async () => {
    const paths = [...copies];
    copies.clear();
    await Promise.all(paths.map((path) => files.remove(path)));
  },
};
