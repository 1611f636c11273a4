/*
 * Drives the app through a browser page and checks what a listener would see and hear on a phone.
 * The helpers at the top bring the app into a starting state or move a finger; the loop below them
 * registers its tests once for each system, and the tests after it belong to a single one. A test
 * starts the app, opens paths and taps, then polls the page or the phone until the expected state
 * appears. Replies of the services are set before the step that asks for them, and where a test
 * moves time by hand, the clock is installed before the app starts.
 */
import type { Locator, Page } from '@playwright/test';
import { stories } from '../services/data/content/storyTexts';
import { idOf } from '../services/data/ids';
import { catalogueOf, episode, shelf } from './catalogue';
import {
  answerListener,
  getRecords,
  passTurns,
  registerListener,
  type Services,
  settledBox,
  untilUpdated,
} from './fixtures';
import { expect, type Phone, type System, test } from './phone';

const systems: System[] = ['android', 'ios'];
/**
 * Skips the first story and takes the second and the third. Destructuring gives undefined if the
 * list is shorter, so later uses as a key or an argument need `!`. The tests on stories also rely
 * on the slides' texts, such as "Der Wasserturm" followed by "Die Markthalle", so reordering the
 * stories breaks them.
 */
const [, story, nextStory] = stories.map(({ headline }) => idOf('orbela', 'story', headline));
const video = idOf('orbela', 'video', 'Mira Falk: „Umzugswagen“ akustisch');

/** Scrolls the search page to its first cards with a menu; an empty page couldn't scroll yet. */
const showCards = async (page: Page): Promise<void> => {
  await expect(page.getByText('Oft gesucht')).toBeInViewport();
  // The wheel turns whatever lies under the pointer, and Playwright's pointer starts in the corner
  // at 0, 0. It therefore has to be moved over the page first.
  await page.mouse.move(195, 400);
  await page.mouse.wheel(0, 300);
};

/**
 * A point in the viewport. As a tuple it can be spread straight into `page.mouse.move`.
 */
type Place = [x: number, y: number];

/** A finger that the phone reports every few points. */
const drag = async (page: Page, from: Place, to: Place): Promise<void> => {
  await page.mouse.move(...from);
  await page.mouse.down();
  // One move becomes 20 evenly spaced events. A way of 250 points, for example, is reported in
  // steps of 12.5, so the app can tell the direction before the finger is lifted.
  await page.mouse.move(...to, { steps: 20 });
  await page.mouse.up();
};

/** Starts the app of a listener who has written to the station before. */
const openAsListener = async (page: Page, os: System): Promise<void> => {
  // The listener is registered before the page loads, so that the app's first start already finds
  // one. The page is loaded directly here and not through `phone.start`, so a test that needs the
  // start page waits for its content itself.
  await registerListener(page);
  await page.goto(`/?os=${os}`);
};

/**
 * The fixtures that the start in the afternoon needs, in one object, so that a test can pass on
 * what it has destructured.
 */
type Start = { phone: Phone; services: Services; page: Page };

/** Late enough for long lists of played tracks and of past programmes. */
const startInTheAfternoon = async (start: Start, os: System): Promise<void> => {
  // The services and the page get the same moment. If they differed, the programme that the
  // services call the current one wouldn't be the one that the page looks for. With its offset of
  // one hour, 16:30 is 15:30 UTC, whatever the time zone of the computer that runs the tests.
  const now = '2026-03-03T16:30:00+01:00';
  await start.services.scenario({ now });
  await start.page.clock.install({ time: now });
  await start.phone.start(os);
};

// The tests are registered while the module loads. The system stands in each title because
// Playwright refuses two tests with the same title in one file.
for (const os of systems) {
  test(`${os}: the sleep timer ends while the phone sleeps`, async ({ phone, page }) => {
    // An installed clock goes on running by itself, but can also be moved ahead by the test. The
    // five minutes of the timer thus take no real waiting.
    await page.clock.install();
    await phone.start(os);
    await phone.tap(page.getByTestId('tabbar-play-button'));
    await expect.poll(phone.isPlaying).toBe(true);
    await phone.tap(page.getByTestId('mini-player'));
    await phone.tap(page.getByTestId('sleeptimer-button'));
    await phone.tap(page.getByText('5 Minuten', { exact: true }));
    const countdown = page.getByTestId('sleeptimer-countdown');
    // Accepts 4:59 down to 4:50, since some seconds may pass between the choice and this check.
    await expect(countdown).toHaveText(/^4:5\d/);

    await phone.ask(({ sleep }) => sleep());
    // 290 of the 300 seconds pass, so about ten are left and the radio must still play. The next
    // 11 make it 301, which is past the end. The real time that the steps between them take counts
    // as well, so the margin shouldn't be made much smaller.
    await page.clock.runFor(290_000);
    expect(await phone.isPlaying()).toBe(true);
    await page.clock.runFor(11_000);
    await expect.poll(phone.isPlaying).toBe(false);
    await phone.ask(({ wake }) => wake());
    // Playwright trims white space when it compares a text, so this means a countdown that still
    // exists but shows no time.
    await expect(countdown).toHaveText(' ');
  });

  test(`${os}: after a long phone call the radio plays again, unless the sleep timer has ended`, async ({
    phone,
    page,
  }) => {
    // One phone call of 40 minutes. It waits for silence before it moves the clock, so that the
    // app has noticed the call before the time jumps. What should happen after the call is left to
    // the test, because the two calls end differently.
    const call = async () => {
      await phone.ask(({ call }) => call(true));
      await expect.poll(phone.isPlaying).toBe(false);
      // Unlike `runFor`, `fastForward` fires each due timer at most once, as on a device that was
      // asleep for that long.
      await page.clock.fastForward('40:00');
      await phone.ask(({ call }) => call(false));
    };
    await page.clock.install();
    await phone.start(os);
    await phone.tap(page.getByTestId('tabbar-play-button'));
    await phone.tap(page.getByTestId('mini-player'));
    await phone.tap(page.getByTestId('sleeptimer-button'));
    await phone.tap(page.getByText('1 Stunde', { exact: true }));
    await expect.poll(phone.isPlaying).toBe(true);
    // The phone sleeps before the first call and isn't woken again, so both calls reach an app in
    // the background.
    await phone.ask(({ sleep }) => sleep());
    await call();
    // 40 of the 60 minutes have passed, so the sleep timer still runs and the radio has to come
    // back. After the second call it is 80 minutes, and the timer has ended.
    await expect.poll(phone.isPlaying).toBe(true);
    await call();
    // Silence right after the call would prove little, because the radio might still be about to
    // start. Five more seconds give it the time to do so, and then a single look is enough.
    await page.clock.runFor(5000);
    expect(await phone.isPlaying()).toBe(false);
  });

  test(`${os}: a cast device takes over the radio, and gives it back when it is left`, async ({
    phone,
    page,
  }) => {
    // Bound to the large player, so that a button with the same test id elsewhere on the page
    // can't make the locator ambiguous.
    const castButton = page.getByTestId('maxi-player').getByTestId('cast-button');
    await phone.start(os);
    await phone.tap(page.getByTestId('tabbar-play-button'));
    await expect.poll(phone.isPlaying).toBe(true);
    await phone.tap(page.getByTestId('mini-player'));
    await phone.tap(castButton);
    await phone.tap(page.getByText('ChromeCast', { exact: true }));
    await expect(page.getByTestId('cast-device')).toHaveText('Wohnzimmer');
    // `phone.isPlaying` is about the phone itself, so it turns false while the radio goes on in
    // the living room.
    await expect.poll(phone.isPlaying).toBe(false);
    // The same button that offered the devices now ends the connection. The device's name has to
    // go before the phone is expected to play again.
    await phone.tap(castButton);
    await expect(page.getByTestId('cast-device')).toHaveCount(0);
    await expect.poll(phone.isPlaying).toBe(true);
  });

  test(`${os}: pages, their headers and a card's menu open and close`, async ({ phone, page }) => {
    const openTab = (name: string) => phone.tap(page.getByText(name, { exact: true }));
    await phone.start(os);
    for (const name of ['Playlist', 'Suche', 'Messenger']) {
      await openTab(name);
      await phone.tap(page.getByTestId('burger-icon'));
      await expect(page.getByText('Schriftgröße', { exact: true })).toBeInViewport();
      // The menu is closed before the next round, since it would otherwise cover the tab that is
      // tapped next.
      await phone.tap(page.getByLabel('schliessen'));
    }

    await openTab('Suche');
    const menu = page.getByLabel('Optionen für Audio und Podcast');
    await showCards(page);
    await phone.tap(menu);
    await phone.tap(page.getByText('Schreib uns', { exact: true }));
    await phone.tap(page.getByText('Weiter'));
    // The menu was left through one of its entries, which led to another page. Coming back and
    // opening it again shows that it wasn't left half open or locked.
    await openTab('Suche');
    await phone.tap(menu);
    await expect(page.getByText('Schreib uns', { exact: true })).toBeInViewport();
    const handle = page.getByTestId('sheet-handle');
    const { x, y } = await settledBox(handle);
    // Pulls the sheet down by 300 points in six steps of 50, starting a little inside the handle.
    // The sheet must then be removed, not just moved out of view, hence the count of 0.
    await page.mouse.move(x + 30, y + 15);
    await page.mouse.down();
    await page.mouse.move(x + 30, y + 315, { steps: 6 });
    await page.mouse.up();
    await expect(handle).toHaveCount(0);
  });

  test(`${os}: a slow finger that trembles opens the player, and chooses in a sheet`, async ({
    phone,
    page,
  }) => {
    // Presses for at least 600 milliseconds while the finger wanders. It drifts 3, 7 and 12 points
    // down, goes back to 10, and stays 2 points to the right. The app has to take this for a tap,
    // neither for a long press nor for the start of a scroll.
    const press = async (target: Locator): Promise<void> => {
      const { x, y, height } = await settledBox(target);
      const start = { x: x + 30, y: y + height / 2 };
      await page.mouse.move(start.x, start.y);
      await page.mouse.down();
      for (const way of [3, 7, 12, 10]) {
        await page.waitForTimeout(150);
        await page.mouse.move(start.x + 2, start.y + way);
      }
      await page.mouse.up();
    };
    await phone.start(os);
    // `press` sends raw mouse events, which hit whatever lies on top at that point. The
    // introduction has to be gone first, or it would catch them.
    await expect(page.getByTestId('onboarding')).toHaveCount(0);
    await press(page.getByTestId('mini-player'));
    await phone.tap(page.getByTestId('sleeptimer-button'));
    await press(page.getByText('5 Minuten', { exact: true }));
    await expect(page.getByTestId('sleeptimer-countdown')).toHaveText(/\d/);
  });

  test(`${os}: the keyboard leads from field to field, and closes for a choice`, async ({
    phone,
    page,
  }) => {
    // Selects the input by its attribute. `getByLabel` would also find other elements whose label
    // contains the same words.
    const field = (label: string) => page.locator(`input[aria-label="${label}"]`);
    await phone.start(os);
    await phone.tap(page.getByText('Messenger', { exact: true }));
    await phone.tap(page.getByLabel('Datenschutz nicht akzeptiert'));
    await phone.tap(page.getByText('Weiter', { exact: true }));
    await phone.tap(field('Benutzername'));
    await page.keyboard.type('Ada');
    await page.keyboard.press('Enter');
    // What follows the name is a choice and not a text field, so Enter takes the focus away
    // instead of handing it on at once.
    await expect(field('Benutzername')).not.toBeFocused();

    await phone.tap(page.getByText('Bitte auswählen', { exact: true }));
    await phone.tap(page.getByText('Divers', { exact: true }));
    // The focus arrives here without a tap: making the choice is what leads on to the next text
    // field. From there Enter works as usual.
    await expect(field('Mailadresse')).toBeFocused();
    await page.keyboard.press('Enter');
    await expect(field('Telefonnummer')).toBeFocused();
  });

  test(`${os}: a web page in place of an audio is not kept, and a full storage is named`, async ({
    phone,
    page,
    services,
  }) => {
    await phone.start(os);
    await phone.tap(page.getByText('Suche', { exact: true }));
    await showCards(page);
    // What a public Wi-Fi sends in place of a file as long as nobody has signed in: a successful
    // reply that holds a web page.
    const reply = { body: '<!DOCTYPE html><p>Bitte anmelden</p>' };
    // Valid for a single request. The later downloads get the real audio, so what goes wrong with
    // them has other causes.
    await services.scenario({ match: { path: '/media/audio' }, reply, times: 1 });
    // The menu is opened anew for each attempt, because the choice of an entry ends it.
    const download = async (): Promise<void> => {
      await phone.tap(page.getByLabel('Optionen für Audio und Podcast'));
      await phone.tap(page.getByText('Offline bereitstellen', { exact: true }));
    };
    await download();
    await expect(page.getByText(/nicht geladen/)).toBeVisible();
    await page.evaluate('phone.storage.isFull = true');
    await download();
    await expect(page.getByText('Der Speicher ist voll: Das Audio')).toBeVisible();
    // The space is given back before the connection is cut. With both missing, the message might
    // be about the storage, and the test couldn't tell which case it had reached.
    await page.evaluate(`phone.storage.isFull = false; phone.connect('none')`);
    await download();
    await expect(page.getByText(/prüfe.* die Verbindung/i)).toBeVisible();
    await page.evaluate(`phone.connect('wifi')`);
    // Nothing stands in the way any more. That this attempt succeeds also shows that the three
    // failures before it left nothing behind that blocks a new download.
    await download();
    await expect(page.getByText('Audio offline verfügbar')).toBeVisible();
  });

  test(`${os}: the guide opens with today in the middle and the running programme at the top`, async ({
    phone,
    services,
    page,
  }) => {
    await startInTheAfternoon({ phone, services, page }, os);
    await phone.open('home/programm');
    const onAir = await settledBox(page.getByTestId('on-air'));
    const today = await settledBox(page.getByLabel(/^Heute, Tab/));
    // With a precision of -1, `toBeCloseTo` accepts a difference of less than 5, so the middle of
    // the tab may lie between 190 and 200. 195 is half of a width of 390.
    expect(today.x + today.width / 2).toBeCloseTo(195, -1);
    // The distance from the lower edge of the tab to the upper edge of the running programme.
    // Above 0, the tabs don't cover the programme; below 30, no earlier programme fits between
    // them.
    expect(onAir.y - today.y - today.height).toBeGreaterThan(0);
    expect(onAir.y - today.y - today.height).toBeLessThan(30);
  });

  test(`${os}: pages that the listener has left stay at rest`, async ({ phone, page }) => {
    const today = page.getByText('Heute', { exact: true });
    await phone.start(os);
    await phone.open('home/playlist');
    await phone.tap(today);
    // Sleep and wake are called in one go inside the page, so that no other step of the test comes
    // between them.
    await phone.ask(({ sleep, wake }) => [sleep(), wake()]);
    await phone.open('home/suche');
    await phone.tap(page.getByText('Oft gesucht'));
    await phone.open('home/playlist');
    await phone.tap(today);
    // A swipe of 310 points to the right, with a drift of 10 downwards, leads from today to the
    // day before. That day's list begins with the tracks played after 23:00.
    await page.mouse.move(40, 400);
    await page.mouse.down();
    await page.mouse.move(350, 410, { steps: 6 });
    await page.mouse.up();
    // Here two hidden pages once made each other draw without end, and the app no longer answered.
    await expect(page.getByText(/^23:\d\d$/).first()).toBeInViewport({ ratio: 1 });
    // These taps are part of the check: they can succeed only if the app still answers after the
    // swipe.
    await phone.tap(page.getByText('Gestern', { exact: true }));
    await phone.tap(page.getByText('Messenger', { exact: true }));
  });

  test(`${os}: the player is filled when a start without a connection gets one`, async ({
    phone,
    page,
  }) => {
    const player = page.getByTestId('mini-player');
    // The missing connection is part of the address, so that it is missing from the very first
    // request. Cutting it after the start would be too late, since the player might be filled by
    // then.
    await page.goto(`/?os=${os}&network=none`);
    await phone.tap(page.getByText('Einleitung beenden'));
    // The player must have been seen with nothing but the station's name. Without this line, the
    // last check could pass although the player had been filled from the beginning.
    await expect(player).toHaveText('ORBELA');
    await page.evaluate(`phone.connect('wifi')`);
    await expect(player).not.toHaveText('ORBELA');
  });

  test(`${os}: a slow press on a place's bin removes it, and a place can still be carried`, async ({
    phone,
    page,
  }) => {
    const rows = page.getByTestId('saved-city');
    // Holds the finger on an element until its row is lifted, then moves it down by `way` points
    // and lets go. A large way changes the order, while a small one on the bin still has to count
    // as a press.
    const carry = async (from: Locator, way: number): Promise<void> => {
      const { x, y, width, height } = await settledBox(from);
      await page.mouse.move(x + width / 2, y + height / 2);
      await page.mouse.down();
      // The row is lifted only after the finger has rested for a while. Moving before that would
      // be a scroll, so the test waits for the sign and not for a fixed time.
      await expect(page.getByTestId('lifted-row')).toBeVisible();
      // A slow phone may report a quick finger's whole way as one step.
      await page.mouse.move(x + width / 2, y + height / 2 + way);
      await page.mouse.up();
    };
    await phone.start(os);
    await phone.open('einstellungen/wetter');
    for (const name of ['Köln', 'Winterberg']) {
      await phone.tap(page.getByPlaceholder('Ort hinzufügen'));
      await page.keyboard.type(name);
      await phone.tap(page.getByText(name, { exact: true }));
      await expect(rows.filter({ hasText: name })).toBeVisible();
    }
    // 90 points are enough to bring Köln, which was added first, below Winterberg.
    await carry(rows.first(), 90);
    await expect(rows.first()).toHaveText(/Winterberg/);
    // The finger stays so long that the row is lifted, and slips by 3 points. The place has to be
    // removed nevertheless.
    await carry(page.getByLabel('Köln aus Liste entfernen'), 3);
    // A list of expected texts also fixes the number of rows, so exactly one place may be left.
    await expect(rows).toHaveText([/Winterberg/]);
  });

  test(`${os}: a story doesn't hide the app's notices, which are read out once`, async ({
    phone,
    page,
  }) => {
    await phone.start(os);
    await phone.open(`story/${story}`);
    await expect(page.getByTestId('story-slide')).toBeVisible();
    await page.evaluate(`phone.connect('none')`);
    // The tap shows that the notice can be reached above the story, and closes it as well.
    await phone.tap(page.getByText(/prüfe.* die Verbindung/i));
    const spoken = await phone.ask(({ log }) => log.announcements);
    // A notice that is drawn both in the story and in the app behind it would be announced twice.
    // One entry in the log rules that out.
    expect(spoken.filter((text) => /prüfe.* die Verbindung/i.test(text))).toHaveLength(1);

    // Nor does a story that lies below a page.
    await phone.open('einstellungen');
    await expect(page.getByText('Nur im WLAN', { exact: true })).toBeInViewport();
    // The phone was already without a connection. It has to get one and lose it again for a new
    // notice to appear.
    await page.evaluate(`phone.connect('wifi'); phone.connect('none')`);
    await phone.tap(page.getByText(/prüfe.* die Verbindung/i));
  });

  test(`${os}: a link leads from a story to the start of the next, and on to a page`, async ({
    phone,
    page,
  }) => {
    await phone.start(os);
    await phone.open(`story/${story}`);
    await expect(page.getByText('Der Wasserturm')).toBeVisible();
    // A press on the right side of the story goes on to its second slide. The next story can then
    // show whether it starts at its own first slide or keeps the position of the one before.
    await page.mouse.click(300, 250, { delay: 50 });
    await expect(page.getByTestId('story-slide')).toContainText('Die Markthalle');
    await phone.open(`story/${nextStory}`);
    await expect(page.getByTestId('story-slide')).toContainText('Mehl, Wasser, Geduld');
    await phone.open('nachricht');
    // The switch can be tapped only if the page has come to lie above the story.
    await phone.tap(page.getByLabel('Datenschutz nicht akzeptiert'));
  });

  test(`${os}: a double tap that closes a story or a video opens no menu below it`, async ({
    phone,
    page,
  }) => {
    await phone.start(os);
    await phone.open(`story/${story}`);
    // The second tap lands where the button was, which is now the header of the page below. It
    // must have no effect there.
    await phone.doubleTap(page.getByLabel('Story schließen'));
    // If the second tap had opened the menu, the button would now be covered. The tap thus serves
    // as the check, here and after the video.
    await phone.tap(page.getByTestId('burger-icon'));
    await phone.open(`home/video/${video}`);
    await phone.tap(page.getByLabel('Video abspielen'));
    await phone.doubleTap(page.getByLabel('Video schließen'));
    await phone.tap(page.getByTestId('burger-icon'));
  });

  test(`${os}: a double tap closes a notice or the list of streams, and presses nothing else`, async ({
    phone,
    page,
  }) => {
    await phone.start(os);
    // The notice comes over the first of them.
    const heading = page.getByText('Storys', { exact: true });
    // Brings the stories to the upper edge, where the notice will appear, so that there is
    // something the second tap could hit by mistake.
    await heading.evaluate((element) => element.scrollIntoView());
    await page.evaluate(`phone.connect('none')`);
    await phone.doubleTap(page.getByText(/prüfe.* die Verbindung/i));
    // A story opened by the second tap would cover the player, and this step would fail.
    await phone.tap(page.getByTestId('mini-player'));
    await phone.tap(page.getByTestId('stream-picker'));
    await phone.doubleTap(page.getByTestId('stream-select').getByText('Schließen'));
    await expect(page.getByTestId('stream-select')).toHaveCount(0);
  });

  test(`${os}: on a small phone with large text, a page's title leaves room for its buttons`, async ({
    phone,
    page,
  }) => {
    await page.setViewportSize({ width: 320, height: 640 });
    await phone.start(os);
    await phone.tap(page.getByTestId('burger-icon'));
    const size = page.getByLabel('Schriftgröße auf XL setzen');
    // In the middle of the screen, the entry is clear of whatever lies along the upper and lower
    // edges.
    await size.evaluate((element) => element.scrollIntoView({ block: 'center' }));
    await phone.tap(size);
    await phone.open('einstellungen/wetter');
    // Measures the words themselves. The element around them may be wider than its text, and then
    // two titles would seem to overlap although their letters don't.
    const getSides = async (text: string) => {
      const element = page.getByText(text, { exact: true }).filter({ visible: true });
      await settledBox(element);
      return element.evaluate((node) => {
        const range = document.createRange();
        range.selectNodeContents(node);
        // The properties of a `DOMRect` are getters and would be lost on the way out of the
        // browser. `toJSON` makes a plain object of them.
        return range.getBoundingClientRect().toJSON() as DOMRect;
      });
    };
    const title = await getSides('Orte Verwalten');
    expect(title.left).toBeGreaterThan((await getSides('Zurück')).right);
    // Pages that lie below may have a button of the same name. The last one in the document
    // belongs to the page on top.
    expect(title.right).toBeLessThan((await settledBox(page.getByLabel('schliessen').last())).x);
  });

  test(`${os}: a double tap on a tab opens no player that comes with the page`, async ({
    phone,
    page,
  }) => {
    await openAsListener(page, os);
    await phone.tap(page.getByLabel(/^Messenger, Tab/));
    // The messenger shows no small player. It comes with the search page, right where a second tap
    // may land.
    await expect(page.getByTestId('mini-player')).toHaveCount(0);
    await phone.doubleTap(page.getByLabel(/^Suche, Tab/));
    // Opening the player here works only if the double tap hasn't done so already.
    await phone.tap(page.getByTestId('mini-player'));
    await phone.tap(page.getByTestId('close-player'));
  });

  test(`${os}: the cards on screen are counted without being moved`, async ({
    phone,
    services,
  }) => {
    await phone.start(os);
    // Reads the vertical positions of the counted cards from everything that was sent to the
    // statistics so far. The requests are fetched again at each poll, since they arrive one after
    // the other.
    const countedRows = async () =>
      getRecords(await services.requests('/analytics')).map(
        ({ data }) => data.teaser_vertical_position,
      );
    // Further records and their order don't matter. The test never scrolls, so the first three
    // rows must be counted for being visible alone.
    await expect.poll(countedRows).toEqual(expect.arrayContaining(['1', '2', '3']));
  });
}

/** Opens a video over the radio. The functions press the radio's button, and read the video's state. */
const showVideo = async (phone: Phone, page: Page, os: System) => {
  const film = page.locator('video');
  // A video that was told to play but hasn't shown anything yet isn't paused either. The time
  // above 0 tells the two apart.
  const isShowing = () =>
    film.evaluate((element: HTMLVideoElement) => !element.paused && element.currentTime > 0);
  await phone.start(os);
  await phone.tap(page.getByTestId('tabbar-play-button'));
  await expect.poll(phone.isPlaying).toBe(true);
  await phone.open(`home/video/${video}`);
  await phone.tap(page.getByLabel('Video abspielen'));
  await expect.poll(isShowing).toBe(true);
  return { film, isShowing, press: () => phone.ask(({ players }) => players[0]!.fake.press()) };
};

test('ios: the headset pauses an open video instead of starting the radio behind it', async ({
  phone,
  page,
}) => {
  const { isShowing, press } = await showVideo(phone, page, 'ios');
  await press();
  await expect.poll(isShowing).toBe(false);
  // The second press has to reach the video again. The last line then makes sure that the radio
  // didn't start along with it.
  await press();
  await expect.poll(isShowing).toBe(true);
  expect(await phone.isPlaying()).toBe(false);
});

test('android: the radio’s notification starts the radio, not a paused video', async ({
  phone,
  page,
}) => {
  const { film, isShowing, press } = await showVideo(phone, page, 'android');
  // Pauses the element directly, so that the press that follows is the first use of the radio's
  // button.
  await film.evaluate((element: HTMLVideoElement) => element.pause());
  await press();
  await expect.poll(phone.isPlaying).toBe(true);
  expect(await isShowing()).toBe(false);
});

test('android: the keyboard leads through the contact form, and its last key closes it', async ({
  phone,
  page,
}) => {
  const field = (label: string) => page.locator(`input[aria-label="${label}"]`);
  await phone.start('android');
  await phone.open('home/kontakt');
  await phone.tap(field('BETREFF'));
  // Two presses lead from the subject to the name. The name is the last field, so the third press
  // closes the keyboard instead of moving on.
  await page.keyboard.press('Enter');
  await page.keyboard.press('Enter');
  await expect(field('NAME')).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(page.locator('.keyboard')).toHaveCount(0);
});

test('ios: the end of a long message stays above the keyboard', async ({ phone, page }) => {
  const message = page.locator('textarea[aria-label^="NACHRICHT"]');
  await phone.start('ios');
  await phone.open('home/kontakt');
  await phone.tap(message);
  // `insertText` puts in all 30 lines at once, without key events. Typing them would be slow and
  // would press Enter after each line.
  await page.keyboard.insertText('Spielt bitte mehr Jazz!\n'.repeat(30));
  const getLowerEdge = () => message.evaluate((field) => field.getBoundingClientRect().bottom);
  // The keyboard takes the lowest 300 points. The field must have shrunk or moved so that its
  // lower edge, where the writing goes on, stays above them.
  await expect.poll(getLowerEdge).toBeLessThan(page.viewportSize()!.height - 300);
});

test('android: the keyboard covers no field of the profile', async ({ phone, page }) => {
  await page.setViewportSize({ width: 390, height: 667 });
  await phone.start('android');
  await phone.open('profil');
  const field = page.locator('input[aria-label="Benutzername"]');
  await phone.tap(field);
  const getLowerEdge = () => field.evaluate((input) => input.getBoundingClientRect().bottom);
  // The keyboard is 300 points high.
  await expect.poll(getLowerEdge).toBeLessThan(370);
});

test('android: a screen reader’s keyboard covers no field of the profile above the page', async ({
  phone,
  page,
}) => {
  await phone.start('android');
  // The screen reader is on before the page opens, so the profile is laid out with it from the
  // start.
  await phone.ask(({ screenReader }) => screenReader(true));
  await phone.open('nachricht');
  await phone.tap(page.getByRole('switch'));
  await phone.tap(page.getByText('Weiter', { exact: true }));
  await phone.tap(page.locator('input[aria-label="Benutzername"]'));
  // Measures the whole list and not the field that is tapped. If the list ends where the keyboard
  // begins, each of its fields can be brought into view, so touching the keyboard is allowed.
  const getLowerEdge = () =>
    page.getByTestId('messenger-profile').evaluate((list) => list.getBoundingClientRect().bottom);
  await expect.poll(getLowerEdge).toBeLessThanOrEqual(page.viewportSize()!.height - 300);
});

test('android: a screen reader begins at the way out also after a page that was left while typing', async ({
  phone,
  page,
}) => {
  await phone.start('android');
  await phone.open('einstellungen/wetter');
  // The focus shows that the listener is typing at the moment when the link leads away.
  await expect(page.locator('input')).toBeFocused();
  await phone.open('home/meins');
  // The attribute `data-read` marks what the screen reader is reading. It should be the new page's
  // close button, not the field that was left.
  await expect(page.locator('[data-read]')).toHaveAttribute('aria-label', 'schliessen');
});

test('android: the last suggested place can be scrolled above the keyboard', async ({
  phone,
  page,
}) => {
  // Asks the service for its real answer and uses the first place as a pattern for 15. Each copy
  // gets its own id and name, from 1 and "Ort 1" to 15 and "Ort 15", so that the rows can be told
  // apart. The route has to stand before anything is typed.
  await page.route('**/search/suggestions**', async (route) => {
    const [place] = (await (await route.fetch()).json()) as object[];
    const places = Array.from({ length: 15 }, (_, id) => ({
      ...place,
      locationId: id + 1,
      name: `Ort ${id + 1}`,
    }));
    await route.fulfill({ json: places });
  });
  await phone.start('android');
  await phone.open('einstellungen/wetter');
  await phone.tap(page.locator('input'));
  await expect(page.locator('.keyboard')).toBeVisible();
  await page.keyboard.type('Essen');
  // Puts the pointer on the list, because the wheel scrolls what is below it. The 5000 points are
  // far more than 15 rows need, so the list stops at its end.
  await page.getByText('Ort 3', { exact: true }).hover();
  await page.mouse.wheel(0, 5000);
  const getLowerEdge = () =>
    page.getByText('Ort 15').evaluate((row) => row.getBoundingClientRect().bottom);
  await expect.poll(getLowerEdge).toBeLessThan(page.viewportSize()!.height - 300);
});

test('ios: on a small phone, the keyboard covers no answer about a place', async ({
  phone,
  page,
  services,
}) => {
  const keyboard = page.locator('.keyboard');
  await page.setViewportSize({ width: 375, height: 667 });
  // The two replies lead to two different answers: an empty one about the current position means
  // that there is no station nearby, while the error makes the search offer another attempt.
  await services.scenario({ match: { path: '/WetterRestWS15/place' }, reply: { body: {} } });
  await services.scenario({ match: { path: '/QRXWetterWebsite' }, reply: { status: 500 } });
  await phone.start('ios');
  await phone.open('einstellungen/wetter');
  await expect(keyboard).toBeVisible();
  await phone.tap(page.getByText('Aktuellen Standort hinzufügen'));
  await expect(page.getByText(/keine Messstation/)).toBeVisible();
  // This answer isn't about typed text, so the keyboard leaves and makes room for it. In the
  // second part the keyboard stays, and the answer has to fit above it.
  await expect(keyboard).toHaveCount(0);

  await phone.tap(page.locator('input'));
  await page.keyboard.type('Essen');
  const retry = page.getByText('Nochmal versuchen');
  const getLowerEdge = () => retry.evaluate((button) => button.getBoundingClientRect().bottom);
  // The screen is 667 points high and the keyboard 300, which leaves 367.
  await expect.poll(getLowerEdge).toBeLessThan(367);
});

test('android: a photo outlives the app that the system ends behind the camera', async ({
  phone,
  page,
}) => {
  await openAsListener(page, 'android');
  const openChat = () => phone.tap(page.getByText('Messenger', { exact: true }));
  await openChat();
  // With this setting the camera's result doesn't come back to the app that asked for it, as when
  // the system has ended that app in the meantime.
  await page.evaluate(`phone.picker.answer = 'lose'`);
  await phone.tap(page.getByLabel('Dateien anhängen'));
  await phone.tap(page.getByText('Foto aufnehmen'));
  // Counts the entries of the browser cache named "disk", in which the photo is kept across a
  // reload.
  const countFiles = () =>
    page.evaluate(async () => (await (await caches.open('disk')).keys()).length);
  // The reload must wait until the photo is stored, or it could cut the writing short and there
  // would be nothing to find.
  await expect.poll(countFiles).toBe(1);
  await page.reload();
  // After the restart, opening the chat is all that the listener does. The photo has to be offered
  // for sending again without being chosen a second time.
  await openChat();
  await phone.tap(page.getByText('Senden', { exact: true }));
  await expect(page.getByText(/^Rita, /)).toBeVisible();
});

test('android: the messenger’s mark goes when its answer is read far above the tabs', async ({
  phone,
  page,
  services,
}) => {
  // The answer is there before the app opens, so the mark is visible from the beginning.
  await answerListener(services, 'Gern!');
  await openAsListener(page, 'android');
  const mark = page.getByTestId('messenger-update');
  await expect(mark).toBeVisible();
  await phone.open('einstellungen');
  await phone.open('einstellungen/wetter');
  // Below two pages, the phone lets the tabs rest.
  await expect(mark).toBeHidden();
  await phone.open('nachricht');
  // Goes back from top to bottom: first the chat, then the weather settings. Each page has to be
  // seen before it is left, and gone before the next step back.
  for (const seen of [page.getByText('Gern!'), page.getByPlaceholder('Ort hinzufügen')]) {
    await expect(seen).toBeInViewport();
    await page.evaluate('phone.back()');
    await expect(seen).toHaveCount(0);
  }
  await page.evaluate('phone.back()');
  // Stricter than the check above. The tabs are back now, so the mark must not exist at all,
  // whereas before it was enough that it couldn't be seen.
  await expect(mark).toHaveCount(0);
});

test('ios: a link leads away from a photo that fills the screen, and the next page can be touched', async ({
  phone,
  page,
}) => {
  await openAsListener(page, 'ios');
  const openChat = () => phone.tap(page.getByText('Messenger', { exact: true }));
  // Follows a link while something fills the screen, and checks both that the page arrives and
  // that no window is left above it. It runs once over a photo that is still to be sent, and once
  // over a sent one that was opened.
  const follow = async (): Promise<void> => {
    await phone.open('home/suche');
    await expect(page.getByText('Oft gesucht')).toBeInViewport();
    // An invisible window would take every touch.
    await expect(page.locator('.modal:popover-open')).toHaveCount(0);
  };
  // Stops at the preview, where the photo is chosen but not yet sent.
  const choose = async (): Promise<void> => {
    await phone.tap(page.getByLabel('Dateien anhängen'));
    await phone.tap(page.getByText('Foto aus der Bibliothek auswählen'));
    await expect(page.getByText('Senden', { exact: true })).toBeVisible();
  };
  await openChat();
  await choose();
  await follow();
  await openChat();
  await choose();
  await phone.tap(page.getByText('Senden', { exact: true }));
  await phone.tap(page.getByLabel(/^Foto gesendet/));
  await expect(page.getByLabel('Foto schließen')).toBeVisible();
  await follow();
});

test('android: a high photo ends above the phone’s own buttons before it is sent', async ({
  phone,
  page,
}) => {
  await openAsListener(page, 'android');
  await phone.tap(page.getByText('Messenger', { exact: true }));
  await phone.tap(page.getByLabel('Dateien anhängen'));
  await phone.tap(page.getByText('Foto aus der Bibliothek auswählen'));
  await expect(page.getByText('Senden', { exact: true })).toBeVisible();
  // As narrow as the photo would be on a phone if it were a screenshot.
  await page.setViewportSize({ width: 390, height: 480 });
  const getLowerEdge = async () => {
    const photo = await page.locator('img[src^="data:image/jpeg"]').boundingBox();
    // Without a box, as before the photo is drawn, the result is null, and the poll goes on.
    return photo && photo.y + photo.height;
  };
  // The photo must end exactly 16 points above the lower edge, at 464.
  await expect.poll(getLowerEdge).toBe(480 - 16);
});

test('android: a photo taken for a form doesn’t interrupt it', async ({ phone, page }) => {
  await openAsListener(page, 'android');
  const card = page.getByLabel(/musikwunsch senden/i);
  await page.mouse.move(195, 400);
  // The card lies far down the page, and more cards may have to load first. Each round scrolls on
  // by 1000 points and looks briefly, until the card is visible.
  await expect(async () => {
    await page.mouse.wheel(0, 1000);
    await expect(card).toBeVisible({ timeout: 200 });
  }).toPass({ intervals: [100] });
  await card.evaluate((link) => link.scrollIntoView({ block: 'center' }));
  await phone.tap(card);
  await phone.tap(page.getByText('Mittags', { exact: true }));
  const question = page.getByText('Welches Lied soll es sein, und für wen?');
  await expect(question).toBeVisible();
  await phone.tap(page.getByLabel('Dateien anhängen'));
  await phone.tap(page.getByText('Foto aufnehmen'));
  // The answer and the photo.
  await expect(page.getByText(/^Rita, /)).toHaveCount(2);
  // The photo must not push the question out of view. The camera sends the app to the background
  // for a while, which the chat must not take for an interruption.
  await expect(question).toBeInViewport();
  await expect(page.getByText('Wir wurden unterbrochen')).toHaveCount(0);
});

test('android: a profile can be filled in after the tablet was turned', async ({ phone, page }) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await phone.start('android');
  await phone.open('profil');
  const field = page.locator('input[aria-label="Benutzername"]');
  await expect(field).toBeVisible();
  // Turned after the page was laid out and before the first tap, so that the keyboard meets sizes
  // that have just changed.
  await page.setViewportSize({ width: 800, height: 1280 });
  await phone.tap(field);
  // Here the page once changed between two heights without end, and the app no longer answered.
  await expect(page.locator('.keyboard')).toBeVisible();
  await page.keyboard.type('Ada');
  await expect(field).toHaveValue('Ada');
});

test('android: a keyboard as high as the page leaves the profile in order', async ({
  phone,
  page,
}) => {
  await phone.start('android');
  await phone.open('profil');
  const field = page.locator('input[aria-label="Benutzername"]');
  await expect(field).toBeVisible();
  await page.setViewportSize({ width: 800, height: 375 });
  // Sets the focus directly, because on the low screen the field may not be free for a tap.
  await field.focus();
  await expect(page.locator('.keyboard')).toBeVisible();
  // Here the page once grew without end.
  await page.keyboard.type('Ada');
  await page.keyboard.press('Enter');
  await expect(page.locator('.keyboard')).toHaveCount(0);
  await expect(field).toHaveValue('Ada');
  await expect(field).toBeInViewport();
});

test('android: a stream found by typing opens in the player, in place of the keyboard', async ({
  phone,
  page,
}) => {
  await phone.start('android');
  await phone.open('home/suche');
  await phone.tap(page.locator('input'));
  await page.keyboard.type('Waldfunk');
  // The place is measured first and then clicked as a raw point, so the press hits the screen
  // there even while the keyboard is open.
  const { x, y } = await settledBox(page.getByTestId('search-results').getByText('Waldfunk'));
  await page.mouse.click(x, y, { delay: 50 });
  await expect(page.locator('.keyboard')).toBeHidden();
  await expect(page.getByTestId('maxi-player-lines')).toBeInViewport();
});

test('ios: a turned tablet keeps the place among the findings', async ({ phone, page }) => {
  await page.setViewportSize({ width: 768, height: 1024 });
  await phone.start('ios');
  await phone.open('home/suche');
  const field = page.locator('input');
  await phone.tap(field);
  await page.keyboard.type('musik');
  const findings = page.getByTestId('search-results');
  const getOffset = () => findings.evaluate(({ scrollTop }) => scrollTop);
  // The pattern matches any test id, so this waits for the first finding, whatever it is.
  await settledBox(findings.getByTestId(/./).first());
  await page.mouse.move(300, 500);
  await page.mouse.wheel(0, 700);
  await expect.poll(getOffset).toBeGreaterThan(400);
  // Remembers where the field was. Its move upwards is the sign that the page has been laid out
  // for the new direction; before that, an unchanged offset would mean nothing.
  const { y } = await settledBox(field);
  await page.setViewportSize({ width: 1024, height: 768 });
  // On its side the page has less room above the field, and above the list.
  await expect.poll(async () => (await field.boundingBox())?.y).toBeLessThan(y);
  expect(await getOffset()).toBeGreaterThan(400);
});

test('ios: the open player fits a tablet that is turned', async ({ phone, page }) => {
  await page.setViewportSize({ width: 768, height: 1024 });
  await phone.start('ios');
  await phone.tap(page.getByTestId('mini-player'));
  await expect(page.getByTestId('stream-picker')).toBeInViewport();
  await page.setViewportSize({ width: 1024, height: 768 });
  // The button was in view before the turn, and has to be so again, as does the list that it
  // opens.
  await phone.tap(page.getByTestId('stream-picker'));
  await expect(page.getByTestId('stream-select')).toBeInViewport();
});

test('android: the open player fits a tablet’s split screen', async ({ phone, page }) => {
  await page.setViewportSize({ width: 800, height: 1280 });
  await phone.start('android');
  // Halves both sides after the start, so the player can't rely on the size that it first saw.
  await page.setViewportSize({ width: 400, height: 640 });
  await phone.tap(page.getByTestId('mini-player'));
  const skip = await settledBox(page.getByLabel('15 Sekunden vor spulen'));
  const live = await settledBox(page.getByLabel('LIVE', { exact: true }));
  // The right edge of the one button must lie to the left of the other, so they don't overlap in
  // the narrow player.
  expect(skip.x + skip.width).toBeLessThan(live.x);
  expect((await settledBox(page.getByTestId('stream-picker'))).y).toBeGreaterThan(0);
});

test('android: the player’s seek bar, picture and page each get the finger that means them', async ({
  phone,
  page,
}) => {
  await phone.start('android');
  await phone.open(`home/audio/${episode}`);
  await phone.tap(page.getByLabel('Abspielen'));
  await phone.tap(page.getByTestId('mini-player'));
  const seekBar = page.getByTestId('seekbar');
  // The width of the played part in points, read from the inner element of the bar. It grows with
  // the position, so it can be compared with the way of the finger.
  const readPlayed = () =>
    seekBar.evaluate((bar) => bar.querySelector(':scope > div > div')!.clientWidth);
  const bar = await settledBox(seekBar);
  const artwork = await settledBox(page.getByTestId('player-artwork'));
  // A finger seldom moves quite straight.
  await drag(page, [bar.x + 20, bar.y + 15], [bar.x + 270, bar.y - 15]);
  await expect.poll(readPlayed).toBeGreaterThan(200);
  // Although the finger rose by 30 points on its way, the page must not have scrolled at all.
  expect((await seekBar.boundingBox())!.y).toBe(bar.y);
  const middle = artwork.x + artwork.width / 2;
  // A finger that moves upwards scrolls the page, whether it starts on the picture or on the bar
  // itself. After each round the wheel brings the page back, so that both begin at the same place.
  for (const y of [artwork.y + 150, bar.y + 15]) {
    await drag(page, [middle, y], [middle, y - 130]);
    await expect.poll(async () => (await seekBar.boundingBox())!.y).toBeLessThan(bar.y);
    await page.mouse.wheel(0, -500);
    await expect.poll(async () => (await seekBar.boundingBox())!.y).toBe(bar.y);
  }
  // The middle of the line is before the place that the finger has chosen.
  expect(await readPlayed()).toBeGreaterThan(200);
  // A pull of 300 points down from the picture closes the player.
  await drag(page, [middle, artwork.y + 20], [middle, artwork.y + 320]);
  await expect(seekBar).not.toBeInViewport();
});

test('android: the traffic’s filters scroll, and the page stays', async ({ phone, page }) => {
  await phone.start('android');
  await phone.open('verkehr');
  const filters = page.getByTestId('traffic-filters');
  const { x, y } = await settledBox(filters);
  // The finger goes 100 points to the left. More than 50 of them must reach the row of filters,
  // and its own place must stay the same, as it wouldn't if the page moved along.
  await drag(page, [x + 300, y + 20], [x + 200, y + 20]);
  await expect.poll(() => filters.evaluate(({ scrollLeft }) => scrollLeft)).toBeGreaterThan(50);
  expect((await settledBox(filters)).x).toBe(x);
});

test('android: a finger that slips in its tap opens the card all the same', async ({
  phone,
  page,
}) => {
  await phone.start('android');
  await phone.open('home/alle-sendungen');
  const title = page
    .getByTestId('podcast-list')
    .getByText(shelf.main.document.title ?? '', { exact: true });
  // The page may still be on its way in at the first tap.
  await expect(async () => {
    const { x, y } = await settledBox(title);
    // Slips 3 points to the right and 6 down, which must still be a tap and not a scroll.
    await drag(page, [x + 20, y + 10], [x + 23, y + 16]);
    await expect(page.getByText('Abonnieren', { exact: true })).toBeVisible({ timeout: 3000 });
  }).toPass();
});

test('android: a long text is folded from the first frame', async ({ phone, page }) => {
  await phone.start('android');
  // Not awaited on purpose: the search has to run in the page before the text appears, or its
  // first frame would be missed. It looks once per frame and returns the height of the element
  // before the button.
  const firstHeight = page.evaluate(async () => {
    for (;;) {
      const button = document.querySelector('[aria-label="Mehr anzeigen"]');
      if (button) return button.previousElementSibling?.clientHeight;
      // `requestAnimationFrame` itself serves as the executor, so the promise resolves in the next
      // frame.
      await new Promise(requestAnimationFrame);
    }
  });
  await phone.open(`home/audio/${shelf.main.episodes[0]?.uuid}`);
  // 80 points is the folded height. A larger number would mean that the whole text was shown for a
  // moment first.
  expect(await firstHeight).toBe(80);
});

test('android: a description of one long paragraph can be unfolded', async ({
  phone,
  page,
  services,
}) => {
  const { uuid = '' } = shelf.main.document;
  // A single paragraph of 41 sentences, so the text can't be folded by leaving out paragraphs.
  const teaserText = [`${'Ein langer Absatz. '.repeat(40)}Und Schluss.`];
  await services.scenario({ documents: { [uuid]: { teaserText } } });
  await phone.start('android');
  await phone.open(`home/sendung/${uuid}`);
  const toggle = page.getByLabel(/^(Mehr|Weniger) anzeigen$/);
  await toggle.evaluate((button) => button.scrollIntoView({ block: 'center' }));
  // The element right before the button, which cuts the text off while it is folded.
  const block = toggle.locator('xpath=preceding-sibling::*[1]');
  const text = page.getByText('Und Schluss.');
  // The text keeps its full height even when it is cut off. The block is as high as the text only
  // after unfolding.
  const isWhole = async () =>
    (await block.boundingBox())!.height >= (await text.boundingBox())!.height;
  expect(await isWhole()).toBe(false);
  await phone.tap(toggle);
  await expect.poll(isWhole).toBe(true);
});

test('android: a screen reader begins with a programme’s name, and after a filter with its messages', async ({
  phone,
  page,
}) => {
  const { uuid = '', title = '' } = shelf.main.document;
  const isRead = page.locator('[data-read]');
  await phone.start('android');
  await phone.ask(({ screenReader }) => screenReader(true));
  await phone.open(`home/sendung/${uuid}`);
  await expect(isRead).toHaveText(title);
  await phone.open('verkehr');
  // The second one, because the first stands for all messages. Which it is depends on the hour.
  await phone.tap(page.getByTestId('traffic-filters').getByText('(').nth(1));
  await expect(isRead).toHaveAttribute('data-testid', 'traffic-streets');
});

test('android: a wide video leaves room for the phone’s own buttons', async ({ phone, page }) => {
  await phone.start('android');
  await phone.open(`home/video/${video}`);
  await phone.tap(page.getByLabel('Video abspielen'));
  await expect(page.getByLabel('Video schließen')).toBeVisible();
  await page.setViewportSize({ width: 844, height: 390 });
  const getWidth = async () => (await page.locator('video').boundingBox())?.width;
  // On its side the phone is 844 points wide, of which 48 are left free, so the video gets 796.
  await expect.poll(getWidth).toBe(844 - 48);
});

test('android: a screen reader finds only the video while one is open', async ({ phone, page }) => {
  // Finds the header's button only inside something that is hidden from screen readers. A match
  // therefore means that the page below is covered for them as well.
  const coveredPage = page.locator('[aria-hidden] [data-testid="burger-icon"]');
  const start = page.getByLabel('Video abspielen');
  await phone.start('android');
  await phone.ask(({ screenReader }) => screenReader(true));
  await phone.open(`home/video/${video}`);
  await phone.tap(start);
  await expect(coveredPage).not.toHaveCount(0);
  await phone.tap(page.getByLabel('Video schließen'));
  await expect(coveredPage).toHaveCount(0);
});

test('android: deleting the profile also deletes what is still being typed', async ({
  phone,
  page,
}) => {
  // The screen is so high that the button for deleting can be reached while the keyboard is open
  // and the name is still being typed.
  await page.setViewportSize({ width: 390, height: 1500 });
  await phone.start('android');
  await phone.open('home/meins/profil');
  const field = page.locator('input[aria-label="Benutzername"]');
  await phone.tap(field);
  await page.keyboard.type('Ada');
  await phone.tap(page.getByText('Profil löschen'));
  await phone.tap(page.getByText('Löschen', { exact: true }));
  await expect(page.getByText('Profil wurde gelöscht')).toBeVisible();
  // An input that still held its text could store the name again after the profile was deleted.
  await expect(field).toHaveValue('');
});

test('ios: a list keeps its place while it is read, and its top is below the header', async ({
  phone,
  services,
  page,
}) => {
  await startInTheAfternoon({ phone, services, page }, 'ios');
  // Scrolls and checks again until the offset is above 200. `getOffset` is declared below, which
  // works because this function isn't called before then.
  const scroll = (list: Locator): Promise<void> =>
    // A list that still loads may be too short.
    expect(async () => {
      await page.mouse.move(195, 500);
      await page.mouse.wheel(0, 400);
      await expect.poll(() => getOffset(list), { timeout: 3000 }).toBeGreaterThan(200);
    }).toPass();
  const getOffset = (list: Locator) => list.evaluate(({ scrollTop }) => scrollTop);

  const rows = page.getByTestId('discover-list');
  await settledBox(rows.getByTestId(/./).first());
  // The lists of other tabs must not catch the tap.
  await phone.open('home/playlist');
  await phone.tap(page.getByText('Entdecken', { exact: true }));
  await scroll(rows);
  // Only the list in view should go back to its top.
  await phone.ask(({ tapStatusBar }) => tapStatusBar());
  await expect.poll(() => getOffset(rows)).toBe(0);

  const programmes = page.getByTestId('podcast-list');
  // Returns the upper edge of the first row. Both visits must give the same number, otherwise the
  // list would begin behind the header, or too far below it, on one of them.
  const openProgrammes = async (): Promise<number> => {
    await phone.open('home/meins/alle-sendungen');
    return (await settledBox(programmes.getByTestId(/./).first())).y;
  };
  const top = await openProgrammes();
  await phone.tap(page.getByText('Zurück'));
  await expect(programmes).toHaveCount(0);
  expect(await openProgrammes()).toBe(top);
  await scroll(programmes);
  const offset = await getOffset(programmes);
  // The list is loaded again when the listener returns.
  await phone.ask(({ sleep }) => sleep());
  // Two minutes in the background make the list load again on return. The two seconds after waking
  // let that happen before the offset is compared, which must be exactly the same.
  await page.clock.fastForward('02:00');
  await phone.ask(({ wake }) => wake());
  await page.clock.runFor(2000);
  expect(await getOffset(programmes)).toBe(offset);
  // A wide video turns the app.
  await page.setViewportSize({ width: 844, height: 390 });
  await page.evaluate(`phone.connect('none')`);
  await page.clock.runFor(2000);
  // The rows have other places in the wide layout, so the exact offset can't be expected. It must
  // merely not have jumped back to the top.
  expect(await getOffset(programmes)).toBeGreaterThan(0);

  await page.setViewportSize({ width: 390, height: 844 });
  await page.evaluate(`phone.connect('wifi')`);
  // The word also occurs elsewhere, and its last occurrence is the tab. The first tap opens the
  // page, and the second, on the tab that is already open, scrolls it to the top.
  const tab = page.getByText('Playlist', { exact: true }).last();
  await phone.tap(tab);
  const tracks = page.getByTestId('played-tracks');
  await settledBox(tracks.getByTestId(/./).first());
  await scroll(tracks);
  await phone.tap(tab);
  await expect.poll(() => getOffset(tracks)).toBe(0);
});

test('ios: the header leaves with the finger, except behind the clock, and returns on the way back', async ({
  phone,
  page,
}) => {
  const CLOCK_HEIGHT = 24;
  const menu = page.getByTestId('burger-icon');
  // Tells whether the list is what a finger would touch in the middle of the screen at this
  // height. If the list doesn't exist the result is undefined, which satisfies neither of the
  // checks.
  const isPageAt = (height: number) =>
    page.evaluate((y) => {
      const list = document.querySelector('[data-testid="discover-list"]');
      return list?.contains(document.elementFromPoint(innerWidth / 2, y));
    }, height);
  await phone.start('ios');
  await settledBox(page.getByTestId('discover-list').getByTestId(/./).first());
  await drag(page, [195, 600], [195, 200]);
  // At 28 points, just below the clock, the list has taken the header's place. At 20, behind the
  // clock, something must still cover it.
  await expect.poll(() => isPageAt(CLOCK_HEIGHT + 4)).toBe(true);
  expect(await isPageAt(CLOCK_HEIGHT - 4)).toBe(false);
  await drag(page, [195, 300], [195, 500]);
  await expect(menu).toBeInViewport({ ratio: 1 });
});

test('ios: VoiceOver finds only what lies on top, and its gestures close nothing else', async ({
  phone,
  page,
}) => {
  const player = page.getByTestId('maxi-player');
  const streams = page.getByTestId('stream-select');
  const escape = () => phone.ask(({ gesture }) => gesture('Escape'));
  await phone.start('ios');
  await phone.ask(({ screenReader }) => screenReader(true));
  await phone.tap(page.getByTestId('mini-player'));
  await phone.tap(page.getByTestId('stream-picker'));
  await expect(streams).toBeVisible();
  // The list of streams lies above the player. The first gesture may close just the list, and the
  // second then closes the player.
  await escape();
  await expect(streams).toHaveCount(0);
  await expect(player).toBeVisible();
  await expect(page.locator('[aria-hidden] [data-testid="burger-icon"]')).toHaveCount(1);
  await expect(player.getByLabel(/^Element 1 von 3 - Titel/)).toHaveAttribute('data-accessible');
  await escape();
  await expect(player).toHaveCount(0);

  // The full stop after the count belongs to the pattern: a slide's label reads "Element 2 von 5.
  // ", while the player's goes on with a dash.
  const getSlide = (number: number) =>
    page.getByLabel(new RegExp(`^Element ${number} von \\d+\\. `));
  await phone.open(`story/${story}`);
  await expect(getSlide(1)).toBeVisible();
  await phone.ask(({ gesture }) => gesture('Tap'));
  await expect(getSlide(2)).toBeVisible();
  await escape();
  await expect(getSlide(2)).toHaveCount(0);

  for (const [path, text] of [
    ['home/meins/favoriten/sendungen', 'Alle Sendungen anzeigen'],
    ['einstellungen', 'Nur im WLAN'],
    ['verkehr', 'Meine Strecke'],
    ['profil', 'Benutzername'],
  ] as const) {
    await phone.open(path);
    const part = page.getByText(text, { exact: true });
    // The gesture waits until the page has arrived, since it should close that page and not the
    // one before it.
    await settledBox(part);
    await escape();
    await expect(part).toHaveCount(0);
  }

  await phone.open('privacyPolicy');
  const headline = page.getByLabel('Was diese App speichert');
  await expect(headline).toHaveAttribute('role', 'header');
});

test('ios: a story and a web page give way to the chat’s questions', async ({
  phone,
  services,
  page,
}) => {
  const { galleryBody } = catalogueOf(services).find(nextStory!)!;
  // The last slide runs from the last paragraph of the type "media" to the end. If there were
  // none, the index would be -1 and the slice would hold just the final paragraph.
  const lastSlide = galleryBody!.slice(
    galleryBody!.findLastIndex(({ paragraphType }) => paragraphType === 'media'),
  );
  // Makes a story in which every slide carries a link to the given form. "musikwunsch", for
  // example, leads to "app-formular-musikwunsch-100". The paragraph with the link is copied and
  // not changed, so the catalogue and the other story keep theirs.
  const leadTo = (form: string) => {
    const appLinkUrl = `rerove://messenger?id=app-formular-${form}-100`;
    const link = lastSlide.at(-1)!;
    const paragraphAttributes = { ...link.paragraphAttributes, appLinkUrl };
    const slide = [...lastSlide.slice(0, -1), { ...link, paragraphAttributes }];
    // A short story would end by itself, and uncover what has waited below it.
    return { galleryBody: Array.from({ length: 10 }, () => slide).flat() };
  };
  await services.scenario({
    documents: { [story!]: leadTo('musikwunsch'), [nextStory!]: leadTo('studiogast') },
  });
  // The parameter is optional because the ids may be undefined by their type. The link is clicked
  // as a raw point, slightly inside its text.
  const openForm = async (from?: string): Promise<void> => {
    await phone.open(`story/${from}`);
    const { x, y } = await settledBox(page.getByTestId('story-slide').getByText('Mehr im Netz'));
    await page.mouse.click(x + 10, y + 10, { delay: 50 });
  };
  await openAsListener(page, 'ios');
  await expect(page.getByText('Live aus aller Welt')).toBeVisible();
  await openForm(story);
  await phone.tap(page.getByText('Mittags', { exact: true }));
  await expect(page.getByText('Gleich haben wir es.')).toBeVisible();

  // The web page is still leaving when the chat asks whether to go on.
  await phone.tap(page.getByText('Entdecken', { exact: true }));
  await page.evaluate(`phone.openLink('https://www.wetter.example')`);
  await expect(page.getByText('https://www.wetter.example')).toBeVisible();
  // The message calls the listener back to the chat while the web page is still on the screen. The
  // chat's question can be answered only once that page is out of the way.
  await page.evaluate(`phone.push({ kategorie: 'ugcchat' }, true)`);
  await phone.tap(page.getByText('Fortsetzen', { exact: true }));

  // The first form isn't finished yet, so a link to another one makes the chat ask which of them
  // should go on. The story must not cover that question.
  await openForm(nextStory);
  await phone.tap(page.getByText('Stattdessen neuen Dialog starten'));
});

test('ios: a new episode opens its page, but ends no video, story, web page or recording', async ({
  phone,
  page,
}) => {
  // Announces a new episode of the programme and gives the app time to react. Without that time,
  // the checks that nothing was closed could pass before the message had any effect.
  const notify = async (): Promise<void> => {
    const { uuid } = shelf.main.document;
    await page.evaluate(`phone.push({ kategorie: '${uuid}' })`);
    await passTurns(page);
  };
  await openAsListener(page, 'ios');
  await expect(page.getByText('Live aus aller Welt')).toBeVisible();
  await phone.open(`home/video/${video}`);
  await phone.tap(page.getByLabel('Video abspielen'));
  await expect(page.locator('video')).toBeVisible();
  await notify();
  // The video can be closed only if it is still open, so this tap is the check. The story and the
  // web page below are checked in the same way.
  await phone.tap(page.getByLabel('Video schließen'));

  await phone.open(`story/${story}`);
  await expect(page.getByTestId('story-slide')).toBeVisible();
  await notify();
  await phone.tap(page.getByLabel('Story schließen'));

  const webPage = 'https://www.gewinnspiel.example';
  await page.evaluate(`phone.openLink('${webPage}')`);
  await expect(page.getByText(webPage)).toBeVisible();
  await notify();
  await phone.tap(page.getByText(webPage));

  await phone.tap(page.getByText('Messenger', { exact: true }));
  const { x, y } = await settledBox(page.getByLabel(/^Mikrofon/));
  await page.mouse.move(x + 10, y + 10);
  await page.mouse.down();
  await expect(page.getByText(/^Aufnahme läuft 00:01/)).toBeVisible();
  await notify();
  // The counter has gone on from one second to two while the button is held, so the message didn't
  // end the recording.
  await expect(page.getByText(/^Aufnahme läuft 00:02/)).toBeVisible();
  await page.mouse.up();

  await phone.tap(page.getByText('Entdecken', { exact: true }));
  // The counterpart to the cases above: with nothing in the way, the same message does open the
  // programme's page.
  await notify();
  await expect(page.getByTestId('programme-list')).toBeVisible();
});

test('ios: an answer of the station closes no sheet behind the camera', async ({ phone, page }) => {
  await openAsListener(page, 'ios');
  await phone.tap(page.getByText('Messenger', { exact: true }));
  await page.evaluate(`phone.picker.answer = 'lose'`);
  await phone.tap(page.getByLabel('Dateien anhängen'));
  await phone.tap(page.getByText('Foto aufnehmen'));
  // The message must arrive after the camera has been asked for a photo, and the number of
  // requests shows when that is so.
  await expect.poll(() => page.evaluate('phone.picker.options.length')).toBe(1);
  await page.evaluate(`phone.push({ kategorie: 'ugcchat' })`);
  await expect(page.getByText('Foto aufnehmen')).toHaveCount(0);
});

test('ios: an answer of the station reaches the chat above a page, which still leads back there', async ({
  phone,
  services,
  page,
}) => {
  await openAsListener(page, 'ios');
  await expect(page.getByText('Live aus aller Welt')).toBeVisible();
  await phone.open('nachricht');
  const close = page.getByLabel('schliessen');
  await expect(close).toBeVisible();
  // The answer is given while the chat is already open above the start page. It must appear there,
  // without a second chat being opened in the tabs.
  await answerListener(services, 'Gern!');
  await page.evaluate(`phone.push({ kategorie: 'ugcchat' })`);
  await expect(page.getByText('Gern!')).toBeVisible();
  await phone.tap(close);
  // Tapping the start page's text shows that the way back led there and not to the messenger's
  // tab.
  await phone.tap(page.getByText('Live aus aller Welt'));
});

test('ios: a story above the introduction goes on', async ({ phone, page }) => {
  // The link is part of the start. The introduction hasn't been ended, so the story comes to lie
  // above it.
  await page.goto(`/?os=ios&link=rerove://story/${story}`);
  await expect(page.getByTestId('story-slide')).toContainText('Der Wasserturm');
  // Nothing is tapped between the two checks: the second slide has to come by itself.
  await expect(page.getByTestId('story-slide')).toContainText('Die Markthalle');
  await phone.tap(page.getByLabel('Story schließen'));
  await phone.tap(page.getByText('Einleitung beenden'));
});

test('ios: crash reports contain no queries, which can hold the device’s token, and name their build', async ({
  phone,
  services,
}) => {
  await services.scenario({
    match: { path: '/radioapi/orbela/streams' },
    reply: { status: 500 },
  });
  await phone.start('ios');
  // The reports are searched as one text, so a forbidden word is found wherever it stands in them.
  const getReports = () => phone.ask(({ log }) => JSON.stringify(log.reports));
  // Waits until the failed request has been reported. With an empty log, the two checks for
  // missing words would pass without meaning anything.
  await expect.poll(getReports).toContain('/radioapi/orbela/streams');
  // The library calls every build "production" unless it is told.
  expect(await getReports()).not.toContain('production');
  expect(await getReports()).not.toContain('http.query');
});

test('android: what was heard while the phone slept is stored, in case the system ends the app', async ({
  phone,
  page,
}) => {
  await page.clock.install();
  await phone.start('android');
  await phone.tap(page.getByText('Suche', { exact: true }));
  await showCards(page);
  await phone.tap(page.getByLabel('Abspielen'));
  await expect.poll(phone.isPlaying).toBe(true);
  await phone.ask(({ sleep }) => sleep());
  await page.clock.runFor(60_000);
  // Reads the position from the storage and not from the running player, because only what is
  // stored outlives the app.
  const readPosition = () =>
    page.evaluate(() => {
      const { playerHistory } = JSON.parse(localStorage.getItem('async:root') ?? '{}');
      return playerHistory.items[0]?.position;
    });
  // After 60 seconds of listening, the stored position may lag behind by less than 20.
  await expect.poll(readPosition).toBeGreaterThan(40);
});

test('android: swiped away while it plays, the app still heeds the connection', async ({
  phone,
  page,
}) => {
  // Turns the setting on before the app's own code runs. The script runs at every load of the
  // page, and `??=` keeps what has been stored by then.
  await page.addInitScript(() => {
    const appSettings = { DISABLEWIFIPLAYBACK: { active: true } };
    localStorage['async:root'] ??= JSON.stringify({ appSettings });
  });
  await phone.start('android');
  await phone.tap(page.getByTestId('tabbar-play-button'));
  await expect.poll(phone.isPlaying).toBe(true);
  await page.evaluate(`phone.leave()`);
  await passTurns(page);
  // In one step the sleeping phone loses its connection and the stream breaks off, as on the way
  // out of a Wi-Fi's reach.
  await page.evaluate(`phone.sleep(); phone.connect('none'); phone.players[0].fake.breakOff()`);
  await expect.poll(phone.isPlaying).toBe(false);
  await page.evaluate(`phone.connect('wifi')`);
  await expect.poll(phone.isPlaying).toBe(true);
  // The setting "Nur im WLAN" is on.
  await page.evaluate(`phone.connect('cellular')`);
  await expect.poll(phone.isPlaying).toBe(false);
});

test('android: opened again after it was swiped away, the app still follows what is on air', async ({
  phone,
  page,
  services,
}) => {
  await page.clock.install();
  await phone.start('android');
  await phone.tap(page.getByTestId('tabbar-play-button'));
  await expect.poll(phone.isPlaying).toBe(true);
  await page.evaluate(`phone.leave()`);
  await passTurns(page);
  await page.evaluate(`phone.enter()`);
  const player = page.getByTestId('mini-player');
  await expect(player).toBeInViewport();
  const title = 'Neues Lied';
  // The new title has to come from both sources: the radio text announces a change, and the track
  // holds the title that the player shows.
  await services.scenario({
    match: { path: '/radioapi/orbela/radiotext' },
    reply: { headers: { 'content-type': 'text/plain', takeid: 'now' }, body: title },
  });
  await services.scenario({ match: { path: '/radioapi/track' }, reply: { body: { title } } });
  await untilUpdated(page, (soon) => expect(player).toContainText(title, soon));
});

test('android: who opens the app after a tunnel isn’t told of a connection that is back', async ({
  phone,
  page,
}) => {
  const connect = (network: string) => page.evaluate(`phone.connect('${network}')`);
  const notice = page.getByText('Bitte prüfe die Verbindung');
  await page.clock.install();
  await phone.start('android');
  await phone.ask(({ sleep }) => sleep());
  await connect('none');
  await page.clock.fastForward('02:00');
  // The connection was lost and found again while the phone slept. On waking, the app must go by
  // the present state and not by the loss that it missed.
  await connect('cellular');
  await phone.ask(({ wake }) => wake());
  await passTurns(page);
  // Not repeated, because each notice leaves after some seconds.
  expect(await notice.count()).toBe(0);

  // The counterpart: the connection is still missing on waking, so the notice has to come. It also
  // proves that the locator finds the notice at all.
  await phone.ask(({ sleep }) => sleep());
  await connect('none');
  await phone.ask(({ wake }) => wake());
  await expect(notice).toBeVisible();
});

test('android: titles stand in the middle, and a small phone shows the names of the tabs whole', async ({
  phone,
  page,
}) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await phone.start('android');
  await phone.open('home/programm');
  const title = page.locator('[role=header]').getByText('Programm', { exact: true });
  await expect
    .poll(async () => {
      const { x, width } = await settledBox(title);
      // The exact middle may fall between two points, so it is rounded before it is compared with
      // half of 390.
      return Math.round(x + width / 2);
    })
    .toBe(195);

  const name = page.getByTestId('tab-bar').getByText('Messenger', { exact: true });
  // The same page is narrowed twice, so the names must fit again after each change. An inline text
  // has one rectangle per line, so a count of 1 means that it wasn't broken.
  for (const width of [320, 280]) {
    await page.setViewportSize({ width, height: 640 });
    // What doesn't fit would go to a second line, which nobody sees.
    await expect.poll(() => name.evaluate((text) => text.getClientRects().length)).toBe(1);
  }
});

test('android: on a phone on its side, the picture of a programme stays a square', async ({
  phone,
  page,
}) => {
  await page.setViewportSize({ width: 844, height: 390 });
  await phone.start('android');
  await phone.open(`home/sendung/${shelf.main.document.uuid}`);
  const picture = page.getByTestId('programme-list').locator('[data-view=ExpoImage]').first();
  const { width, height } = await settledBox(picture);
  // Both sides are compared together, so a failure shows the whole shape and not just the first
  // wrong number.
  expect([width, height]).toEqual([70, 70]);
});
