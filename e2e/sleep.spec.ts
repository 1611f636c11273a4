/*
 * Checks that the mini player catches up with the programme after time has jumped, first with a
 * connection and then without one.
 */
import { type Page } from '@playwright/test';
import { expect, openApp, type Services, setTime, test } from './fixtures';

const GUIDE = '/radioapi/orbela/guide/main';

/** The clock goes on while the page stands still, and the page isn't hidden meanwhile. */
const sleepUntil = async (page: Page, services: Services, time: string): Promise<void> => {
  await setTime(page, services, time);
  // Lets the timers that are due run, so that the page can notice the jump.
  await page.clock.runFor(1000);
};

test('after a night asleep, the page shows what is on air, as soon as there is a connection', async ({
  page,
  context,
  services,
}) => {
  await page.clock.install();
  await setTime(page, services, '2026-03-03T16:30:00+01:00');
  await openApp(page);
  const player = page.getByTestId('mini-player');
  await expect(player).toContainText('Orbela am Nachmittag');

  await sleepUntil(page, services, '2026-03-04T07:30:00+01:00');
  await expect(player).toContainText('Orbela am Morgen');
  // The new day's guide is fetched once, not again by each part that needs it.
  expect(await services.requests(`${GUIDE}/2026-03-04`)).toHaveLength(1);

  await context.setOffline(true);
  await sleepUntil(page, services, '2026-03-05T16:30:00+01:00');
  await expect(player).not.toContainText('Orbela am Morgen');
  // The clock isn't moved again: the returning connection alone has to bring the programme.
  await context.setOffline(false);
  await expect(player).toContainText('Orbela am Nachmittag');
});
