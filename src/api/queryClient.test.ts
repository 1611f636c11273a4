/*
 * Mounts a query whose loader keeps failing, calls `retryFailures` and counts the loads, to show
 * which failures are asked for again.
 */
import { QueryObserver } from '@tanstack/react-query';
import { queryClient, retryFailures } from './queryClient';

test.each([
  ['is asked for again', 500, undefined, 2],
  ['is left alone if it is gone for good', 404, undefined, 1],
  ['is left alone if an earlier answer is on show', 500, 'rows', 1],
])('what failed %s', async (_, status, known, count) => {
  const message = `Request failed with status ${status}`;
  const queryKey = [message, known];
  const load = jest.fn().mockRejectedValue(new Error(message));
  // Age 0 makes known rows stale, so the observer loads at once; for `undefined`, nothing is
  // stored.
  queryClient.setQueryData(queryKey, known, { updatedAt: 0 });
  const close = new QueryObserver(queryClient, { queryKey, queryFn: load }).subscribe(() => {});
  // Joins the load that the observer has begun instead of starting a second one.
  await queryClient.refetchQueries({ queryKey }, { cancelRefetch: false });
  expect(load).toHaveBeenCalledTimes(1);
  await retryFailures();
  expect(load).toHaveBeenCalledTimes(count);
  close();
});
