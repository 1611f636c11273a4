/*
 * Follows the unread mark from outside the messenger into it and out again; the hook's argument is
 * true inside.
 */
import { _update, reportUpdate } from '@radio/submissions/update';
import { act, renderHook } from '@testing-library/react';
import { useMessengerIsUpdated } from './messengerUpdate';

test('only messages that arrive outside of the messenger are marked', () => {
  reportUpdate();
  const { result, rerender } = renderHook(useMessengerIsUpdated, { initialProps: false });
  // Mounting outside the messenger has cleared the earlier mark.
  expect([result.current.update, _update.value]).toEqual([false, false]);

  act(reportUpdate);
  expect(result.current.update).toBe(true);
  rerender(true);
  // Inside, the mark is only masked; the subject keeps it until the argument becomes false.
  expect([result.current.update, _update.value]).toEqual([false, true]);

  // Seen in the messenger itself.
  rerender(false);
  expect([result.current.update, _update.value]).toEqual([false, false]);
});
