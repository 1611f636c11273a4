/*
 * Runs downloads from the tap to the stored file, against the real store and a fake disk. `begin`
 * starts a download and hands out its transfers, which a test then finishes, fails or leaves open;
 * `over` settles when the download has ended. The store lives on between tests, so each audio gets
 * a new uuid and each changed setting is put back.
 */
import { getTeaserImageUrl } from '@/api/images';
import { type CDSDocument } from '@/api/model';
import { simulated } from '@/platform/shared/simulation';
import { dialogs } from '@/platform/dialogs';
import { asyncStorage } from '@/platform/storage';
import { getAudioData } from '@/player/media/audioData';
import { SnackbarObservable } from '@/signals/snackbar';
import { updateSettingsState } from '@/store/slices/appSettingsSlice';
import { getOfflineAudio, isAudioDownloaded, isAudioFavorite } from '@/store/slices/favoritesSlice';
import { downloadProgress, isAudioDownloading } from '@/store/slices/tempSlice';
import { store } from '@/store/store';
import { downloadAudio, stopDownload, stopDownloads } from './downloads';
import { byteToKiloMega } from './fileSizes';
import { forgetAudio, toggleAudioFavorite } from './savedAudios';
import { disk } from './testing/fakeFiles';
import { startTransfer } from './transfer';

// Jest moves this call above the imports, so the download code already gets the fake files, and
// `disk` shows what it does with them.
jest.mock('@/platform/files', () => jest.requireActual('./testing/fakeFiles'));

/**
 * Audios saved by an earlier test stay in the store, so a repeated uuid would start as a
 * favourite.
 */
let count = 0;
const makeAudio = (): CDSDocument & { uuid: string } => {
  count += 1;
  return {
    uuid: `audio-${count}`,
    teaserImage: { url: 'https://pictures.example/a/%%FORMAT%%' },
    jsonp: { mediaResource: { dflt: { audioURL: '//media.example/a.mp3' } } },
  };
};

/**
 * A timer fires only after the promise callbacks that are already waiting, so chains of resolved
 * promises have run by then.
 */
const settle = (): Promise<void> => new Promise((resolve) => setTimeout(resolve));
const notice = (): string => SnackbarObservable.value.title;

/** Starts a download and waits until its transfers run. */
const begin = async () => {
  // `over` must not be awaited here: it settles only after the transfers, which the test itself
  // has to end.
  const audio = makeAudio();
  const over = downloadAudio(audio);
  await settle();
  const find = (ending: string) => {
    const transfer = disk.find(ending);
    // Failing here names the file that was never requested, instead of leaving a later line to
    // fail on undefined.
    if (!transfer) throw new Error(`Nothing loads ${ending}`);
    return transfer;
  };
  // The slash before the uuid tells the square picture from the wide one, because
  // `TeaserAufmacher-audio-1.jpg` also ends in `audio-1.jpg`.
  return {
    audio,
    over,
    sound: find(`${audio.uuid}.mp3`),
    picture: find(`/${audio.uuid}.jpg`),
    find,
  };
};

beforeEach(() => {
  disk.clear();
  SnackbarObservable.next({ title: '' });
});

test('an audio is saved at once, and counts as downloaded when its file is complete', async () => {
  const { audio, over, sound, picture, find } = await begin();
  expect(isAudioFavorite(store.getState(), audio.uuid)).toBe(true);
  expect(sound.url).toBe('https://media.example/a.mp3');
  // Progress starts at 0.01 before any byte has arrived, so the download is visible at once.
  expect(downloadProgress(store.getState(), audio.uuid)).toBe(0.01);
  // 40 of 100 bytes give 0.4. The next report has a length of 0, from which no share can be
  // computed, so 0.4 must stay.
  sound.report({ bytesWritten: 40, contentLength: 100 });
  expect(downloadProgress(store.getState(), audio.uuid)).toBe(0.4);
  sound.report({ bytesWritten: 41, contentLength: 0 });
  expect(downloadProgress(store.getState(), audio.uuid)).toBe(0.4);

  sound.finish(2048);
  // A failed picture counts as size 0 and doesn't fail the download. The wide picture still has to
  // end, because the audio is stored only after all three transfers.
  picture.fail(new Error('404'));
  find(`TeaserAufmacher-${audio.uuid}.jpg`).finish(10);
  await over;
  // The download doesn't wait for its announcement to be stored; a failed storing would replace
  // the message in this time.
  await settle();
  expect(getOfflineAudio(store.getState(), audio.uuid)?.meta.downloadSize).toBe(2048);
  expect(isAudioDownloading(store.getState(), audio.uuid)).toBe(false);
  expect(notice()).toBe('Audio offline verfügbar');
  // Its picture didn't arrive, so the one on the image server is still needed.
  expect(getTeaserImageUrl(audio)).toBe(audio.teaserImage?.url);
});

test('a full storage is reported instead of a success', async () => {
  const full = new Error('full');
  // With every write refused, the message about the full storage takes the place of the success.
  const setItem = jest.spyOn(asyncStorage, 'setItem').mockRejectedValue(full);
  const { uuid } = makeAudio();
  void toggleAudioFavorite(uuid);
  await settle();
  expect(notice()).toContain('Der Speicher ist voll');
  setItem.mockRestore();
  // The change was kept in memory although it could not be stored, so this second toggle removes
  // the audio again.
  void toggleAudioFavorite(uuid);
  await settle();
  expect(notice()).toBe('Audio nicht mehr gemerkt');
});

test('two quick taps start one download', async () => {
  const { audio } = await begin();
  const running = disk.running.length;
  // This returns at once, because a job for the uuid is running; it doesn't wait for that job to
  // end.
  await downloadAudio(audio);
  expect(disk.running).toHaveLength(running);
  await stopDownload(audio.uuid);
});

test.each([
  ['an error', (sound: { fail: (error: Error) => void }) => sound.fail(new Error('500'))],
  ['an empty file', (sound: { finish: (size: number) => void }) => sound.finish(0)],
])('%s leaves nothing of the download behind, and the next attempt works', async (_name, end) => {
  const { audio, over, sound, picture } = await begin();
  // One picture is complete before the audio ends, so there is a file that the clean-up has to
  // delete.
  picture.finish(10);
  end(sound);
  await over;
  expect(isAudioDownloaded(store.getState(), audio.uuid)).toBe(false);
  expect(isAudioDownloading(store.getState(), audio.uuid)).toBe(false);
  expect([...disk.sizes.keys()]).toEqual([]);
  expect(notice()).toMatch(/nicht geladen/);

  const again = downloadAudio(audio);
  await settle();
  // A download starts three transfers, two pictures and the audio, so the last three belong to the
  // new attempt.
  disk.running.slice(-3).forEach(({ finish }) => finish(5));
  await again;
  expect(isAudioDownloaded(store.getState(), audio.uuid)).toBe(true);
});

test('an HLS audio can’t be downloaded, because its file is only a list of addresses', async () => {
  // The query after `.m3u8` must not hide the kind of file.
  const jsonp = { mediaResource: { dflt: { audioURL: '//media.example/a/index.m3u8?x=1' } } };
  const over = downloadAudio({ ...makeAudio(), jsonp });
  await settle();
  // Transfers are found by the file they write, and an audio is written as `.mp3` whatever its
  // address, so this would also catch a saved list.
  expect(disk.find('.mp3')).toBeUndefined();
  await over;
  expect(notice()).toMatch(/nicht geladen/);
});

test('a stopped download leaves no file and no message, and can start again at once', async () => {
  const { audio, over, picture } = await begin();
  picture.finish(10);
  const stopping = stopDownload(audio.uuid);
  // Called while the stop is still running: the new download has to wait for the old clean-up,
  // which would otherwise delete its files.
  const again = downloadAudio(audio);
  await Promise.all([stopping, over]);
  await settle();
  expect(notice()).not.toMatch(/nicht geladen/);
  disk.running.slice(-3).forEach(({ finish }) => finish(5));
  await again;
  expect(isAudioDownloaded(store.getState(), audio.uuid)).toBe(true);
  // No job is left after the end, so stopping does nothing and the file stays.
  await stopDownload(audio.uuid);
  expect(isAudioDownloaded(store.getState(), audio.uuid)).toBe(true);
});

test('with downloads over Wi-Fi only, an audio is saved but not downloaded on a mobile connection', async () => {
  jest.spyOn(simulated, 'connection').mockReturnValue('cellular');
  store.dispatch(updateSettingsState({ property: 'OFFLINEAUDIOWIFI', value: true }));
  // On a phone, storing takes longer than checking the connection.
  jest.spyOn(asyncStorage, 'setItem').mockImplementation(settle);
  const audio = makeAudio();
  await downloadAudio(audio);
  await settle();
  await settle();
  expect(disk.running).toHaveLength(0);
  expect(isAudioFavorite(store.getState(), audio.uuid)).toBe(true);
  // The reason of the refusal must still be the last message after the slow storing has ended.
  expect(notice()).toMatch(/WLAN/);
  store.dispatch(updateSettingsState({ property: 'OFFLINEAUDIOWIFI', value: false }));
  // Without the setting it may load there; `begin` fails if it doesn't.
  await stopDownload((await begin()).audio.uuid);
  jest.restoreAllMocks();
});

test('a lost Wi-Fi that is reported twice stops the downloads with one message', async () => {
  const { audio, over } = await begin();
  jest.spyOn(simulated, 'connection').mockReturnValue('cellular');
  const notices: string[] = [];
  const subscription = SnackbarObservable.subscribe(({ title }) => notices.push(title));
  // Both calls wait for the connection type. The first to go on marks the job as stopped, so the
  // second finds nothing running and stays silent.
  await Promise.all([stopDownloads(true), stopDownloads(true)]);
  await over;
  subscription.unsubscribe();
  expect(notices.filter((title) => title.includes('abgebrochen'))).toHaveLength(1);
  expect(isAudioDownloading(store.getState(), audio.uuid)).toBe(false);
  jest.restoreAllMocks();
});

test('removing a downloaded audio asks first, and deletes its files', async () => {
  const { audio, over } = await begin();
  disk.running.slice(-3).forEach(({ finish }) => finish(5));
  await over;
  // The first answer is no, which must leave the audio saved; the second is yes.
  const confirm = jest.spyOn(dialogs, 'confirm').mockResolvedValueOnce(false);
  await toggleAudioFavorite(audio.uuid);
  expect(isAudioFavorite(store.getState(), audio.uuid)).toBe(true);
  confirm.mockResolvedValueOnce(true);
  await toggleAudioFavorite(audio.uuid);
  expect(isAudioFavorite(store.getState(), audio.uuid)).toBe(false);
  expect(isAudioDownloaded(store.getState(), audio.uuid)).toBe(false);
  // Zero entries means that both pictures are gone as well as the audio.
  expect(disk.sizes.size).toBe(0);
});

test('an audio removed during its download stays in the list, and can be deleted there', async () => {
  const { audio, over } = await begin();
  await toggleAudioFavorite(audio.uuid);
  disk.running.slice(-3).forEach(({ finish }) => finish(5));
  await over;
  // The download doesn't look at the favourite again when it ends, so it stores the audio although
  // the listener has removed it meanwhile.
  expect(isAudioDownloaded(store.getState(), audio.uuid)).toBe(true);
  jest.spyOn(dialogs, 'confirm').mockResolvedValueOnce(true);
  await forgetAudio(audio.uuid);
  expect(isAudioDownloaded(store.getState(), audio.uuid)).toBe(false);
  expect(isAudioFavorite(store.getState(), audio.uuid)).toBe(false);
});

test('a transfer survives the phone’s sleep, but is cancelled if no data arrive', async () => {
  jest.useFakeTimers();
  const transfer = startTransfer('https://media.example/a.mp3', 'file:///documents/a.mp3');
  // This moves the clock by ten minutes without firing timers, as a sleeping phone does.
  jest.setSystemTime(Date.now() + 10 * 60_000);
  await jest.advanceTimersByTimeAsync(31_000);
  // The expectation is attached before time moves on, because the rejection comes during the next
  // step and would otherwise be unhandled.
  const over = expect(transfer.done).rejects.toThrow('halt');
  await jest.advanceTimersByTimeAsync(31_000);
  await over;
  // `settle` in later tests needs real timers.
  jest.useRealTimers();
});

test('an audio whose file was deleted outside the app plays from the service again', async () => {
  const { audio, over } = await begin();
  disk.running.slice(-3).forEach(({ finish }) => finish(5));
  await over;
  expect((await getAudioData(audio)).audioUrl).toMatch(/^file:.*mp3$/);
  // The files vanish while the store still lists them, so the next request has to notice it and
  // drop the entry.
  disk.clear();
  expect((await getAudioData(audio)).audioUrl).toBe('https://media.example/a.mp3');
  expect(isAudioDownloaded(store.getState(), audio.uuid)).toBe(false);
});

test('an id that leads to another folder is refused with a message', async () => {
  SnackbarObservable.next({ title: '' });
  // The check comes before anything is saved or started, as the id becomes part of a file name.
  await expect(downloadAudio({ ...makeAudio(), uuid: '../root' })).rejects.toThrow();
  expect(disk.running).toHaveLength(0);
  expect(SnackbarObservable.value.title).toContain('konnte nicht geladen werden');
});

// The unit is chosen before rounding: 1048575 bytes are just under 1 MB, so they read 1024 KB, and
// 1536 bytes are 1.5 KB, rounded to 2.
test.each([
  [0, '0 B'],
  [1023, '1023 B'],
  [1536, '2 KB'],
  [1048575, '1024 KB'],
  [1572864, '2 MB'],
])('%i bytes read %s', (bytes, text) => expect(byteToKiloMega(bytes)).toBe(text));
