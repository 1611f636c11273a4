/*
 * Tests the update dialog with a spy in place of dialogs.alert: a test puts a demand for the
 * running version into the store, calls the check and reads texts and buttons from the recorded
 * call. The module remembers an open dialog beyond the end of a test, so a test that opens one has
 * to answer it before it finishes.
 */
import { DateTime } from 'luxon';
import { deviceFacts } from '@/platform/deviceFacts';
import { dialogs } from '@/platform/dialogs';
import { type DialogButton } from '@/platform/dialogs/types';
import { asyncStorage } from '@/platform/storage';
import { resetState, store } from '@/store/store';
import { checkAppUpdate, checkIfUpdateIsRequired } from './appUpdate';
import { updateEbboConfig } from './ebboConfigSlice';
import { type EbboConfig } from './types';

const alert = jest.spyOn(dialogs, 'alert').mockImplementation(() => undefined);

/**
 * Answers the latest dialog; 0 is the update button, 1 the one that postpones.
 */
const press = (index: number): void => {
  const buttons = alert.mock.calls.at(-1)?.[2] as DialogButton[];
  buttons[index]?.onPress?.();
};

const demand = (updateUntilDate: string): void => {
  const forceClientUpdate = {
    versions: { [deviceFacts.appVersion]: ['*'] },
    metaInfo: {
      updateAppTitle: 'Muss',
      message: 'Jetzt',
      updateAppUntilTitle: 'Kann',
      messageUpdateUntil: 'Bis {{date}}',
      url: '',
      buttonText: 'Laden',
      buttonTextLater: 'Später',
    },
    updateUntilDate,
  };
  store.dispatch(
    updateEbboConfig({
      platformConfiguration: { android: { forceClientUpdate } },
    } as never as Partial<EbboConfig>),
  );
};

/**
 * Counts from today in the phone's zone: day(0) began at a midnight that has passed, so its update
 * is required, while day(1) still lies ahead.
 */
const day = (days: number): string => DateTime.now().plus({ days }).toFormat('dd.MM.yyyy');

beforeEach(async () => {
  alert.mockClear();
  resetState();
  await asyncStorage.clear();
});

// Builds are compared as strings without conversion, so the number 42 in the last row doesn't
// match "42".
test.each([
  [undefined, false],
  [{}, false],
  [{ '1.2.0': [] }, false],
  [{ '1.2.0': ['41'] }, false],
  [{ '1.2.0': ['41', '42'] }, true],
  [{ '1.2.0': ['*'] }, true],
  [{ '1.2.0': [42] as unknown as string[] }, false],
])('version 1.2.0, build 42 with %j: %s', (versions, isRequired) => {
  expect(checkIfUpdateIsRequired(versions, '1.2.0', '42')).toBe(isRequired);
});

test('before its deadline an update is offered only at app start, and once a day', async () => {
  const tomorrow = day(1);
  demand(tomorrow);
  await checkAppUpdate(false);
  expect(alert).not.toHaveBeenCalled();
  await checkAppUpdate(true);
  const [title, message, buttons] = alert.mock.calls[0] ?? [];
  expect([title, message]).toEqual(['Kann', `Bis ${tomorrow}`]);
  expect(buttons).toMatchObject([{ text: 'Laden', style: 'cancel' }, { text: 'Später' }]);
  press(1);
  // Postponing has stored today's date, which ends this check before it looks at the
  // configuration.
  await checkAppUpdate(true);
  expect(alert).toHaveBeenCalledTimes(1);
});

test('from its deadline on an update is required on every return, in one dialog at a time', async () => {
  demand(day(0));
  // Both checks wait for the storage first. The one that resumes earlier sets the open flag
  // without another pause, so the other finds it set.
  await Promise.all([checkAppUpdate(true), checkAppUpdate(false)]);
  expect(alert).toHaveBeenCalledTimes(1);
  const [title, message, buttons, options] = alert.mock.calls[0] ?? [];
  expect([title, message]).toEqual(['Muss', 'Jetzt']);
  expect(buttons).toMatchObject([{ text: 'Laden' }]);
  press(0);
  // The update button stores no date, so the next check asks again.
  await checkAppUpdate(false);
  expect(alert).toHaveBeenCalledTimes(2);
  // On Android another alert replaces the dialog.
  options?.onDismiss?.();
  await checkAppUpdate(false);
  expect(alert).toHaveBeenCalledTimes(3);
  press(0);
});

test('the days of an update begin at the listener’s midnight, wherever the station is', async () => {
  // Times without a zone are local: 23:30 is half an hour before the deadline, 00:30 half an hour
  // after it.
  jest.useFakeTimers({ now: new Date('2026-06-14T23:30') });
  demand('15.06.2026');
  await checkAppUpdate(true);
  expect(alert.mock.lastCall?.[0]).toBe('Kann');
  // Stores 14 June as the day of postponement; after midnight the dates differ, so the check goes
  // ahead again.
  press(1);
  jest.setSystemTime(new Date('2026-06-15T00:30'));
  await checkAppUpdate(false);
  expect(alert.mock.lastCall?.[0]).toBe('Muss');
  press(0);
  jest.useRealTimers();
});
