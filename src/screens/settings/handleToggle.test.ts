/*
 * Runs `handleToggle` against the real store and checks what ends up in the settings. The ids come
 * from the profiles of the stations, so a setting that a profile adds is tested without a change
 * here.
 */
import { findIcon } from '@/components/icons/iconNames';
import { profiles } from '@/config/profiles/all';
import { setConnection } from '@/platform/shared/simulation';
import { PlayerIsDisabledWifiObservable } from '@/player/subjects';
import { selectSettings } from '@/store/slices/appSettingsSlice';
import { store } from '@/store/store';
import { handleToggle } from './handleToggle';
import { settingsConfigStatic } from './settingsConfigStatic';

/**
 * Reads the state anew on each call, because a dispatch replaces the state instead of changing it.
 */
const getSettings = () => selectSettings(store.getState());

test('"only on Wi-Fi" holds and ends at once', async () => {
  setConnection('cellular');
  for (const value of [true, false]) {
    await handleToggle('DISABLEWIFIPLAYBACK', value);
    expect(PlayerIsDisabledWifiObservable.value).toBe(value);
    expect(getSettings().DISABLEWIFIPLAYBACK).toEqual({ active: value });
  }
});

/** The settings that any station offers. */
const offered = [
  ...new Set(
    Object.values(profiles).flatMap(({ settingsConfiguration }) =>
      Object.keys(settingsConfiguration.settingsElements),
    ),
  ),
];

// Comparing a list with an empty one makes a failure name the missing ids.
test('the app knows every setting that a station offers, and doesn’t leave it out', () => {
  expect(offered.filter((id) => !settingsConfigStatic[id])).toEqual([]);
});

/** Those for notifications are stored elsewhere. */
const switches = offered.filter(
  (id) => settingsConfigStatic[id]?.type === 'toggle' && id !== 'PUSH',
);

// Both values are tried, so at least one of them differs from what was stored before.
test.each(switches)('the switch %s stores what the listener chose', async (id) => {
  for (const value of [true, false]) {
    await handleToggle(id, value);
    expect(getSettings()[id]).toEqual({ active: value });
  }
});

test('every switch has an icon', () => {
  const bare = switches.filter((id) => !(settingsConfigStatic[id]?.icon ?? findIcon(id)));
  expect(bare).toEqual([]);
});

// AUTOPLAY is a known setting without a rule, and every object inherits `constructor`. `toBe`
// demands the same object, so even an equal copy would fail.
test('a setting that changes nothing isn’t stored', async () => {
  const before = getSettings();
  for (const id of ['AUTOPLAY', 'constructor']) await handleToggle(id, true);
  expect(getSettings()).toBe(before);
});
