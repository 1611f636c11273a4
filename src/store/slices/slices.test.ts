/*
 * Tests the slices through a store from `setupStore`, so that action creators, reducers and
 * selectors are checked together. Each test dispatches actions and compares the resulting state,
 * read directly or through a selector. The store is set up again before each test.
 */
import { setupStore } from '../store';
import * as favorites from './favoritesSlice';
import * as settings from './globalSettingsSlice';
import * as profile from './messengerProfileSlice';
import * as temp from './tempSlice';
import * as videos from './videoPlayerRegistrySlice';

let store: ReturnType<typeof setupStore>['store'];

beforeEach(() => {
  // The outer parentheses are needed, because a statement that starts with a brace would be read
  // as a block.
  ({ store } = setupStore());
});

test('the registry knows which video plays, and whether any does', () => {
  const play = (instanceId: string, playbackState: string) =>
    store.dispatch(videos.setVideoPlaybackState({ instanceId, playbackState }));
  const playing = () => {
    const { playingInstanceId, playingGroupId, isOnePlaying } =
      store.getState().videoPlayerRegistry;
    return [playingInstanceId, playingGroupId, isOnePlaying];
  };
  store.dispatch(videos.addVideoPlayer({ instanceId: 'a', groupId: 'g' }));
  store.dispatch(videos.addVideoPlayer({ instanceId: 'b' }));
  play('a', 'playing');
  play('b', 'playing');
  // Both videos count as playing now. `b` started last, and as it has no group, the group of `a`
  // stays.
  expect(playing()).toEqual(['b', 'g', true]);
  play('a', 'paused');
  // Pausing `a` leaves the ids alone, because `playingInstanceId` is already `b`.
  expect(playing()).toEqual(['b', 'g', true]);
  play('b', 'stopped');
  expect(playing()).toEqual([undefined, undefined, false]);
  play('a', 'playing');
  store.dispatch(videos.removeVideoPlayer({ instanceId: 'a' }));
  // The only playing video is gone, and the flag is computed anew from the remaining `b`, which is
  // stopped.
  expect(playing()[2]).toBe(false);
});

test('a form of the messenger runs step by step, ends after the last and excludes the hand-off', () => {
  store.dispatch(temp.setQuasslContext({ initialMessages: ['Hallo'] }));
  store.dispatch(
    temp.setQuasslFormContext({
      steps: [{ messages: [] }, { messages: [] }, { messages: [], isLastStep: true }],
      currentStep: 0,
    }),
  );
  // Opening the form has discarded the hand-off that was set just before.
  expect(temp.selectQuasslContext(store.getState())).toBeUndefined();
  // Three steps, four calls: the index goes from 0 to 1 and 2, the third call ends the form, and
  // the fourth finds none and changes nothing.
  const indexes = [1, 2, 3, 4].map(() => {
    store.dispatch(temp.quasslFormNextMessage());
    return temp.selectQuasslFormStep(store.getState()).index;
  });
  expect(indexes).toEqual([1, 2, undefined, undefined]);
});

test('a download is found by its job, an unknown job changes nothing', () => {
  store.dispatch(temp.updateDownloadProgress({ uuid: 'a', progress: 0.5, jobId: 7 }));
  store.dispatch(temp.removeDownloadProgressWithJobId({ jobId: 8 }));
  // Job 8 belongs to no entry, so the progress of job 7 is still there.
  expect(temp.downloadProgress(store.getState(), 'a')).toBe(0.5);
  store.dispatch(temp.removeDownloadProgressWithJobId({ jobId: 7 }));
  expect(temp.isAudioDownloading(store.getState(), 'a')).toBe(false);
});

test('a downloaded audio that is stored again keeps its place in the list', () => {
  const save = (uuid: string, downloadSize: number) =>
    store.dispatch(
      favorites.setOfflineAudio({
        item: { uuid } as favorites.OfflineAudioEntry['item'],
        meta: { downloadSize },
      }),
    );
  save('b', 1);
  save('a', 1);
  // `b` is written after `a` here, so a list ordered by the last write would start with `a`.
  save('b', 2);
  // The expected list has just two entries, so a size for an unknown audio must not create one.
  store.dispatch(favorites.addAudioDownloadSize({ uuid: 'unknown', value: 3 }));
  const list = favorites.getAllOfflineAudios(store.getState());
  expect(list.map(({ item, meta }) => [item.uuid, meta.downloadSize])).toEqual([
    ['b', 2],
    ['a', 1],
  ]);
});

test('a partial update keeps the other fields', () => {
  const filter = () => settings.audioSortFilter(store.getState());
  store.dispatch(settings.setAudioSortFilter({ filterMethod: 'downloaded' }));
  store.dispatch(settings.setAudioSortFilter({ filterReverse: false }));
  // The cast lets the test pass a value outside the type; the filter is expected to keep
  // 'downloaded'.
  store.dispatch(settings.setAudioSortFilter({ filterMethod: '' as 'allAudios' }));
  expect(filter()).toEqual({ filterMethod: 'downloaded', filterReverse: false });

  store.dispatch(profile.updateProfileItem({ nickname: 'Ada' }));
  store.dispatch(profile.updateProfileItem({ avatar: 'file:///a.jpg' }));
  expect(profile.selectMessengerProfile(store.getState()).profileItems).toEqual({
    nickname: 'Ada',
    avatar: 'file:///a.jpg',
  });
  store.dispatch(profile.resetMessengerProfile());
  // The avatar must be gone as well, which a mere merge with the initial record would not achieve.
  expect(profile.selectMessengerProfile(store.getState()).profileItems).toEqual({ nickname: '' });
});
