import { type Page } from '@playwright/test';
import { buildCatalogue } from '../services/data/content/catalogue';
import type { CDSDocument } from '../src/api/model';
import type { SimulatedDevice } from '../src/platform/device/index.web';
import type { engine } from '../src/testing/playerBridge';
import { expect, openApp, test } from './fixtures';

type Globals = { engine: typeof engine; device: SimulatedDevice };

const CONTENT = '/ContentDeliveryServicev2';

const { shelf } = buildCatalogue({
  station: 'orbela',
  baseUrl: 'http://localhost',
  now: Date.now(),
});

const lengthOf = ({ uuid = '', containsMedia }: CDSDocument): string =>
  containsMedia?.[uuid]?.mediaDuration ?? '';

/** Soon downloaded. */
const audio = shelf.programmes
  .flatMap(({ episodes }) => episodes)
  .reduce((best, next) => (lengthOf(next) < lengthOf(best) ? next : best));
const { uuid = '', title = '', programmeName = '' } = audio;
const address = `/home/audio/${uuid}`;

const detail = (page: Page) => page.getByTestId('audio-detail');

const getState = (page: Page) =>
  page.evaluate(() => (globalThis as unknown as Globals).engine.getState());

const goOffline = (page: Page) =>
  page.evaluate(() => (globalThis as unknown as Globals).device.connection('none'));

/** Presses the last time in a text, and gives it in seconds. */
const pressTime = async (page: Page, place: ReturnType<Page['getByTestId']>): Promise<number> => {
  const mark = place.getByRole('link', { name: /^\(\d\d:\d\d\)$/ }).last();
  const [minutes = 0, seconds = 0] = (await mark.innerText()).match(/\d\d/g)?.map(Number) ?? [];
  await mark.click();
  return 60 * minutes + seconds;
};

const expectPlayingFrom = async (page: Page, seconds: number): Promise<void> => {
  await expect.poll(async () => (await getState(page)).isPlaying).toBe(true);
  await expect.poll(async () => (await getState(page)).position).toBeGreaterThanOrEqual(seconds);
  expect(await getState(page)).toMatchObject({ id: uuid });
  expect((await getState(page)).position).toBeLessThan(seconds + 20);
};

test('an audio’s page leads to its programme and back, and plays from a time in its notes', async ({
  page,
}) => {
  await openApp(page, address);
  await expect(detail(page).getByRole('heading', { name: title })).toBeVisible();
  await detail(page).getByRole('button', { name: 'Mehr anzeigen' }).click();
  await expectPlayingFrom(page, await pressTime(page, detail(page)));
  await detail(page).getByRole('link', { name: programmeName, exact: true }).click();
  await expect(page).toHaveURL(new RegExp(`/sendung/${audio.labeledFilterUuid}`));
  await page.goBack();
  await expect(detail(page)).toBeVisible();
});

test('a downloaded audio opens, plays and jumps when the services are gone', async ({
  page,
  services,
}) => {
  await openApp(page, address);
  await detail(page).getByText('Offline bereitstellen').click();
  await expect(detail(page).getByText('Offline entfernen')).toBeVisible({ timeout: 30_000 });
  await expect
    .poll(() =>
      page.evaluate(() => Object.values(localStorage).join().includes('offlinePathAudio')),
    )
    .toBe(true);
  for (const path of [CONTENT, '/media', '/pictures']) {
    await services.scenario({ match: { path }, reply: { status: 503 } });
  }
  await goOffline(page);
  await page.reload();
  await expect(detail(page).getByRole('heading', { name: title })).toBeVisible();
  await expect(
    detail(page).getByRole('link', { name: `Zum Podcast ${programmeName}` }),
  ).toHaveCount(0);
  await detail(page).getByRole('button', { name: 'Mehr anzeigen' }).click();
  await expectPlayingFrom(page, await pressTime(page, detail(page)));
});

test('a page without its audio says why', async ({ page, services }) => {
  await services.scenario({ match: { path: `${CONTENT}/getDocumentBy` }, reply: { status: 500 } });
  await openApp(page, address);
  const notice = page.getByRole('alert').filter({ hasText: 'Fehler beim Laden der Inhalte' });
  await expect(notice).toBeVisible();
  await services.reset();
  await page.getByRole('button', { name: 'Nochmal versuchen' }).last().click();
  await expect(detail(page)).toBeVisible();

  await page.goto('/home/audio/gone');
  await expect(page.getByText('Nicht mehr verfügbar')).toBeVisible();
  await goOffline(page);
  await expect(page.getByText('Keine Internetverbindung').last()).toBeVisible();
});

test('a time in the full player’s text moves the audio, and is counted', async ({
  page,
  services,
}) => {
  const path = `${CONTENT}/getDocumentByUuid/${uuid}`;
  const document = (await (await fetch(`${services.url}${path}`)).json()) as CDSDocument;
  const teaserText = ['Das <b>Beste</b> ab (02:03), sonst nicht 01:00.'];
  await services.scenario({ match: { path }, reply: { body: { ...document, teaserText } } });
  await openApp(page);
  await page.evaluate((id) => (globalThis as unknown as Globals).engine.playDocument(id), uuid);
  await page.getByTestId('mini-player').click();
  const text = page.getByTestId('maxi-player-teaser');
  await expect(text.getByText('Das Beste ab (02:03), sonst nicht 01:00.')).toBeVisible();
  await text.getByRole('link', { name: '(02:03)' }).click();
  await expectPlayingFrom(page, 123);
  const getMarks = async () =>
    JSON.stringify((await services.requests('/analytics')).map(({ body }) => body));
  await expect.poll(getMarks).toContain('"av_jumpmark":"(02:03)"');
});
