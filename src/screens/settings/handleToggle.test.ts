import { setConnection } from '@/platform/shared/simulation';
import { PlayerIsDisabledWifiObservable } from '@/player/subjects';
import { selectSettings } from '@/store/slices/appSettingsSlice';
import { store } from '@/store/store';
import { handleToggle } from './handleToggle';

const getSettings = () => selectSettings(store.getState());

test('"only on Wi-Fi" holds and ends at once', async () => {
  setConnection('cellular');
  for (const value of [true, false]) {
    await handleToggle('DISABLEWIFIPLAYBACK', value);
    expect(PlayerIsDisabledWifiObservable.value).toBe(value);
    expect(getSettings().DISABLEWIFIPLAYBACK).toEqual({ active: value });
  }
});

test('a setting that changes nothing isn’t stored', async () => {
  const before = getSettings();
  for (const id of ['AUTOPLAY', 'constructor']) await handleToggle(id, true);
  expect(getSettings()).toBe(before);
});
