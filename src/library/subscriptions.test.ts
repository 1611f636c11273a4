import { isSendungFavorite } from '@/store/slices/favoritesSlice';
import { setPushToken, updatedProgrammesList } from '@/store/slices/subscriptionsSlice';
import { store } from '@/store/store';
import { subscribedCollectionsHaveUpdated, toggleSendungFavorite } from './subscriptions';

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
  expect(calls[0]).toMatch(
    /android\/unregister\?app=\w+&token=t%26t&kategorien=p1&deviceId=[\w-]+$/,
  );
});

test('two quick taps subscribe and unsubscribe', async () => {
  await Promise.all([toggleSendungFavorite('p2'), toggleSendungFavorite('p2')]);
  expect(isSubscribed('p2')).toBe(false);
});

test('a programme is marked if it has changed since the last request, not at the first one', async () => {
  await toggleSendungFavorite('p3');
  const see = (lastModified: number) => {
    subscribedCollectionsHaveUpdated([{ uuid: 'p3', lastModified }]);
    return updatedProgrammesList(store.getState());
  };
  expect([see(1), see(2), see(2)]).toEqual([[], ['p3'], ['p3']]);
  // The service has failed to name any programme.
  subscribedCollectionsHaveUpdated([]);
  expect(updatedProgrammesList(store.getState())).toEqual(['p3']);
  // The station has taken the programme off its list.
  subscribedCollectionsHaveUpdated([{ uuid: 'other', lastModified: 1 }]);
  expect([...updatedProgrammesList(store.getState()), see(1), see(2)]).toEqual([[], ['p3']]);
  await toggleSendungFavorite('p3');
  expect(updatedProgrammesList(store.getState())).toEqual([]);
  // An answer that was on its way when the subscription ended.
  expect(see(3)).toEqual([]);
});
