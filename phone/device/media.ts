/*
 * Plays the phone's camera, picture library, recorder and media compressor. Pictures are drawn on
 * a canvas and recordings are computed tones; both land on the shared `disk`, and the app receives
 * only their uris. What happens is steered from outside through `permissions` and `picker`, which
 * are read at the moment of each call. Picking runs through one path that opens a system window,
 * moves Android to the background, produces the answer and undoes both.
 */
import { disk } from './disk';
import { SharedObject } from './expoModules';
import { openSystemWindow } from '../screen/presentation';
import { log, type PhoneState, setAppState } from '../state';

type Answer = 'undetermined' | 'granted' | 'denied' | 'blocked';

/** What the listener allows; `phone.permissions.camera = 'blocked'` changes it. `onAsk` is the answer to the next question. */
export const permissions: Record<string, Answer> & { onAsk: Answer } = {
  camera: 'granted',
  library: 'granted',
  microphone: 'granted',
  onAsk: 'granted',
};
const describe = (name: string): object => {
  const answer = permissions[name]!;
  // The app never sees 'blocked' as a status: it reads 'denied', and only canAskAgain being false
  // tells the two apart.
  const status = answer === 'blocked' ? 'denied' : answer;
  return {
    status,
    granted: answer === 'granted',
    canAskAgain: answer !== 'blocked',
    expires: 'never',
  };
};
const permission = (name: string) => ({
  get: async () => describe(name),
  ask: async () => {
    // A question changes only an undetermined or denied permission, which takes the value of
    // `onAsk`. Granted and blocked stay as they are, as no question would be shown.
    if (permissions[name] === 'undetermined' || permissions[name] === 'denied')
      permissions[name] = permissions.onAsk;
    return describe(name);
  },
});

/**
 * Shared by pictures, thumbnails, compressed copies and recordings, so no two generated names
 * collide while the page lives.
 */
let count = 0;
const save = (folder: string, extension: string, bytes: Uint8Array): string => {
  const uri = `file:///cache/${folder}/${folder}-${(count += 1)}${extension}`;
  disk.set(uri, { bytes, time: Date.now() });
  return uri;
};

const drawPicture = async (width: number, height: number): Promise<Uint8Array> => {
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const pen = canvas.getContext('2d')!;
  // The hue moves on with the counter so that pictures can be told apart: 3 gives 210 degrees, and
  // 6 gives 420, which wraps to 60.
  pen.fillStyle = `hsl(${(count * 70) % 360} 60% 55%)`;
  pen.fillRect(0, 0, width, height);
  pen.fillStyle = '#fff';
  pen.fillRect(width / 4, height / 4, width / 2, height / 2);
  const blob = await new Promise<Blob>((resolve) =>
    canvas.toBlob((made) => resolve(made!), 'image/jpeg'),
  );
  return new Uint8Array(await blob.arrayBuffer());
};

export const toBase64 = (bytes: Uint8Array): string => {
  let text = '';
  // Goes byte by byte because passing a large file as arguments of a single call can exceed the
  // engine's limit. `btoa` needs one character per byte.
  for (const byte of bytes) text += String.fromCharCode(byte);
  return btoa(text);
};

/** A tone, so that what was recorded can be played. */
const makeTone = (seconds: number): Uint8Array => {
  // One byte per sample at 8000 samples a second: 2 seconds make 16000 samples and, with the 44
  // bytes of header, a file of 16044 bytes.
  const samples = Math.round(seconds * 8000);
  const view = new DataView(new ArrayBuffer(44 + samples));
  const write = (at: number, text: string): void =>
    [...text].forEach((letter, index) => view.setUint8(at + index, letter.charCodeAt(0)));
  write(0, 'RIFF');
  // The RIFF size leaves out the first eight bytes, hence 44 - 8 = 36 plus the samples. Numbers in
  // a WAV header are little-endian, which the `true` selects.
  view.setUint32(4, 36 + samples, true);
  write(8, 'WAVEfmt ');
  // The format block describes uncompressed mono sound with 8 bits per sample, so the byte rate
  // equals the sample rate. Changing one of these values means changing the others and the sample
  // loop.
  view.setUint32(16, 16, true);
  view.setUint16(20, 1, true);
  view.setUint16(22, 1, true);
  view.setUint32(24, 8000, true);
  view.setUint32(28, 8000, true);
  view.setUint16(32, 1, true);
  view.setUint16(34, 8, true);
  write(36, 'data');
  view.setUint32(40, samples, true);
  // Samples of 8 bits are unsigned with silence at 128, so the wave runs from 68 to 188 and stays
  // within a byte. One swing takes about 18.8 samples, a tone near 424 Hz.
  for (let at = 0; at < samples; at += 1) view.setUint8(44 + at, 128 + 60 * Math.sin(at / 3));
  return new Uint8Array(view.buffer);
};

const createRecorderClass = (isIos: boolean) =>
  class AudioRecorder extends SharedObject {
    uri = '';
    #state: 'idle' | 'prepared' | 'recording' = 'idle';
    #start = 0;

    constructor(options: Record<string, unknown>) {
      super();
      // Options still nested by platform are refused at once, so the caller has to flatten them
      // beforehand.
      if ('ios' in options || 'android' in options)
        throw new Error('The recorder wants flat options');
      // iOS knows its uri from construction and keeps it for every recording of this object.
      // Android has an empty uri until prepared, and each preparation brings a new one.
      if (isIos) this.uri = `file:///cache/recording-${(count += 1)}.m4a`;
    }
    get isRecording() {
      return this.#state === 'recording';
    }
    get currentTime() {
      return (Date.now() - this.#start) / 1000;
    }
    #check(): void {
      if (permissions.microphone !== 'granted') throw new Error('Missing recording permission');
    }
    async prepareToRecordAsync(): Promise<void> {
      this.#check();
      if (!isIos) this.uri = `file:///cache/Audio/recording-${(count += 1)}.m4a`;
      this.#state = 'prepared';
    }
    record(): void {
      this.#check();
      // Without preparation nothing starts and nothing is thrown. As `stop` goes back to idle,
      // every recording needs its own prepare.
      if (this.#state !== 'prepared') return;
      this.#state = 'recording';
      this.#start = Date.now();
    }
    async stop(): Promise<object> {
      this.#check();
      // Taken before the state is reset, and used for the tone, the url check and the reported
      // duration alike.
      const seconds = this.currentTime;
      if (this.#state === 'recording')
        disk.set(this.uri, { bytes: makeTone(seconds), time: Date.now() });
      // A recording of 0.1 seconds or less yields no url although its file was written: the spread
      // below then adds no `url` key at all.
      const url = this.#state === 'recording' && seconds > 0.1 ? this.uri : undefined;
      this.#state = 'idle';
      return {
        canRecord: false,
        isRecording: false,
        durationMillis: seconds * 1000,
        ...(url && { url }),
      };
    }
  };

/**
 * `phone.picker` answers the next time: 'pick', 'cancel', 'fail' or 'lose'. With the last, Android
 * ends the app behind the camera, which still writes its file: reload the page to start it again.
 */
export const picker = {
  answer: 'pick' as 'pick' | 'cancel' | 'fail' | 'lose',
  saved: [] as string[],
  options: [] as object[],
};

export const createMediaModules = (state: PhoneState): Record<string, Record<string, unknown>> => {
  const isIos = state.os === 'ios';
  const [camera, library, microphone] = ['camera', 'library', 'microphone'].map(permission);
  const answer = async (options: any): Promise<object> => {
    // Noted before the outcome is decided, so failed and cancelled calls appear too.
    picker.options.push(options);
    if (picker.answer === 'fail')
      throw Object.assign(new Error('Failed to pick'), { code: 'ERR_FAILED_TO_PICK_MEDIA' });
    if (picker.answer === 'cancel') return { canceled: true, assets: null };
    // `mediaTypes` may be one string or a list. Only a list of nothing but 'videos' gives a video;
    // ['images', 'videos'] gives a picture.
    const isVideo = [options.mediaTypes].flat().every((type: string) => type === 'videos');
    const [width, height] = options.allowsEditing ? [900, 900] : [900, 1200];
    const bytes = isVideo ? new Uint8Array(200_000) : await drawPicture(width, height);
    const uri = save('ImagePicker', isVideo ? '.mp4' : '.jpeg', bytes);
    // The file is already saved, but the promise never settles. The cleanup in `pick` therefore
    // never runs: the system window stays open, and Android stays in the background.
    if (picker.answer === 'lose') return new Promise(() => undefined);
    return {
      canceled: false,
      assets: [
        {
          uri,
          width,
          height,
          assetId: null,
          type: isVideo ? 'video' : 'image',
          fileName: isVideo ? 'VID_1.mp4' : 'IMG_1.jpeg',
          fileSize: bytes.length,
          mimeType: isVideo ? 'video/mp4' : 'image/jpeg',
          duration: isVideo ? 4000 : null,
          exif: null,
          base64: options.base64 && !isVideo ? toBase64(bytes) : null,
        },
      ],
    };
  };
  const pick = async (options: object): Promise<object> => {
    const close = openSystemWindow();
    // Android's camera and its pictures are apps of their own.
    if (!isIos) setAppState(state, 'background');
    return answer(options).finally(() => {
      close();
      // Deferred by a timer so that the caller's promise handlers get the result first and the app
      // turns active afterwards.
      if (!isIos) setTimeout(() => setAppState(state, 'active'));
    });
  };
  return {
    ExponentImagePicker: {
      getCameraPermissionsAsync: camera!.get,
      requestCameraPermissionsAsync: camera!.ask,
      getMediaLibraryPermissionsAsync: library!.get,
      requestMediaLibraryPermissionsAsync: library!.ask,
      launchImageLibraryAsync: pick,
      launchCameraAsync: async (options: object) => {
        // Android puts the camera question itself on launch, while iOS only looks at the present
        // answer. An undetermined permission thus fails on iOS but may succeed on Android. The
        // error codes differ as well.
        const { granted } = (await (isIos ? camera!.get() : camera!.ask())) as { granted: boolean };
        if (!granted)
          throw Object.assign(new Error('User rejected permissions'), {
            code: isIos ? 'ERR_MISSING_CAMERA_PERMISSION' : 'ERR_USER_REJECTED_PERMISSIONS',
          });
        return pick(options);
      },
    },
    ExpoMediaLibrary: {
      getPermissionsAsync: library!.get,
      requestPermissionsAsync: library!.ask,
      // Nothing is copied: the uri is only noted in `picker.saved`, where it can be checked.
      saveToLibraryAsync: async (uri: string) => void picker.saved.push(uri),
    },
    ExpoAudio: {
      AudioRecorder: createRecorderClass(isIos),
      getRecordingPermissionsAsync: microphone!.get,
      requestRecordingPermissionsAsync: microphone!.ask,
    },
  };
};

/** Makes smaller copies, which are only named so. */
export const createCompressor = (): object => {
  const copy =
    (extension: string) =>
    async (uri: string): Promise<string> => {
      // The disk is keyed by decoded uris, so an escaped one has to be decoded before the lookup.
      const file = disk.get(decodeURI(uri));
      if (!file) throw new Error(`There is no file ${uri}`);
      return save('compressed', extension, file.bytes);
    };
  return {
    image_compress: copy('.jpg'),
    compress: copy('.mp4'),
    compress_audio: copy('.m4a'),
    createVideoThumbnail: async (uri: string) => {
      log.opened.push(`thumbnail of ${uri}`);
      return {
        path: save('thumbnails', '.jpeg', await drawPicture(640, 360)),
        size: 1,
        mime: 'image/jpeg',
        width: 640,
        height: 360,
      };
    },
    activateBackgroundTask: async () => '',
    deactivateBackgroundTask: async () => '',
    cancelCompression: () => undefined,
  };
};
