/*
 * Plays stories in a browser and checks how their slides advance, wait and close by pointer,
 * keyboard, link and screen reader. Tests about timing install Playwright's clock before the app
 * loads, so that its timers are the controlled ones, then stop it and move time by hand in shares
 * of `PICTURE_MS`. `readBar` tells how far a slide has run, and `expectSlide` which one is shown.
 * Expected titles come from the story texts under `services`, and scenarios or held requests
 * replace replies where a story has to fail, change or come late.
 */
import { type Page } from '@playwright/test';
import { stories } from '../services/data/content/storyTexts';
import { idOf } from '../services/data/ids';
import { catalogueOf } from './catalogue';
import {
  askRequests,
  expect,
  hideAndShow,
  hold,
  openApp,
  passTurns,
  settledBox,
  stopClock,
  test,
} from './fixtures';
import { inApp, openLink } from './inApp';

/**
 * The time a slide stays before the next one comes. The first test brackets it: at 97 % the slide
 * is still there, at 103 % it is gone.
 */
const PICTURE_MS = 15_000;
/** Its third slide has a long text, its last one a link. */
const places = stories.find(({ headline }) => headline.startsWith('Fünf Orte'))!;
/** Its last link leads out of the app. */
const bread = stories.find(({ headline }) => headline.startsWith('Ein Brot'))!;
const titles = places.slides.map(({ title }) => title);
/**
 * The second and third titles; their progress bars have the indexes 1 and 2.
 */
const [, market = '', bridge = ''] = titles;

const viewer = (page: Page) => page.getByTestId('stories');
const slide = (page: Page) => page.getByTestId('story-slide');
const card = (page: Page, headline = places.headline) =>
  page.getByRole('link', { name: `Story, ${headline.toUpperCase()}` }).first();
/**
 * Searches only inside the viewer, so a button of the same name on the page beneath doesn't match.
 */
const button = (page: Page, name: string) => viewer(page).getByRole('button', { name });

const expectSlide = (page: Page, title: string) => expect(slide(page)).toContainText(title);

/**
 * Goes through the start page and the card, so there is a page to return to. It resolves only once
 * the first slide is shown, and keys pressed afterwards reach the story.
 */
const openStory = async (page: Page, { headline, slides } = places): Promise<void> => {
  await openApp(page);
  await card(page, headline).click();
  await expectSlide(page, slides[0]?.title ?? '');
};

/** How much of a slide's progress bar is filled. */
const readBar = (page: Page, index: number): Promise<number> =>
  page.getByTestId('story-progress').evaluate((row, place) => {
    // Measures from the track's left edge to the bar's right edge, which works whether the bar is
    // widened or moved in. With a track from 100 to 300 and a bar that ends at 180, the result is
    // 80 / 200 = 0.4.
    const track = row.children[place]!.getBoundingClientRect();
    const bar = row.children[place]!.firstElementChild!.getBoundingClientRect();
    return (bar.right - track.left) / track.width;
  }, index);

/** A point in the left or right half of the slide, outside its texts and buttons. */
const findPicture = async (page: Page, share: number) => {
  const { x, y, width, height } = await settledBox(slide(page));
  // On a slide that is 400 wide and starts at 100, a share of 0.7 gives x = 380, in the half that
  // leads forward; 0.2 gives 180, in the half that leads back.
  return [x + share * width, y + 0.3 * height] as const;
};

for (const reducedMotion of ['no-preference', 'reduce'] as const) {
  test(`a held slide takes the rest of its time, with ${reducedMotion}`, async ({ page }) => {
    await page.emulateMedia({ reducedMotion });
    await page.clock.install();
    await openStory(page);
    await page.keyboard.press('ArrowRight');
    await expectSlide(page, market);
    await stopClock(page);

    // Opening the slide has already used some of its time, so only the rest up to 40 % is run. If
    // the bar stands at 0.1, that is 6000 - 1500 = 4500 ms.
    await page.clock.runFor(0.4 * PICTURE_MS - (await readBar(page, 1)) * PICTURE_MS);
    await button(page, 'Pausieren').click();
    // Ten slide lengths would end the story if the pause didn't hold.
    await page.clock.runFor(10 * PICTURE_MS);
    await expectSlide(page, market);
    expect(await readBar(page, 0)).toBe(1);
    expect(await readBar(page, 1)).toBeCloseTo(0.4, 1);

    await button(page, 'Abspielen').click();
    // 0.4 + 0.57 = 0.97, so the slide must still be there. The next 0.06 make 1.03, which crosses
    // the end and leaves the new bar nearly empty. A slide that began anew after the pause would
    // fail the second check.
    await page.clock.runFor(0.57 * PICTURE_MS);
    await expectSlide(page, market);
    await page.clock.runFor(0.06 * PICTURE_MS);
    await expectSlide(page, bridge);
    expect(await readBar(page, 2)).toBeLessThan(0.05);
  });
}

test('a story waits for whoever reads, and goes on when the text is closed', async ({ page }) => {
  await page.clock.install();
  await openStory(page);
  await page.keyboard.press('ArrowRight');
  await page.keyboard.press('ArrowRight');
  await expectSlide(page, bridge);
  // A click on the cut text unfolds it, and the sentence expected next belongs to the part that
  // was hidden.
  await slide(page).getByText(bridge).click();
  await expect(slide(page)).toContainText('Zuhören gehört hier dazu.');
  const picture = await findPicture(page, 0.2);
  await stopClock(page);
  // A long press on the picture must not count as a tap.
  await page.mouse.move(...picture);
  await page.mouse.down();
  await page.clock.runFor(1000);
  await page.mouse.up();
  await page.clock.runFor(2 * PICTURE_MS);
  await expect(slide(page)).toContainText('Zuhören gehört hier dazu.');
  // The time of the slide has run out, yet the story doesn't move on while the text is open.
  expect(await readBar(page, 2)).toBe(1);
  // A short click at the same point does count, and the fourth slide comes.
  await page.mouse.click(...picture);
  await expectSlide(page, titles[3] ?? '');
});

test('one finger does it all: tap, hold and pull down', async ({ page }) => {
  await openStory(page);
  // A press on a text that is fully visible must not change the slide.
  await slide(page)
    .getByText(titles[0] ?? '')
    .click();
  await page.mouse.click(...(await findPicture(page, 0.7)));
  await expectSlide(page, market);
  await page.mouse.click(...(await findPicture(page, 0.2)));
  await expectSlide(page, titles[0] ?? '');

  const [x, y] = await findPicture(page, 0.7);
  await page.mouse.move(x, y);
  await page.mouse.down();
  await expect(button(page, 'Abspielen')).toBeVisible();
  // Read twice with some time between, the bar has to be exactly the same while the finger is
  // down.
  const held = await readBar(page, 0);
  await passTurns(page);
  expect(await readBar(page, 0)).toBe(held);
  await page.mouse.up();
  await expect(button(page, 'Pausieren')).toBeVisible();
  // Letting go after a hold isn't a tap: in the right half, a tap would have brought the second
  // slide.
  await expectSlide(page, titles[0] ?? '');

  await page.mouse.down();
  // Moves straight down in small steps, first 12 and then 24 pixels each, so the page sees a drag
  // and not one leap.
  await page.mouse.move(x, y + 60, { steps: 5 });
  await page.mouse.move(x, y + 300, { steps: 10 });
  await page.mouse.up();
  await expect(viewer(page)).toHaveCount(0);
  await expect(card(page)).toBeVisible();
});

test('each way out closes the story and leaves the page beneath', async ({ page }) => {
  // Puts another page into the history first. A way out that went back one step too far would land
  // there, and its address doesn't match the pattern below.
  await openApp(page, '/home/alle-sendungen');
  await page.goto('/');
  const ways = [
    () => page.keyboard.press('Escape'),
    () => page.goBack(),
    () => button(page, 'Story schließen').dblclick(),
  ];
  for (const leave of ways) {
    await card(page).click();
    await expectSlide(page, titles[0] ?? '');
    await leave();
    await expect(viewer(page)).toHaveCount(0);
    // Gives a late second navigation the time to show before the page and its address are checked.
    await passTurns(page);
    await expect(card(page)).toBeVisible();
    await expect(page).toHaveURL(/\/home$|\/$/);
  }
});

test('a hidden header returns behind the story, not with a jump after it', async ({ page }) => {
  await openApp(page);
  const header = page.getByTestId('burger-icon').first();
  // The wheel scrolls what lies under the pointer, so the pointer has to be over the page first.
  await card(page).hover();
  await page.mouse.wheel(0, 150);
  await expect(header).not.toBeInViewport();
  await card(page).click();
  await expectSlide(page, titles[0] ?? '');
  // Checked while the story is still open; after closing it would be too late to tell whether the
  // header had jumped.
  await expect(header).toBeInViewport();
});

test('a story stays through a reload, and its address says so when it can’t come', async ({
  page,
  services,
}) => {
  await openStory(page);
  await page.reload();
  await expectSlide(page, titles[0] ?? '');

  const address = page.url();
  const uuid = address.split('/').at(-1);
  const match = { path: `/ContentDeliveryServicev2/getDocumentByUuid/${uuid}` };
  // Without `times` the failure lasts for every request to this path until `services.reset()`, so
  // retries can't succeed before.
  await services.scenario({ match, reply: { status: 500 } });
  // Simulates a shared link, opened in a browser that hasn't loaded the story yet.
  await page.goto('about:blank');
  await page.goto(address);
  const retry = button(page, 'Nochmal versuchen');
  await expect(retry).toBeVisible();
  // The same failed story changes its message with the connection: offline it names the missing
  // internet, and back online the general failure.
  await inApp(page, ({ device }) => device.connection('none'));
  await expect(viewer(page).getByText('Keine Internetverbindung')).toBeVisible();
  await inApp(page, ({ device }) => device.connection('wifi'));
  await expect(viewer(page).getByText('Das hat nicht geklappt')).toBeVisible();
  await services.reset();
  await retry.click();
  await expectSlide(page, titles[0] ?? '');
  // The history entry just before this one is the blank page, so closing has to lead to the app's
  // own page instead of stepping back.
  await button(page, 'Story schließen').click();
  await expect(viewer(page)).toHaveCount(0);
  await expect(card(page)).toBeVisible();
});

test('a slide stays while the listener reads it, even if the story loses it', async ({
  page,
  services,
}) => {
  const uuid = idOf('orbela', 'story', places.headline);
  await page.clock.install();
  await openApp(page, `/story/${uuid}`);
  for (const title of titles.slice(1)) {
    await page.keyboard.press('ArrowRight');
    await expectSlide(page, title);
  }
  // Paused on the last slide, because the story would otherwise close when its time is up.
  await button(page, 'Pausieren').click();
  await services.scenario({ documents: { [uuid]: { galleryBody: [] } } });
  // `fastForward` jumps the two minutes and fires due timers at most once, unlike `runFor`, which
  // fires them as often as they come up.
  await page.clock.fastForward(120_000);
  await hideAndShow(page);
  await askRequests(page, '/');
  await passTurns(page);
  // The services now give the story no slides, so the title can only come from what the viewer had
  // kept.
  await expectSlide(page, titles.at(-1) ?? '');
});

test('a link from one story to another never shows the first under the second’s name', async ({
  page,
}) => {
  const next = idOf('orbela', 'story', bread.headline);
  await openApp(page, `/story/${idOf('orbela', 'story', places.headline)}`);
  await expectSlide(page, titles[0] ?? '');
  // Held before the link opens, so that the gap between the two stories lasts until `release` and
  // can be examined.
  const release = await hold(page, `**/getDocumentByUuid/${next}**`);
  await openLink(page, `rerove://story/${next}`);
  await expect(viewer(page).getByLabel('Wird geladen')).toBeVisible();
  // While the second story loads, neither its own slides nor those of the first may be there.
  await expect(slide(page)).toHaveCount(0);
  release();
  await expectSlide(page, bread.slides[0]?.title ?? '');
});

test('a story whose code doesn’t come can be left, and opens when it is asked for again', async ({
  page,
}) => {
  const code = /\/js\/web\/StoriesScreen-/;
  await page.route(code, (route) => route.fulfill({ status: 404 }));
  await openApp(page);
  await card(page).click();
  // Looked up on the whole page, so the test doesn't rely on the viewer being there before its
  // code has come.
  await page.getByRole('button', { name: 'Story schließen' }).click();
  await expect(page).toHaveURL(/\/home$|\/$/);

  await card(page).click();
  const retry = page.getByRole('button', { name: 'Nochmal versuchen' });
  // Not before the click, because the app also tries again by itself.
  await retry.click();
  await page.unroute(code);
  await expectSlide(page, titles[0] ?? '');
});

test('a link to a story without pictures says so', async ({ page, services }) => {
  const uuid = idOf('orbela', 'story', places.headline);
  await services.scenario({ documents: { [uuid]: { galleryBody: [] } } });
  await openApp(page);
  // An address without an id and one whose story has no slides must end in the same message.
  for (const address of ['/story', `/story/${uuid}`]) {
    await page.goto(address);
    await expect(button(page, 'Nochmal versuchen')).toBeVisible();
    // A function and not a value, so that each poll asks for the latest announcement again.
    const spoken = () => inApp(page, ({ device }) => device.log.announcements.at(-1));
    await expect.poll(spoken).toMatch(/^Das hat nicht geklappt/);
  }
});

test('whoever comes by a link is welcomed first, and misses nothing', async ({ page }) => {
  await page.clock.install();
  await page.goto(`/story/${idOf('orbela', 'story', places.headline)}`);
  const welcome = page.getByRole('button', { name: 'Einleitung beenden' });
  await expect(welcome).toBeVisible();
  // Attached is enough here, because the introduction lies over the story.
  await expect(slide(page)).toBeAttached();
  await stopClock(page);
  await page.clock.runFor(2 * PICTURE_MS);
  // Two slide lengths have passed, and a running story would be on its third slide. The tolerance
  // covers what ran before the clock was stopped.
  expect(await readBar(page, 0)).toBeLessThan(0.5);
  await page.clock.resume();
  // The keys are for what the listener sees, not for the story behind it.
  await page.keyboard.press('ArrowRight');
  // The arrow moved the introduction to its second text.
  await expect(page.getByTestId('onboarding-texts').nth(1)).toBeInViewport({ ratio: 1 });
  await page.keyboard.press('Escape');
  // Escape closed only the introduction; the story behind it is still open and needs its own way
  // out.
  await button(page, 'Story schließen').click();
  await expect(viewer(page)).toHaveCount(0);
});

test('a story waits for who looks round with the keyboard, and keeps the focus', async ({
  page,
}) => {
  await page.clock.install();
  await openStory(page);
  const share = button(page, 'Story teilen');
  // Presses Tab until the button has the focus, so the test doesn't depend on how many controls
  // come before it. If the button were never reached, only the test's time limit would end this.
  while (!(await share.evaluate((control) => control.matches(':focus')))) {
    await page.keyboard.press('Tab');
  }
  await stopClock(page);
  // With the focus on a control, two slide lengths pass without a change. An arrow key still moves
  // the story, and the focus stays on the same button.
  await page.clock.runFor(2 * PICTURE_MS);
  await expectSlide(page, titles[0] ?? '');
  await page.keyboard.press('ArrowRight');
  await expectSlide(page, market);
  await expect(share).toBeFocused();
  await page.clock.runFor(2 * PICTURE_MS);
  await expectSlide(page, market);

  // Who lets it run on by key loses neither the slides nor the focus.
  await page.keyboard.press('Shift+Tab');
  await page.keyboard.press('Enter');
  // 1.1 slide lengths bring the next slide even if the current one starts from zero.
  await page.clock.runFor(1.1 * PICTURE_MS);
  await expectSlide(page, bridge);
  await expect(button(page, 'Pausieren')).toBeFocused();

  // After the last control comes the first one of the shown slide.
  await button(page, 'Story schließen').focus();
  await page.keyboard.press('Tab');
  await expect(slide(page).locator(':focus')).toHaveCount(1);
});

test('who unfolds a long text by key reads on where it was cut, not at the link at its end', async ({
  page,
  services,
}) => {
  const uuid = idOf('orbela', 'story', places.headline);
  const { galleryBody = [] } = catalogueOf(services).find(uuid)!;
  // Thirty sentences of 44 characters make 1320, far more than the shortened text shows, and the
  // link stands at the very end.
  const paragraphValue = `${'Abends sitzen hier viele Menschen am Fluss. '.repeat(30)}www.funkhaus.de`;
  const body = [...galleryBody.slice(0, 1), { paragraphType: 'copytext', paragraphValue }];
  await services.scenario({ documents: { [uuid]: { galleryBody: body } } });
  await openApp(page, `/story/${uuid}`);
  const text = page.getByTestId('story-text');
  const end = text.getByRole('link', { name: 'funkhaus' });
  const more = text.getByText('Mehr', { exact: true });
  await more.press('Enter');
  // The pressed control disappears as the text unfolds, so the focus needs a new place: the text
  // itself. On the link it would scroll the page to the end.
  await expect(more).toHaveCount(0);
  await expect(text.locator(':focus')).toContainText('Abends sitzen');
  await expect(end).not.toBeInViewport();
  await page.keyboard.press('End');
  await expect(end).toBeInViewport();
});

test('the link of a slide opens its page in place of the story', async ({ page }) => {
  await openStory(page);
  for (const title of titles.slice(1)) {
    await page.keyboard.press('ArrowRight');
    await expectSlide(page, title);
  }
  await slide(page).getByRole('link', { name: 'Jetzt anhören' }).press('Enter');
  await expect(page).toHaveURL(/\/audio\//);
  await expect(viewer(page)).toHaveCount(0);
  // One step back leads to the page with the cards and not to the story, because the episode took
  // the story's place in the history.
  await page.goBack();
  await expect(card(page)).toBeVisible();
});

test('a story waits behind a web page, a question and what is shared', async ({
  page,
  services,
}) => {
  await page.clock.install();
  await openStory(page, bread);
  await page.keyboard.press('ArrowRight');
  await page.keyboard.press('ArrowRight');
  const last = bread.slides[2]?.title ?? '';
  await expectSlide(page, last);
  const link = slide(page).getByRole('link', { name: 'Mehr im Netz' });
  await expect(link).toBeVisible();
  await stopClock(page);
  const dialog = page.locator('dialog');
  // Five ways to put something over the story: the link by pointer and by key, sharing, a web page
  // opened from outside, and a question.
  for (const open of [
    () => link.click(),
    () => link.press('Enter'),
    () => button(page, 'Story teilen').click(),
    () => openLink(page, `${services.url}/website/orbela/hilfe-100.html`),
    () => inApp(page, ({ platform }) => platform.dialogs.alert('?', '', [], { cancelable: true })),
  ]) {
    await open();
    await expect(dialog).toBeVisible();
    // The arrow key must not reach the story behind the dialog. The two slide lengths after it
    // would end this last slide, and with it the story, if its time went on.
    await page.keyboard.press('ArrowLeft');
    await page.clock.runFor(2 * PICTURE_MS);
    await expectSlide(page, last);
    await page.keyboard.press('Escape');
    await expect(dialog).toHaveCount(0);
  }
  // The counterpart to the loop: with nothing in front, the same time ends the last slide and
  // closes the story.
  await page.clock.runFor(2 * PICTURE_MS);
  await expect(viewer(page)).toHaveCount(0);
});

test('a browser that never tells the end of sharing doesn’t hold the next story', async ({
  page,
}) => {
  // Replaces sharing with a promise that never settles. It has to be in place before the app
  // loads.
  await page.addInitScript(() =>
    Object.assign(navigator, { share: () => new Promise(() => undefined) }),
  );
  await page.clock.install();
  await openStory(page, bread);
  await button(page, 'Story teilen').click();
  await page.keyboard.press('Escape');
  await expect(viewer(page)).toHaveCount(0);
  await card(page).click();
  await expectSlide(page, titles[0] ?? '');
  await stopClock(page);
  // One slide length is enough for the next slide, so the unfinished sharing of the first story no
  // longer holds the time.
  await page.clock.runFor(PICTURE_MS);
  await expectSlide(page, market);
});

test('a story waits for the form of its last slide', async ({ page, services }) => {
  await page.clock.install();
  const uuid = idOf('orbela', 'story', bread.headline);
  const { galleryBody } = catalogueOf(services).find(uuid)!;
  const appLinkUrl = 'rerove://messenger?id=app-formular-musikwunsch-100';
  // Points the link of the last slide to a form in the app; its label stays "Mehr im Netz".
  Object.assign(galleryBody?.at(-1)?.paragraphAttributes ?? {}, { appLinkUrl });
  await services.scenario({ documents: { [uuid]: { galleryBody } } });
  const answer = await hold(page, /app-formular-musikwunsch-100/);
  await openStory(page, bread);
  await page.keyboard.press('ArrowRight');
  await page.keyboard.press('ArrowRight');
  const link = slide(page).getByText('Mehr im Netz');
  await expect(link).toBeVisible();
  await stopClock(page);
  await page.clock.runFor(0.6 * PICTURE_MS);
  // The wait is set up before the click so that the request can't slip by. Time goes on only once
  // the form has been asked for.
  const asked = page.waitForRequest(/app-formular-musikwunsch-100/);
  await link.click();
  await asked;
  // 0.6 + 0.5 = 1.1 slide lengths, so the slide's time would be over while the form is still on
  // its way. If the story closed then, the form might not open.
  await page.clock.runFor(0.5 * PICTURE_MS);
  await page.clock.resume();
  answer();
  await expect(page).toHaveURL(/messenger/);
});

test('a screen reader hears each slide whole and moves at its own pace', async ({ page }) => {
  await page.clock.install();
  await openApp(page);
  await inApp(page, ({ device }) => device.screenReader(true));
  await card(page).click();
  // Positions count from 1 as they are spoken, the titles from 0.
  const whole = (position: number) =>
    button(page, `Element ${position} von ${titles.length}. Bild: ${titles[position - 1]}`);
  await expect(whole(1)).toBeFocused();
  await stopClock(page);
  await page.clock.runFor(3 * PICTURE_MS);
  await expect(whole(1)).toBeVisible();
  // The bar fills as usual, but its end doesn't bring the next slide; only the listener's click
  // does.
  expect(await readBar(page, 0)).toBe(1);
  await page.clock.resume();

  await whole(1).click();
  await expect(whole(2)).toBeFocused();
  // A link in the slide's text gets a numbered button of its own. The `\S` demands a name after
  // the colon.
  await expect(
    viewer(page).getByRole('button', { name: /^1\. weiterführender Link aus Text: \S/ }),
  ).toBeAttached();
  await button(page, 'Vorherige Story').press('Enter');
  // The focus follows a moment later, and would take the next key.
  await expect(whole(1)).toBeFocused();
  // The first slide has nothing before it, so the button that led here is gone.
  await expect(button(page, 'Vorherige Story')).toHaveCount(0);
  await button(page, 'Story schließen').press('Enter');
  await expect(viewer(page)).toHaveCount(0);
});

test('a screen reader can also close a story that was opened by its address', async ({ page }) => {
  await openApp(page, `/story/${idOf('orbela', 'story', places.headline)}`);
  // Switched on only after the story is open, so the viewer has to take up the change while it
  // runs and move the focus to the slide.
  await inApp(page, ({ device }) => device.screenReader(true));
  await expect(button(page, `Element 1 von ${titles.length}. Bild: ${titles[0]}`)).toBeFocused();
  await button(page, 'Story schließen').press('Enter');
  await expect(viewer(page)).toHaveCount(0);
  await expect(card(page)).toBeVisible();
});

/** The lines of the shortened text, its last word, and the words that its third line leaves out. */
const readCut = (page: Page) => {
  const { title, text } = places.slides[2]!;
  return slide(page)
    .getByText('Mehr', { exact: true })
    .evaluate((label, whole) => {
      // The label "Mehr" sits inside the shortened text, so its parent is the element to measure.
      const cut = label.parentElement!;
      const lineHeight = Number.parseFloat(getComputedStyle(cut).lineHeight);
      // A height of 72 with a line height of 24 gives 3 lines; rounding absorbs fractions of a
      // pixel.
      const count = (node: HTMLElement): number => Math.round(node.offsetHeight / lineHeight);
      const [shown = ''] = cut.textContent.split('...');
      // A clone without its children keeps the element's attributes and stands right after it, so
      // the words should wrap as in the original.
      const copy = cut.cloneNode() as HTMLElement;
      cut.after(copy);
      const missing: string[] = [];
      // The ellipsis replaces punctuation.
      const rest = whole.slice(shown.length).replace(/^\S+/, '');
      // Adds the left-out words one by one until a fourth line begins. If "C" and "D" still fit
      // and "E" doesn't, `missing` is ["C", "D"]: the words that gave way to the label.
      for (const word of rest.split(/\s+/).filter(Boolean)) {
        copy.textContent = [shown, ...missing, word].join(' ');
        if (count(copy) > 3) break;
        missing.push(word);
      }
      // Removed again, so that a repeated measurement finds the page unchanged.
      copy.remove();
      return { lines: count(cut), last: shown.split(/\s/).at(-1) ?? '', missing };
    }, `${title}\n${text}`);
};

/** The last word makes room for "Mehr", and so do up to two short ones before it. */
const expectCut = (page: Page): Promise<void> =>
  expect(async () => {
    // Measured anew at each attempt of `toPass`, since the cut may still be settling after a
    // change of size.
    const { lines, last, missing } = await readCut(page);
    expect(lines).toBe(3);
    expect(missing.length).toBeGreaterThan(0);
    // Only the last left-out word may be long; the ones before it have at most four characters.
    expect(missing.slice(0, -1).filter((word) => word.length > 4)).toEqual([]);
    // The cut must not stop early: either three words are gone, or the last one shown is longer
    // than four characters. With only "Stadt" missing, a text that ends in "alten" passes and one
    // that ends in "der" fails, because "der" should have gone too. The second argument is the
    // message shown on failure.
    expect(missing.length === 3 || last.length > 4, `${last} | ${missing.join(' ')}`).toBe(true);
  }).toPass();

test('a long text ends on its third line, whatever its size and width', async ({ page }) => {
  await page.setViewportSize({ width: 834, height: 1112 });
  await openStory(page);
  const look = async (): Promise<void> => {
    // Starts at the first slide and steps to the third, whose text is the long one that `readCut`
    // compares with.
    await expectSlide(page, titles[0] ?? '');
    await page.keyboard.press('ArrowRight');
    await page.keyboard.press('ArrowRight');
    await expectSlide(page, bridge);
    await expectCut(page);
  };
  await look();
  // The story stays open while the window changes, so the cut has to follow the new width without
  // a new start.
  await page.setViewportSize({ width: 1112, height: 834 });
  await expectCut(page);
  await page.setViewportSize({ width: 390, height: 844 });
  await expectCut(page);

  // The larger type is set on another page and must outlast the new load before the story is
  // opened again.
  await page.goto('/home/meins');
  await page.getByRole('button', { name: 'Schriftgröße auf XL setzen' }).click();
  await page.goto('/');
  await card(page).click();
  await look();
});

test('a story fills the height of a computer’s window, and 60 % of a tablet’s', async ({
  page,
}) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await openStory(page);
  const readHeight = async () => (await slide(page).boundingBox())?.height;
  await expect.poll(readHeight).toBeGreaterThan(700);
  await page.setViewportSize({ width: 1112, height: 834 });
  // 60 % of 834 is 500.4; with 0 digits `toBeCloseTo` accepts a difference of less than 0.5. The
  // poll waits until the slide has taken its new size.
  await expect.poll(readHeight).toBeCloseTo(0.6 * 834, 0);
});
