/*
 * Runs the action handlers and the download questions against the real store, with fake files and
 * scripted answers to dialogs. `makeFacts` and `place` stand for the document and the sheet that
 * offers the actions; the calls of `hide` show whether and when the sheet leaves. The last group
 * lets a download end while its question is still open.
 */
import { type CDSDocument } from '@/api/model';
import { downloadAudio } from '@/library/downloads';
import { disk } from '@/library/testing/fakeFiles';
import { dialogs } from '@/platform/dialogs';
import { shareSheet } from '@/platform/share';
import { PlayerIsDisabledWifiObservable } from '@/player/subjects';
import { SnackbarObservable } from '@/signals/snackbar';
import { isAudioDownloaded, setOfflineAudio } from '@/store/slices/favoritesSlice';
import { selectQuasslContext } from '@/store/slices/tempSlice';
import { store } from '@/store/store';
import { type DocumentFacts } from './documentFacts';
import { type ActionPlace, handlers } from './handlers';
import { askAndDropDownload, askAndStopDownload } from './offlineAudio';

// The fake and the `disk` imported above come from the same module, so the tests can inspect and
// finish the transfers that the download code starts.
jest.mock('@/platform/files', () => jest.requireActual('@/library/testing/fakeFiles'));

const item: CDSDocument & { uuid: string } = {
  uuid: 'a1',
  title: 'Gespräch',
  mediaType: 'audio',
  shareLink: 'https://www.funkhaus.example/a1',
  programmeName: 'Magazin',
  teaserImage: { url: 'https://pictures.example/a/%%FORMAT%%' },
  jsonp: { mediaResource: { dflt: { audioURL: '//media.example/a.mp3' } } },
};

/**
 * The cast allows facts with nothing but the item. A missing `isVideo` counts as false, so the
 * document is treated as audio.
 */
const makeFacts = (changes: Partial<DocumentFacts> = {}) => ({ item, ...changes }) as DocumentFacts;

const { play, share, toggleDownload, writeAbout } = handlers;

const hide = jest.fn();
const place: ActionPlace = {
  openProgramme: jest.fn(),
  getShareTexts: ({ title }) => [title, 'Magazin'],
  hide,
};

const isKept = (): boolean => isAudioDownloaded(store.getState(), item.uuid);
const keep = (): void =>
  void store.dispatch(setOfflineAudio({ item, meta: { downloadSize: 1, offlinePathAudio: 'x' } }));

const answer = (isYes: boolean) => jest.spyOn(dialogs, 'confirm').mockResolvedValueOnce(isYes);

// The store isn't reset here, so a download kept by one test is still there in the next unless it
// is removed.
beforeEach(() => {
  hide.mockClear();
  disk.clear();
});

test('the sheet stays when nothing may play, and the listener reads why', () => {
  PlayerIsDisabledWifiObservable.next(true);
  // `play` refuses before its first `await`, so the switch can be turned back on the next line
  // without waiting.
  void play(makeFacts(), place);
  PlayerIsDisabledWifiObservable.next(false);
  expect(SnackbarObservable.value.title).not.toBe('');
  expect(hide).not.toHaveBeenCalled();
});

test('the sheet stays when the listener keeps the download after all', async () => {
  keep();
  answer(false);
  await toggleDownload(makeFacts(), place);
  // A refusal returns before `onAgreed`, which is `hide` here. The calls add up over both rounds:
  // 0, then 1.
  expect([isKept(), hide.mock.calls.length]).toEqual([true, 0]);
  answer(true);
  await toggleDownload(makeFacts(), place);
  expect([isKept(), hide.mock.calls.length]).toEqual([false, 1]);
});

test('friends get the link when the sheet has left', async () => {
  // Must come before `share`, which sets a timer of 500 ms as soon as the sheet is hidden. At 499
  // ms nothing may be shared yet; one more millisecond opens the share sheet.
  jest.useFakeTimers();
  const open = jest.spyOn(shareSheet, 'share').mockResolvedValue();
  const shared = share(makeFacts(), place);
  expect(hide).toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(499);
  expect(open).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  await shared;
  expect(JSON.stringify(open.mock.calls)).toContain(item.shareLink);
  jest.useRealTimers();
});

test('the station learns what a message is about', () => {
  // No form is in the store, so the handler doesn't wait for the sheet and the context is set by
  // the time the call returns.
  void writeAbout(makeFacts(), place);
  expect(selectQuasslContext(store.getState())).toEqual({
    initialMessages: [expect.stringMatching(/Gespräch.*Magazin|Magazin.*Gespräch/)],
    labels: ['Audio', 'Magazin'],
    media: {
      type: 'audio',
      url: item.shareLink,
      title: 'Magazin Gespräch',
      imageUrl: 'https://pictures.example/a/square-xs',
    },
  });
});

describe('a download that ends while the listener is asked whether to stop it', () => {
  const finishWhileAsked = async (ask: () => Promise<void>): Promise<void> => {
    const over = downloadAudio(item);
    // Gives the download a turn of the event loop to start its transfers; otherwise there would be
    // nothing to finish below.
    await new Promise((resolve) => setTimeout(resolve));
    let say: (isYes: boolean) => void = () => undefined;
    const question = new Promise<boolean>((resolve) => {
      say = resolve;
    });
    // The question stays open until `say` is called, so the download can end between asking and
    // answering.
    jest.spyOn(dialogs, 'confirm').mockReturnValueOnce(question);
    const asked = ask();
    // Takes the three newest transfers, those of this download.
    disk.running.slice(-3).forEach(({ finish }) => finish(5));
    await over;
    expect(isKept()).toBe(true);
    say(true);
    await asked;
  };

  test('is whole or gone: never an entry without its file', async () => {
    // After a late yes, `askAndStopDownload` finds nothing running and keeps the entry with its
    // three files, whereas `askAndDropDownload` removes both.
    await finishWhileAsked(() => askAndStopDownload(item.uuid));
    expect([isKept(), disk.sizes.size]).toEqual([true, 3]);
    await finishWhileAsked(() => askAndDropDownload(item));
    expect([isKept(), disk.sizes.size]).toEqual([false, 0]);
  });
});
