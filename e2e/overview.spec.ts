/*
 * Checks the page with all rows of a topic: opened from the start page, after a failed fetch, and
 * for a withdrawn topic. The topic's source address travels in the page's apiUrl parameter, from
 * which the tests learn the expected title and the path to be refused.
 */
import { type Page } from '@playwright/test';
import { expect, openApp, test } from './fixtures';

const title = (page: Page) => page.getByRole('heading', { level: 1 });
/**
 * The start page's list stays in the document beneath the topic page, so the last list is the
 * topic's and the first is the one whose place is kept.
 */
const rows = (page: Page) =>
  page.getByTestId('discover-list').last().getByRole('heading', { level: 2 });
const list = (page: Page) => page.getByTestId('discover-list').first();
const getPlace = (page: Page) => list(page).evaluate((node) => node.scrollTop);

const getAddress = (page: Page): string => new URL(page.url()).searchParams.get('apiUrl') ?? '';

/** Opens the full page of the first row that has one, and returns its title. */
const openMore = async (page: Page): Promise<string> => {
  const more = page.getByRole('button', { name: 'Mehr', exact: true }).first();
  await list(page).hover();
  // The mouse is over the list, so each try scrolls it by 300 pixels until the whole button is in
  // view.
  await expect(async () => {
    await page.mouse.wheel(0, 300);
    await expect(more).toBeInViewport({ ratio: 1, timeout: 300 });
  }).toPass();
  await more.click();
  await expect(page).toHaveURL(/uebersicht\?apiUrl=/);
  // Fetched by the test itself, outside the page, to have a title to compare with.
  const topic = (await (await fetch(getAddress(page))).json()) as { title: string };
  return topic.title;
};

test('"more" opens the rows of a topic, and back leads to the same place', async ({ page }) => {
  await openApp(page);
  await expect(title(page)).toHaveText(await openMore(page));
  await expect(rows(page).first()).toBeVisible();
  const place = await getPlace(page);
  // At 0, a list that jumped back to its top would pass the comparison below as well.
  expect(place).toBeGreaterThan(0);

  await page.getByRole('button', { name: /^Zurück/ }).click();
  await expect(title(page)).toHaveCount(0);
  expect(await getPlace(page)).toBe(place);
});

test('a topic that can’t be fetched says so, and comes with the next try', async ({
  page,
  services,
}) => {
  await openApp(page);
  const topic = await openMore(page);
  await expect(rows(page).first()).toBeVisible();
  await services.scenario({
    match: { path: new URL(getAddress(page)).pathname },
    reply: { status: 500 },
  });
  await page.reload();
  const retry = page.getByRole('button', { name: 'Nochmal versuchen' });
  await expect(retry).toBeVisible();
  // Lifts the refusal before the press, so the same page recovers without another reload.
  await services.reset();
  await retry.click();
  await expect(rows(page).first()).toBeVisible();
  await expect(title(page)).toHaveText(topic);
});

test('a topic that the station has withdrawn says so, and offers no further try', async ({
  page,
  services,
}) => {
  const address = `${services.url}/ContentDeliveryServicev2/getDocumentByUuid/withdrawn?app=orbela`;
  // The address has a query of its own and is encoded to arrive as one parameter.
  await openApp(page, `/home/uebersicht?apiUrl=${encodeURIComponent(address)}`);
  await expect(page.getByText('Nicht mehr verfügbar')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Nochmal versuchen' })).toHaveCount(0);
});
