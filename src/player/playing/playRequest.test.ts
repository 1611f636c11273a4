/*
 * Checks that a newer request releases whoever waits for an older one that hangs.
 */
import { runRequest } from './playRequest';

test('a start whose address never comes keeps no button waiting once something else starts', async () => {
  // This step never settles, so only the race in `continueRequest` can resolve `first`.
  const first = runRequest((request) => request.after(new Promise<void>(() => undefined)));
  await runRequest(async () => undefined);
  await expect(first).resolves.toBeUndefined();
});
