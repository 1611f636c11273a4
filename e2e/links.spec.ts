/*
 * Follows links from outside the app to the page they should show: at the start through the `link`
 * parameter of the address, and in the running app through openLink or device.open. The tests
 * compare the path after a link and often go back, which shows what lies underneath. Links to the
 * app's own pages change the path; a foreign web page opens in a panel above the app instead and
 * is noted in device.log.opened. The sample documents are picked from the catalogue while the
 * module loads, before the first test runs.
 */
import { type Page } from '@playwright/test';
import { documents } from './catalogue';
import { askRequests, expect, getRecords, openApp, passTurns, test } from './fixtures';
import { inApp, openLink } from './inApp';

/** Finds a document whose link no other document uses. */
const find = (mediaType: string) => {
  const all = [...documents.values()].filter((one) => one.mediaType === mediaType);
  // A link shared by two documents would make the expected address ambiguous. `other === one`
  // spares the candidate the comparison with itself.
  const found = all.find(
    (one) =>
      one.shareLink && all.every((other) => other === one || other.shareLink !== one.shareLink),
  );
  if (!found) throw new Error(`No ${mediaType} has a link`);
  return found;
};

const audio = find('audio');
const video = find('video');
const programme = find('labeledFilter');

const getOpened = (page: Page) => inApp(page, ({ device }) => device.log.opened);

/**
 * Encoding keeps the link's own `?` and `#` inside the one parameter; a bare `#mail` would become
 * the fragment of the app's address.
 */
const startWith = (page: Page, link: string) => openApp(page, `/?link=${encodeURIComponent(link)}`);

// The rows vary the form of the link: a capital letter in the scheme, two or three slashes, a
// query, a fragment. None of this may change the path, which is the third value.
for (const [kind, link, address] of [
  ['an audio', audio.shareLink, `/home/audio/${audio.uuid}`],
  ['a video', video.shareLink, `/home/video/${video.uuid}`],
  ['a programme', programme.shareLink, `/home/sendung/${programme.uuid}`],
  ['a page of the app', 'Rerove://home/programm?at_medium=mail', '/home/programm'],
  ['an audio in the app', `rerove:///home/audio/${audio.uuid}#mail`, `/home/audio/${audio.uuid}`],
] as const) {
  test(`the link of ${kind} opens its page once, at the start and in the running app`, async ({
    page,
  }) => {
    const isAt = (path: string) => expect.poll(() => new URL(page.url()).pathname).toBe(path);
    await startWith(page, String(link));
    await isAt(address);
    // Had the link opened its page twice, going back once would show the same page again and not
    // /home.
    await page.goBack();
    await isAt('/home');
    // Returning to the app must not change the page.
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
    // The path is /home already, so without this pause the next check would pass before an
    // unwanted second opening could happen.
    await passTurns(page);
    await isAt('/home');
    await openLink(page, String(link));
    await isAt(address);
    await page.goBack();
    await isAt('/home');
    expect(await getOpened(page)).toEqual([]);
  });
}

test('a link opens its page on top of those that are open; back returns to each of them', async ({
  page,
}) => {
  const isAt = (path: string) => expect.poll(() => new URL(page.url()).pathname).toBe(path);
  const [first, second] = [...documents.values()]
    .filter(({ mediaType }) => mediaType === 'labeledFilter')
    .map(({ uuid }) => `/home/sendung/${uuid}`);
  // The first programme comes twice, so a page that is already open further down must be opened
  // anew: A, B, audio, A.
  const addresses = [first, second, `/home/audio/${audio.uuid}`, first].map(String);
  await openApp(page);
  for (const address of addresses) {
    await openLink(page, `rerove:/${address}`);
    await isAt(address);
  }
  // Reversed, the list is A, audio, B, A. The first A is the page shown now, so going back must
  // lead to audio, B and A, and then to /home.
  for (const address of addresses.reverse().slice(1)) {
    await page.goBack();
    await isAt(address);
  }
  await page.goBack();
  await isAt('/home');
});

test('of two links at once, the page of the second one is shown', async ({ page }) => {
  await openApp(page);
  await inApp(page, async ({ device }) => {
    device.open('rerove://home/suche/alle-sendungen');
    // By now the first link has changed the tab, but not yet opened its page.
    await new Promise((resolve) => {
      const tabs = document.querySelector('[data-testid=tab-bar]') as Element;
      new MutationObserver(resolve).observe(tabs, { attributes: true, subtree: true });
    });
    device.open('rerove://home/playlist/vor-1');
  });
  const yesterday = page.getByRole('tab', { name: 'Gestern' });
  await expect(yesterday).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByTestId('played-tracks').first()).toContainText('23:');
  // Checked again after the tracks have loaded, as the first link could have taken over the page
  // in the meantime.
  await expect(yesterday).toHaveAttribute('aria-selected', 'true');
});

test('the page of a slow link doesn’t cover the one that a message has opened since', async ({
  page,
}) => {
  await openApp(page);
  const lookup = '**/getDocumentsBySophoraIds/**';
  let answer: (() => Promise<void>) | undefined;
  // The handler only stores how to go on, which keeps the lookup open until the test calls answer.
  await page.route(lookup, (route) => void (answer = () => route.continue()));
  await openLink(page, String(audio.shareLink));
  await expect.poll(() => answer).toBeDefined();
  await inApp(page, ({ device }) =>
    device.push({ data: { kategorie: 'ugcchat' } }, { opened: true }),
  );
  await expect(page).toHaveURL(/messenger/);
  // Waiting starts before the request is released, or the response could be missed. The address is
  // compared only after the body has arrived and the app has had time to act on it.
  const answered = page.waitForResponse(lookup);
  await answer?.();
  await (await answered).finished();
  await passTurns(page);
  await expect(page).toHaveURL(/messenger/);
});

test('other web pages open over the app, and other schemes nothing', async ({ page, services }) => {
  const link = `${services.url}/website/orbela/hilfe-100.html`;
  const panel = page.locator('dialog.browser');
  await page.goto(`/?link=${encodeURIComponent(link)}`);
  await panel.getByRole('button', { name: 'Schließen' }).click();
  await expect(panel).toHaveCount(0);
  await page.getByRole('button', { name: 'Einleitung beenden' }).click();
  for (const nothing of [
    'javascript:alert(1)//https://www.funkhaus.example/a-100.html',
    'data:text/html,<script>alert(1)</script>',
    'file:///etc/passwd',
    'tel:110',
    'trackplayer://notification.click',
    'rerove://nirgendwo',
    'kein Link',
  ])
    await openLink(page, nothing);
  await passTurns(page);
  expect(await getOpened(page)).toEqual([link]);
  // Of several links at once only the last would open, but each web page would be looked up.
  const lookup = '/ContentDeliveryServicev2/getDocumentsBySophoraIds';
  expect(await askRequests(page, lookup)).toHaveLength(1);
  await expect(page).toHaveURL(/\/home$/);
  await openLink(page, link);
  await expect(panel).toBeVisible();
  expect(await getOpened(page)).toEqual([link, link]);
  // A phone has room for the whole name of the web site.
  const name = panel.getByText(new URL(link).host);
  expect(await name.evaluate((text) => text.scrollWidth - text.clientWidth)).toBe(0);
});

test('neither a sheet nor a web page hides the page that a link opens', async ({
  page,
  services,
}) => {
  await openApp(page, `/home/audio/${audio.uuid}`);
  const options = page.getByRole('button', { name: 'Optionen für Audio und Podcast' });
  await options.filter({ visible: true }).first().click();
  const sheet = page.getByTestId('sheet-handle');
  await expect(sheet).toBeVisible();
  await openLink(page, 'rerove://home/programm');
  await expect(sheet).toHaveCount(0);
  await expect(page).toHaveURL(/\/home\/programm$/);

  const panel = page.locator('dialog.browser');
  await openLink(page, `${services.url}/website/orbela/hilfe-100.html`);
  await expect(panel).toBeVisible();
  await openLink(page, 'rerove://home/suche');
  await expect(panel).toHaveCount(0);
  await expect(page).toHaveURL(/\/home\/suche$/);
  // The closed panel must not have left a step of its own in the history.
  await page.goBack();
  await expect(page).toHaveURL(/\/home\/programm$/);
});

test('the next page event tells of the campaign that the listener came from', async ({ page }) => {
  await openApp(page);
  await openLink(page, `${audio.shareLink}?at_medium=newsletter`);
  await expect(page.getByTestId('audio-detail')).toBeVisible();
  // Shows a second page, so that more than one page event could carry the campaign; the count
  // below expects it in a single one.
  await page.getByRole('button', { name: /^Playlist, Tab/ }).click();
  const getCampaigns = async () =>
    getRecords(await askRequests(page, '/analytics'))
      .filter(({ name, data }) => name === 'page.display' && data.src_medium)
      .map(({ data }) => data);
  await expect.poll(getCampaigns).toHaveLength(1);
  expect(await getCampaigns()).toMatchObject([
    { src_medium: 'newsletter', src_campaign: audio.shareLink, src_content: audio.title },
  ]);
});

test('a link to a story that no longer exists says so, and offers no useless retry', async ({
  page,
}) => {
  await openApp(page);
  await page.goto('/story/gone');
  await expect(page.getByText('Nicht mehr verfügbar')).toBeVisible();
  // Comes after the check for the text, because a page that is still empty has no button either.
  await expect(page.getByRole('button', { name: 'Nochmal versuchen' })).toHaveCount(0);
});
