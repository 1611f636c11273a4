/*
 * Starts the app under good and bad conditions and checks what the listener gets: the frame with
 * its tabs, the rows of the first page, an error screen or a player with the right audio. Faults
 * come from three places: routes in the browser, scenarios in the test services, and scripts that
 * change the browser before the app runs. They are set up before the page is loaded or reloaded.
 * The later tests are about races, in which an answer from the start arrives after the listener
 * has already pressed something; they wait for that late answer and then look at the player once
 * more.
 */
import { type Locator, type Page } from '@playwright/test';
import { episode } from './catalogue';
import {
  expect,
  hold,
  holdCode,
  openApp,
  passTurns,
  readConfiguration,
  type Services,
  test,
  untilStored,
} from './fixtures';
import { getPlayer, inApp } from './inApp';

const CONFIGURATION = '/Konfigurationsdateien';
const PROBE = '/ContentDeliveryServicev2/getVersion';

const tabs = (page: Page) => page.getByTestId('tab-bar').getByRole('button', { name: /, Tab,/ });
/**
 * Narrowed to the first match, so its count is 0 or 1 however often the title occurs on the page.
 */
const firstRow = (page: Page) => page.getByText('Beats ohne Grenzen').first();
const errorScreen = (page: Page) => page.getByText('Ein Fehler ist aufgetreten.');
const dialogs = (page: Page) => page.getByRole('alertdialog');
const snackbar = (page: Page) => page.getByTestId('snackbar');

const introduction = (page: Page) => page.getByText('Einleitung beenden');
/**
 * The click waits for the introduction to appear, so this also waits for the start to get that
 * far.
 */
const enter = (page: Page) => introduction(page).click();

test('services down, nothing stored: the frame opens; services up: content comes by itself', async ({
  page,
}) => {
  // The route reads this for each request, so changing it brings the services back without
  // touching the route.
  let isDown = true;
  await page.route('**/*', (route) => {
    const { pathname } = new URL(route.request().url());
    // The app's own files still arrive, so it can start at all: "/_expo/x.js" passes,
    // "/radioapi/x" is aborted.
    const isApp = pathname === '/' || /^\/(_expo|assets|favicon)/.test(pathname);
    return isDown && !isApp ? route.abort() : route.continue();
  });
  await page.goto('/');
  await enter(page);
  await expect(tabs(page)).toContainText(['Entdecken', 'Suche', 'Playlist', 'Messenger']);
  // The list above would also be satisfied if there were further tabs, so the number is checked
  // separately.
  await expect(tabs(page)).toHaveCount(4);
  await expect(dialogs(page)).toHaveCount(0);
  await expect(errorScreen(page)).toHaveCount(0);
  await expect(firstRow(page)).toHaveCount(0);
  // Neither a reload nor a press follows: the app has to ask again by itself.
  isDown = false;
  await expect(firstRow(page)).toBeVisible();
  const playButton = page.getByTestId('tabbar-play-button');
  await playButton.click();
  await expect(playButton).toHaveAccessibleName('Livestream stoppen');
});

test('code and icons that don’t arrive at first are fetched again', async ({ page }) => {
  for (const file of [/\/js\/web\/index-/, /iconfont/]) {
    // Only the first request for each file fails; the next attempt goes through.
    await page.route(file, (route) => route.abort(), { times: 1 });
  }
  await page.goto('/');
  await enter(page);
  await expect(firstRow(page)).toBeVisible();
  // A missing icon font doesn't keep the row from being visible, so the font's own state is
  // checked.
  await page.waitForFunction(() =>
    Array.from(document.fonts).some(
      ({ family, status }) => family.includes('iconfont') && status === 'loaded',
    ),
  );
});

/** What Safari knows since 2022 or later; some old tablets and phones get no newer browser. */
const removeNewFunctions = (): void => {
  // The function is sent to the page as text, so it can't use anything declared outside itself. In
  // each entry, the owner comes first and the names to remove follow.
  const functions: [object, ...string[]][] = [
    [Object, 'hasOwn', 'groupBy'],
    [String.prototype, 'at'],
    [Array.prototype, 'at', 'findLast', 'findLastIndex', 'toSorted', 'toReversed', 'with'],
    [Set.prototype, 'union', 'intersection', 'difference'],
    [Promise, 'withResolvers'],
    [AbortSignal, 'any', 'timeout'],
    [AbortSignal.prototype, 'throwIfAborted'],
    [Element.prototype, 'checkVisibility'],
    [globalThis, 'structuredClone'],
  ];
  for (const [owner, ...names] of functions) {
    // Reflect.deleteProperty doesn't throw for a name that the browser lacks, so the list may be
    // longer than what this browser knows.
    for (const name of names) Reflect.deleteProperty(owner, name);
  }
};

test('the app also runs in older browsers, and tells where even its code can’t be read', async ({
  page,
  browser,
  services,
}) => {
  await page.addInitScript(removeNewFunctions);
  await page.goto('/');
  await enter(page);
  await expect(firstRow(page)).toBeVisible();
  // This page has a context of its own, so the script has to be added again.
  const oldest = await browser.newPage();
  await oldest.addInitScript(removeNewFunctions);
  // The answer isn't valid JavaScript, so none of the app's code runs and the message must come
  // from the page itself.
  await oldest.route(/\/js\/web\/index-/, (route) => route.fulfill({ body: 'unknown syntax' }));
  await oldest.goto(services.url);
  await expect(oldest.getByText('Dieser Browser ist zu alt')).toBeVisible();
  await oldest.close();
});

test('without JavaScript the page says what it needs', async ({ browser, services }) => {
  const page = await browser.newPage({ javaScriptEnabled: false });
  await page.goto(services.url);
  // Playwright doesn't search such elements for text.
  const hint = page.locator('noscript');
  await expect(hint).toBeVisible();
  expect(await hint.innerText()).toBe('Bitte JavaScript einschalten.');
  // This station's background is black.
  await expect(hint).toHaveCSS('color', 'rgb(255, 255, 255)');
  await page.close();
});

test('what the first page shows is fetched beside the app’s code, and only once', async ({
  page,
}) => {
  const asked: string[] = [];
  page.on('request', (request) => {
    const { pathname } = new URL(request.url());
    if (/getDocument|hfapps-config|\/streams$/.test(pathname)) asked.push(pathname);
  });
  const release = await holdCode(page);
  await page.goto('/', { waitUntil: 'commit' });
  const rows = () => asked.filter((pathname) => pathname.includes('getDocumentsBySection'));
  await expect.poll(() => rows().length).toBeGreaterThan(0);
  await passTurns(page);
  // A copy, because the list goes on growing once the code is released.
  const early = [...asked];
  release();
  await expect(firstRow(page)).toBeVisible();
  // Beside the rows there are three other requests: with 4 rows, 7 in all. The rows are counted
  // after the release, so one that is fetched late breaks the sum as well.
  expect(early).toHaveLength(rows().length + 3);
  // The released code has added nothing, so it uses the answers to the early requests.
  expect(asked).toEqual(early);
});

test('where the code is here before the content, nothing is fetched twice either', async ({
  page,
  services,
}) => {
  const match = { path: '/ContentDeliveryServicev2/getDocumentByUuid/' };
  // Holds the first document back for three seconds, which lets the code arrive ahead of the
  // content.
  await services.scenario({ match, reply: { delayMs: 3000 }, times: 1 });
  const rows: string[] = [];
  page.on('request', (request) => {
    if (request.url().includes('getDocumentsBySection')) rows.push(request.url());
  });
  await page.goto('/');
  await expect(firstRow(page)).toBeVisible();
  expect(rows.length).toBeGreaterThan(0);
  // A set drops repetitions and keeps the order: [a, b, a] would become [a, b] and differ from the
  // list.
  expect(rows).toEqual([...new Set(rows)]);
});

test('the code that plays the radio comes before that of the other pages', async ({ page }) => {
  const code: string[] = [];
  page.on('request', (request) => {
    // The pattern has no groups, so a match yields one entry, the matched text; other addresses
    // yield none.
    code.push(...(/hlsMedia|__common/.exec(request.url()) ?? []));
  });
  await openApp(page);
  await expect.poll(() => code).toEqual(['hlsMedia', '__common']);
});

test('whoever presses play without a connection is told so from the first moment on', async ({
  page,
}) => {
  // The message has to appear although this part of the code doesn't arrive.
  await page.route(/__common/, (route) => route.abort());
  await openApp(page);
  await inApp(page, ({ device }) => device.connection('none'));
  await page.getByTestId('tabbar-play-button').click();
  await expect(snackbar(page)).toContainText('prüfe die Verbindung');
});

/**
 * Three ways for a service to fail: an error status, no answer at all, and a page of HTML where
 * data are expected. The loop below recognises the second by its identity, so the table has to use
 * this very object.
 */
const broken = { status: 500 };
const silent = { hang: true };
const rubbish = { body: '<html>Wartung</html>', headers: { 'content-type': 'text/html' } };

/**
 * Turns a time-out into false instead of an error. The two seconds are real time and pass even
 * while the page's clock is simulated.
 */
const isShown = (element: Locator): Promise<boolean> =>
  element.waitFor({ timeout: 2000 }).then(
    () => true,
    () => false,
  );

/** The services' answer to one step of the start, and whether the listener then sees rows. */
const outcomes: [step: string, path: string, reply: object, hasRows: boolean][] = [
  ['configuration broken', CONFIGURATION, broken, true],
  ['configuration silent', CONFIGURATION, silent, true],
  ['configuration rubbish', CONFIGURATION, rubbish, true],
  ['configuration empty', CONFIGURATION, { body: { endpointConfiguration: {} } }, true],
  ['streams broken', '/radioapi', broken, true],
  ['streams silent', '/radioapi', silent, true],
  ['streams rubbish', '/radioapi', rubbish, true],
  ['first page broken', '/ContentDeliveryServicev2', broken, false],
  ['first page silent', '/ContentDeliveryServicev2', silent, false],
  ['first page rubbish', '/ContentDeliveryServicev2', rubbish, false],
];

// Makes a test of each row. Without rows on the first page, the app still has to show its four
// tabs, with neither a dialog nor an error.
for (const [step, path, reply, hasRows] of outcomes) {
  test(`${step}: the app opens with what it has`, async ({ page, services }) => {
    await services.scenario({ match: { path }, reply });
    await page.clock.install();
    await page.goto('/');
    if (reply === silent) {
      // Skips one time-out at a time, so that other requests can finish in between.
      while (!(await isShown(introduction(page)))) await page.clock.fastForward(10_000);
    }
    await enter(page);
    await expect(tabs(page)).toHaveCount(4);
    await expect(firstRow(page)).toHaveCount(hasRows ? 1 : 0);
    await expect(dialogs(page)).toHaveCount(0);
    await expect(errorScreen(page)).toHaveCount(0);
  });
}

test('what hasn’t changed since the last start isn’t loaded again', async ({ page, services }) => {
  const paths = ['/radioapi/orbela/guide/main', '/ContentDeliveryServicev2/getDocumentsBySection'];
  await openApp(page);
  // Both paths must have been requested before the count, or a late request of the first start
  // would pass for one of the second.
  for (const path of paths) await expect.poll(() => services.requests(path)).not.toHaveLength(0);
  const before = await Promise.all(paths.map((path) => services.requests(path)));
  await page.reload();
  for (const [index, path] of paths.entries()) {
    // Cuts off the requests from before the reload: with 3 earlier and 5 now, the last 2 remain.
    const isNew = async () => (await services.requests(path)).slice(before[index]?.length);
    await expect.poll(isNew).not.toHaveLength(0);
    for (const { headers } of await isNew()) {
      // This header names the version that the app already has, so a service can answer that
      // nothing has changed instead of sending it all again.
      expect(headers['if-none-match']).toBeTruthy();
      // Services at another address would be asked first whether they allow it, each time.
      expect(headers['content-type']).toBeUndefined();
    }
  }
});

test('without a player the app can’t start and says why', async ({ page }) => {
  await page.addInitScript(() => {
    // Setting this property now throws, which makes the player fail while the app starts. The
    // stack of 200 lines makes the error history long enough to push other things around.
    Object.defineProperty(HTMLMediaElement.prototype, 'loop', {
      set: () => {
        const error = new Error('Kein Ton');
        error.stack = 'at sound\n'.repeat(200);
        throw error;
      },
    });
  });
  await page.goto('/');
  await expect(errorScreen(page)).toBeVisible();
  await page.getByRole('button', { name: 'Mehr' }).click();
  await expect(page.getByText(/^Fehler beim App start: \n?Kein Ton/)).toBeVisible();
  await expect(page.getByRole('button', { name: 'Nochmal versuchen' })).toHaveCount(0);
  await expect(page.getByTestId('splash')).toBeHidden();
  // The buttons stay where they are when the long text appears below them.
  const place = await errorScreen(page).boundingBox();
  await page.getByRole('button', { name: 'Fehlerverlauf einblenden' }).click();
  await expect(page.getByText(/at sound/)).toBeVisible();
  expect(await errorScreen(page).boundingBox()).toEqual(place);
});

test('a document without tracking settings ends the start, but not the next one without a connection', async ({
  page,
  services,
}) => {
  const { endpointConfiguration } = readConfiguration(services);
  // JSON has no undefined, so the document arrives without this entry while everything else stays
  // as it was.
  const body = {
    endpointConfiguration: { ...endpointConfiguration, trackingConfiguration: undefined },
  };
  await services.scenario({ match: { path: CONFIGURATION }, reply: { body } });
  await page.goto('/');
  await expect(errorScreen(page)).toBeVisible();
  await page.getByRole('button', { name: 'Mehr' }).click();
  await expect(page.getByText(/^Fehler beim App start: \n?.*trackingConfiguration/)).toBeVisible();
  await expect(page.getByRole('button', { name: 'Nochmal versuchen' })).toHaveCount(0);

  // Now the configuration can't be fetched at all. If the incomplete document had been kept for
  // later, this start would fail on it too.
  await page.route(`**${CONFIGURATION}**`, (route) => route.abort());
  await page.reload();
  await enter(page);
  await expect(tabs(page)).toHaveCount(4);
});

test('a lost connection is told once, each time that it is lost', async ({ page, services }) => {
  const answer = (reply: object) => services.scenario({ match: { path: PROBE }, reply });
  let probes = 0;
  // Counts the connection checks that are still open: a request adds 1, its response takes 1 away.
  page.on('request', (request) => (probes += Number(request.url().includes(PROBE))));
  page.on('response', (response) => (probes -= Number(response.url().includes(PROBE))));
  // Moves the simulated clock, then waits in real time for the answer to a check, and finally lets
  // the page deal with it. Without the wait, the clock could run ahead of the answers.
  const passTime = async (seconds: number) => {
    await page.clock.runFor(seconds * 1000);
    // The response to the connection check doesn't depend on the page's simulated clock.
    await expect.poll(() => probes).toBeLessThanOrEqual(0);
    await passTurns(page);
  };
  await page.clock.install();
  await page.goto('/');
  await enter(page);
  // Stands for a network that redirects requests to its login page. This has to count as a lost
  // connection just like the 503.
  const loginPage = { status: 302, headers: { location: '/' } };
  for (const loss of [{ status: 503 }, loginPage]) {
    await answer(loss);
    // The next connection check follows within a minute; its message stays for three seconds.
    await expect(async () => {
      // Steps of two seconds can't jump over a message that stays for three.
      await passTime(2);
      await expect(snackbar(page)).toContainText('prüfe die Verbindung', { timeout: 100 });
    }).toPass({ intervals: [0] });
    // Four seconds outlast the message. In the twelve after that the connection is still lost, and
    // the message may not come back.
    await passTime(4);
    await expect(snackbar(page)).toHaveCount(0);
    await passTime(12);
    await expect(snackbar(page)).toHaveCount(0);
    await answer({ status: 200 });
    // Gives the app time to notice the connection, so that the next round is a new loss and is
    // told again.
    await passTime(4);
  }
});

test('in a network that refuses to answer HEAD requests, the radio plays', async ({
  page,
  services,
}) => {
  await services.scenario({ match: { method: 'HEAD', path: '/' }, reply: { status: 405 } });
  // Registered before the app opens, because the check may be answered during the start.
  const probe = page.waitForResponse((response) => response.url().endsWith(PROBE));
  await openApp(page);
  await probe;
  // The answer has to reach the app before play is pressed, or the press would come too early to
  // be affected by it.
  await passTurns(page);
  await page.getByTestId('tabbar-play-button').click();
  await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: true });
});

test('a document that changed holds from the next start on', async ({ page, services }) => {
  await page.goto('/');
  await enter(page);
  await expect(tabs(page)).toHaveCount(4);
  const document = readConfiguration(services);
  const [first] = document.tabConfiguration_v2.tabs;
  // Keeps all fields of the first tab except its label, so the new document stays valid and is
  // easy to recognise.
  const tabConfiguration_v2 = { tabs: [{ ...first, label: 'Neu' }] };
  await services.scenario({
    match: { path: CONFIGURATION },
    reply: { body: { ...document, tabConfiguration_v2 } },
  });
  await page.reload();
  await expect(tabs(page)).toContainText(['Neu']);
});

/** Starts an audio, and then leaves the app. */
const hearAudio = async (page: Page): Promise<void> => {
  await page.goto('/');
  await enter(page);
  // The id is passed as an argument, since the function runs in the page, where this module's
  // variables don't exist.
  await inApp(
    page,
    async ({ engine }, id) => {
      await engine.playDocument(id);
      await engine.waitForPlaying(id);
      await engine.pause();
    },
    episode,
  );
  // A reload that comes before the id is stored would find no last audio.
  await untilStored(page, episode);
};

test('a last audio that is gone makes room for the live stream', async ({ page, services }) => {
  await hearAudio(page);
  const path = '/ContentDeliveryServicev2/getDocumentBy';
  await services.scenario({ match: { path }, reply: { status: 404 } });
  await page.reload();
  await expect.poll(async () => (await getPlayer(page)).id).toMatch(/^live-/);
});

// The audio needs two answers, its document and its address. Each of them is delayed once, because
// the listener can press play during either.
for (const [name, path] of [
  ['document', '/ContentDeliveryServicev2/getDocumentBy'],
  ['address', '/media/meta'],
] as const) {
  test(`a last audio whose ${name} comes late leaves the play button to the listener`, async ({
    page,
    services,
  }) => {
    await hearAudio(page);
    await services.scenario({ match: { path }, reply: { delayMs: 6000 } });
    // Both waits are registered before the reload, as a request or response that came earlier
    // would be missed.
    const asked = page.waitForRequest((request) => request.url().includes(path));
    const answered = page.waitForResponse((response) => response.url().includes(path));
    await page.reload();
    await expect(tabs(page)).toHaveCount(4);
    // Ensures that the request for the last audio is under way when play is pressed. Otherwise
    // there would be no late answer to get in the way.
    await asked;
    await page.getByTestId('tabbar-play-button').click();
    const playing = { id: expect.stringMatching(/^live-/) as unknown, isPlaying: true };
    await expect.poll(() => getPlayer(page)).toMatchObject(playing);
    await (await answered).finished();
    await passTurns(page);
    // Read once, after the late answer has arrived and the page has had time to act on it. The
    // poll above was satisfied earlier and can't tell whether that answer replaced the live
    // stream.
    expect(await getPlayer(page)).toMatchObject({ ...playing, isStarting: false });
  });
}

/** Starts the app again while the audio heard last is slow to come. */
const restartSlowly = async (page: Page, services: Services): Promise<void> => {
  await hearAudio(page);
  const path = '/ContentDeliveryServicev2/getDocumentBy';
  await services.scenario({ match: { path }, reply: { delayMs: 4000 } });
  await page.reload();
  await expect(tabs(page)).toHaveCount(4);
};

test('a tap on the last audio plays it, even while the start still fetches it', async ({
  page,
  services,
}) => {
  await restartSlowly(page, services);
  // The delayed request for the same audio is still open here, so the start and the tap want the
  // same id at once.
  await inApp(page, ({ engine }, id) => engine.playDocument(id), episode);
  await expect.poll(() => getPlayer(page)).toMatchObject({ id: episode, isPlaying: true });
});

test('what is tapped shows that it loads, also when the start has fetched the last audio', async ({
  page,
}) => {
  await hearAudio(page);
  const lastAudio = new RegExp(`getDocumentBy.*${episode}`);
  // Has to be in place before the reload, which is when the app asks for the last audio.
  const release = await hold(page, lastAudio);
  await page.reload();
  await expect(tabs(page)).toHaveCount(4);
  const answer = await hold(page, /radioapi\/orbela\/meta/);
  await page.getByTestId('tabbar-play-button').click();
  await expect.poll(() => getPlayer(page)).toMatchObject({ isStarting: true });
  const fetched = page.waitForResponse(lastAudio);
  // Lets the older answer in while the stream that was tapped is still held back. The state
  // checked below could be ended too early by exactly this answer.
  release();
  await (await fetched).finished();
  await passTurns(page);
  expect(await getPlayer(page)).toMatchObject({ isStarting: true });
  // Lets the held request finish, so that it doesn't stay open.
  answer();
});

test('the last audio stays in the player if a film begins while the start still fetches it', async ({
  page,
  services,
}) => {
  await restartSlowly(page, services);
  // So the film silences the player.
  await inApp(page, ({ engine }) => engine.stop());
  // The stop came before the audio did. It may keep the audio from playing, but not from being
  // shown.
  await expect.poll(() => getPlayer(page)).toMatchObject({ id: episode, isPlaying: false });
});

test('a first live stream that comes late does not cover what the listener has started', async ({
  page,
  services,
}) => {
  const path = '/radioapi/orbela/meta';
  // Only the first answer is slow; later requests for this path are served at once.
  await services.scenario({ match: { path }, reply: { delayMs: 4000 }, times: 1 });
  const answered = page.waitForResponse((response) => response.url().includes(path));
  await page.goto('/');
  await expect(tabs(page)).toHaveCount(4);
  await inApp(
    page,
    async ({ engine }, id) => {
      await engine.playDocument(id);
      await engine.waitForPlaying(id);
    },
    episode,
  );
  // The stream's answer comes after the audio has begun. Looking at the player before that would
  // miss the moment at which it could be replaced.
  await (await answered).finished();
  await passTurns(page);
  expect(await getPlayer(page)).toMatchObject({ id: episode, isPlaying: true });
});

test('having heard something to its end, the listener is asked for a review once', async ({
  page,
  services,
}) => {
  const inAppReviewConfiguration = { active: true, askForReviewCount: 3 };
  await services.scenario({
    match: { path: CONFIGURATION },
    reply: { body: { ...readConfiguration(services), inAppReviewConfiguration } },
  });
  await page.goto('/');
  await enter(page);
  const hearEnd = () =>
    inApp(
      page,
      async ({ engine }, id) => {
        await engine.playDocument(id);
        await engine.waitForPlaying(id);
        // Jumps to one second before the end, 59 in an audio of 60 seconds, so that the end is
        // reached by playing and not by the jump itself.
        await engine.seekToTime(engine.getState().duration - 1);
      },
      episode,
    );
  await hearEnd();
  await expect(dialogs(page)).toContainText('App bewerten');
  await dialogs(page).getByRole('button', { name: 'Schließen' }).click();
  await hearEnd();
  // Waits until the second hearing has ended too. The missing dialog would otherwise prove
  // nothing, as it couldn't be due yet.
  await expect.poll(async () => (await getPlayer(page)).isPlaying).toBe(false);
  await passTurns(page);
  await expect(dialogs(page)).toHaveCount(0);
});
