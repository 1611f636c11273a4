import type { MediaPicker } from './types';

/** The window of the iPhone's picker, which begins to close when the library answers. */
const picker = { isOpen: false };
const mockLaunch = async (): Promise<object> => {
  picker.isOpen = true;
  setTimeout(() => (picker.isOpen = false), 500);
  return { canceled: true, assets: null };
};

jest.mock('react-native-web/dist/exports/Platform', () => ({
  __esModule: true,
  default: { OS: 'ios' },
}));
/** What the system still has for the app. */
const mockLost = { assets: [] as object[] };

jest.mock('expo-image-picker', () => ({
  getPendingResultAsync: async () => ({ canceled: false, assets: mockLost.assets }),
  UIImagePickerPreferredAssetRepresentationMode: {},
  VideoExportPreset: {},
  launchCameraAsync: () => mockLaunch(),
  launchImageLibraryAsync: () => mockLaunch(),
}));
jest.mock('expo-media-library/legacy', () => ({}));
jest.mock('react-native-compressor', () => ({}));
jest.mock('../files', () => ({}));

// Not a normal import, because the tests are type-checked with the browser's modules.
const { mediaPicker } = jest.requireActual<{ mediaPicker: MediaPicker }>('./index.native');

test.each([
  ['the camera', () => mediaPicker.takeMedia('photo')],
  ['the library', () => mediaPicker.chooseMedia('photo')],
])('%s has left an iPhone’s screen when the app goes on', async (_name, choose) => {
  expect(await choose()).toMatchObject({ didCancel: true });
  expect(picker.isOpen).toBe(false);
});

test('of the pictures that outlive the app, only photos for the studio come back', async () => {
  const photo = { uri: 'file:///cache/photo.jpeg', base64: 'abc' };
  mockLost.assets = [photo];
  expect(await mediaPicker.takeLostPhoto()).toMatchObject({ didCancel: false, assets: [photo] });
  mockLost.assets = [{ uri: 'file:///cache/portrait.jpeg', base64: null }];
  expect(await mediaPicker.takeLostPhoto()).toEqual({ didCancel: true, assets: [] });
});
