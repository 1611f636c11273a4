/*
 * Downloads an audio with two pictures into files and records it in the store once the audio is
 * complete. Each download is a job in `jobs`, passing from `downloadAudio` through `run` to
 * `fetchFiles`. Stopping only sets the job's flag and cancels its transfers; `run` then notices
 * the flag, deletes the files and frees the uuid. So whoever needs the files gone, or wants to
 * start again, must wait for `isOver`.
 */
import { handleError, voidPromise } from '@radio/toolkit';
import { getOnlineTeaserImageUrl, qrxImageParser } from '@/api/images';
import { type CDSDocument } from '@/api/model';
import { getOfflinePathArtwork, getOfflinePathAudio, isFileId } from '@/api/offlineAudio';
import { getActionSheetScreenTexts, getSettingsScreenTexts } from '@/config/getters';
import { getErrorMessageFromEbbo } from '@/config/userMessages';
import { connectivity } from '@/platform/connectivity';
import { dialogs } from '@/platform/dialogs';
import { files } from '@/platform/files';
import { getOnlineAudioUrl } from '@/player/media/audioData';
import { noInetConnectionMessage } from '@/player/playing/messages';
import { getHasInetConnection } from '@/signals/connectivity';
import { showFailure } from '@/signals/snackbar';
import { selectSettings } from '@/store/slices/appSettingsSlice';
import {
  deleteOfflineAudio,
  isAudioDownloaded,
  isAudioFavorite,
  setOfflineAudio,
} from '@/store/slices/favoritesSlice';
import { removeDownloadProgressWithJobId, updateDownloadProgress } from '@/store/slices/tempSlice';
import { persistor, store } from '@/store/store';
import { announceChanges, tell } from './announce';
import { addAudioToFavsAndAnnounce } from './rememberAudio';
import { FIRST_PROGRESS, startTransfer, type Transfer } from './transfer';

/**
 * `isStopped` tells a wanted end from a failure and is never set back; a new attempt gets a new
 * job.
 */
type Job = { id: number; transfers: Transfer[]; isStopped: boolean; isOver: Promise<void> };

/** Running downloads by uuid, so that two quick taps don't download the same file twice. */
const jobs = new Map<string, Job>();
/**
 * Progress is removed by job id, so a late removal by an old job can't touch that of a newer one
 * for the same audio.
 */
let lastJobId = 0;

/**
 * Writing and deleting both take their paths from here, so a file added here is deleted too.
 */
const getPaths = (uuid: string) => {
  const artwork = getOfflinePathArtwork(uuid);
  return {
    audio: getOfflinePathAudio(uuid),
    artwork,
    wideArtwork: qrxImageParser(artwork, 'TeaserAufmacher'),
  };
};

/** Throws if a file can't be deleted, so that the download stays in the store. */
const deleteFiles = async (uuid: string): Promise<void> => {
  for (const path of Object.values(getPaths(uuid))) {
    // A picture may never have arrived, so a missing file is normal.
    if (await files.exists(path)) await files.remove(path);
  }
};

const isForWifiOnly = (): boolean =>
  selectSettings(store.getState()).OFFLINEAUDIOWIFI?.active ?? false;

const isOnWifi = async (): Promise<boolean> => (await connectivity.fetch()).type === 'wifi';

/** Shows the reason if a download can't start. */
const isAllowed = async (): Promise<boolean> => {
  // The connection is checked first, so that a listener who is offline isn't told about the Wi-Fi
  // setting.
  if (!(await getHasInetConnection())) {
    noInetConnectionMessage();
    return false;
  }
  if (isForWifiOnly() && !(await isOnWifi())) {
    showFailure(getSettingsScreenTexts().offlineAudioDisabled);
    return false;
  }
  return true;
};

/** `done` never rejects, because an audio is also useful without its picture. */
const fetchPicture = (document: CDSDocument, variant: string, path: string): Transfer => {
  const transfer = startTransfer(qrxImageParser(getOnlineTeaserImageUrl(document), variant), path);
  const report = (error: unknown): number => {
    // An abort is the result of stopping and not worth a report.
    if ((error as Error).name !== 'AbortError') {
      handleError(error, { topic: 'downloadHelper:downloadPicture' });
    }
    // Size 0 stands for "no picture" and makes `fetchFiles` store an empty path.
    return 0;
  };
  return { ...transfer, done: transfer.done.catch(report) };
};

const fetchFiles = async (document: CDSDocument, uuid: string, job: Job): Promise<void> => {
  const publish = (progress: number): void => {
    // A late report of a stopped job would bring back the progress that `stopDownload` has just
    // removed.
    if (!job.isStopped) store.dispatch(updateDownloadProgress({ uuid, progress, jobId: job.id }));
  };
  publish(FIRST_PROGRESS);
  const url = await getOnlineAudioUrl(document);
  // A stop during the wait for the address found no transfers to cancel, so none may start now.
  if (job.isStopped) return;

  const paths = getPaths(uuid);
  const audio = startTransfer(url, paths.audio, publish);
  // Nothing is awaited between starting the transfers and listing them, so a stop finds either
  // none or all three.
  job.transfers = [
    fetchPicture(document, 'square-m', paths.artwork),
    fetchPicture(document, 'TeaserAufmacher', paths.wideArtwork),
    audio,
  ];
  // The audio is awaited before the pictures, so its failure ends the job without waiting for
  // them.
  const downloadSize = await audio.done;
  if (downloadSize === 0) throw new Error('The file is empty');
  const [artworkSize] = await Promise.all(job.transfers.map(({ done }) => done));
  // The listener may have stopped the job while the pictures were loading; `run` then deletes the
  // files.
  if (job.isStopped) return;
  const meta = {
    downloadSize,
    offlinePathAudio: paths.audio,
    offlinePathArtwork: artworkSize ? paths.artwork : '',
    offlinePathArtworkTeaserAufmacher: paths.wideArtwork,
  };
  store.dispatch(setOfflineAudio({ item: document, meta }));
  announceChanges('Audio offline verfügbar');
};

/** Waits until all transfers have ended; otherwise they could write deleted files again. */
const cleanUp = async (uuid: string, { transfers }: Job): Promise<void> => {
  // After a failed audio the pictures may still be loading, so they are stopped here too.
  transfers.forEach(({ stop }) => stop());
  await Promise.allSettled(transfers.map(({ done }) => done));
  try {
    await persistor.takeForeign();
    // Another browser tab has kept the same audio meanwhile, in the same files.
    if (isAudioDownloaded(store.getState(), uuid)) return;
    await deleteFiles(uuid);
  } catch (error) {
    handleError(error, { topic: 'downloadHelper:cleanUp' });
  }
};

const NO_ROOM = 'Der Speicher ist voll: Das Audio konnte nicht geladen werden.';

const showDownloadFailure = (error?: unknown): void =>
  showFailure(
    (error as Error | undefined)?.name === 'QuotaExceededError'
      ? NO_ROOM
      : getErrorMessageFromEbbo('downloadFailed').message,
  );

const run = async (document: CDSDocument, uuid: string, job: Job): Promise<void> => {
  try {
    if (await isAllowed()) await fetchFiles(document, uuid, job);
    // A stop can also end `fetchFiles` by an early return without an error, and its files must go
    // as well.
    if (job.isStopped) await cleanUp(uuid, job);
  } catch (error) {
    await cleanUp(uuid, job);
    // A stop usually arrives here as a rejected transfer, which is no failure to show or report.
    if (job.isStopped) return;
    handleError(error, { topic: 'downloadHelper:downloadAudio' });
    showDownloadFailure(error);
  } finally {
    // The uuid is freed before `isOver` settles, so a download waiting for it finds the place
    // empty.
    jobs.delete(uuid);
    store.dispatch(removeDownloadProgressWithJobId({ jobId: job.id }));
  }
};

/** Saves the audio and downloads it with its pictures. */
export const downloadAudio = async (document: CDSDocument): Promise<void> => {
  const { uuid } = document;
  if (!isFileId(uuid)) {
    showDownloadFailure();
    throw new Error('An audio without a usable id can’t be kept');
  }
  // Many cards show neither a download nor its progress.
  if (isAudioFavorite(store.getState(), uuid)) {
    tell(getActionSheetScreenTexts().loadAudioLabel, 'info');
  } else addAudioToFavsAndAnnounce(uuid, true);
  const before = jobs.get(uuid);
  // A running job is enough; only a stopped one is waited for and replaced.
  if (before && !before.isStopped) return;
  await before?.isOver;
  // Several calls may have waited for the same stopped job; the first to go on takes the place,
  // and the others leave.
  if (jobs.has(uuid)) return;
  lastJobId += 1;
  const job: Job = { id: lastJobId, transfers: [], isStopped: false, isOver: Promise.resolve() };
  // The job is entered without an await after the check above, so no second one can slip in. `run`
  // needs the job object, so the real `isOver` replaces the placeholder afterwards.
  jobs.set(uuid, job);
  job.isOver = run(document, uuid, job);
  await job.isOver;
};

/** Cancels a running download and deletes its files; a finished download stays. */
export const stopDownload = async (uuid: string): Promise<void> => {
  const job = jobs.get(uuid);
  if (!job) return;
  // The flag is set before the transfers are cancelled, so that `run` takes their rejection for a
  // stop.
  job.isStopped = true;
  job.transfers.forEach(({ stop }) => stop());
  store.dispatch(removeDownloadProgressWithJobId({ jobId: job.id }));
  await job.isOver;
};

/** Stops running downloads when they may use only Wi-Fi, and there is none any more. */
export const stopDownloads = async (isWifiOnly = isForWifiOnly()): Promise<void> => {
  if (!isWifiOnly || (await isOnWifi())) return;
  // A change of the connection is reported several times, while the first stops may still run.
  const running = [...jobs].filter(([, { isStopped }]) => !isStopped);
  if (running.length === 0) return;
  showFailure(getSettingsScreenTexts().offlineAudioDownloadStoped);
  // Each call sets its flag before it first waits, so all jobs are marked when this loop ends,
  // though their clean-up still runs.
  for (const [uuid] of running) voidPromise(stopDownload(uuid));
};

export const removeOfflineAudioFromFilesAndStore = async ({
  uuid,
}: Pick<CDSDocument, 'uuid'>): Promise<void> => {
  if (!isFileId(uuid)) return;
  try {
    // The files go first: if one can't be deleted, the store keeps the entry and the removal can
    // be tried again.
    await deleteFiles(uuid);
    store.dispatch(deleteOfflineAudio(uuid));
  } catch (error) {
    handleError(error, { topic: 'downloadHelper:deleteOfflineAudio' });
  }
};

/**
 * Only asks and resolves to the listener's answer; no file or store entry is touched here.
 */
export const askAndDeleteOfflineAudio = (): Promise<boolean> => {
  const texts = getActionSheetScreenTexts();
  return dialogs.confirm({
    title: texts.deleteAudioAlertTitle,
    message: texts.deleteAudioAlertMessage,
    okText: texts.deleteLabel,
    cancelText: texts.cancelLabel,
    destructive: true,
  });
};

/**
 * Only asks, like the question above; stopping is a separate call to `stopDownload`.
 */
export const askAndStopDownloadOfflineAudio = (): Promise<boolean> => {
  const texts = getActionSheetScreenTexts();
  return dialogs.confirm({
    title: texts.stopDownloadTitle,
    message: texts.stopDownloadMessage,
    okText: texts.stopDownloadLabel,
    cancelText: texts.stopDownloadCancelLabel,
    destructive: true,
  });
};
