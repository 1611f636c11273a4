/*
 * Checks that an expired audio gets its own notice instead of the general failure.
 */
import { SnackbarObservable } from '@/signals/snackbar';
import { playbackFailedMessage } from './messages';

test.each([
  [1, 'Dieses Audio ist leider nicht mehr verfügbar.', 'info'],
  [undefined, 'Fehler bei der Wiedergabe', 'error'],
])('an audio that ended at %p fails with “%s”', async (validTo, title, intent) => {
  // Passed in directly, so no current track is needed.
  await playbackFailedMessage({ containsMedia: { m: { mediaType: 'audio', validTo } } });
  expect(SnackbarObservable.value).toMatchObject({ title, intent });
});
