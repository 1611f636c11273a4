/*
 * Checks that taking back a notice also empties the value that a late subscriber receives.
 */
import { showSnackbar, SnackbarObservable, takeBackSnackbar } from './snackbar';

test('a notice that no longer holds isn’t left for a snackbar whose code is still loading', () => {
  showSnackbar('Keine Verbindung');
  takeBackSnackbar('Keine Verbindung');
  expect(SnackbarObservable.value.title).toBe('');
});
