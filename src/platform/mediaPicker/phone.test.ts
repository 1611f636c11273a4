/*
 * Tests the phones' picker as it runs on an iPhone, with the native modules replaced by mocks.
 * Both launchers share `mockLaunch`, which by default reports a cancellation while the picker
 * stays open for another 500 ms; single tests replace its next answer. `mockFiles` is what the
 * camera's folder lists, and `mockSaved` collects what the picker saves in the library.
 */
import type { MediaPicker } from './types';

/** The window of the iPhone's picker, which begins to close when the library answers. */
const picker = { isOpen: false };
const mockLaunch = jest.fn(async (): Promise<object> => {
  picker.isOpen = true;
  setTimeout(() => (picker.isOpen = false), 500);
  return { canceled: true, assets: null };
});

jest.mock('react-native-web/dist/exports/Platform', () => ({
  __esModule: true,
  default: { OS: 'ios' },
}));
/** What the phone's own library has got. */
const mockSaved: string[] = [];
class MockFile {
  base64 = async () => 'abc';
  constructor(
    readonly uri: string,
    readonly extension: string,
    readonly size = 1,
    readonly modificationTime = Date.now(),
  ) {}
}
/** What the camera's folder contains. */
let mockFiles: MockFile[] = [];

jest.mock('expo-image-picker', () => ({
  UIImagePickerPreferredAssetRepresentationMode: {},
  VideoExportPreset: {},
  launchCameraAsync: () => mockLaunch(),
  launchImageLibraryAsync: () => mockLaunch(),
}));
jest.mock('expo-media-library/legacy', () => ({
  requestPermissionsAsync: async () => undefined,
  saveToLibraryAsync: async (uri: string) => void mockSaved.push(uri),
}));
// This factory reads `MockFile` when the picker is first loaded, so the class has to be defined
// before the `requireActual` below. `list` reads `mockFiles` only when called, which lets a test
// fill it later.
jest.mock('expo-file-system', () => ({
  File: MockFile,
  Directory: class {
    list = () => mockFiles;
  },
}));
jest.mock('react-native-compressor', () => ({}));
jest.mock('../files', () => ({ files: {} }));

// Not a normal import, because the tests are type-checked with the browser's modules.
const { mediaPicker } = jest.requireActual<{ mediaPicker: MediaPicker }>('./index.native');

test.each([
  ['the camera', () => mediaPicker.takeMedia('photo')],
  ['the library', () => mediaPicker.chooseMedia('photo')],
])('%s has left an iPhone’s screen when the app goes on', async (_name, choose) => {
  expect(await choose()).toMatchObject({ didCancel: true });
  // The picker waits 700 ms after the answer and the window needs 500, so without that wait it
  // would still be open here.
  expect(picker.isOpen).toBe(false);
});

test('a photo that the phone can’t read is refused in the listener’s words', async () => {
  const technical = "Call to function 'ExponentImagePicker.launchImageLibraryAsync' was rejected";
  const failure = Object.assign(new Error(technical), { code: 'ERR_FAILED_TO_READ_IMAGE' });
  // `pick` catches this and passes the code on, as it doesn't contain "PERMISSION"; the technical
  // message is dropped.
  mockLaunch.mockRejectedValueOnce(failure);
  expect(await mediaPicker.chooseMedia('photo')).toMatchObject({
    errorCode: 'ERR_FAILED_TO_READ_IMAGE',
    errorMessage: 'Die Datei konnte nicht geladen werden.',
  });
});

test.each([
  ['photo', '.jpeg', [{ uri: 'lost', base64: 'abc' }]],
  // Nobody could look at it again before it is sent.
  ['video', '.mp4', []],
] as const)('a %s isn’t lost if Android ends the app behind the camera', async (...row) => {
  const [type, extension, assets] = row;
  mockSaved.length = 0;
  // A launch that never settles acts like an app that ended behind the camera: `takeMedia` has
  // already stored the opening time and never gets to remove it.
  mockLaunch.mockReturnValueOnce(new Promise(() => undefined));
  void mediaPicker.takeMedia(type);
  // Only the last one qualifies: the first was written before the camera opened, and the second
  // has no content.
  mockFiles = [
    new MockFile('old', extension, 1, 1),
    new MockFile('empty', extension, 0),
    new MockFile('lost', extension),
  ];
  expect(await mediaPicker.takeLostPhoto()).toMatchObject({ assets });
  expect(mockSaved).toEqual(['lost']);
  // The first call removed the stored opening time, so there is nothing left to look for.
  expect(await mediaPicker.takeLostPhoto()).toEqual({ didCancel: true, assets: [] });
});
