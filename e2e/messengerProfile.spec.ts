/*
 * Drives the messenger's sign-up through a browser up to the first chat message, and checks the
 * profile form, its portrait and its deletion. Most tests open the messenger, agree to the privacy
 * switch and press Weiter on the profile; where notifications are refused, a sheet then offers a
 * choice between activating them and using mail. The mail way asks for a code, which the tests
 * read from the service's list of mails and type in. Refusals and late answers are arranged in the
 * services before the press that triggers the request, so the order of these steps matters.
 */
import { type Locator, type Page } from '@playwright/test';
import {
  askRequests,
  expect,
  hold,
  listStorage,
  openApp,
  refuseNotifications,
  type Services,
  settledBox,
  test,
  untilLayersAreGone,
  untilStored,
} from './fixtures';
import { inApp } from './inApp';

type Mail = { to: string; code: string };

/**
 * Also turned into a regular expression for hold, which works because the path has no characters
 * that are special there.
 */
const REGISTER = '/api/user/register';
const CHECK = '/api/user/check';
/**
 * Must stay distinctive, since the last test also searches the whole storage for it after the
 * profile is deleted.
 */
const TEXT = 'Hallo ihr Lieben, spielt ihr heute noch etwas zum Tanzen?';
/**
 * Some tests type this in two parts, first ada@funk and then .de, so a change here has to be made
 * there as well.
 */
const ADDRESS = 'ada@funk.de';
const NO_PIN = /Es ist ein Fehler aufgetreten.*Berechtigungen für die App/;

/**
 * A string matches any part of the name, whatever its case: Profil also finds longer names, so
 * some callers take the first match or ask for an exact one.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
/**
 * A locator looks for its element anew at each use, so the same helper serves different pages and
 * works again after a reload.
 */
const next = (page: Page) => button(page, 'Weiter');
const consent = (page: Page) => page.getByRole('switch', { name: /^Datenschutz/ });
const mailWay = (page: Page) => button(page, 'Nein, lieber via E-Mail anmelden');
const profile = (page: Page) => page.getByTestId('messenger-profile');
const address = (page: Page) => field(page, 'E-Mail-Adresse');
const code = (page: Page) => field(page, 'Code eingeben');
const check = (page: Page) => button(page, 'Code prüfen');
const composer = (page: Page) => page.getByPlaceholder(/Deine Nachricht an Orbela/);

const setScreenReader = (page: Page) => inApp(page, ({ device }) => device.screenReader(true));

const getAnnouncements = (page: Page) => inApp(page, ({ device }) => device.log.announcements);

/** Waits for the push settings, which are initialised shortly after the start. */
const openMessenger = async (page: Page): Promise<void> => {
  await openApp(page, '/home/messenger');
  await untilStored(page, '"pushSettingsInitialized":true');
};

/**
 * Needs the consent page with its switch still off. The profile has a Weiter button too, so
 * waiting for the profile keeps the caller's next press from landing on the consent page.
 */
const agree = async (page: Page): Promise<void> => {
  await consent(page).click();
  await next(page).click();
  await expect(profile(page)).toBeVisible();
};

/** The code from the newest mail, with the extra characters that a listener may copy. */
const readMail = async (services: Services, count: number): Promise<string> => {
  const read = () => services.get<Mail[]>('/__mails');
  // The count is the length of the whole list, not the number of new mails. Waiting for it keeps
  // the code of an earlier mail from being taken for the newest.
  await expect.poll(async () => (await read()).length).toBe(count);
  const [newest] = (await read()).slice(-1);
  // For the code ab12c3 this gives ab1-2c3 and a space at the end, so the code field has to drop
  // both extras.
  return `${newest?.code.slice(0, 3)}-${newest?.code.slice(3)} `;
};

const sendFirstMessage = async (page: Page): Promise<void> => {
  await composer(page).fill(TEXT);
  await button(page, 'Senden').press('Enter');
  await expect(page.getByText(TEXT)).toBeVisible();
  // The text may be on the page before the request has gone out, so the requests are polled until
  // a POST is among them.
  await expect
    .poll(async () => (await askRequests(page, '/api/messenger')).map(({ method }) => method))
    .toContain('POST');
};

/** Moves the focus to an element with the keyboard only. */
const reach = async (page: Page, target: Locator): Promise<void> => {
  await expect(target).toBeVisible();
  // Each try presses Tab once and looks at the focus for a moment, so the focus walks on until it
  // meets the target. An element that already has the focus is left by the first Tab and is found
  // only after a full round.
  await expect(async () => {
    await page.keyboard.press('Tab');
    await expect(target).toBeFocused({ timeout: 1 });
  }).toPass({ intervals: [1], timeout: 10_000 });
};

test('registers by mail: a wrong code and a reload at any step cost nothing', async ({
  page,
  services,
}) => {
  await refuseNotifications(page);
  await openMessenger(page);
  await expect(next(page)).toBeDisabled();
  await agree(page);
  // The second press lands outside the opening sheet, and must not close it.
  await next(page).dblclick();
  await mailWay(page).click();
  // The space at the end keeps the button disabled until the field is left. After the reload
  // below, the address without a space is accepted while the field still has the focus.
  await address(page).fill(`${ADDRESS} `);
  await expect(button(page, 'Code anfordern')).toBeDisabled();
  await address(page).blur();
  await expect(button(page, 'Code anfordern')).toBeEnabled();
  await untilLayersAreGone(page);
  // The reload must come back to the address step, without asking again for the consent or the
  // way.
  await page.reload();
  await address(page).fill(ADDRESS);
  await button(page, 'Code anfordern').click();
  await expect(code(page)).toBeFocused();
  await page.reload();
  // Typed key by key, so that the hyphen arrives as a keystroke of its own and has to be dropped
  // on the way.
  await code(page).pressSequentially('ab-12c3');
  await expect(code(page)).toHaveValue('ab12c3');
  await check(page).dblclick();
  await expect(page.getByText('Der Code ist nicht korrekt.')).toBeVisible();
  await button(page, 'OK').click();
  // The double click above must send a single check. No polling is needed, because the message
  // about the wrong code shows that the answer has already come.
  expect(await askRequests(page, CHECK)).toHaveLength(1);
  await untilLayersAreGone(page);
  await page.reload();
  await expect(page.getByText(ADDRESS)).toBeVisible();
  // The answer to the next mail request is kept back until answer() is called, so the press on the
  // other button falls into the time when the request is still under way.
  const answer = await hold(page, new RegExp(REGISTER));
  await button(page, 'Code erneut senden').click();
  // Otherwise the answer would take the page from whoever types another address.
  await button(page, 'E-Mail Adresse ändern').click();
  await expect(address(page)).toHaveCount(0);
  answer();
  // Whichever cell is pressed, typing goes on in the next free one.
  await code(page).pressSequentially('ab');
  // This presses the left edge of the field, at the first cell, which already holds the a.
  await code(page).click({ position: { x: 1, y: 9 } });
  await page.keyboard.type('c');
  await expect(code(page)).toHaveValue('abc');
  // By the arrow keys, screen readers read single characters.
  await code(page).press('ArrowLeft');
  await page.keyboard.press('ArrowLeft');
  // From the end of abc, two steps to the left put the caret behind the a, so Delete removes the
  // b.
  await page.keyboard.press('Delete');
  await expect(code(page)).toHaveValue('ac');
  // A pasted code replaces what was typed before, even in its middle.
  await code(page).fill(`a${await readMail(services, 2)}bc`);
  await check(page).click();
  await sendFirstMessage(page);
  // As the page has promised, the address is deleted.
  const read = () => page.evaluate(() => JSON.stringify(localStorage));
  // Polled, because the address may still be stored for a moment after the message has been sent.
  await expect.poll(read).not.toContain(ADDRESS);
});

test('a mail that can’t be sent is told of, and the address stays', async ({ page, services }) => {
  await refuseNotifications(page);
  await openMessenger(page);
  await agree(page);
  await next(page).click();
  await mailWay(page).click();
  // Only the first request is refused; those that follow get the service's usual answer.
  await services.scenario({ match: { path: REGISTER }, reply: { status: 500 }, times: 1 });
  // Enter on the unfinished address must neither send it nor take the focus away: the keys that
  // follow complete it, and an early request would use up the one refusal.
  await address(page).fill('ada@funk');
  await page.keyboard.press('Enter');
  // Keyboards add a space to an address that is chosen from their suggestions.
  await page.keyboard.type('.de ');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Die E-Mail konnte nicht versendet werden.')).toBeVisible();
  await button(page, 'OK').click();
  await expect(address(page)).toHaveValue(ADDRESS);
  await expect(address(page)).toBeFocused();
  await button(page, 'Code anfordern').click();
  // The second press lands on the link that leads back.
  await button(page, 'Du hast keine E-Mail bekommen?').dblclick();
  await button(page, 'E-Mail Adresse ändern').click();
  await expect(address(page)).toHaveValue(ADDRESS);
  await button(page, 'Code anfordern').click();

  // The request succeeds, but returns no account.
  await services.scenario({ match: { path: CHECK }, reply: { status: 204 }, times: 1 });
  // The refused request has left no mail, so the two later ones make the count 2.
  await code(page).fill(await readMail(services, 2));
  await check(page).click();
  await expect(page.getByText('Der Code ist nicht korrekt.')).toBeVisible();
  await expect(page.getByText('Der Registrierungsschlüssel wurde versendet')).toHaveCount(0);
  await button(page, 'OK').click();
  await button(page, 'Zurück zur Code-Eingabe').click();
  // No new mail was asked for, so the count is still 2: the same code has to work on the second
  // try.
  await code(page).fill(await readMail(services, 2));
  await check(page).click();
  await expect(composer(page)).toBeVisible();
});

test('who types the code meanwhile keeps it when another mail can’t be sent', async ({
  page,
  services,
}) => {
  await refuseNotifications(page);
  await openMessenger(page);
  await agree(page);
  await next(page).click();
  await mailWay(page).click();
  await address(page).fill(ADDRESS);
  await button(page, 'Code anfordern').click();
  // The focus shows that the first request is through, so the refusal set up below can only meet
  // the second one.
  await expect(code(page)).toBeFocused();
  await button(page, 'Du hast keine E-Mail bekommen?').click();
  // The delay of a second leaves time to go back and type before the refusal arrives.
  await services.scenario({ match: { path: REGISTER }, reply: { status: 500, delayMs: 1000 } });
  await button(page, 'Code erneut senden').click();
  await button(page, 'Zurück zur Code-Eingabe').click();
  await code(page).fill('ab12');
  // This press waits for the message about the failed mail, which comes up while the code is half
  // typed.
  await button(page, 'OK').click();
  await expect(code(page)).toHaveValue('ab12');
});

test('a phone that notifications don’t reach is led to the other way', async ({ page }) => {
  // The clock is replaced before the app starts, so that the app's timers run on it and can be
  // moved forward.
  await page.clock.install();
  await refuseNotifications(page);
  await openMessenger(page);
  await agree(page);
  await next(page).click();
  await button(page, 'Ja, Mitteilung aktivieren').click();
  // The clock may jump only after the request has gone out; otherwise the time would pass before
  // there is anything to wait for.
  await expect.poll(() => askRequests(page, REGISTER)).toHaveLength(1);
  await page.clock.fastForward(10_000);
  await button(page, 'Via E-Mail anmelden').click();
  await expect(address(page)).toBeVisible();
});

test('by keyboard alone: through the profile to the first message', async ({ page }) => {
  await openMessenger(page);
  await reach(page, consent(page));
  await page.keyboard.press('Space');
  await reach(page, next(page));
  await page.keyboard.press('Enter');
  await reach(page, field(page, 'Benutzername'));
  await page.keyboard.type('Ada');
  await page.keyboard.press('Enter');
  await expect(button(page, /^Geschlecht/)).toBeFocused();
  await page.keyboard.press('Enter');
  await reach(page, button(page, 'Keine Angabe'));
  await page.keyboard.press('Enter');
  await expect(field(page, 'Mailadresse')).toBeFocused();
  await page.keyboard.type('ada@funk');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Feld ungültig')).toBeVisible();
  await expect(field(page, 'Mailadresse')).toBeFocused();
  // The caret is still at the end of ada@funk, so these keys complete the address, and the error
  // has to go before Enter is pressed again.
  await page.keyboard.type('.de');
  await expect(page.getByText('Feld ungültig')).toHaveCount(0);
  await page.keyboard.press('Enter');
  await expect(field(page, 'Telefonnummer')).toBeFocused();
  // After going back, the focus must not move forward again.
  await page.keyboard.press('Shift+Tab');
  await expect(field(page, 'Mailadresse')).toBeFocused();
  // The text is compared literally, so the order of the stored keys counts too.
  await untilStored(page, '"nickname":"Ada","gender":"Keine Angabe","mail":"ada@funk.de"');
  await reach(page, next(page));
  await page.keyboard.press('Enter');
  // Notifications are not refused here, so Weiter leads to the chat without the sheet that asks
  // for a way.
  await reach(page, composer(page));
  await sendFirstMessage(page);
});

test('a notice that is pressed away leaves the focus where it was', async ({ page }) => {
  await openApp(page, '/home/meins/profil');
  await field(page, 'Benutzername').fill('Ada');
  await field(page, 'Wohnort').click();
  const notice = page.getByText('Benutzername gespeichert');
  await notice.click();
  // Once the notice is gone, the focus can be checked without it moving later on the notice's
  // account.
  await expect(notice).toHaveCount(0);
  await expect(field(page, 'Wohnort')).toBeFocused();
});

test('with a screen reader: the two ways are offered, and each step is told', async ({
  page,
  services,
}) => {
  await refuseNotifications(page);
  await openMessenger(page);
  await setScreenReader(page);
  await agree(page);
  await next(page).click();
  await expect(button(page, 'Ja, Mitteilung aktivieren')).toBeVisible();
  // Closing the sheet must not count as a choice.
  await page.keyboard.press('Escape');
  await expect(mailWay(page)).toHaveCount(0);
  await expect(profile(page)).toBeVisible();
  await next(page).click();
  await mailWay(page).click();
  await address(page).fill(ADDRESS);
  await button(page, 'Code anfordern').click();
  // The announcement may follow the press with a delay, so the log is read until it turns up.
  await expect.poll(() => getAnnouncements(page)).toContain('Die E-Mail wurde versendet');
  await code(page).fill(await readMail(services, 1));
  await check(page).click();
  await sendFirstMessage(page);
});

test('a code that never comes is told of wherever the listener was, and can be asked for again', async ({
  page,
  services,
}) => {
  await page.clock.install();
  await openMessenger(page);
  await agree(page);
  // Two registrations are accepted without a code ever following. The third is no longer covered
  // and gets the usual answer, which lets the last Weiter reach the chat.
  await services.scenario({ match: { path: REGISTER }, reply: { status: 200 }, times: 2 });
  // The count covers all registrations so far. The request has to be there before the clock jumps,
  // or the app would not yet be waiting for the code.
  const wait = async (count: number): Promise<void> => {
    await expect.poll(() => services.requests(REGISTER)).toHaveLength(count);
    await page.clock.fastForward(10_000);
  };
  await next(page).click();
  await expect(next(page)).toHaveCount(0);
  await wait(1);
  await expect(page.getByText(NO_PIN)).toBeVisible();
  await button(page, 'OK').click();

  await next(page).click();
  // The listener leaves the messenger while the code is awaited, so the time runs out on another
  // tab. The message must not show there, but has to be waiting on the return.
  await button(page, /^Entdecken, Tab/).click();
  await wait(2);
  await expect(page.getByText(NO_PIN)).toBeHidden();
  await button(page, /^Messenger, Tab/).click();
  await expect(page.getByText(NO_PIN)).toBeVisible();
  await next(page).click();
  await sendFirstMessage(page);
});

test('who has used the earlier messenger is told why the chat begins anew', async ({ page }) => {
  // After the app's update, the profile is all that is left of it.
  const left = { messengerProfile: { isPrivacyChecked: true, profileItems: { nickname: 'Ada' } } };
  await page.addInitScript((stored) => {
    // The script runs at every page load. Assigning only where nothing is stored keeps it from
    // overwriting what the app has saved since.
    localStorage['async:root'] ??= stored;
  }, JSON.stringify(left));
  await openMessenger(page);
  await expect(page.getByText('Wir haben den Messenger aktualisiert')).toBeVisible();
  await next(page).click();
  // Above the greeting, which comes at the same moment.
  await expect(page.getByTestId('chat')).toHaveText(/Nachrichtenverlauf zurückgesetzt.*wir freuen/);
});

test('large text fits a small phone; going back or a reload keeps what was typed', async ({
  page,
}) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await openMessenger(page);
  await button(page, 'Menü').click();
  await button(page, 'XL').click();
  await button(page, 'Profil').first().click();
  await field(page, 'Benutzername').fill('Ada');
  await page.goBack();
  await untilStored(page, '"nickname":"Ada"');
  await button(page, 'Profil').first().click();
  await field(page, 'Wohnort').fill('Berlin');
  await page.reload();
  await expect(field(page, 'Wohnort')).toHaveValue('Berlin');
  // Gives 0 when the content fits its width; content of 350 pixels in a box of 320 would give 30.
  const getOverflow = (name: string): Promise<number> =>
    page.getByTestId(name).evaluate(({ scrollWidth, clientWidth }) => scrollWidth - clientWidth);
  await button(page, /^Messenger, Tab/).click();
  expect(await getOverflow('messenger-consent')).toBe(0);
  await page.goto('/profil');
  expect(await getOverflow('mini-profile')).toBe(0);
});

test('a field keeps its label in view when the keyboard makes the page low', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await openApp(page, '/home/meins/profil');
  const name = field(page, 'Benutzername');
  await name.click();
  // The lower viewport stands for the space that an on-screen keyboard takes. The field is focused
  // before, as it would be on a phone.
  await page.setViewportSize({ width: 320, height: 320 });
  await page.keyboard.type('Ada');
  const header = await settledBox(page.getByRole('heading', { name: 'Profil' }));
  const label = await settledBox(page.getByText('Benutzername', { exact: true }));
  // The label has to start below the header's lower edge: with a header at 10 that is 40 high, it
  // must lie beyond 50.
  expect(label.y).toBeGreaterThan(header.y + header.height);
});

test('a question that is longer than a small phone’s screen begins with its headline', async ({
  page,
}) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await refuseNotifications(page);
  await openMessenger(page);
  await inApp(page, ({ engine }) => engine.setTextFactor(2));
  await agree(page);
  await next(page).click();
  // The button below the headline takes the focus, which could scroll the headline out of view, so
  // the headline is measured only after this.
  await expect(button(page, 'Ja, Mitteilung aktivieren')).toBeFocused();
  const headline = page.getByText('Aktiviere Mitteilungen und melde dich automatisch an!');
  await settledBox(headline);
  await expect(headline).toBeInViewport({ ratio: 1 });
});

const openAlbum = async (page: Page, from = 'Profilbild ändern') => {
  await button(page, from).click();
  // Listening starts before the press that opens the chooser, or the event could be missed. It is
  // not awaited here, because the press would then never come.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Foto aus der Bibliothek auswählen').click();
  return chooser;
};

const PICTURE = 'src/assets/logos/orbela/orbela@3x.png';

/**
 * Ends as soon as the file is handed over, so callers still have to wait for the app's own
 * message.
 */
const pickPortrait = async (page: Page): Promise<void> => (await openAlbum(page)).setFiles(PICTURE);

/**
 * Counts only images that are visible, so a portrait on a page hidden behind the current one is
 * left out.
 */
const portraits = (page: Page) => page.locator('img[src^="blob:"]:visible');

test('a link to the profile in the menu opens it as the menu does', async ({ page }) => {
  await openApp(page, '/home/meins/profil');
  await expect(button(page, 'Profil löschen')).toBeVisible();
  await expect(next(page)).toHaveCount(0);
});

test('a portrait shows everywhere and outlasts a failure; deleting the profile leaves nothing', async ({
  page,
  services,
}) => {
  await openMessenger(page);
  await agree(page);
  // A browser fires this event on the file input when its chooser is closed without a choice.
  await (await openAlbum(page)).element().dispatchEvent('cancel');
  await expect(page.getByText('Es wurde kein Bild ausgewählt')).toBeVisible();
  await pickPortrait(page);
  await expect(page.getByText('Bild wurde geladen')).toBeVisible();
  // On the page and in its header.
  await expect(portraits(page)).toHaveCount(2);
  await field(page, 'Benutzername').fill('Ada Lovelace');
  await field(page, 'Mailadresse').fill(ADDRESS);
  await field(page, 'Wohnort').fill('Köln-Ehrenfeld');
  await next(page).click();
  await sendFirstMessage(page);
  await expect(portraits(page)).toHaveCount(2);
  // This photo is only in the preview when the app closes.
  await (await openAlbum(page, 'Dateien anhängen')).setFiles(PICTURE);
  await expect(button(page, 'Bild senden')).toBeVisible();
  await page.reload();
  await expect(portraits(page)).toHaveCount(2);

  await button(page, 'Menü').click();
  await button(page, 'Profil').first().click();
  // Taken before the failure and the deletion, as the state that both are compared with.
  const before = await listStorage(page);
  const [avatar = ''] = /avatar_\d+\.\w+/.exec(before) ?? [];
  await page.evaluate(() => {
    // Every write through put now fails in this page, until it is loaded anew.
    IDBObjectStore.prototype.put = () => {
      throw new Error('The disk is full');
    };
  });
  await pickPortrait(page);
  await expect(page.getByText('Bild konnte nicht gespeichert werden')).toBeVisible();
  // The new picture could not be saved, so the file of the earlier portrait must still be there.
  expect(await listStorage(page)).toContain(avatar);

  const secrets = [avatar, 'picked-', 'Ada Lovelace', ADDRESS, 'Ehrenfeld', TEXT, 'user_id'];
  // Each entry has to be stored at first; otherwise its absence at the end would prove nothing.
  for (const secret of secrets) expect(before).toContain(secret);
  // Deleting the profile has to succeed even though these requests fail.
  await services.scenario({ match: { path: '/submissions' }, reply: { status: 500 } });
  await button(page, 'Profil löschen').click();
  // Exact, because the name would otherwise also match the button Profil löschen.
  await page.getByRole('button', { name: 'Löschen', exact: true }).click();
  await expect(page.getByText('Profil wurde gelöscht')).toBeVisible();
  await expect
    .poll(async () => {
      const after = await listStorage(page);
      // Returns what is left over, so that a failure names the entries that were not deleted.
      return secrets.filter((secret) => after.includes(secret));
    })
    .toEqual([]);
});
