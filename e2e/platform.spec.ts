/*
 * Browser tests for dialogs, in-app pages, drops, file storage, transfers, audio playback and
 * casting, run with Playwright against the app in a real page. Most tests load the page, wait
 * until it has put its platform object on the global scope, and then call that object from
 * callbacks that run inside the browser. What such a callback returns comes back to the test
 * process, where it is compared with the expected values. Faults are arranged beforehand: by
 * scenarios for the test server, by routed requests, or by patched browser functions, which must
 * be in place before the code that meets them runs.
 */
import type { Locator, Page } from '@playwright/test';
import type { SimulatedDevice } from '../src/platform/device/index.web';
import type { platform as bridge } from '../src/testing/platformBridge';
import { expect, openApp, test } from './fixtures';
import { inApp } from './inApp';

/**
 * Both names exist only in the browser, so they can be used only inside callbacks handed to the
 * page. Those callbacks are sent over as source text and can't see variables of the test; values
 * such as an address or a timeout must be passed as the extra argument.
 */
declare const platform: typeof bridge;
declare const device: SimulatedDevice;

/**
 * What a test leaves on the page's global scope between two evaluate calls. A player can't travel
 * to the test process, so later calls pick up the same one from there.
 */
type Globals = { live: ReturnType<typeof platform.createPlayer>; states: string[] };

const open = async (page: Page): Promise<void> => {
  await page.goto('/');
  // The load event alone doesn't promise that the app's scripts have published the object, and a
  // test that called it too early would fail at random.
  await page.waitForFunction(() => 'platform' in globalThis);
};

const focusedText = (page: Page): Promise<string | null | undefined> =>
  page.evaluate(() => document.activeElement?.textContent);

/** A minute of silence: 8,000 samples a second of one byte each. */
const makeSound = (): Buffer => {
  const rate = 8000;
  // In eight-bit samples 128 is the middle of the range, hence silence; zeros would be the lowest
  // level. 8,000 × 60 gives 480,000 bytes.
  const samples = Buffer.alloc(rate * 60, 128);
  // The dots only reserve room in the 44-byte header. The numbers are written over them at fixed
  // offsets, so a change in this text's length would shift all of them.
  const header = Buffer.from('RIFF....WAVEfmt ....................data....');
  // This size leaves out the first eight bytes: 44 − 8 = 36, plus 480,000 samples makes 480,036.
  header.writeUInt32LE(36 + samples.length, 4);
  header.writeUInt32LE(16, 16);
  header.writeUInt16LE(1, 20);
  header.writeUInt16LE(1, 22);
  header.writeUInt32LE(rate, 24);
  // Bytes per second. It equals the sample rate only because there is one channel with one byte
  // per sample.
  header.writeUInt32LE(rate, 28);
  header.writeUInt16LE(1, 32);
  header.writeUInt16LE(8, 34);
  header.writeUInt32LE(samples.length, 40);
  return Buffer.concat([header, samples]);
};

const SOUND = '/sound.wav';

const serveSound = async (page: Page): Promise<void> => {
  const sound = makeSound();
  await page.route(`**${SOUND}`, (route) => {
    const { range = '' } = route.request().headers();
    // Only the start of a range is honoured, and the answer runs to the end of the sound. For
    // "bytes=240044-" the body begins at 240,044 and the header says "bytes 240044-480043/480044".
    // Without a range the start is 0 and the status 200. Seeking in the audio relies on these
    // partial answers.
    const start = Number(/bytes=(\d+)-/.exec(range)?.[1] ?? 0);
    return route.fulfill({
      status: range ? 206 : 200,
      contentType: 'audio/wav',
      headers: {
        'accept-ranges': 'bytes',
        'content-range': `bytes ${start}-${sound.length - 1}/${sound.length}`,
      },
      body: sound.subarray(start),
    });
  });
};

test('an alert holds the focus and closes only by its buttons; the app behind gets no keys', async ({
  page,
}) => {
  await open(page);
  // Not awaited here, because the promise settles only when one of the buttons is pressed further
  // down.
  const answer = page.evaluate(
    () =>
      new Promise((resolve) =>
        platform.dialogs.alert('Löschen?', 'Die Folge geht verloren.', [
          { text: 'Abbrechen', style: 'cancel', onPress: () => resolve('kept') },
          { text: 'Löschen', style: 'destructive', onPress: () => resolve('deleted') },
        ]),
      ),
  );
  const alert = page.getByRole('alertdialog', { name: 'Löschen?' });
  await expect(alert).toContainText('Die Folge geht verloren.');
  expect(await focusedText(page)).toBe('Abbrechen');
  // With two buttons, the second Tab has to come round to the first one again. If the focus could
  // leave the alert, it would land on something in the app behind.
  for (const expected of ['Löschen', 'Abbrechen']) {
    await page.keyboard.press('Tab');
    expect(await focusedText(page)).toBe(expected);
  }
  // One press isn't enough as proof, since a dialog may withstand the first and yield to a later
  // one. Had any of them closed the alert, the click below would find no button.
  for (let presses = 0; presses < 3; presses += 1) await page.keyboard.press('Escape');
  await expect(alert).toBeVisible();
  await alert.getByRole('button', { name: 'Löschen' }).click();
  expect(await answer).toBe('deleted');
  await expect(alert).toHaveCount(0);
});

test('in large text, an alert can be read and answered on a phone that lies on its side', async ({
  page,
}) => {
  await page.setViewportSize({ width: 568, height: 232 });
  await openApp(page);
  await inApp(page, ({ engine }) => engine.setTextFactor(2));
  await inApp(page, ({ platform: { dialogs } }) =>
    dialogs.alert('Empfangen von Mitteilungen ist deaktiviert', 'Bitte erlaube sie im System.', [
      { text: 'Einstellungen' },
      { text: 'Ok' },
    ]),
  );
  const answer = page.getByRole('button', { name: 'Ok' });
  // The click first scrolls the message into view and succeeds only if nothing covers it, which
  // shows that it can be reached.
  await page.getByText('Bitte erlaube sie im System.').click();
  // This check doesn't scroll by itself, so the button must still be visible, at least nine tenths
  // of it, while the message is being read.
  await expect(answer).toBeInViewport({ ratio: 0.9 });
});

test('questions always get an answer', async ({ page }) => {
  await open(page);
  const ask = () =>
    page.evaluate(() =>
      platform.dialogs.confirm({ title: 'Sicher?', okText: 'Ja', cancelText: 'Nein' }),
    );
  // The promise is kept pending so that the key press can answer it. Leaving with Escape counts as
  // a no, not as silence.
  const left = ask();
  await expect(page.getByRole('alertdialog').getByRole('button')).toHaveText(['Ja', 'Nein']);
  await page.keyboard.press('Escape');
  expect(await left).toBe(false);

  const typed = page.evaluate(() => platform.dialogs.prompt({ title: 'Passwort', masked: true }));
  await expect(page.getByLabel('Passwort').locator('input')).toHaveAttribute('type', 'password');
  // Nothing is clicked before typing, so this also requires that the prompt has put the focus into
  // its field.
  await page.keyboard.type('geheim');
  await page.keyboard.press('Enter');
  expect(await typed).toBe('geheim');
});

test('an in-app page settles when it is closed, and opens no scripts', async ({ page }) => {
  await open(page);
  // It stays pending while the page is open; closing it gives the result. The address is made
  // absolute with the origin of the app.
  const closed = page.evaluate(() =>
    platform.links.openInApp(`${location.origin}/ContentDeliveryServicev2/getVersion`),
  );
  await page.getByRole('button', { name: 'Schließen', exact: true }).click();
  expect(await closed).toEqual({ type: 'cancel' });
  // The error is caught inside the page, so that its bare message is compared and not the text
  // Playwright wraps around it.
  const refusal = await page.evaluate(() =>
    platform.links.openInApp('javascript:alert(1)').catch((error: Error) => error.message),
  );
  expect(refusal).toBe('Not the address of a page');
});

test('a dropped file or address doesn’t take the place of the app; a field takes texts', async ({
  page,
}) => {
  await openApp(page, '/home/suche');
  const field = page.getByRole('textbox');
  await expect(field).toBeVisible();
  // Dispatching returns false when a handler has prevented the default action, so the negation
  // means "the app refused the drop". Without cancelable this would be false in all cases, and
  // without bubbles a handler further up in the document would never hear of it.
  const isRefused = (target: Locator, type: string): Promise<boolean> =>
    target.evaluate((element, kind) => {
      const dataTransfer = new DataTransfer();
      if (kind === 'file') dataTransfer.items.add(new File(['Hallo'], 'hallo.txt'));
      else dataTransfer.setData(kind, 'https://www.funkhaus.example/');
      // The event is made by script, so the browser itself doesn't open the dropped thing; only
      // the app's reaction is measured.
      const drop = { bubbles: true, cancelable: true, dataTransfer };
      return !element.dispatchEvent(new DragEvent('drop', drop));
    }, type);
  expect(await isRefused(page.getByTestId('tab-bar'), 'text/uri-list')).toBe(true);
  expect(await isRefused(field, 'file')).toBe(true);
  expect(await isRefused(field, 'text/plain')).toBe(false);
});

test('a stored file plays by its name, seeks, and is gone after its removal', async ({ page }) => {
  await open(page);
  await serveSound(page);
  const result = await page.evaluate(async (address) => {
    const { files, createPlayer } = platform;
    const path = `${files.documentsPath}sound.wav`;
    await files.copy(address, path);
    const player = createPlayer();
    await player.add({ url: path });
    await player.play();
    // Paused before the seek, so that the position stands still and rounds to exactly 30 however
    // slow the machine is.
    player.pause();
    await player.seekTo(30);
    const { position, duration } = player.getProgress();
    player.reset();
    await files.remove(path);
    // Adding the missing file must not reject, as nothing catches that here; the failure is
    // expected from playing it.
    await player.add({ url: path });
    const failure = await player.play().catch((error: Error) => error.message);
    return { position: Math.round(position), duration, exists: await files.exists(path), failure };
  }, SOUND);
  expect(result).toEqual({
    position: 30,
    duration: 60,
    exists: false,
    failure: 'There is no such file',
  });
});

test('a file is kept, with its type, where the browser stores no blobs', async ({ page }) => {
  // Registered before the page is opened, because init scripts apply only to documents loaded
  // afterwards.
  await page.addInitScript(() => {
    const { put } = IDBObjectStore.prototype;
    // A plain function, not an arrow, because it needs the object store as its "this".
    IDBObjectStore.prototype.put = function (value: unknown, key) {
      const request = put.call(this, value, key);
      // As in Safari's private windows.
      if (value instanceof Blob) this.transaction.abort();
      return request;
    };
  });
  await open(page);
  const kept = await page.evaluate(async () => {
    const { files } = platform;
    const path = `${files.documentsPath}text.txt`;
    await files.copy('data:text/plain,Hallo', path);
    const file = await fetch(await files.resolve(path));
    return [await file.text(), await files.stat(path), file.headers.get('content-type')];
  });
  // "Hallo" is five bytes. The content type shows that the type survived although the file
  // couldn't be kept as a Blob.
  expect(kept).toEqual(['Hallo', { path: expect.any(String), size: 5 }, 'text/plain']);
});

test('a file store that the browser closes while it is read leaves nobody waiting', async ({
  page,
}) => {
  await open(page);
  const answer = await page.evaluate(() => {
    const { get } = IDBObjectStore.prototype;
    IDBObjectStore.prototype.get = function (key) {
      const { transaction } = this;
      // As in Chromium, the request fails, but its transaction doesn't say that it has ended.
      transaction.addEventListener('abort', (event) => event.stopImmediatePropagation());
      // Aborting in a later task lets the request be made and returned first, so the caller has
      // its handlers on it when it fails.
      setTimeout(() => transaction.abort());
      // The patch removes itself at the first read, so later reads use the browser's own function
      // again.
      IDBObjectStore.prototype.get = get;
      return get.call(this, key);
    };
    const { files } = platform;
    return files.exists(`${files.documentsPath}text.txt`).catch(() => 'failed');
  });
  expect(answer).toBe('failed');
});

test('a file that can’t be stored leads to the browser’s own error', async ({ page }) => {
  // This refuses the second file of the same name. Safari refuses files for a full storage so.
  await page.addInitScript(() => {
    // Unlike put, add refuses a key that exists already, with a ConstraintError. The first copy
    // therefore succeeds and the second fails, and the error's name has to reach the caller
    // unchanged.
    IDBObjectStore.prototype.put = IDBObjectStore.prototype.add;
  });
  await open(page);
  const failure = await page.evaluate(async () => {
    const store = () => platform.files.copy('data:text/plain,Hallo', 'file:///documents/text.txt');
    await store();
    return store().catch((error: Error) => error.name);
  });
  expect(failure).toBe('ConstraintError');
});

test('an upload tells its progress and every answer, and fails when none comes', async ({
  page,
  services,
}) => {
  await open(page);
  // Gives either the server's answer or, if the upload rejects, the message of the error. A 413 is
  // expected as an answer, so a refusal by the server doesn't count as a failed upload.
  const upload = (timeout?: number) =>
    page.evaluate(async (limit) => {
      const { files } = platform;
      const path = `${files.temporaryPath}gruß.txt`;
      await files.copy('data:text/plain,Hallo', path);
      const seen: number[] = [];
      const answer = await files
        .upload({
          url: '/analytics/upload',
          path,
          field: 'image',
          fields: { text: 'Grüße' },
          timeout: limit,
          onProgress: (written, total) => seen.push(written / total),
        })
        .catch((error: Error) => error.message);
      // Only the last share is checked, because how many progress events come depends on the
      // browser.
      return { answer, isComplete: seen.at(-1) === 1 };
    }, timeout);
  const match = { path: '/analytics/upload' };
  await services.scenario({ match, reply: { status: 413, body: 'too large' }, times: 1 });
  expect(await upload()).toEqual({ answer: { status: 413, body: 'too large' }, isComplete: true });
  const [request] = await services.requests(match.path);
  expect(request?.headers['content-type']).toMatch(/^multipart\/form-data; boundary=/);
  // The class [^] also matches line breaks, so the pattern spans the parts of the body. It wants
  // the text field ahead of the file, and the umlauts intact.
  expect(request?.body).toMatch(
    /name="text"\s+Grüße[^]*name="image"; filename="gruß.txt"[^]*Hallo/,
  );
  // The scenario before this one was good for a single request, so the second upload meets a
  // server that never replies and must give up after 200 ms by itself.
  await services.scenario({ match, reply: { hang: true } });
  expect((await upload(200)).answer).toBe('The upload took too long');
});

test('a live stream counts in its time-shift window, an endless one has no length', async ({
  page,
}) => {
  await open(page);
  const result = await page.evaluate(async () => {
    const player = platform.createPlayer();
    const start = async (file: string) => {
      await player.add({ url: `/live/orbela/main/${file}`, isEndless: true });
      await player.play();
      return player.getProgress();
    };
    const live = await start('index.m3u8');
    await player.seekTo(3600);
    // The live window moves together with the audio, so the position stays the same.
    await new Promise((resolve) => setTimeout(resolve, 2500));
    const back = player.getProgress();
    const endless = await start('stream.mp3');
    player.reset();
    return { live, back, endless };
  });
  expect(result.live.duration).toBeGreaterThan(7100);
  expect(result.live.duration).toBeLessThanOrEqual(7200);
  expect(result.live.duration - result.live.position).toBeLessThan(5);
  // Positions count from the start of the window. In 2.5 seconds the audio and that start both
  // move on by about 2.5, leaving 3600. A position that merely followed the audio would be near
  // 3602.5 and miss the limit of 2.
  expect(Math.abs(result.back.position - 3600)).toBeLessThan(2);
  expect(result.endless).toEqual({ position: 0, duration: 0, buffered: 0 });
});

test('a paused live stream loads nothing, and goes on where it was', async ({ page, services }) => {
  await open(page);
  const playlist = '/live/orbela/main/index.m3u8';
  const countRequests = async () => (await services.requests(playlist)).length;
  // Runs the command and reads the position straight after it. Playing a player that already plays
  // is used below as a way to read the position again.
  const control = (command: 'pause' | 'play') =>
    page.evaluate(async (name) => {
      const { live } = globalThis as unknown as Globals;
      await live[name]();
      return live.getProgress().position;
    }, command);
  await page.evaluate(async () => {
    const live = platform.createPlayer();
    Object.assign(globalThis, { live });
    await live.add({ url: '/live/orbela/main/index.m3u8', isEndless: true });
    await live.play();
    await live.seekTo(3600);
  });
  // It is asked for every 6.5 seconds.
  await page.waitForResponse(`**${playlist}`);
  const place = await control('pause');
  const before = await countRequests();
  // Longer than the interval between two requests, so a player that still refreshed its playlist
  // would be caught.
  await page.waitForTimeout(10_000);
  expect(await countRequests()).toBe(before);
  await control('play');
  await expect.poll(countRequests).toBeGreaterThan(before);
  // The window has moved on meanwhile.
  await expect.poll(() => control('play')).toBeLessThan(place - 5);
  // The lower limit of 3570 in that example tells a true continuation from a fall back to the
  // start of the window.
  expect(await control('play')).toBeGreaterThan(place - 30);
});

/** After this many milliseconds, the clock in the segments of a live stream begins again. */
const CLOCK_MS = 2 ** 33 / 90;
const HOUR = 3_600_000;

// Four hours earlier that clock shows less, or much more if it has begun again since.
for (const [name, hour] of [
  ['', 10],
  [', also if its clock jumps ahead', 3.3],
] as const) {
  test(`a live stream that begins to count anew plays on${name}`, async ({ page, services }) => {
    // Rounds down to the last moment at which the clock began again, then adds the hours. Ten
    // hours in, going back four leaves 6 on the clock. At 3.3 it crosses the beginning and shows
    // about 25.8.
    const start = Math.floor(Date.now() / CLOCK_MS) * CLOCK_MS + hour * HOUR;
    await services.scenario({ now: start });
    await open(page);
    await page.evaluate(async () => {
      const live = platform.createPlayer();
      const states: string[] = [];
      Object.assign(globalThis, { live, states });
      live.on('state', ({ state }) => states.push(state));
      await live.add({ url: '/live/orbela/main/index.m3u8', isEndless: true });
      await live.play();
    });
    await page.waitForFunction(
      () => (globalThis as unknown as Globals).live.getState() === 'playing',
    );
    // Only what has sounded for ten seconds counts as heard.
    await page.evaluate(async () => {
      // Moves the page's clock 12 seconds ahead instead of waiting that long. The original
      // function is kept in a variable, as the replacement would otherwise call itself.
      const { now } = Date;
      Date.now = () => now() + 12_000;
      const { live } = globalThis as unknown as Globals;
      // Waits for an event that the player sends after the change, before the stream is set back.
      await new Promise<void>((resolve) => live.on('awake', () => resolve()));
    });
    await services.scenario({ now: start - 4 * HOUR });
    // The first "playing" was recorded at the start, so a second one means that playback has
    // resumed. Stopping at an error as well lets a broken player fail at the check below and not
    // by a timeout.
    await page.waitForFunction(() => {
      const { states } = globalThis as unknown as Globals;
      return states.includes('error') || states.filter((state) => state === 'playing').length > 1;
    });
    expect(await page.evaluate(() => (globalThis as unknown as Globals).states)).not.toContain(
      'error',
    );
  });
}

test('a cancelled or broken download leaves nothing behind', async ({ page, services }) => {
  await open(page);
  await services.scenario({ match: { path: '/slow' }, reply: { hang: true } });
  await services.scenario({ match: { path: '/broken' }, reply: { status: 500 } });
  const result = await page.evaluate(async () => {
    const { files } = platform;
    const load = (name: string) => files.download(`/${name}`, `${files.documentsPath}${name}`);
    const slow = load('slow');
    const isUnderWay = async () =>
      ((await (await fetch('/__requests?path=/slow')).json()) as object[]).length > 0;
    // Cancelling before the request has reached the server would test a download that never began.
    while (!(await isUnderWay())) await new Promise((resolve) => setTimeout(resolve, 10));
    slow.cancel();
    // Both must reject: a download that finished would put something other than an error name into
    // the list. The names also keep a cancellation apart from a failure.
    const errors = await Promise.all(
      [slow, load('broken')].map(({ done }) => done.catch((error: Error) => error.name)),
    );
    const left = await Promise.all(
      ['slow', 'broken'].map((name) => files.exists(files.documentsPath + name)),
    );
    return { errors, left };
  });
  expect(result).toEqual({ errors: ['AbortError', 'Error'], left: [false, false] });
});

test('the cast receiver plays by itself, outlives a suspension and falls silent at the end', async ({
  page,
}) => {
  await open(page);
  await serveSound(page);
  const result = await page.evaluate(async (address) => {
    const events: string[] = [];
    const names = ['sessionStarted', 'sessionResumed', 'sessionEnded'] as const;
    names.forEach((name) => platform.cast.on(name, () => events.push(name)));
    // The app also reacts to a new session; this must finish before the request.
    await device.cast.connect('Küche');
    const session = await platform.cast.getCurrentSession();
    if (!session) throw new Error('no session');
    const { client } = session;
    await client.loadMedia({
      startTime: 20,
      mediaInfo: { contentUrl: address, customData: { trackId: 'a' } },
    });
    const status = await client.getMediaStatus();
    device.cast.suspend();
    // Connecting without a name after the suspension has to bring back the same session, hence
    // "sessionResumed" and not a second "sessionStarted".
    await device.cast.connect();
    const after = await client.getMediaStatus();
    await device.cast.disconnect();
    return {
      events,
      device: (await session.getCastDevice())?.friendlyName,
      position: Math.floor(status?.streamPosition ?? 0),
      customData: status?.mediaInfo?.customData,
      states: [status?.playerState, after?.playerState, await client.getMediaStatus()],
    };
  }, SOUND);
  expect(result).toEqual({
    events: ['sessionStarted', 'sessionResumed', 'sessionEnded'],
    device: 'Küche',
    position: 20,
    customData: { trackId: 'a' },
    states: ['playing', 'playing', null],
  });
});
