/*
 * Sends messages through the contact form and checks what the sender sees and keeps when the form
 * refuses, the service fails, answers late or never answers, and when it succeeds. The helpers
 * find elements by their German accessible names, so a changed label breaks the tests that use
 * them. Replies are set and requests counted through the services fixture. Where a test moves time
 * forward, it installs the page's clock before it opens the app.
 */
import { type Page } from '@playwright/test';
import { PATIENCE_MS } from '../src/screens/contact/patience';
import { expect, hold, openApp, test } from './fixtures';
import { inApp } from './inApp';

const SERVICE = '/submissions';
/**
 * The line break is part of the check: the same string is expected in the field and in the posted
 * body.
 */
const words = 'Guten Morgen,\nspielt ihr bitte mehr Jazz?';

const field = (page: Page, name: string | RegExp) => page.getByRole('textbox', { name });
const message = (page: Page) => field(page, /^NACHRICHT/);
const send = (page: Page) => page.getByRole('button', { name: 'Formular abschicken' }).click();
const headline = (page: Page, name: string | RegExp) => page.getByRole('heading', { name });
const notice = (page: Page) => page.getByTestId('snackbar');
const advice = (page: Page) => page.getByText('Bitte versuche es in ein paar Minuten noch einmal.');

/**
 * Gives undefined until something has been announced, which is why the caller polls.
 */
const getLastAnnouncement = (page: Page) =>
  inApp(page, ({ device }) => device.log.announcements.at(-1));

test('a message that can’t be sent yet keeps its words, until it is right and the service takes it', async ({
  page,
  services,
}) => {
  await openApp(page, '/home/kontakt');
  // Two faults at once: no message, and an address whose domain has no ending. The first press
  // names the missing message, the second, once that is filled in, the malformed address.
  await field(page, 'E-MAIL').fill('ada@funk');
  await send(page);
  await expect(notice(page)).toContainText('Bitte fülle das markierte Feld aus.');
  await expect(message(page)).toHaveAttribute('aria-invalid', 'true');
  await message(page).fill(words);
  await send(page);
  await expect(notice(page)).toContainText('Bitte gib eine gültige Email Adresse ein.');
  await expect.poll(() => getLastAnnouncement(page)).toMatch(/Email Adresse/);
  await expect(message(page)).toHaveAttribute('aria-invalid', 'false');
  // Both presses were refused by the form itself, so nothing may have reached the service.
  expect(await services.requests(SERVICE)).toHaveLength(0);

  // Fails one request only, so that the same words go through with the next press.
  await services.scenario({ match: { path: SERVICE }, reply: { status: 500 }, times: 1 });
  await field(page, 'E-MAIL').fill('ada@funk.de');
  await send(page);
  await expect(notice(page)).toContainText('Es ist leider ein generischer Fehler aufgetreten.');
  await expect(advice(page)).toBeVisible();
  await expect(message(page)).toHaveValue(words);

  await send(page);
  await expect(headline(page, /^Erfolgreich abgeschickt/)).toBeFocused();
  await expect(message(page)).toHaveValue(words);
  await expect(message(page)).not.toBeEditable();
  // The request that was answered with 500 is in the list too, so the last entry is the one that
  // succeeded.
  expect((await services.requests(SERVICE)).at(-1)).toMatchObject({
    method: 'POST',
    path: '/submissions/submissions/submitMetadata',
    body: { Nachricht: words, Betreff: '', Email: 'ada@funk.de', FormID: '682', FileCount: 0 },
  });

  await page.getByRole('button', { name: 'Neue Nachricht' }).click();
  await expect(message(page)).toHaveValue('');
  await expect(field(page, 'E-MAIL')).toHaveValue('ada@funk.de');
});

test('a field that is missing gets the focus, also where it was out of sight', async ({ page }) => {
  // A small window and doubled text leave little of the form in sight. Focus alone is then not
  // enough: half of the field must be in view as well.
  await page.setViewportSize({ width: 320, height: 568 });
  await openApp(page, '/home/kontakt');
  await inApp(page, ({ engine }) => engine.setTextFactor(2));
  await send(page);
  await expect(message(page)).toBeFocused();
  await expect(message(page)).toBeInViewport({ ratio: 0.5 });
  await message(page).fill(words);
  await field(page, 'E-MAIL').fill('ada@funk');
  await send(page);
  await expect(field(page, 'E-MAIL')).toBeFocused();
});

test('whoever writes by keyboard sees the thanks, and begins the next message at its top', async ({
  page,
}) => {
  await openApp(page, '/home/kontakt');
  await message(page).fill(words);
  await page.getByRole('button', { name: 'Formular abschicken' }).press('Enter');
  const thanks = headline(page, /^Erfolgreich abgeschickt/);
  await expect(thanks).toBeFocused();
  await expect(thanks).toBeInViewport({ ratio: 1 });
  await page.getByRole('button', { name: 'Neue Nachricht' }).press('Enter');
  await expect(headline(page, 'Deine Nachricht an uns')).toBeFocused();
  // From the headline, the message must be the second stop. If the focus were still on the button,
  // two presses would end elsewhere.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  await expect(message(page)).toBeFocused();
});

test('whoever begins the next message before the first has arrived is thanked, and finds it again', async ({
  page,
}) => {
  await page.clock.install();
  await openApp(page, '/home/kontakt');
  await message(page).fill(words);
  // Keeps the reply back until answer() is called, so the field can be emptied while the first
  // message is still on its way.
  const answer = await hold(page, `**${SERVICE}/**`);
  await send(page);
  await message(page).fill('');
  answer();
  await expect(headline(page, /^Erfolgreich abgeschickt/)).toBeFocused();
  // An empty message is only a fault while it can still be written.
  await page.clock.fastForward(1000);
  // An absence passes at once, so the second of page time before it gives a late notice its chance
  // to appear.
  await expect(notice(page)).toHaveCount(0);
  await expect(message(page)).toHaveValue(words);
  await page.getByRole('button', { name: 'Neue Nachricht' }).click();
  await expect(message(page)).toHaveValue('');
});

test('a service that never answers leaves the listener their words and something to do', async ({
  page,
  services,
}) => {
  await page.clock.install();
  await openApp(page, '/home/kontakt');
  await services.scenario({ match: { path: SERVICE }, reply: { hang: true }, times: 1 });
  await message(page).fill(words);
  await send(page);
  await expect(page.getByRole('progressbar')).toBeVisible();
  // The clock may only jump once the request is out, or the wait for its answer might not have
  // begun.
  await expect.poll(() => services.requests(SERVICE)).toHaveLength(1);
  await page.clock.fastForward(PATIENCE_MS);
  await expect(advice(page)).toBeVisible();
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  await expect(message(page)).toHaveValue(words);
  // The hanging reply was used up by the first request, so this one gets the normal answer.
  await send(page);
  await expect(page.getByText('Erfolgreich abgeschickt, vielen Dank dir!')).toBeVisible();
});
