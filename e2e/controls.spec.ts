/*
 * Tries out the shared controls on the gallery page, and the introduction both there and on the
 * start page. Each test opens its page anew, acts by mouse or keyboard, and reads the outcome from
 * the page or from the test device's log of opened links, copied texts and announcements. Sheets
 * move while they open, so tests that work with coordinates wait for a settled box first. Absence
 * is checked after something that proves the page had got that far.
 */
import { type Locator, type Page } from '@playwright/test';
import { expect, hold, settledBox, test, untilLayersAreGone } from './fixtures';
import { inApp } from './inApp';

/** Opens the page with all shared controls, which test builds contain. */
const openGallery = (page: Page, parameters: Record<string, string> = {}) =>
  page.goto(`/__gallery?${new URLSearchParams(parameters)}`);

/**
 * The name is handed over as an argument because a function that runs in the page can't see the
 * test's variables.
 */
const readLog = (page: Page, name: 'opened' | 'copied') =>
  inApp(page, ({ device }, key) => device.log[key], name);

/**
 * An element contains itself, so focus on the sheet as a whole counts too.
 */
const hasFocusWithin = (locator: Locator) =>
  locator.evaluate((element) => element.contains(document.activeElement));

const sheet = (page: Page) => page.getByRole('dialog');

test('a sheet by keyboard: focus goes in, stays in, and returns after Escape', async ({ page }) => {
  await openGallery(page);
  // Without exact, the name would also match the button 'Langes Menü öffnen', and a locator with
  // two matches can't be acted on.
  const opener = page.getByRole('button', { name: 'Menü öffnen', exact: true });
  await opener.focus();
  await page.keyboard.press('Enter');
  await expect(sheet(page).getByRole('button', { name: 'Abspielen' })).toBeVisible();
  for (let presses = 0; presses < 8; presses += 1) {
    await page.keyboard.press('Tab');
    // Checked after each press, since a focus that slips out and comes back would go unnoticed at
    // the end.
    expect(await hasFocusWithin(sheet(page))).toBe(true);
  }
  await page.keyboard.press('Escape');
  await expect(sheet(page)).toHaveCount(0);
  await expect(opener).toBeFocused();
});

test('a double click that opens a sheet presses nothing in it', async ({ page }) => {
  await openGallery(page);
  await page.getByRole('button', { name: 'Text kopieren' }).click();
  const copy = sheet(page).getByRole('button', { name: 'Kopieren' });
  await settledBox(copy);
  await copy.hover();
  // A click count of 2 makes this press the second half of a double click whose first half opened
  // the sheet. If the button took it, the text would be copied here already, and the plain click
  // below would find the sheet closing or add a second entry to the log.
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });
  await copy.click();
  await expect(sheet(page)).toHaveCount(0);
  expect(await readLog(page, 'copied')).toHaveLength(1);
});

test('a sheet closes by a press beside it and by a swipe, and returns after a short pull', async ({
  page,
}) => {
  await openGallery(page);
  const opener = page.getByRole('button', { name: 'Menü öffnen', exact: true });
  const action = sheet(page).getByRole('button', { name: 'Abspielen' });

  await opener.click();
  await expect(action).toBeInViewport({ ratio: 1 });
  // Immediately after the opening press, this one would count as part of a double click.
  await settledBox(action);
  // A point near the top edge of the window, above the sheet.
  await page.mouse.click(195, 40);
  await expect(sheet(page)).toHaveCount(0);

  await opener.click();
  await expect(action).toBeInViewport({ ratio: 1 });
  const resting = await settledBox(action);
  // Leaves the mouse button down, so the caller can look at the sheet in mid-pull and decides when
  // to let go. With a distance of 40, the pointer goes from y + 12 to y + 30 and y + 52, rests,
  // and ends with a step of one pixel, which keeps the speed at release close to zero.
  const pull = async (distance: number) => {
    const { x, y } = await settledBox(page.getByTestId('sheet-handle'));
    await page.mouse.move(x + 30, y + 12);
    await page.mouse.down();
    await page.mouse.move(x + 30, y + 30, { steps: 3 });
    await page.mouse.move(x + 30, y + 12 + distance, { steps: 8 });
    // After a pause only the distance counts, not the speed.
    await page.waitForTimeout(150);
    await page.mouse.move(x + 30, y + 13 + distance);
  };
  await pull(40);
  // The sheet must follow while it is held. The pointer went down by 41 pixels, and more than 20
  // of them have to show.
  expect((await action.boundingBox())!.y).toBeGreaterThan(resting.y + 20);
  await page.mouse.up();
  // With 0 digits, toBeCloseTo allows a difference of less than half a pixel.
  expect((await settledBox(action)).y).toBeCloseTo(resting.y, 0);
  await pull(300);
  await page.mouse.up();
  await expect(sheet(page)).toHaveCount(0);
});

test('the question runs the chosen handler only, and none when it is left', async ({ page }) => {
  await openGallery(page);
  const ask = () => page.getByRole('button', { name: 'Frage stellen' }).click();
  await ask();
  // Screen readers read this name when the focus enters the sheet.
  const question = page.getByRole('dialog', { name: /^Formular offen – .*fortsetzen\?$/ });
  await expect(question.getByRole('button', { name: 'Fortsetzen' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(sheet(page)).toHaveCount(0);
  // Still the text from before the question, so leaving it by Escape ran neither handler.
  await expect(page.getByText('Noch keine Antwort')).toBeVisible();
  await ask();
  await sheet(page).getByRole('button', { name: 'Nein' }).click();
  await expect(sheet(page)).toHaveCount(0);
  await expect(page.getByText('Verworfen')).toBeVisible();
});

test('copying confirms after the clipboard has the text', async ({ page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await openGallery(page);
  await page.getByRole('button', { name: 'Text kopieren' }).click();
  await sheet(page).getByRole('button', { name: 'Kopieren' }).click();
  await expect(page.getByTestId('snackbar')).toContainText('In Zwischenablage kopiert');
  // Read once, without polling: when the notice is up, the copy must already have happened. The
  // umlaut, the ampersand and the quotation marks would reveal any escaping on the way.
  expect(await readLog(page, 'copied')).toEqual(['Äpfel & „Birnen”']);
  await expect(sheet(page)).toHaveCount(0);
});

test('a newer notice takes the place of the one on show and leaves by itself', async ({ page }) => {
  await openGallery(page);
  const snackbar = page.getByTestId('snackbar');
  await page.getByRole('button', { name: 'Hinweis success' }).click();
  await expect(snackbar).toContainText('success');
  await page.getByRole('button', { name: 'Hinweis error' }).click();
  // The locator must match a single element, so an older notice that stayed beside the new one
  // would fail here.
  await expect(snackbar).toContainText('error');
  await expect(snackbar).toHaveCount(0);
  // The same message must be shown again.
  await page.getByRole('button', { name: 'Hinweis error' }).click();
  await expect(snackbar).toContainText('error');
});

test('a screen reader that the app knows of reads each notice out', async ({ page }) => {
  await openGallery(page);
  await inApp(page, ({ device }) => device.screenReader(true));
  await page.getByRole('button', { name: 'Hinweis error' }).click();
  const shown = await page.getByTestId('snackbar').innerText();
  // Compares the whole log, so a notice that is read out twice fails as well.
  expect(await inApp(page, ({ device }) => device.log.announcements)).toEqual([shown]);
});

test('with a screen reader the focus begins at the number of choices', async ({ page }) => {
  await openGallery(page);
  await inApp(page, ({ device }) => device.screenReader(true));
  await page.getByRole('button', { name: 'Langes Menü öffnen' }).click();
  await expect(page.getByLabel('Modal Fenster - 24 Optionen zur Auswahl')).toBeFocused();
});

test('values of a text appear as typed, and links open pages and mails only', async ({ page }) => {
  await openGallery(page);
  // Both values have a meaning in templates: as a replacement string, „$&” would make
  // String.replace insert the matched text. They must come out literally.
  await expect(page.getByTestId('template-values')).toContainText('„[[x]]” und „$&”');
  let dialogs = 0;
  // Once a listener is registered, Playwright leaves dialogs to it, and an open one would block
  // the page. So each is counted and dismissed.
  page.on('dialog', (dialog) => {
    dialogs += 1;
    void dialog.dismiss();
  });
  const links = page.getByRole('link');
  await links.filter({ hasText: /^javascript:alert\(1\)$/ }).click();
  // Has http further along in its text, so looking for http just anywhere in a link is not enough
  // to tell a page.
  await links.filter({ hasText: /^javascript:alert\(1\)\/\/http/ }).click();
  await links.filter({ hasText: 'www.funkhaus.example' }).click();
  // The whole log is compared. The third click comes last, so once its address is there, the two
  // before it have had their turn and left nothing.
  await expect.poll(() => readLog(page, 'opened')).toEqual(['http://www.funkhaus.example/hilfe']);
  expect(dialogs).toBe(0);
});

test('a picture that fails is asked for in its other variants, then the default image', async ({
  page,
}) => {
  const asked: string[] = [];
  // Answers each variant with 404 and notes the last part of its address, so the list shows the
  // order and would also show a repeated request.
  await page.route(/\/pictures\/gallery\//, (route) => {
    asked.push(route.request().url().split('/').pop() ?? '');
    return route.fulfill({ status: 404 });
  });
  await openGallery(page);
  await expect.poll(() => asked).toEqual(['square-xs', 'square-m', 'Podcast']);
  await expect(page.getByTestId('failing-picture').locator('img')).toHaveJSProperty(
    'complete',
    true,
  );
});

test('a screen reader finds the introduction and nothing of the page beneath', async ({ page }) => {
  await page.goto('/');
  const slide = page.getByRole('group', { name: 'Element 1 von 4 - Hallo bei Orbela - ' });
  await expect(page.getByTestId('onboarding')).toBeVisible();
  const tab = page.getByRole('button', { name: 'Entdecken, Tab' });
  await expect(tab).toHaveCount(1);
  // Up to here the covered page still offers its tab button. Role locators skip what is hidden
  // from assistive technology, so the count falls to 0 now and returns to 1 when the introduction
  // ends.
  await inApp(page, ({ device }) => device.screenReader(true));
  await expect(slide).toBeVisible();
  await expect(tab).toHaveCount(0);
  await page.getByRole('button', { name: 'Einleitung beenden' }).click();
  await expect(tab).toHaveCount(1);
});

test('the introduction comes with the first page, waits for no other code, and has the focus', async ({
  page,
}) => {
  const release = await hold(page, /\/js\/web\/__common-/);
  // The load event could wait for the script that is held back, so goto must return as soon as the
  // navigation is committed.
  await page.goto('/', { waitUntil: 'commit' });
  await expect(page.getByRole('group', { name: /^Element 1 von 4/ })).toBeFocused();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('main')).toBeFocused();
  // Released only now: showing the introduction, focusing it and closing it by keyboard all had to
  // work without that code.
  release();
});

test('a small phone shows the introduction’s largest text whole', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await page.goto('/');
  const texts = page.getByTestId('onboarding-texts');
  await expect(texts).toHaveCount(4);
  await inApp(page, ({ engine }) => engine.setTextFactor(2));
  // Shows that the doubled text size has arrived. Heights measured earlier could be those of the
  // normal size.
  await expect(texts.first().getByText('Hallo bei Orbela')).toHaveCSS('font-size', '28px');
  // Gives the pixels of each text that don't fit its box: content of 500 in a box of 460 gives 40,
  // and 0 means nothing is cut off.
  const getHidden = (elements: Element[]) =>
    elements.map(({ scrollHeight, clientHeight }) => scrollHeight - clientHeight);
  expect(await texts.evaluateAll(getHidden)).toEqual([0, 0, 0, 0]);
});

test('the introduction shows the visible slides once', async ({ page }) => {
  await openGallery(page, { onboarding: '1' });
  const onboarding = page.getByTestId('onboarding');
  await expect(onboarding.getByTestId('onboarding-slide')).toHaveCount(3);
  await expect(onboarding.getByTestId('onboarding-dot')).toHaveCount(3);
  // The page below is covered, so the keyboard must not reach it.
  for (let presses = 0; presses < 4; presses += 1) {
    await page.keyboard.press('Tab');
    // The body counts as well, because it is the active element when no other one has the focus.
    expect(
      await onboarding.evaluate(
        (element) =>
          element.contains(document.activeElement) || document.activeElement === document.body,
      ),
    ).toBe(true);
  }
  await onboarding.getByRole('button', { name: 'Einleitung beenden' }).click();
  await expect(onboarding).toHaveCount(0);
  await untilLayersAreGone(page);
  await page.reload();
  // Waits until the gallery is drawn again. On a page that is still empty, the absence of the
  // introduction would prove nothing.
  await expect(page.getByRole('button', { name: 'Menü öffnen', exact: true })).toBeVisible();
  await expect(onboarding).toHaveCount(0);
});

test('a line that was scrolled by a wheel comes back to its text', async ({ page }) => {
  await openGallery(page);
  const line = page.getByTestId('ticker').locator('> div');
  const readPlace = () => line.evaluate(({ scrollLeft }) => scrollLeft);
  // The line rests at an offset above 0, so its place can only be noted once it has got there.
  await expect.poll(readPlace).toBeGreaterThan(0);
  const place = await readPlace();
  await line.hover();
  await page.mouse.wheel(300, 0);
  // Proves that the wheel really moved the line, or the return to the noted place would be no
  // return.
  await expect.poll(readPlace).toBeGreaterThan(place + 100);
  await expect.poll(readPlace).toBe(place);
});
