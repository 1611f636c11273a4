/*
 * Drives the messenger page in real browser tabs with a simulated microphone, and checks how voice
 * recordings, photos, films and texts are captured, previewed, sent, retried and kept over a
 * restart. The helpers at the top open the chat, hold the microphone button and answer file
 * pickers, while the tests read the outcome from visible texts, from the browser's storage and
 * from the requests that the service double received. openChat comes before the steps in the chat,
 * because it wraps the browser's microphone call before the page loads, and isMicrophoneOn depends
 * on the list which that wrapper fills. Replies that fail or hang are set up before the message
 * that should meet them is sent.
 */
import { readFileSync } from 'node:fs';
import { type FileChooser, type Locator, type Page } from '@playwright/test';
import {
  expect,
  listStorage,
  noteMediaKeys,
  passTurns,
  pressMediaKey,
  registerListener,
  type Services,
  test,
  untilStored,
} from './fixtures';
import { getPlayer, inApp, openLink } from './inApp';

/**
 * Describes what openChat adds to the page's global object. The newest stream is the last one,
 * which is why a test can reach the running recording with at(-1).
 */
type Globals = { streams: MediaStream[] };
/**
 * The shape in which Playwright's setFiles takes a file from memory, so a test can change a name
 * or the bytes without a file on disk.
 */
type Picked = { name: string; mimeType: string; buffer: Buffer };

/**
 * Serves both as the match of a scenario and, through its path, as the filter of getSent, so the
 * replies that are set up and the requests that are counted concern the same endpoint.
 */
const SEND = { method: 'POST', path: '/api/messenger' };

test.use({
  // The flags give Chromium a synthetic sound source and let it grant the microphone without a
  // prompt. Arguments that are already configured come first and are kept.
  launchOptions: async ({ launchOptions }, use) =>
    use({
      ...launchOptions,
      args: [
        ...(launchOptions.args ?? []),
        '--use-fake-device-for-media-stream',
        '--use-fake-ui-for-media-stream',
      ],
    }),
});

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
/**
 * Matches just the start of the label, so the locator still finds the button if the rest of its
 * label changes.
 */
const microphone = (page: Page) => button(page, /^Mikrofon/);
/**
 * The bytes are read once, when the module loads, with a path relative to the working directory.
 * Tests spread this object to vary the name or the content.
 */
const photo: Picked = {
  name: 'Mein Hof.png',
  mimeType: 'image/png',
  buffer: readFileSync('src/assets/app/orbela/icon.png'),
};
/**
 * The name lacks an ending on purpose: the film test expects the upload to carry one that ends in
 * .mp4.
 */
const film: Picked = {
  name: 'film',
  mimeType: 'video/mp4',
  buffer: readFileSync('services/media/films/16x9.mp4'),
};

/** Opens the chat of a registered listener. */
const openChat = async (page: Page, unsent?: RegExp): Promise<void> => {
  await registerListener(page);
  // An init script affects only documents that load after it was added, so this has to stay before
  // goto. It runs anew on each load, which means that the list is empty again after a reload.
  await page.addInitScript(() => {
    const globals = globalThis as unknown as Globals;
    globals.streams = [];
    const listen = MediaDevices.prototype.getUserMedia;
    MediaDevices.prototype.getUserMedia = async function (constraints) {
      // The browser's own method needs its MediaDevices object as receiver, hence call. If it
      // rejects, the error reaches the app and no stream is noted.
      const stream = await listen.call(this, constraints);
      globals.streams.push(stream);
      return stream;
    };
  });
  await page.goto('/home/messenger');
  // By default the chat counts as ready once the microphone shows. Callers pass a text where
  // something else marks readiness, such as a recording that already waits there.
  await expect(unsent ? page.getByText(unsent) : microphone(page)).toBeVisible();
};

/**
 * A stream is active while at least one of its tracks hasn't ended, so older streams may stay in
 * the list: with a stopped first and a running second one the answer is true, with an empty list
 * it is false. It works only after openChat, since streams is undefined without it.
 */
const isMicrophoneOn = (page: Page): Promise<boolean> =>
  page.evaluate(() => (globalThis as unknown as Globals).streams.some((stream) => stream.active));

/**
 * Leaves the mouse button down. The caller must release it with page.mouse.up(), or the hold goes
 * on into the following steps.
 */
const press = async (page: Page): Promise<void> => {
  await microphone(page).hover();
  await page.mouse.down();
};

/**
 * Holds the button until the running time matches, then lets go and waits for the finished take.
 * The default pattern doesn't accept 00:00, so at least a second is recorded; tests that need time
 * during playback ask for 00:05 or more.
 */
const record = async (page: Page, length = /^Aufnahme läuft 00:0[1-9]/): Promise<void> => {
  await press(page);
  await expect(page.getByText(length)).toBeVisible();
  await page.mouse.up();
  await expect(page.getByText(/^Aufnahme beendet 00:0[1-9]/)).toBeVisible();
};

/**
 * Goes through the attachment menu to the named entry and answers the file picker that it opens.
 * Without a file the picker is answered with an empty selection, as if the listener had picked
 * nothing.
 */
const choose = async (page: Page, name: string, file?: Picked): Promise<void> => {
  await button(page, 'Dateien anhängen').click();
  // Listening starts before the click, as the event could otherwise pass unheard. It isn't awaited
  // here, because the picker opens only through the click on the next line.
  const chooser = page.waitForEvent('filechooser');
  await button(page, name).click();
  await (await chooser).setFiles(file ?? []);
};

/** The forms with the messages that the studio has received. */
const getSent = async (services: Services): Promise<string[]> =>
  (await services.requests(SEND.path))
    .filter(({ method }) => method === 'POST')
    .map(({ body }) => String(body));

test('a take ends at its limit, waits for the listener, and leaves nothing when deleted', async ({
  page,
  services,
}) => {
  // Limits a take to three seconds. It is set before the chat opens, and the wait for the stored
  // value below makes sure that the limit has arrived before the first recording.
  await services.scenario({
    match: { path: '/Konfigurationsdateien_Hoerfunk_Apps/' },
    reply: { body: { messengerConfiguration: { audioLength: 3 } } },
  });
  await openChat(page);
  await untilStored(page, '"audioLength":3');

  // A short tap comes right before the long press, which must still record.
  await microphone(page).click();
  await press(page);
  await expect(page.getByText(/^Aufnahme läuft/)).toBeVisible();
  await expect(page.getByText('Aufnahme beendet 00:03')).toBeVisible();
  // The mouse is still down here, so it was the limit that ended the take and not the release.
  expect(await isMicrophoneOn(page)).toBe(false);
  await page.mouse.up();
  const hums = await inApp(page, ({ device }) => device.log.haptics);
  // Counted after the release, so a second hum for letting go would be noticed as well.
  expect(hums.filter((hum) => hum === '400 ms')).toHaveLength(1);

  await button(page, 'Wiedergabe starten').click();
  // While playing, the time passes through 00:01 or 00:02; at the end the text returns to the full
  // length of 00:03.
  await expect(page.getByText(/^Aufnahme spielt 00:0[12]/)).toBeVisible();
  await expect(page.getByText('Aufnahme beendet 00:03')).toBeVisible();
  // Deleting by keyboard removes the button that has the focus. The check below makes sure that
  // the focus moves on to the microphone instead of getting lost.
  await button(page, 'Sprachaufnahme löschen').press('Enter');
  await expect(page.getByPlaceholder(/Deine Nachricht/)).toBeVisible();
  await expect(microphone(page)).toBeFocused();
});

test('a tap records nothing, and nobody is recorded who has left the page', async ({ page }) => {
  await openChat(page);
  await microphone(page).click();
  // The microphone starts with a delay, so the test waits to be sure that it stays off.
  await page.waitForTimeout(1000);
  expect(await isMicrophoneOn(page)).toBe(false);
  await expect(page.getByText(/^Aufnahme/)).toHaveCount(0);

  await press(page);
  await expect(page.getByText(/^Aufnahme läuft 00:0[1-9]/)).toBeVisible();
  expect(await isMicrophoneOn(page)).toBe(true);
  // The click is made by a script in the page because the mouse is still held on the microphone. A
  // click by Playwright would move the pointer and release the button, which would end the
  // recording for another reason.
  await page.evaluate(() =>
    document.querySelector<HTMLElement>('[aria-label^="Suche, Tab"]')?.click(),
  );
  // Polled, since the stream may stop a moment after the click.
  await expect.poll(() => isMicrophoneOn(page)).toBe(false);
  await page.mouse.up();
  await button(page, /^Messenger, Tab/).click();
  // What was said before leaving isn't thrown away but waits as a finished take.
  await expect(page.getByText(/^Aufnahme beendet/)).toBeVisible();
});

// Both ways of pressing go through the same test. The const assertion keeps each entry a pair, so
// that click is typed as a function and not as a string or a function.
for (const [name, click] of [
  ['a short press of a key', (control: Locator) => control.press('Enter')],
  // As they press a button in a browser: without holding it.
  [
    'a screen reader',
    (control: Locator) =>
      control.evaluate((element: HTMLElement) => {
        // Down and up follow each other without a pause, and the click comes last, the order in
        // which a browser reports a press.
        for (const type of ['mousedown', 'mouseup'])
          element.dispatchEvent(new MouseEvent(type, { bubbles: true }));
        element.click();
      }),
  ],
] as const) {
  test(`${name} starts a recording, and the next one ends it`, async ({ page }) => {
    await openChat(page);
    await click(microphone(page));
    await expect(page.getByText(/^Aufnahme läuft 00:0[1-9]/)).toBeVisible();
    // The state is also exposed to assistive technology, for which the running time alone might
    // not tell that the next press stops.
    await expect(microphone(page)).toHaveAttribute('aria-pressed', 'true');
    await click(microphone(page));
    await expect(page.getByText(/^Aufnahme beendet 00:0[1-9]/)).toBeVisible();
    expect(await isMicrophoneOn(page)).toBe(false);
  });
}

test('a held Tab key passes the microphone, and a held Enter key records like a finger', async ({
  page,
}) => {
  await openChat(page);
  await button(page, 'Dateien anhängen').focus();
  await page.keyboard.down('Tab');
  await expect(microphone(page)).toBeFocused();
  // A second down without an up is sent by Playwright as a key repeat, like that of a held key.
  // The microphone gets the focus at the first one and must let it go at the second.
  await page.keyboard.down('Tab');
  await expect(microphone(page)).not.toBeFocused();
  await page.keyboard.up('Tab');

  await microphone(page).focus();
  await page.keyboard.down('Enter');
  // This repeat must not count as a second press, which would end the recording that the first one
  // started.
  await page.keyboard.down('Enter');
  await expect(page.getByText(/^Aufnahme läuft 00:0[1-9]/)).toBeVisible();
  await page.keyboard.up('Enter');
  await expect(page.getByText(/^Aufnahme beendet 00:0[1-9]/)).toBeVisible();
});

test('a recording ends with its microphone, and keeps what was said until then', async ({
  page,
}) => {
  await openChat(page);
  // The button stays down until the end of the recording has been seen, so the release can't be
  // what ended it.
  await press(page);
  await expect(page.getByText(/^Aufnahme läuft 00:0[1-9]/)).toBeVisible();
  await page.evaluate(() => {
    // Browsers tell only of microphones that they have ended themselves.
    for (const track of (globalThis as unknown as Globals).streams.at(-1)?.getTracks() ?? []) {
      track.stop();
      track.dispatchEvent(new Event('ended'));
    }
  });
  await expect(page.getByText(/^Aufnahme beendet 00:0[1-9]/)).toBeVisible();
  await page.mouse.up();
  await button(page, 'Wiedergabe starten').click();
  await expect(page.getByText(/^Aufnahme spielt/)).toBeVisible();
});

test('what a cast device plays doesn’t come back into a recording', async ({ page }) => {
  await openChat(page);
  // The third button of the tab bar starts the radio, as the state polled below shows.
  await page.getByTestId('tab-bar').getByRole('button').nth(2).click();
  await inApp(page, ({ device }) => device.cast.connect());
  // Builds the expected state with both flags equal: true stands for a radio that plays on the
  // cast device, false for one that neither casts nor plays.
  const isPlaying = (isCasting: boolean) => ({ isCasting, isPlaying: isCasting });
  await expect.poll(() => getPlayer(page)).toMatchObject(isPlaying(true));
  await press(page);
  await expect(page.getByText(/^Aufnahme läuft 00:0[1-9]/)).toBeVisible();
  await inApp(page, ({ device }) => device.cast.disconnect());
  // Letting the recording run on to at least 00:04 gives the radio time to come back on this
  // device before its state is read.
  await expect(page.getByText(/^Aufnahme läuft 00:0[4-9]/)).toBeVisible();
  expect(await getPlayer(page)).toMatchObject(isPlaying(false));
  await page.mouse.up();
});

test('a recording that didn’t arrive is sent again, and plays after a restart', async ({
  page,
  services,
}) => {
  // Only the first upload is refused; the retry falls back to the usual reply.
  await services.scenario({ match: SEND, reply: { status: 500 }, times: 1 });
  await openChat(page);
  await record(page);
  // The unsent take has to survive the reload, so what is sent below comes from storage and not
  // from memory.
  await page.reload();
  await expect(page.getByText(/^Aufnahme beendet 00:0[1-9]/)).toBeVisible();
  await button(page, 'Audio senden').click();
  await expect(page.getByText('Fehler beim Hochladen der Datei')).toBeVisible();
  // Waits until the failure is stored. A reload before that could leave nothing from which the
  // retry button is shown.
  await untilStored(page, '"responseStatusCode":500');
  await page.reload();
  await button(page, 'Erneut versuchen').click();
  await expect(button(page, 'Wiedergabe starten')).toBeVisible();
  // The requests come in the order of sending, the refused one first. Destructuring doesn't check
  // that there are no more of them.
  const [refused, taken] = await getSent(services);
  expect(refused).toMatch(/name="image"; filename="\d{10}\.m4a"/);
  expect(taken).toContain('Content-Type: audio/');
  await button(page, 'Wiedergabe starten').click();
  // The pause button shows that it plays, and the return of the start button without another press
  // shows that it reached its end.
  await expect(button(page, 'Wiedergabe pausieren')).toBeVisible();
  await expect(button(page, 'Wiedergabe starten')).toBeVisible();
});

test('a recording is in view as a whole, also if one was reading older messages', async ({
  page,
}) => {
  // Index 0 is the newest message: it is 10 minutes old, and the last one, with index 14, is 150
  // minutes old. Fifteen are enough to make the chat scroll.
  const messages = Array.from({ length: 15 }, (_, index) => ({
    _id: `old-${index}`,
    text: `Antwort ${index}`,
    createdAt: Date.now() - (index + 1) * 600_000,
    user: { _id: 'backend-Studio', name: 'Mika' },
  }));
  await registerListener(page, messages);
  await openChat(page);
  await expect(page.getByText('Antwort 0')).toBeInViewport();
  // The wheel acts on what lies under the pointer, so the mouse has to be over the chat first.
  await page.getByTestId('chat').hover();
  await page.mouse.wheel(0, -300);
  await expect(page.getByText('Antwort 0')).not.toBeInViewport();
  await record(page);
  await button(page, 'Audio senden').click();
  // A ratio of 1 asks for the whole element; without it, any visible part would do.
  await expect(page.getByText(/^Rita, \d/)).toBeInViewport({ ratio: 1 });
});

test('nobody hears a message and the radio at once, nor a message without its button', async ({
  page,
}) => {
  const radio = page.getByTestId('tab-bar').getByRole('button').nth(2);
  // Two seconds are shorter than the recording of at least five. If the start button returned only
  // because the message had reached its end, the check would normally have given up before.
  const isSilent = expect.configure({ timeout: 2000 });
  await openChat(page);
  await record(page, /^Aufnahme läuft 00:0[5-9]/);
  await button(page, 'Wiedergabe starten').click();
  await expect(page.getByText(/^Aufnahme spielt/)).toBeVisible();
  await radio.click();
  await expect(page.getByText(/^Wiedergabe pausiert/)).toBeVisible();

  await button(page, 'Audio senden').click();
  // Limited to the chat, since the preview of an unsent take uses the same button names. The
  // locators search again at each use, so they follow the button as it changes.
  const [play, pause] = ['Wiedergabe starten', 'Wiedergabe pausieren'].map((name) =>
    page.getByTestId('chat').getByRole('button', { name }),
  );
  await play!.click();
  await expect(pause!).toBeVisible();
  await radio.click();
  await isSilent(play!).toBeVisible();
  await play!.click();
  await expect(pause!).toBeVisible();
  await button(page, /^Suche, Tab/).click();
  await button(page, /^Messenger, Tab/).click();
  await isSilent(play!).toBeVisible();
});

test('a message that the system pauses for a call offers to play on', async ({ page }) => {
  await page.addInitScript(() => {
    const globals = globalThis as unknown as { sounds: HTMLAudioElement[] };
    globals.sounds = [];
    const play = HTMLAudioElement.prototype.play;
    // A plain function and not an arrow, because this has to be the audio element. An element is
    // noted again each time it is played, so the last entry is the one played most recently.
    HTMLAudioElement.prototype.play = function () {
      globals.sounds.push(this);
      // Only a pause can end it.
      this.loop = true;
      return play.call(this);
    };
  });
  // Pauses the sound directly, past the app's own buttons, so the app can learn of it only from
  // the element.
  const call = (): Promise<void> =>
    page.evaluate(() =>
      (globalThis as unknown as { sounds: HTMLAudioElement[] }).sounds.at(-1)?.pause(),
    );
  await openChat(page);
  await record(page);
  await button(page, 'Wiedergabe starten').click();
  await expect(page.getByText(/^Aufnahme spielt/)).toBeVisible();
  await call();
  await expect(page.getByText(/^Wiedergabe pausiert/)).toBeVisible();

  await button(page, 'Audio senden').click();
  const chat = page.getByTestId('chat');
  await chat.getByRole('button', { name: 'Wiedergabe starten' }).click();
  await expect(chat.getByRole('button', { name: 'Wiedergabe pausieren' })).toBeVisible();
  await call();
  await expect(chat.getByRole('button', { name: 'Wiedergabe starten' })).toBeVisible();
});

test('a photo of the library is looked at before it goes, and kept for the chat', async ({
  page,
  services,
}) => {
  await openChat(page);
  await choose(page, 'Foto aus der Bibliothek auswählen', photo);
  await expect(button(page, 'Bild senden')).toBeVisible();
  // All of it can be seen on a phone that is held flat, and a press on it doesn't drop it.
  const preview = page.locator('img[src^="data:image/jpeg"]');
  // Width and height trade places to turn the phone, and the original size is restored after the
  // press near the corner of the picture.
  const upright = page.viewportSize()!;
  await page.setViewportSize({ width: upright.height, height: upright.width });
  await expect(preview).toBeInViewport({ ratio: 1 });
  await preview.click({ position: { x: 1, y: 1 } });
  await page.setViewportSize(upright);
  // A dialog lies over the preview now. Escape must close the dialog alone: the click on the
  // cancel button below works only if the preview is still open.
  await inApp(page, ({ platform }) =>
    platform.dialogs.alert('Gefällt dir die App?', '', [{ text: 'Ja' }], { cancelable: true }),
  );
  await page.keyboard.press('Escape');
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await button(page, 'Abbrechen').click();
  await expect(button(page, 'Bild senden')).toHaveCount(0);
  // An empty selection must close the menu as well, without opening a preview.
  await choose(page, 'Foto aus der Bibliothek auswählen');
  await expect(button(page, 'Foto aufnehmen')).toHaveCount(0);
  // The preview closes when another page is opened.
  await choose(page, 'Foto aus der Bibliothek auswählen', photo);
  await expect(button(page, 'Bild senden')).toBeVisible();
  await openLink(page, 'rerove://home/suche');
  await expect(page).toHaveURL(/suche$/);
  await expect(button(page, 'Bild senden')).toHaveCount(0);
  await button(page, /^Messenger, Tab/).click();
  // Covers all previews so far: neither cancelling nor leaving the page may have sent anything.
  expect(await getSent(services)).toHaveLength(0);

  await choose(page, 'Foto aus der Bibliothek auswählen', photo);
  await button(page, 'Bild senden').click();
  const sent = button(page, /^Foto gesendet/);
  await expect(sent.locator('img')).toHaveJSProperty('complete', true);
  expect(await getSent(services)).toHaveLength(1);
  // The reload must wait until the success is stored, so that the photo is then shown from a
  // finished message.
  await untilStored(page, '"responseStatusCode":200');
  await page.reload();
  // The natural width is 0 for an image that couldn't be decoded, whereas complete is true even
  // for a broken one. So this proves that the kept picture really loads after the restart.
  await expect
    .poll(() => sent.locator('img').evaluate((image: HTMLImageElement) => image.naturalWidth))
    .toBeGreaterThan(0);
  await sent.click();
  await expect(button(page, 'Foto schließen')).toBeVisible();
  // Escape should close the enlarged photo and leave the chat open, which the microphone proves.
  await page.keyboard.press('Escape');
  await expect(button(page, 'Foto schließen')).toHaveCount(0);
  await expect(microphone(page)).toBeVisible();

  // Makes each write to IndexedDB throw, to imitate a full disk. It stays last in the test because
  // it lasts until the next page load.
  await page.evaluate(() => {
    IDBObjectStore.prototype.put = () => {
      throw new Error('The disk is full');
    };
  });
  await choose(page, 'Foto aus der Bibliothek auswählen', photo);
  await expect(page.getByText('Die Datei konnte nicht geladen werden.')).toBeVisible();
});

/** Keeps the app from reading the next photo until the returned function is called. */
const holdPhotos = async (page: Page): Promise<() => Promise<void>> => {
  // A function can't be returned from the page as a value, so a handle to it is kept. The handle
  // belongs to the current document and is of no use after a reload.
  const release = await page.evaluateHandle(() => {
    const read = createImageBitmap as (file: unknown) => Promise<ImageBitmap>;
    let open = (): void => undefined;
    // The executor runs at once, so open already is the function that resolves the promise when it
    // is returned below.
    const opened = new Promise<void>((resolve) => (open = resolve));
    globalThis.createImageBitmap = (file: unknown) => {
      // Puts the browser's function back at the first call. Only one photo is held, and any later
      // one is read normally even while the first still waits.
      globalThis.createImageBitmap = read;
      return opened.then(() => read(file));
    };
    return open;
  });
  return () => release.evaluate((open) => open());
};

test('a photo that takes long to read isn’t lost by writing, nor covers another page', async ({
  page,
}) => {
  await openChat(page);
  const send = button(page, 'Bild senden');
  let release = await holdPhotos(page);
  await choose(page, 'Foto aus der Bibliothek auswählen', photo);
  // Writing while the photo is being read must not discard it; the preview has to open after the
  // release.
  await page.getByRole('textbox').fill('Unser Hof');
  await release();
  await expect(send).toBeVisible();
  await button(page, 'Abbrechen').click();
  await expect(send).toHaveCount(0);
  await page.getByRole('textbox').fill('');

  // The first hold is used up, so a new one is needed for the second photo.
  release = await holdPhotos(page);
  await choose(page, 'Foto aus der Bibliothek auswählen', photo);
  await button(page, /^Suche, Tab/).click();
  await expect(page).toHaveURL(/suche$/);
  await release();
  // A count of zero would hold at once, before the photo could have been read. The wait gives a
  // wrong preview time to appear over the search page.
  await page.waitForTimeout(1000);
  await expect(send).toHaveCount(0);
  await button(page, /^Messenger, Tab/).click();
  await expect(send).toBeVisible();
});

test('a photo that takes long to read waits while the listener looks at the next one', async ({
  page,
}) => {
  await openChat(page);
  const release = await holdPhotos(page);
  await choose(page, 'Foto aus der Bibliothek auswählen', photo);
  const other = readFileSync('src/assets/app/vivanto/icon.png');
  // Other bytes make the two photos distinguishable. This one isn't held back, as holdPhotos stops
  // a single read.
  await choose(page, 'Foto aus der Bibliothek auswählen', { ...photo, buffer: other });
  const getShown = () => page.locator('img[src^="data:image"]').getAttribute('src');
  const next = await getShown();
  await release();
  await page.waitForTimeout(1000);
  // The photo that is ready by now must not replace the one being looked at.
  expect(await getShown()).toBe(next);
  // The second press of a double click must not dismiss the waiting photo too, which appears as
  // soon as the first one is closed.
  await button(page, 'Abbrechen').dblclick();
  await expect.poll(getShown).toContain(photo.buffer.toString('base64'));
});

test('a photo doesn’t tell the studio where it was taken, however small it is', async ({
  page,
  services,
}) => {
  await openChat(page);
  // The lowest quality keeps this real JPEG small, so the test covers a photo that might otherwise
  // be passed on unchanged.
  const picture = await page.screenshot({ type: 'jpeg', quality: 1 });
  // A hand-made Exif segment: its marker ff e1, then its length 0x0011, which is 17 and counts
  // itself, so 2 bytes of length, 6 of the Exif header and 9 of text. As latin1 each character
  // becomes one byte; UTF-8 would turn \xff into two and spoil the marker.
  const place = Buffer.from('\xff\xe1\x00\x11Exif\0\0Lindenau!', 'latin1');
  // The segment goes right after the first two bytes, the marker that starts every JPEG, where
  // readers look for such data.
  const buffer = Buffer.concat([picture.subarray(0, 2), place, picture.subarray(2)]);
  await choose(page, 'Foto aufnehmen', { name: 'hof.jpg', mimeType: 'image/jpeg', buffer });
  await expect(button(page, /^Foto gesendet/)).toBeVisible();
  const [sent] = await getSent(services);
  expect(sent).toContain('Content-Type: image/jpeg');
  expect(sent).not.toContain('Lindenau');
});

test('a film goes at once and gets the ending that it lacks; what is too large says so and can go again', async ({
  page,
  services,
}) => {
  // Before a film is played or moved, an iPhone loads no more of it than its length and size.
  await page.addInitScript(() => {
    // Drops listeners for loadeddata and passes on the others, so an app that waited for this
    // event before drawing the still picture would wait forever.
    HTMLVideoElement.prototype.addEventListener = function (type: string, ...rest: [never]) {
      if (type !== 'loadeddata') EventTarget.prototype.addEventListener.call(this, type, ...rest);
    };
  });
  await openChat(page);
  await choose(page, 'Video aus der Bibliothek auswählen', film);
  await expect(button(page, 'Video abspielen')).toBeVisible();
  const still = button(page, 'Video abspielen').locator('img[src^="data:image/jpeg"]');
  await expect(still).toBeAttached();
  expect((await getSent(services))[0]).toMatch(/filename="[^"]+\.mp4"/);

  // Refuses one upload as too large. The retry below gets the usual reply, so the same photo then
  // arrives.
  await services.scenario({ match: SEND, reply: { status: 413 }, times: 1 });
  await choose(page, 'Foto aufnehmen', photo);
  await expect(page.getByText('Datei zu groß')).toBeVisible();
  await expect(page.getByText('Beim Upload ist ein Fehler aufgetreten')).toBeVisible();
  await button(page, 'Erneut versuchen').click();
  await expect(button(page, /^Foto gesendet/)).toBeVisible();

  // The bytes are a proper PNG here and just the ending is unsuitable. The letter below is the
  // opposite case: name and type fit, but the content isn't an image.
  await choose(page, 'Foto aufnehmen', { ...photo, name: 'hof.heic' });
  await expect(page.getByText('Das gewählt Format ist inkompatibel')).toBeVisible();
  await button(page, 'OK').click();
  const letter = {
    name: 'brief.png',
    mimeType: 'image/png',
    buffer: Buffer.from('Liebe Redaktion'),
  };
  await choose(page, 'Foto aus der Bibliothek auswählen', letter);
  await expect(page.getByText('Das gewählt Format ist inkompatibel')).toBeVisible();
  // Browsers never delete the picker's copies, which may be large.
  await expect.poll(() => listStorage(page)).not.toContain('file:///temporary/');
});

test('an unsent recording waits in whichever chat is open, also when others close', async ({
  page,
}) => {
  // Several chats can be in the document at once while just one is shown. Without the filter the
  // locator could match a hidden copy too, and Playwright refuses to check an ambiguous one.
  const preview = page.getByText(/^Aufnahme beendet 00:0[1-9]/).filter({ visible: true });
  await openChat(page);
  await record(page);
  await button(page, /^Entdecken, Tab/).click();
  await openLink(page, 'rerove://nachricht');
  await expect(page).toHaveURL(/nachricht$/);
  await expect(preview).toBeVisible();
  // Closes the upper chat; the take must still be there in the one opened first.
  await page.goBack();
  await button(page, /^Messenger, Tab/).click();
  await expect(preview).toBeVisible();
  await button(page, 'Audio senden').click();
  await expect(button(page, 'Wiedergabe starten')).toBeVisible();
  await expect(preview).toHaveCount(0);
});

test('a recording sent in one browser tab is gone from the other, which can’t send it again', async ({
  page,
  context,
  services,
}) => {
  await openChat(page);
  await record(page);
  // A page of the same context shares its storage with the first, like a second tab of one
  // browser.
  const second = await context.newPage();
  await openChat(second, /^Aufnahme beendet/);
  await button(second, 'Audio senden').click();
  await expect(button(second, 'Wiedergabe starten')).toBeVisible();
  // The first tab isn't reloaded, so it has to learn from the other one that the recording was
  // sent.
  await expect(page.getByText(/^Aufnahme beendet/)).toHaveCount(0);
  await expect(microphone(page)).toBeVisible();
  expect(await getSent(services)).toHaveLength(1);
});

test('the media keys control the voice message that plays, and then the radio', async ({
  page,
}) => {
  await noteMediaKeys(page);
  await openChat(page);
  // At least five seconds, so the message is still playing while the keys pause and resume it.
  await record(page, /^Aufnahme läuft 00:0[5-9]/);
  await button(page, 'Wiedergabe starten').click();
  await expect(page.getByText(/^Aufnahme spielt/)).toBeVisible();
  await pressMediaKey(page, 'pause');
  await expect(page.getByText(/^Wiedergabe pausiert/)).toBeVisible();
  await pressMediaKey(page, 'play');
  await expect(page.getByText(/^Aufnahme spielt/)).toBeVisible();
  await page.getByTestId('tabbar-play-button').click();
  await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: true });
  // The same key must reach the radio now, since it was started last.
  await pressMediaKey(page, 'pause');
  await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: false });

  await button(page, 'Wiedergabe starten').click();
  await expect(page.getByText(/^Aufnahme spielt/)).toBeVisible();
  await pressMediaKey(page, 'pause');
  await expect(page.getByText(/^Wiedergabe pausiert/)).toBeVisible();
  // On another page the listener couldn't see the message.
  await page.getByLabel(/^Suche, Tab/).click();
  await expect(page.getByText(/^Wiedergabe pausiert/)).toBeHidden();
  await passTurns(page);
  await pressMediaKey(page, 'play');
  await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: true });
});

test('no browser tab plays the radio into a voice message of another', async ({
  page,
  context,
}) => {
  const radio = page.getByTestId('tabbar-play-button');
  await openChat(page);
  await radio.click();
  await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: true });
  const second = await context.newPage();
  await openChat(second);
  await record(second, /^Aufnahme läuft 00:0[5-9]/);
  // Read once and without polling: the radio must have been silent by the time the recording
  // ended.
  expect(await getPlayer(page)).toMatchObject({ isPlaying: false });
  await button(second, 'Wiedergabe starten').click();
  await expect(second.getByText(/^Aufnahme spielt/)).toBeVisible();
  await radio.click();
  await expect(second.getByText(/^Wiedergabe pausiert/)).toBeVisible();
});

const write = async (page: Page): Promise<void> => {
  await page.getByRole('textbox').fill('Hallo Studio');
  await page.keyboard.press('Enter');
};

/**
 * Each entry holds the name for the title, the way to send, and the text that shows the message on
 * its way. The second tab also uses this text to tell that its chat is ready.
 */
const onTheirWay: [string, (page: Page) => Promise<void>, RegExp][] = [
  ['a photo', (page) => choose(page, 'Foto aufnehmen', photo), /wird hochgeladen/],
  ['a text', write, /^Hallo Studio/],
];

for (const [name, send, shown] of onTheirWay) {
  test(`${name} that one browser tab is sending hasn’t failed in another`, async ({
    page,
    context,
    services,
  }) => {
    // The request stays without an answer, which keeps the message in the uploading state for as
    // long as the test needs.
    await services.scenario({ match: SEND, reply: { hang: true }, times: 1 });
    await openChat(page);
    await send(page);
    // The second tab can only know of the message from storage, so it must not open earlier.
    await untilStored(page, '"uploading":true');
    const second = await context.newPage();
    await openChat(second, shown);
    await passTurns(second);
    await expect(second.getByText(shown)).toBeVisible();
    await expect(button(second, 'Erneut versuchen')).toBeHidden();
    // Once the first tab is closed, nobody sends the message any more.
    await page.close();
    await second.reload();
    await expect(button(second, 'Erneut versuchen')).toBeVisible();
  });
}

test('a recording that ends because its chat closes waits in the chat below', async ({ page }) => {
  await openChat(page);
  await openLink(page, 'rerove://nachricht');
  await expect(page).toHaveURL(/nachricht$/);
  // Waits until the chat below is hidden. From here on press can't be used, because its locator
  // might find the microphones of both chats.
  await expect(microphone(page).filter({ visible: true })).toHaveCount(1);
  await microphone(page).filter({ visible: true }).hover();
  await page.mouse.down();
  const running = page.getByText(/^Aufnahme läuft 00:0[1-9]/);
  await expect(running.filter({ visible: true })).toBeVisible();
  // The mouse is still down, so the recording ends through the closing of its chat and not through
  // a release.
  await page.goBack();
  await page.mouse.up();
  await expect(page.getByText(/^Aufnahme beendet 00:0[1-9]/)).toBeVisible();
});

test('a double tap opens one camera and sends one photo', async ({ page }) => {
  await openChat(page);
  const cameras: FileChooser[] = [];
  // Collects every picker that opens. Waiting for a single event would miss a second camera.
  page.on('filechooser', (camera) => cameras.push(camera));
  await button(page, 'Dateien anhängen').click();
  await button(page, 'Foto aufnehmen').dblclick();
  await expect.poll(() => cameras.length).toBe(1);
  await cameras[0]!.setFiles(photo);
  await expect(button(page, /^Foto gesendet/)).toHaveCount(1);
  // Checked again after the photo has arrived, so a camera that opened late is noticed too.
  expect(cameras).toHaveLength(1);
});

test('a microphone that may no longer be used is explained', async ({ page }) => {
  await openChat(page);
  const answer = (state: string) =>
    page.evaluate((value) => {
      // Covers the browser's query with one that gives a fixed state. It holds for the current
      // document, and a later answer replaces it.
      Object.assign(navigator.permissions, { query: async () => ({ state: value }) });
    }, state);
  await answer('prompt');
  // The first press only asks the listener.
  await microphone(page).click();
  // The first press has really opened a microphone before the permission is withdrawn, so the
  // second press meets a permission that changed during use.
  await page.waitForFunction(() => (globalThis as unknown as Globals).streams.length > 0);
  await passTurns(page);
  await answer('denied');
  await microphone(page).click();
  await expect(page.getByText(/^Fehlende Berechtigung/)).toBeVisible();
});

test('a refused permission is explained, and leads to the settings', async ({ page }) => {
  await openChat(page);
  await inApp(page, ({ device }) => {
    // The three permissions are refused on the simulated device before anything is pressed, as
    // each press below meets another one of them.
    device.permission('camera', 'blocked');
    device.permission('microphone', 'blocked');
    device.permission('library', 'denied');
  });
  await microphone(page).click();
  await expect(page.getByText(/^Fehlende Berechtigung/)).toBeVisible();
  await button(page, 'Dateien anhängen').click();
  await button(page, 'Foto aufnehmen').click();
  await expect(page.getByText(/^Nicht freigegeben: /)).toBeVisible();
  await button(page, 'Foto aus der Bibliothek auswählen').click();
  await expect(button(page, 'Einstellungen')).toBeVisible();
  await button(page, 'Jetzt nicht').click();
});
