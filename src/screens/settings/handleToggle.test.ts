import { profiles } from '@/config/profiles/all';
import { setConnection } from '@/platform/shared/simulation';
import { PlayerIsDisabledWifiObservable } from '@/player/subjects';
import { selectSettings } from '@/store/slices/appSettingsSlice';
import { store } from '@/store/store';
import { handleToggle } from './handleToggle';
import { settingsConfigStatic } from './settingsConfigStatic';

const getSettings = () => selectSettings(store.getState());

test('"only on Wi-Fi" holds and ends at once', async () => {
  setConnection('cellular');
  for (const value of [true, false]) {
    await handleToggle('DISABLEWIFIPLAYBACK', value);
    expect(PlayerIsDisabledWifiObservable.value).toBe(value);
    expect(getSettings().DISABLEWIFIPLAYBACK).toEqual({ active: value });
  }
});

/** The switches that any station offers. Those for notifications are stored elsewhere. */
const offered = Object.values(profiles).flatMap(({ settingsConfiguration }) =>
  Object.keys(settingsConfiguration.settingsElements).filter(
    (id) => settingsConfigStatic[id]?.type === 'toggle' && id !== 'PUSH',
  ),
);

test.each([...new Set(offered)])('the switch %s stores what the listener chose', async (id) => {
  for (const value of [true, false]) {
    await handleToggle(id, value);
    expect(getSettings()[id]).toEqual({ active: value });
  }
});

test('a setting that changes nothing isn’t stored', async () => {
  const before = getSettings();
  for (const id of ['AUTOPLAY', 'constructor']) await handleToggle(id, true);
  expect(getSettings()).toBe(before);
});
