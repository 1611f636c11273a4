/*
 * Checks password and choice by their effects: the two stored values, the notice and the number of
 * restarts. The prompt is stubbed with the answer, the restart is a mock, and fake timers skip the
 * pause before it.
 */
import { S_EBBO_SKIP_UPDATE, S_EBBO_URL, storage } from '@/config/developerSwitches';
import { getDefaultEbboConfigPath } from '@/config/documentAddress';
import { dialogs } from '@/platform/dialogs';
import { restartApp } from '@/platform/restart';
import { SnackbarObservable } from '@/signals/snackbar';
import { changeEbbo, type EbboChoice } from './changeEbbo';

jest.mock('@/platform/restart', () => ({ restartApp: jest.fn(async () => undefined) }));
// Jest lifts this above the imports, so `changeEbbo` already sees the test password. The other
// settings stay real.
jest.mock('@/config/buildSettings', () => ({
  ...jest.requireActual<object>('@/config/buildSettings'),
  DEVELOPER_PASSWORD: 'aB3dE6',
}));

const change = async (choice: EbboChoice, password: string | null): Promise<void> => {
  jest.spyOn(dialogs, 'prompt').mockResolvedValue(password);
  await changeEbbo(choice);
  // `changeEbbo` resolves without waiting for the switch, so the restart can be seen only after
  // the timers have run.
  await jest.runAllTimersAsync();
};

const getStored = () => [storage.getString(S_EBBO_URL), storage.getBoolean(S_EBBO_SKIP_UPDATE)];

beforeEach(() => {
  jest.useFakeTimers();
  storage.clear();
  jest.mocked(restartApp).mockClear();
  // The subject keeps its last value: a notice from one case would still be there in the next.
  SnackbarObservable.next({ title: '' });
});

// Cancelling gives null and stays silent, while an empty answer or one in the wrong case gets the
// notice.
test.each([
  [null, ''],
  ['', 'Falsches Passwort'],
  ['ab3de6', 'Falsches Passwort'],
])('the answer "%s" changes nothing', async (password, notice) => {
  await change('dev', password);
  expect(getStored()).toEqual([undefined, undefined]);
  expect(SnackbarObservable.value.title).toBe(notice);
  expect(restartApp).not.toHaveBeenCalled();
});

test('the next start takes the chosen document, until the station’s own is chosen again', async () => {
  await change('stage', 'aB3dE6');
  expect(getStored()).toEqual([expect.stringMatching(/\/stage\/.+orbela\.json$/), true]);
  // Going back stores the default path and `false`; it doesn't leave the two keys empty.
  await change('default', 'aB3dE6');
  expect(getStored()).toEqual([getDefaultEbboConfigPath(), false]);
  expect(restartApp).toHaveBeenCalledTimes(2);
});
