/*
 * Changes the system's answer between checks and watches the hook's value.
 */
import { act, renderHook } from '@testing-library/react';
import { push } from '@/platform/push';
import { checkPushSystemPermission, usePushPermission } from './permission';

test('a page opens with the answer of the last check, and follows the next one', async () => {
  const getPermission = jest.spyOn(push, 'getPermission').mockResolvedValue('granted');
  await checkPushSystemPermission();
  const { result } = renderHook(usePushPermission);
  expect(result.current).toBe(true);
  // Joins the check that mounting started. If that were still running, the next call would join it
  // too and get "granted".
  await act(checkPushSystemPermission);

  getPermission.mockResolvedValue('denied');
  await act(checkPushSystemPermission);
  expect(result.current).toBe(false);
});
