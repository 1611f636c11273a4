/*
 * Picks photos, videos and portraits with the browser's file dialog and stores each result as a
 * blob under the temporary path. `takeMedia` and `chooseMedia` share `pick`, which checks the
 * permission, opens the dialog, stores the file and turns failures into a response. `pickPortrait`
 * takes the same path but crops the picture before storing it, and rejects with coded errors
 * instead.
 */
import { deleteBlobs, putBlob } from '../files/database';
import { files } from '../files';
import type { PermissionState } from '../permissions/types';
import { simulated } from '../shared/simulation';
import { toJpeg } from '../shared/toJpeg';
import { chooseFile } from './fileChooser';
import { PORTRAIT_SIZE, toPickerError } from './portrait';
import { toFailure } from './toFailure';
import type { MediaPicker, MediaSource, MediaType, PickerResponse } from './types';

let count = 0;

/**
 * The counter keeps two files apart that have the same name and arrive in the same millisecond.
 * Encoding turns a slash in the name into "%2F", so it can't add a level to the path.
 */
const keep = async (blob: Blob, name: string): Promise<string> => {
  const path = `${files.temporaryPath}picked-${Date.now()}-${(count += 1)}-${encodeURIComponent(name)}`;
  await putBlob(path, blob);
  return path;
};

const readBase64 = (blob: Blob): Promise<string> =>
  new Promise((resolve, reject) => {
    const reader = new FileReader();
    // A data URL such as "data:image/png;base64,AAAA" becomes "AAAA": everything up to the first
    // comma goes.
    reader.onload = () => resolve(String(reader.result).replace(/^[^,]*,/, ''));
    reader.onerror = () => reject(reader.error ?? new Error('The file cannot be read'));
    reader.readAsDataURL(blob);
  });

/**
 * Decoding is the test, because a file's name and type don't prove its content. `close` frees the
 * decoded pixels at once. `pick` doesn't refuse a photo that fails here, but marks it as
 * `isUnreadable`.
 */
const isPicture = async (file: Blob): Promise<boolean> => {
  try {
    (await createImageBitmap(file)).close();
    return true;
  } catch {
    return false;
  }
};

/** The browser asks for permission itself if necessary. */
const getPermission = async (source: MediaSource): Promise<PermissionState> =>
  simulated.permission(source) ?? 'granted';

const pick = async (type: MediaType, from: MediaSource): Promise<PickerResponse> => {
  try {
    if ((await getPermission(from)) !== 'granted') return toFailure('permission');
    const file = await chooseFile(type, from);
    if (!file) return { didCancel: true, assets: [] };
    const asset = {
      uri: await keep(file, file.name),
      fileName: file.name,
      type: file.type || undefined,
      ...(type === 'photo'
        ? { base64: await readBase64(file), isUnreadable: !(await isPicture(file)) }
        : null),
    };
    return { didCancel: false, assets: [asset] };
  } catch {
    return toFailure('others');
  }
};

/** Uses the centre of the picture. Small pictures are enlarged. */
const cropToSquare = async (file: Blob): Promise<Blob> => {
  const picture = await createImageBitmap(file);
  // A picture of 400 × 300 gives a side of 300, with 50 pixels cut off at the left and right and
  // none at the top.
  const side = Math.min(picture.width, picture.height);
  const centre = {
    left: (picture.width - side) / 2,
    top: (picture.height - side) / 2,
    width: side,
    height: side,
  };
  const size = { width: PORTRAIT_SIZE, height: PORTRAIT_SIZE };
  const blob = await toJpeg(picture, centre, size, 0.9);
  if (!blob) throw new Error('The picture cannot be written');
  return blob;
};

export const mediaPicker: MediaPicker = {
  getPermission,
  requestPermission: getPermission,
  takeMedia: (type) => pick(type, 'camera'),
  chooseMedia: (type) => pick(type, 'library'),
  takeLostPhoto: async () => ({ didCancel: true, assets: [] }),
  pickPortrait: async (from) => {
    if ((await getPermission(from)) !== 'granted') {
      throw toPickerError(
        from === 'camera' ? 'E_PICKER_NO_CAMERA_PERMISSION' : 'E_PERMISSION_MISSING',
      );
    }
    const file = await chooseFile('photo', from);
    if (!file) throw toPickerError('E_PICKER_CANCELLED');
    // Each step has its own `catch`, so that the code tells a picture that can't be cropped from
    // one that can't be stored.
    const portrait = await cropToSquare(file).catch((error: unknown) => {
      throw toPickerError('E_NO_IMAGE_DATA_FOUND', error);
    });
    return {
      path: await keep(portrait, 'portrait.jpg').catch((error: unknown) => {
        throw toPickerError('E_CANNOT_SAVE_IMAGE', error);
      }),
    };
  },
  // Browsers never delete these files automatically, not even after the page was closed.
  clean: () => deleteBlobs(files.temporaryPath),
};
