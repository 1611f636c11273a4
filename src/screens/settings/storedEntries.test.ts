/*
 * Changes the text size before, during and after `deleteStorage` and expects the storage to stay
 * empty. The deletion isn't awaited at first, so that the second change falls into its run.
 */
import { restartApp } from '@/platform/restart';
import { asyncStorage } from '@/platform/storage';
import { setTextFactor } from '@/store/slices/globalSettingsSlice';
import { persistor, store } from '@/store/store';
import { deleteStorage, getAllKeys, getStateFromStore } from './storedEntries';

// A real restart would end the test before it could look at the storage.
jest.mock('@/platform/restart', () => ({ restartApp: jest.fn(async () => undefined) }));

test('the running app doesn’t write back what has been deleted', async () => {
  await persistor.whenRestored();
  await asyncStorage.setItem('other', '{"kept":true}');
  expect(await getStateFromStore('other')).toEqual({ kept: true });

  store.dispatch(setTextFactor(2));
  const deleted = deleteStorage();
  store.dispatch(setTextFactor(1.5));
  await deleted;
  store.dispatch(setTextFactor(1));
  // Writes all pending changes, as closing the app does.
  await persistor.flush();
  expect(restartApp).toHaveBeenCalled();
  expect(await getAllKeys()).toEqual([]);
});
