/*
 * Follows subscriptions through the store, the push service and the marks for changed programmes.
 * The tests share one store, so each works with a programme id of its own. The push token and the
 * `fetch` that one test sets stay in place for those after it.
 */
import { waitFor } from '@testing-library/react';
import { addSendungToFavorites, isSendungFavorite } from '@/store/slices/favoritesSlice';
import { setPushToken, updatedProgrammesList } from '@/store/slices/subscriptionsSlice';
import { persistor, store } from '@/store/store';
import {
  seeProgramme,
  subscribedCollectionsHaveUpdated,
  toggleSendungFavorite,
} from './subscriptions';

const isSubscribed = (uuid: string) => isSendungFavorite(store.getState(), uuid);

test('a subscription changes at once, even if the push service fails', async () => {
  const calls: string[] = [];
  globalThis.fetch = jest.fn(async (url: RequestInfo | URL) => {
    calls.push(String(url));
    return { ok: false, status: 500 } as Response;
  });
  await toggleSendungFavorite('p1');
  expect([isSubscribed('p1'), calls]).toEqual([true, []]);
  store.dispatch(setPushToken({ os: 'android', token: 't&t' }));
  await toggleSendungFavorite('p1');
  expect(isSubscribed('p1')).toBe(false);
  // The “&” in the token must arrive as “%26”, or it would begin another parameter.
  expect(calls[0]).toMatch(
    /android\/unregister\?app=\w+&token=t%26t&kategorien=p1&deviceId=[\w-]+$/,
  );
});

test('the next start unregisters a programme that was left just before the app ended', async () => {
  let answer = (_late: Response): void => undefined;
  // Doesn't answer by itself: `answer` keeps the resolver, so the unsubscribing hangs as if the
  // app ended during the request.
  const askInVain = jest.fn(() => new Promise<Response>((resolve) => (answer = resolve)));
  globalThis.fetch = askInVain;
  store.dispatch(setPushToken({ os: 'android', token: 't' }));
  store.dispatch(addSendungToFavorites('p4'));
  const leaving = toggleSendungFavorite('p4');
  await waitFor(() => expect(askInVain).toHaveBeenCalled());
  await persistor.flush();

  const ask = jest.fn(async () => ({ ok: true }) as Response);
  globalThis.fetch = ask;
  // Loads the modules anew, as a start of the app would, so the second store knows of p4 only
  // through what was flushed above.
  await jest.isolateModulesAsync(async () => {
    await (await import('@/store/store')).persistor.whenRestored();
    await (await import('@/push/registration')).updatePushSubscriptions();
  });
  expect(ask).toHaveBeenCalledWith(
    expect.stringMatching(/unregister.*&kategorien=[^&]*p4&/),
    expect.anything(),
  );
  // Releases the first request, without which `leaving` would not settle.
  answer({ ok: true } as Response);
  await leaving;
});

test('two quick taps subscribe and unsubscribe', async () => {
  // Needs no pause between the taps, because the first call has changed the store before the
  // second one reads it.
  await Promise.all([toggleSendungFavorite('p2'), toggleSendungFavorite('p2')]);
  expect(isSubscribed('p2')).toBe(false);
});

test('a programme is marked if it has changed since the last request, not at the first one', async () => {
  await toggleSendungFavorite('p3');
  const see = (lastModified: number) => {
    subscribedCollectionsHaveUpdated([{ uuid: 'p3', lastModified }]);
    return updatedProgrammesList(store.getState());
  };
  // The first list is only recorded, the step from 1 to 2 sets the mark, and an equal version
  // leaves it in place.
  expect([see(1), see(2), see(2)]).toEqual([[], ['p3'], ['p3']]);
  // The service has failed to name any programme.
  subscribedCollectionsHaveUpdated([]);
  expect(updatedProgrammesList(store.getState())).toEqual(['p3']);
  // The station has taken the programme off its list.
  subscribedCollectionsHaveUpdated([{ uuid: 'other', lastModified: 1 }]);
  // The record went together with the mark, so version 1 counts as a first request again and only
  // 2 marks the programme.
  expect([...updatedProgrammesList(store.getState()), see(1), see(2)]).toEqual([[], ['p3']]);
  await toggleSendungFavorite('p3');
  expect(updatedProgrammesList(store.getState())).toEqual([]);
  // An answer that was on its way when the subscription ended.
  expect(see(3)).toEqual([]);
});

test('a new episode that the listener has found on the programme’s page isn’t marked later', async () => {
  await toggleSendungFavorite('p5');
  const fetched = (lastModified: number) => {
    subscribedCollectionsHaveUpdated([{ uuid: 'p5', lastModified }]);
    return updatedProgrammesList(store.getState());
  };
  fetched(1);
  // The record now holds 1 as fetched and 2 as seen, so a list with 2 marks nothing, while 3
  // differs from both.
  seeProgramme({ uuid: 'p5', lastModified: 2 });
  // The list may come from a cache, too, and learn of the episode after the page.
  expect([fetched(1), fetched(2), fetched(3)]).toEqual([[], [], ['p5']]);
  // The page may come from the cache and know less than the list.
  seeProgramme({ uuid: 'p5', lastModified: 2 });
  expect([fetched(3), fetched(4)]).toEqual([[], ['p5']]);
});
