/*
 * Drives the app's legal pages in a browser: reaching them from the side menu, HTML embedded in
 * frames, a failed load with its retry, a link to an episode and a word too long for its line.
 * Content that a test needs is registered as a scenario, which replaces the reply for one document
 * path. The scenario has to stand before the page asks for that document, so it comes before
 * `openApp` or before a reload.
 */
import { type Page } from '@playwright/test';
import { followEpisodeLink, linkingText } from './episodeLink';
import { expect, openApp, test } from './fixtures';

const menuRow = (page: Page, name: string) =>
  page.getByTestId('side-menu').getByRole('button', { name });
const introduction = (page: Page) => page.getByTestId('onboarding');
const frames = (page: Page) => page.getByTitle('Eingebetteter Inhalt');

test('the menu leads to the legal pages, and to the introduction once more', async ({ page }) => {
  await openApp(page);
  await page.getByTestId('burger-icon').first().click();
  for (const [row, text] of [
    ['Impressum', 'Funkhaus am Kanal'],
    ['Datenschutz', 'Was diese App speichert'],
    ['Barrierefreiheit', 'Eine App für alle Ohren'],
  ] as const) {
    await menuRow(page, row).click();
    await expect(page.getByRole('heading', { name: text, exact: true })).toBeVisible();
    // Playwright refuses to click a locator that matches several elements, so `last()` settles on
    // one if screens beneath keep their own back button.
    await page.getByRole('button', { name: 'Zurück', exact: true }).last().click();
  }
  // The menu begins here, and would take the focus from whoever is faster.
  await expect(page.getByRole('button', { name: 'schliessen' })).toBeFocused();
  const tips = menuRow(page, 'Tipps anzeigen');
  // Opened and closed by key, so that the check at the end can ask for the focus on the row that
  // was pressed.
  await tips.press('Enter');
  await expect(introduction(page)).toBeVisible();
  await page.getByRole('button', { name: 'Einleitung beenden' }).press('Enter');
  await expect(introduction(page)).toHaveCount(0);
  await expect(tips).toBeFocused();
});

/** Tries everything that could tell an embedded page something about the listener. */
const spy = `<p id="found"></p><p style="height:700px"></p><script>
  const attempts = {
    storage: () => localStorage.length,
    cookie: () => document.cookie,
    page: () => parent.document.title,
    address: () => parent.location.href,
    files: () => new URL('/home', document.baseURI).href,
  };
  const found = Object.keys(attempts).filter((name) => {
    try { attempts[name](); return true; } catch { return false; }
  });
  document.getElementById('found').textContent = 'found: ' + found.join();
</script>`;

test('embedded pages run in frames as high as their content, and can read nothing of the app', async ({
  page,
  services,
}) => {
  await openApp(page, '/app/barrierefreiheit');
  await expect(frames(page)).toHaveCount(3);
  await expect(frames(page).nth(1).contentFrame().getByText('Wahl in Lindenau')).toBeVisible();
  // Browsers give a frame without a set height 150 pixels, so more than that shows that the frame
  // was fitted to its content.
  await expect
    .poll(async () => (await frames(page).first().boundingBox())?.height)
    .toBeGreaterThan(150);

  const links = `<a href="#found">Zum Fund</a> <a href="${services.url}/website/hilfe">Zur Hilfe</a>`;
  const paragraphValue = links + spy;
  await services.scenario({
    match: { path: '/ContentDeliveryServicev2/getDocumentBySophoraId/app-barrierefreiheit-100' },
    reply: { body: { detail: { messageBody: [{ paragraphType: 'html', paragraphValue }] } } },
  });
  await page.reload();
  await expect(frames(page)).toHaveCount(1);
  // The text appears only after the script has run, and names whatever could be read: a readable
  // cookie would give "found: cookie". Nothing after the colon means that every attempt threw.
  await expect(frames(page).contentFrame().locator('#found')).toHaveText('found: ');
  // The spacer paragraph in `spy` is 700 pixels high, so a frame fitted to its content can't be
  // lower.
  await expect
    .poll(async () => (await frames(page).boundingBox())?.height)
    .toBeGreaterThanOrEqual(700);

  // Only the second link opens a tab, whose site can use its own storage.
  const site = page.waitForEvent('popup');
  await frames(page).contentFrame().getByText('Zum Fund').click();
  await frames(page).contentFrame().getByText('Zur Hilfe').click();
  // The wait for the popup began before both clicks and takes the first tab, so a tab opened by
  // the fragment link would be the one examined here. A tab without storage of its own would
  // report the origin "null".
  expect(await (await site).evaluate(() => origin)).toBe(services.url);
});

test('a page that didn’t come says so, and comes when it is asked for again', async ({
  page,
  services,
}) => {
  // The failure is used up by one request, so the next one gets the usual page.
  await services.scenario({
    match: { path: '/ContentDeliveryServicev2/getDocumentBySophoraId/qrx-impressum100' },
    reply: { status: 500 },
    times: 1,
  });
  await openApp(page, '/app/impressum');
  await page.getByRole('button', { name: 'Nochmal versuchen' }).click();
  await expect(page.getByRole('heading', { name: 'Funkhaus am Kanal' })).toBeVisible();
});

test('a link to an episode opens its page in place of the legal page', async ({
  page,
  services,
}) => {
  const messageBody = [{ paragraphType: 'copytext', paragraphValueLinks: linkingText }];
  await services.scenario({
    match: { path: '/ContentDeliveryServicev2/getDocumentBySophoraId/qrx-impressum100' },
    reply: { body: { detail: { messageBody } } },
  });
  await openApp(page, '/app/impressum');
  await followEpisodeLink(page);
});

test('a quotation with a long word stays on the page', async ({ page, services }) => {
  const paragraphValue = 'Die Rundfunkbeitragsstaatsvertragsänderungsverordnung';
  await services.scenario({
    match: { path: '/ContentDeliveryServicev2/getDocumentBySophoraId/qrx-impressum100' },
    reply: { body: { detail: { messageBody: [{ paragraphType: 'citation', paragraphValue }] } } },
  });
  await openApp(page, '/app/impressum');
  // A ratio of 1 asks for the whole element within the viewport. If the word didn't break, it
  // would push the box past the edge and lower the ratio.
  await expect(page.getByText(paragraphValue)).toBeInViewport({ ratio: 1 });
});
