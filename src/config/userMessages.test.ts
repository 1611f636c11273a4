/*
 * Checks which failures reach the listener, in which form and with which words. The tests drive
 * the real store, connection signal and snackbar signal, and only the native alert is replaced.
 * These are shared by all tests here, so a changed connection is set back.
 */
import { CustomError } from '@radio/toolkit';
import { dialogs } from '@/platform/dialogs';
import { Online$ } from '@/signals/connectivity';
import { SnackbarObservable } from '@/signals/snackbar';
import { store } from '@/store/store';
import { updateEbboConfig } from './ebboConfigSlice';
import { type EbboConfig } from './types';
import {
  getErrorMessageFromEbbo,
  handleUserMessage,
  handleUserMessageAsAlert,
  showNoLivestreams,
} from './userMessages';

/**
 * The mock keeps counting calls, so a test that expects no alert must run before one is shown.
 */
const alert = jest.spyOn(dialogs, 'alert').mockImplementation(() => undefined);

test('only errors that ask for a snackbar get one', () => {
  const shown = SnackbarObservable.value;
  handleUserMessage(new Error('plain'));
  handleUserMessage(new CustomError('silent'));
  handleUserMessage(new CustomError(7, { skip: { snackBar: false } }));
  // `toBe` compares identity, so even an equal message sent again would fail here.
  expect(SnackbarObservable.value).toBe(shown);
  handleUserMessage(new CustomError('x', { skip: { snackBar: false } }));
  // The snackbar carries the error's message as its title; the generic one stands in when the
  // error brings none.
  expect(SnackbarObservable.value).toMatchObject({
    title: 'Es ist leider ein generischer Fehler aufgetreten.',
    intent: 'error',
    duration: 0,
  });
});

test.each([
  [true, /^Der Livestream ist gerade nicht erreichbar/],
  [false, /^Bitte prüfe die Verbindung/],
])('streams that are missing have their true reason (online: %s)', (isOnline, expected) => {
  Online$.next(isOnline);
  showNoLivestreams();
  expect(SnackbarObservable.value.title).toMatch(expected);
  // Later tests expect to be online.
  Online$.next(true);
});

test('an alert is shown only if the error asks for it and has a title and a message', () => {
  const userMessage = { title: 'Kein Netz', message: 'Bitte später.' };
  handleUserMessageAsAlert(new CustomError('x', { userMessage }));
  // This error asks for an alert, but an empty title counts as missing.
  handleUserMessageAsAlert(
    new CustomError('x', { skip: { alert: false }, userMessage: { title: '' } }),
  );
  expect(alert).not.toHaveBeenCalled();
  handleUserMessageAsAlert(new CustomError('x', { skip: { alert: false }, userMessage }));
  expect(alert).toHaveBeenCalledWith('Kein Netz', 'Bitte später.');
});

// A configured key wins even without a title, which becomes empty. An unknown key takes `default`
// only if that has both parts; otherwise the key itself is the message.
test.each([
  [{ known: { title: 'T', message: 'M' } }, 'known', { title: 'T', message: 'M' }],
  [{ known: { message: 'M' } }, 'known', { title: '', message: 'M' }],
  [{ default: { title: 'D', message: 'M' } }, 'unknown', { title: 'D', message: 'M' }],
  [{ default: { title: '', message: 'M' } }, 'unknown', { title: 'Fehler', message: 'unknown' }],
  [{}, 'unknown', { title: 'Fehler', message: 'unknown' }],
])('with the messages %j the key "%s" gives %j', (errorMessages, key, expected) => {
  store.dispatch(updateEbboConfig({ errorMessages } as Partial<EbboConfig>));
  expect(getErrorMessageFromEbbo(key)).toEqual(expected);
});
