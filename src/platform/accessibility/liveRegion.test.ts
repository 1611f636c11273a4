/*
 * Checks that the hidden live region follows an open dialog, and returns to the body once the
 * dialog is gone.
 */
import { announceInLiveRegion } from './liveRegion.web';

test('what is announced can be heard while a dialog is open, and after it', () => {
  const dialog = document.createElement('dialog');
  dialog.open = true;
  document.body.append(dialog);
  const findRegions = () => [...document.querySelectorAll('[style*=clip-path]')];
  announceInLiveRegion('Keine Internetverbindung');
  expect(findRegions().map(({ parentElement }) => parentElement)).toEqual([dialog]);
  dialog.remove();
  // This must be a different text, as the same one is ignored until a timer has run.
  announceInLiveRegion('Audio gemerkt');
  expect(findRegions().map(({ parentElement }) => parentElement)).toEqual([document.body]);
});
