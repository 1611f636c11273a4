/*
 * Checks the lock and the flag cards against the real store, with only the password's setting
 * replaced. The store is shared by both tests, so their order matters: the first ends unlocked,
 * and the second relies on finding the cards at once.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Frame } from '@/api/testing/Frame';
import { updateEbboConfig } from '@/config/ebboConfigSlice';
import { getLocalFeatureConfiguration } from '@/store/slices/featureConfigurationLocalSlice';
import { store } from '@/store/store';
import { FeatureFlagsScreen } from './FeatureFlagsScreen';

/**
 * Jest moves the mock above the imports and lets its factory refer to outer variables only if
 * their names begin with "mock".
 */
const mockSettings = { DEVELOPER_PASSWORD: '' };

jest.mock('@/config/buildSettings', () => ({
  ...jest.requireActual<object>('@/config/buildSettings'),
  // A getter, so that the password is looked up at each access and a test can change it after the
  // import.
  get DEVELOPER_PASSWORD() {
    return mockSettings.DEVELOPER_PASSWORD;
  },
}));

const draw = () => render(<FeatureFlagsScreen />, { wrapper: Frame });

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

/** A press on the button also takes the focus from the field, and both check the password. */
const enter = (password: string): void => {
  const field = screen.getByPlaceholderText('Passwort');
  // A separate step before the act below, because the field's handlers check the text of the last
  // render.
  fireEvent.change(field, { target: { value: password } });
  act(() => {
    fireEvent.blur(field);
    press('Validieren');
  });
};

const isOpen = (): boolean => screen.queryByText('Feature-Flag Screen sperren') !== null;

test('only the exact password opens the flags, and none does where the build has none', () => {
  draw();
  // The build has no password yet, and an empty entry equals that empty setting, but must not
  // unlock.
  enter('');
  expect(isOpen()).toBe(false);
  mockSettings.DEVELOPER_PASSWORD = 'aB3dE6';
  // Empty, in the wrong case, and with a space at the end: the entry is neither trimmed nor
  // compared loosely.
  for (const password of ['', 'ab3de6', 'aB3dE6 ']) {
    enter(password);
    expect(isOpen()).toBe(false);
  }
  enter('aB3dE6');
  expect(isOpen()).toBe(true);
  press('Feature-Flag Screen sperren');
  expect(isOpen()).toBe(false);
  enter('');
  expect(isOpen()).toBe(false);
  // Leaves the store unlocked for the next test, which draws the flags without entering a
  // password.
  enter('aB3dE6');
});

test('a flag can have another value on this device, and the station’s again', () => {
  store.dispatch(updateEbboConfig({ featureConfiguration: { stories: { enabled: false } } }));
  draw();
  const flag = screen.getByRole<HTMLInputElement>('switch', { name: 'stories' });
  expect([flag.checked, flag.disabled]).toEqual([false, true]);
  press('Wert überschreiben');
  // The first press doesn't copy the station's "off" but begins with its opposite.
  expect([flag.checked, flag.disabled]).toEqual([true, false]);
  fireEvent.click(flag);
  expect(getLocalFeatureConfiguration(store.getState())).toEqual({ stories: false });
  press('Reset auf EBBO Wert');
  // The reset removes the entry instead of storing the station's value, so later changes by the
  // station apply again.
  expect(getLocalFeatureConfiguration(store.getState())).toEqual({});
  expect(flag.disabled).toBe(true);
});
