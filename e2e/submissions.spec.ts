/*
 * Follows the mark for unread messages through the app: the greeting sets it, opening the
 * messenger clears it, and a reply from the editors sets it again.
 */
import type { Device } from '../services/push/devices';
import { expect, openApp, test } from './fixtures';

test('an answer of the editors marks the messenger until the listener looks', async ({
  page,
  services,
}) => {
  const getDevices = () => services.get<Device[]>('/__devices');
  await openApp(page);
  const mark = page.getByTestId('messenger-update');
  const [messenger, discover] = [/^Messenger, Tab/, /, Tab, 1 von/].map((name) =>
    page.getByRole('button', { name }),
  );
  // A new listener has an unread greeting.
  await expect(mark).toBeVisible();
  await messenger?.click();
  await expect(mark).toBeHidden();
  await discover?.click();
  await expect(mark).toBeHidden();

  // The push service and the editors know the device by the same id.
  await expect.poll(getDevices).toHaveLength(1);
  // This read doesn't wait, so it relies on the poll above having seen the registered device.
  const [device] = await getDevices();
  const submission = { UserId: device?.deviceId, Nachricht: 'Hallo' };
  await services.post('/submissions/submissions/submitMetadata', submission);
  // Sent while the first tab is open, since an open messenger would count as looking.
  await services.post('/__reply/submissions', { user: device?.deviceId, text: 'Hallo zurück!' });
  await expect(mark).toBeVisible();
  await messenger?.click();
  await expect(mark).toBeHidden();
});
