/*
 * Plays conversations between a listener and the studio, whose server the `services` fixture
 * stands for. A test writes the listener into local storage, opens the app and writes in the chat;
 * messages leave by POST, and the studio's answers come by GET from the same address. Scenarios
 * let single requests fail or hang and must be set before the message they are meant for. What the
 * chat shows is then compared with what getSent reads from the recorded requests, which include
 * refused ones. The later tests look at layout, scrolling, the order of rows and what a screen
 * reader says.
 */
import { type Locator, type Page } from '@playwright/test';
import { getCardsAddress, shelf } from './catalogue';
import {
  ACCOUNT,
  answerListener,
  expect,
  hideAndShow,
  hold,
  listStorage,
  passTurns,
  type Services,
  settledBox,
  test,
  untilStored,
  writeListener,
} from './fixtures';
import { inApp } from './inApp';

/** The address to which the app sends messages, and from which it loads the answers. */
const MESSENGER = '/api/messenger';
/**
 * Matches sending only, so a scenario with it leaves the loading of answers untouched.
 */
const POST = { method: 'POST', path: MESSENGER };

/**
 * Whose message it is depends on `user._id`. makeHistory gives ACCOUNT to the indexes 0, 3, 6 and
 * so on, and the studio's id to the rest. Index 0 is the newest message, ten minutes old; index 1
 * is twenty minutes old.
 */
type Message = { _id: string; text: string; createdAt: number; user: { _id: string } };

/** An older conversation with the given number of messages, from both sides. */
const makeHistory = (count: number): Message[] =>
  Array.from({ length: count }, (_, index) => ({
    _id: `old-${index}`,
    text: `Nachricht ${index}`,
    createdAt: Date.now() - (index + 1) * 600_000,
    sent: true,
    user: { _id: index % 3 === 0 ? ACCOUNT : 'backend-Studio', name: 'Mika' },
  }));

/** Opens the app as a listener who has agreed and is registered. */
const openAsListener = async (
  page: Page,
  path = '/home/messenger',
  messages: Message[] = [],
  name = 'Rita',
) => {
  // Local storage belongs to an origin, so a page of that origin must be open before the listener
  // can be written. The app is loaded only afterwards and finds the listener there when it starts.
  await page.goto('/__requests?path=/none');
  const listener = writeListener(messages, name);
  await page.evaluate((text) => localStorage.setItem('async:root', text), listener);
  await page.goto(path);
};

const field = (page: Page): Locator => page.getByTestId('composer');
const chat = (page: Page): Locator => page.getByTestId('chat');
const again = (page: Page): Locator => page.getByRole('button', { name: 'Erneut versuchen' });
/**
 * Without `exact`, a short answer such as 'Ja' would also match longer names that contain it.
 */
const answer = (page: Page, name: string): Locator =>
  chat(page).getByRole('button', { name, exact: true });
const tab = (page: Page, name: string): Locator =>
  page.getByTestId('tab-bar').getByRole('button', { name: new RegExp(`^${name}, Tab`) });

const say = async (page: Page, text: string): Promise<void> => {
  // Replaces whatever is in the field, so a draft written before is lost.
  await field(page).fill(text);
  await field(page).press('Enter');
};

const deleteProfile = async (page: Page): Promise<void> => {
  await page.getByRole('button', { name: 'Menü' }).click();
  await page.getByRole('button', { name: 'Profil' }).first().click();
  await page.getByRole('button', { name: 'Profil löschen' }).click();
  await page.getByRole('button', { name: 'Löschen', exact: true }).click();
  // Callers go on to look at the storage, so this returns only when the app has confirmed the
  // deletion.
  await expect(page.getByText('Profil wurde gelöscht')).toBeVisible();
};

type Sent = { text: string; footer: string; labels?: string };

/** The messages that the studio has received, in order of arrival. */
const getSent = async (services: Services): Promise<Sent[]> =>
  (await services.requests(MESSENGER))
    .filter(({ method }) => method === 'POST')
    .map(({ body }) => {
      // Reads one part of a multipart body: the value starts after the blank line that follows the
      // name and ends before the next line that begins with `--`. `[^]` also matches line breaks.
      // A part that wasn't sent gives undefined, which is how the tests recognise a message
      // without labels.
      const getField = (name: string): string | undefined =>
        new RegExp(`name="${name}"\r\n\r\n([^]*?)\r\n--`).exec(String(body))?.[1];
      // The text and its footer travel in one field with a blank line between them. 'Hallo', a
      // blank line and the footer become text 'Hallo' and that footer. A message with a blank line
      // of its own would be cut there, so the tests write single lines.
      const [text = '', footer = ''] = getField('text')?.split('\r\n\r\n') ?? [];
      return { text, footer, labels: getField('labels') };
    });

const getTitle = ({ footer }: Sent): string | undefined =>
  /<quassl-fake-parent-title>(.*?)</.exec(footer)?.[1];

test.beforeEach(({ services }) => services.post('/__newsroom', { automatic: false }));

test('a word about a programme tells the studio which one, and the next word doesn’t', async ({
  page,
  services,
}) => {
  const { uuid, title } = shelf.main.document;
  await openAsListener(page, `/home/sendung/${uuid}`);
  await page.getByRole('button', { name: 'Schreib uns' }).click();
  const opening = chat(page).getByText(`"${title}"`);
  await expect(opening).toHaveCount(1);

  await say(page, 'Hallo');
  await say(page, 'Noch etwas');
  await expect.poll(() => getSent(services)).toHaveLength(2);
  const [first, second] = await getSent(services);
  // The programme is named twice, in the labels and in the title within the footer. The second
  // message must have neither.
  expect(first).toMatchObject({ text: 'Hallo', labels: `Sendung,${title}` });
  expect(getTitle(first!)).toBe(`podcast: ${title}`);
  expect(second).toMatchObject({ text: 'Noch etwas', labels: undefined });
  expect(getTitle(second!)).toBeUndefined();
  // The opening text is now part of the conversation, at its original position.
  await expect(opening).toHaveCount(1);
  // `[^]*` reaches across lines, so this compares the order of the three texts, whatever stands
  // between them.
  expect(await chat(page).innerText()).toMatch(new RegExp(`${title}[^]*Hallo[^]*Noch etwas`));
});

test('a link can open the chat, but not write in the listener’s name', async ({
  page,
  services,
}) => {
  await openAsListener(page, '/home/messenger?abortedExistingDialog=true');
  await say(page, 'Hallo');
  // A form that is broken off sends 'Dialog durch Nutzer abgebrochen'. The parameter in the
  // address must not cause that, so 'Hallo' has to be the only message.
  await expect.poll(() => getSent(services)).toMatchObject([{ text: 'Hallo' }]);
});

/** Opens a page with a card of each kind. */
const openCards = (page: Page, services: Services): Promise<void> =>
  openAsListener(page, getCardsAddress(services));

const openForm = (page: Page, name: RegExp): Promise<void> =>
  page.getByRole('link', { name }).first().click();

test('a form loses, repeats and skips no step', async ({ page, services }) => {
  await openCards(page, services);
  await openForm(page, /musikwunsch senden/i);

  // A double click must send the answer only once.
  await answer(page, 'Mittags').dblclick();
  const second = chat(page).getByText('Welches Lied soll es sein, und für wen?');
  await expect(second).toHaveCount(1);
  // The second question is already there, so the first click has been dealt with and a second
  // message would have had its chance.
  expect(await getSent(services)).toHaveLength(1);

  // If sending fails, the question stays until the answer has been sent.
  await services.scenario({ match: POST, reply: { status: 500 }, times: 1 });
  await say(page, 'Hafenlichter');
  await again(page).click();
  await expect(again(page)).toHaveCount(0);
  await expect(answer(page, 'Ja')).toBeVisible();
  await expect(second).toHaveCount(1);

  // An interrupted form continues where the listener left it.
  await tab(page, 'Suche').click();
  await tab(page, 'Messenger').click();
  await page.getByRole('button', { name: 'Fortsetzen' }).click();
  // If the last answer can't be sent, the listener has to send two messages again.
  await services.scenario({ match: POST, reply: { status: 500 }, times: 1 });
  await answer(page, 'Nein').click();
  // 'Nein' ends the form, and the notice that it was broken off follows. As 'Nein' was refused,
  // the notice waits behind it, and both get a button.
  await expect(again(page)).toHaveCount(2);
  await again(page).first().click();
  // Wait until one button is left: the click below needs a single match and would fail with two.
  await expect(again(page)).toHaveCount(1);
  await again(page).click();
  await expect(again(page)).toHaveCount(0);
  await expect(chat(page).getByText('Dialog durch Nutzer abgebrochen')).toHaveCount(1);

  // Refused messages are recorded as well, so 'Hafenlichter' and 'Nein' appear twice, the second
  // time with the same step number. The notice appears once because it wasn't sent while 'Nein'
  // had failed. The last seven characters of the title are the step, as in '1 von 4'; the notice
  // has no title.
  await expect
    .poll(async () => (await getSent(services)).map((one) => [one.text, getTitle(one)?.slice(-7)]))
    .toEqual([
      ['Mittags', '1 von 4'],
      ['Hafenlichter', '2 von 4'],
      ['Hafenlichter', '2 von 4'],
      ['Nein', '3 von 4'],
      ['Nein', '3 von 4'],
      ['Dialog durch Nutzer abgebrochen', undefined],
    ]);
});

test('the rest of a cancelled form doesn’t come back after the profile was deleted', async ({
  page,
  services,
}) => {
  await openCards(page, services);
  await openForm(page, /musikwunsch senden/i);
  await answer(page, 'Mittags').click();
  await expect(chat(page).getByText('Welches Lied soll es sein, und für wen?')).toBeVisible();
  await say(page, 'Hafenlichter');
  await expect(answer(page, 'Nein')).toBeVisible();
  // From here on, messages are held back until release() is called. So the profile is deleted
  // while 'Nein' is on its way and the notice that follows it hasn't been sent.
  const release = await hold(page, `**${MESSENGER}`);
  // Sends two messages, one after the other.
  await answer(page, 'Nein').click();
  await deleteProfile(page);
  // Set up before the release, or the response could arrive unnoticed.
  const arrival = page.waitForResponse(`**${MESSENGER}`);
  release();
  await arrival;
  await passTurns(page);
  // Coming back to the app is one more occasion to store what is left of the form, so the storage
  // is read only after it.
  await hideAndShow(page);
  await passTurns(page);
  expect(await listStorage(page)).not.toContain('user-message-');
});

test('deleting the profile also deletes what another browser window has just sent', async ({
  page,
  context,
}) => {
  await openAsListener(page);
  // Pages of one context share their local storage, so this window has the same listener without
  // writing one.
  const other = await context.newPage();
  await other.goto('/home/messenger');
  await say(other, 'Ganz geheim');
  // If the deletion came before the message was stored, the test would prove nothing.
  await untilStored(other, 'Ganz geheim');
  await deleteProfile(page);
  await expect(chat(other)).toHaveCount(0);
  expect(await listStorage(page)).not.toContain('Ganz geheim');
});

test('a look at another app loses neither the first question nor the subject', async ({
  page,
  services,
}) => {
  await openCards(page, services);
  await openForm(page, /musikwunsch senden/i);
  await expect(answer(page, 'Mittags')).toBeVisible();
  // Hiding the app is not the same as leaving the chat. A change of tab would stop a form that has
  // only asked its first question; here 'Mittags' can still be chosen.
  await hideAndShow(page);
  await answer(page, 'Mittags').click();
  await expect(chat(page).getByText('Gleich haben wir es.')).toBeVisible();
  // Now one answer has been given, so the form is kept and offers to go on.
  await hideAndShow(page);
  await expect(page.getByRole('button', { name: 'Fortsetzen' })).toBeVisible();

  const { uuid, title } = shelf.main.document;
  await openAsListener(page, `/home/sendung/${uuid}`);
  await page.getByRole('button', { name: 'Schreib uns' }).click();
  await expect(chat(page).getByText(`"${title}"`)).toBeVisible();
  await hideAndShow(page);
  await say(page, 'Hallo');
  // The form above has sent a message too, so only the latest one is compared.
  await expect
    .poll(async () => (await getSent(services)).at(-1))
    .toMatchObject({ text: 'Hallo', labels: `Sendung,${title}` });
});

test('who answers by keyboard goes on in the text field', async ({ page, services }) => {
  await openCards(page, services);
  await openForm(page, /musikwunsch senden/i);
  // `press` first moves the focus to the answer's button. From there it must go on to the field,
  // as the next question is answered by typing.
  await answer(page, 'Mittags').press('Enter');
  await expect(field(page)).toBeFocused();
});

test('what is written before the bot has asked is no answer', async ({ page, services }) => {
  // Eight sentences come before the only field that asks something, which leaves time to write
  // while no question is open.
  const sentences = ['Eins', 'Zwei', 'Drei', 'Vier', 'Fünf', 'Sechs', 'Sieben', 'Acht'];
  const formFields = [
    ...sentences.map((name) => ({ name, fieldType: 'runningText' })),
    { name: 'Und wie heißt du?', fieldType: 'textarea' },
  ];
  await services.scenario({
    match: { path: '/ContentDeliveryServicev2/getDocumentBySophoraId/app-formular-musikwunsch' },
    reply: { body: { mediaType: 'formular', title: 'Fragen', formTopic: 'Fragen', formFields } },
  });
  await openCards(page, services);
  await openForm(page, /musikwunsch senden/i);
  await expect(chat(page).getByText('Fragen')).toBeVisible();
  await say(page, 'Guten Abend');
  await expect.poll(() => getSent(services)).toHaveLength(1);
  // An answer to a form carries a title with its step. No title means that the text went out as an
  // ordinary message.
  expect((await getSent(services)).map(getTitle)).toEqual([undefined]);
  // The form itself isn't stopped by the message and goes on with its sentences.
  await expect(chat(page).getByText('Zwei')).toBeVisible();
});

test('a text that was no answer moves no form on when it is sent again', async ({
  page,
  services,
}) => {
  await openCards(page, services);
  await openForm(page, /musikwunsch senden/i);
  // One refusal is for 'Mittags', the other for 'Guten Abend'; the third attempt succeeds.
  await services.scenario({ match: POST, reply: { status: 500 }, times: 2 });
  await answer(page, 'Mittags').click();
  await expect(again(page)).toBeVisible();
  // A form that has only asked its first question stops when the listener leaves.
  await tab(page, 'Suche').click();
  await tab(page, 'Messenger').click();
  await say(page, 'Guten Abend');
  await expect(again(page)).toHaveCount(2);
  // The last button belongs to 'Guten Abend'. The one of 'Mittags' remains, hence the count of one
  // below.
  await again(page).last().click();
  await expect(again(page)).toHaveCount(1);
  await passTurns(page);
  // Had the text been taken for the answer to the stopped form, the form would now offer to go on.
  await expect(page.getByRole('button', { name: 'Fortsetzen' })).toHaveCount(0);
});

test('a new subject asks before it takes the place of a form', async ({ page, services }) => {
  await openCards(page, services);
  await openForm(page, /musikwunsch senden/i);
  await answer(page, 'Abends').click();
  await expect(chat(page).getByText('Gleich haben wir es.')).toBeVisible();

  await tab(page, 'Entdecken').click();
  await openForm(page, /fragen an die imkerin/i);
  await page.getByRole('button', { name: 'Stattdessen neuen Dialog starten' }).click();
  await expect(chat(page).getByText('Was möchtest du von ihr wissen?')).toBeVisible();
  await expect(chat(page).getByText('Gleich haben wir es.')).toHaveCount(0);
  // Replacing a form tells the studio that the old one was broken off. The new form sends nothing
  // until its question is answered.
  await expect
    .poll(async () => (await getSent(services)).map(({ text }) => text))
    .toEqual(['Abends', 'Dialog durch Nutzer abgebrochen']);
});

/**
 * The name completes the title of the test. All three replies must lead to the same result, also
 * the last one, which comes after 300 ms.
 */
const faults: [name: string, reply: object][] = [
  ['refuses', { status: 500 }],
  ['finds it too large', { status: 413 }],
  ['is down', { status: 503, delayMs: 300 }],
];

for (const [name, reply] of faults) {
  test(`a message stays and can be sent again when the studio ${name}`, async ({
    page,
    services,
  }) => {
    await openAsListener(page);
    await services.scenario({ match: POST, reply, times: 1 });
    await say(page, 'Kommt das an?');
    await expect(page.getByText('Deine Nachricht konnte leider nicht gesendet')).toBeVisible();
    // After a reload the button can only come from the storage, so this shows that the failed
    // message was kept.
    await page.reload();
    await again(page).click();
    await expect(again(page)).toHaveCount(0);
    // Sending again must reuse the message in the chat and not add a second one, although the
    // studio receives the text twice.
    await expect(chat(page).getByText('Kommt das an?')).toHaveCount(1);
    await expect
      .poll(async () => (await getSent(services)).map(({ text }) => text))
      .toEqual(['Kommt das an?', 'Kommt das an?']);
  });
}

test('whoever closes the app in the middle finds every word again', async ({ page, services }) => {
  await openAsListener(page);
  // The request never gets a reply, so at the reload the app knows neither success nor failure. It
  // must then offer the message again and not leave it on its way for good.
  await services.scenario({ match: POST, reply: { hang: true }, times: 1 });
  await say(page, 'Bin gleich weg');
  await expect(chat(page).getByTestId('on-its-way')).toBeVisible();
  await field(page).fill('Und noch');
  await page.reload();
  await expect(field(page)).toHaveValue('Und noch');
  await expect(chat(page).getByText('Bin gleich weg')).toHaveCount(1);
  await expect(again(page)).toBeVisible();
});

test('a text that was begun in one chat goes on in another, and is gone once it is sent', async ({
  page,
}) => {
  // The second chat opens above the first, whose field stays in the document, so only the visible
  // one may be used.
  const shown = field(page).filter({ visible: true });
  await openAsListener(page);
  await shown.pressSequentially('Studio!');
  await inApp(page, ({ device }) => device.open('rerove://nachricht'));
  await expect(page).toHaveURL(/nachricht$/);
  // The cursor goes to the start, so typing 'Hallo ' before 'Studio!' gives 'Hallo Studio!'.
  // `fill` would replace the draft instead of continuing it.
  await shown.press('Home');
  await shown.pressSequentially('Hallo ');
  await page.goBack();
  await expect(shown).toHaveValue('Hallo Studio!');
  await shown.press('Enter');
  await expect(chat(page).getByText('Hallo Studio!')).toBeVisible();
  // Shows that the draft is gone from the storage too, and not just from the field.
  await page.reload();
  await expect(field(page)).toHaveValue('');
});

/** As browsers' translators do it: each text gives way to an element with the new one. */
const translate = (): void => {
  const replaceTexts = (): void => {
    // The texts are collected first and replaced afterwards, because replacing a node during the
    // walk would make the walker lose its place.
    const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    const texts: Text[] = [];
    while (walker.nextNode()) texts.push(walker.currentNode as Text);
    for (const text of texts) {
      // Leaves out the results of earlier runs. Each replacement calls the observer again, so
      // without 'font' here the texts would be wrapped without end.
      if (text.data.trim() === '' || text.parentElement?.matches('font, script, style')) continue;
      const translation = document.createElement('font');
      translation.textContent = text.data;
      // The app may still refer to the old text node, which is no longer in the document. That is
      // the state in which the chat has to add messages.
      text.replaceWith(translation);
    }
  };
  replaceTexts();
  new MutationObserver(replaceTexts).observe(document.body, { childList: true, subtree: true });
};

test('answers that came while nobody looked mark the messenger until they are read', async ({
  page,
  services,
}) => {
  const mark = page.getByTestId('messenger-update');
  // Waits in the studio before the app starts, so the first loading of answers finds it.
  await answerListener(services, 'Gern!');
  await openAsListener(page, '/home');
  await expect(mark).toBeVisible();
  // Whoever closes the app without reading is told again.
  await page.reload();
  await expect(mark).toBeVisible();
  await tab(page, 'Messenger').click();
  await expect(chat(page).getByText('Gern!')).toBeVisible();
  await tab(page, 'Entdecken').click();
  await expect(mark).toHaveCount(0);

  await answerListener(services, 'Läuft jetzt.');
  await hideAndShow(page);
  await expect(mark).toBeVisible();
  // The chat also opens above the pages of other tabs.
  await inApp(page, ({ device }) => device.open('rerove://nachricht'));
  await expect(chat(page).filter({ visible: true }).getByText('Läuft jetzt.')).toBeVisible();
  await expect(mark).toHaveCount(0);
  // The mark must also stay away after the chat has been closed, when only the remembered state
  // counts.
  await page.goBack();
  await expect(page).toHaveURL(/home$/);
  await expect(mark).toHaveCount(0);
});

test('a long name breaks in the chat and the menu instead of running off the page', async ({
  page,
}) => {
  // Has no space at which a line could break. The doubled text size and the narrow page add to the
  // difficulty.
  const name = 'anna-katharina.mustermann@funkhaus.example';
  await page.setViewportSize({ width: 320, height: 640 });
  await openAsListener(page, '/home/messenger', makeHistory(1), name);
  await inApp(page, ({ engine }) => engine.setTextFactor(2));
  // The loop loads the app anew, so the text size has to be stored first.
  await untilStored(page, '"textFactor":2');
  for (const path of ['/home/messenger', '/home/meins']) {
    await page.goto(path);
    const { x, width } = await settledBox(page.getByText(name).last());
    expect(x).toBeGreaterThanOrEqual(0);
    // The right edge counts, not the width alone: a box 200 wide that starts at 150 ends at 350
    // and would run off the page.
    expect(x + width).toBeLessThanOrEqual(320);
  }
});

test('a chat that the browser translates takes new messages', async ({ page, services }) => {
  await openAsListener(page);
  // Playwright passes the function to the page as source text, so translate may use only its own
  // variables and the page's globals.
  await page.evaluate(translate);
  // Keeps the message on its way, so that the sign for it can't vanish before it is checked.
  await services.scenario({ match: POST, reply: { hang: true }, times: 1 });
  await say(page, 'Merhaba');
  await expect(chat(page).getByTestId('on-its-way')).toBeVisible();
  await expect(chat(page).getByText('Merhaba')).toBeVisible();
});

test('what has arrived is never said to have failed', async ({ page, services }) => {
  await openAsListener(page);
  // Without `times` this isn't limited to one request. Sending still works, so a failed loading of
  // answers must not be shown as a failed message.
  await services.scenario({
    match: { method: 'GET', path: MESSENGER },
    reply: { status: 500 },
  });
  await say(page, 'Angekommen');
  // After each message the app asks for the studio's answers.
  const getMethods = async () =>
    (await services.requests(MESSENGER)).map(({ method }) => method).join();
  // Looks for a GET directly after the POST; loading that happened before the message, as in
  // 'GET,POST,GET', does no harm.
  await expect.poll(getMethods).toMatch(/POST,GET/);
  await passTurns(page);
  await expect(page.getByText('konnte leider nicht gesendet')).toHaveCount(0);
  await expect(again(page)).toHaveCount(0);
});

/** How far the end of the chat is below the screen. */
const getHidden = (page: Page): Promise<number> =>
  chat(page).evaluate((list) => {
    const parts = [list, ...list.querySelectorAll('*')];
    // The element that scrolls may be the chat itself or one inside it, so the first one that has
    // moved is taken. With a content of 2000, a height of 600 and a position of 1400 the result is
    // 0; scrolled up by 700, it is 700.
    const scrolled = parts.find((part) => part.scrollTop > 0) ?? list;
    return Math.round(scrolled.scrollHeight - scrolled.clientHeight - scrolled.scrollTop);
  });

test('the newest message stays in view when the device is turned while typing', async ({
  page,
}) => {
  // The keyboard covers a part of the page, which browsers report only here.
  await page.addInitScript(() => {
    // The getter is taken from the prototype because the property defined next hides it. It must
    // be called on visualViewport itself, or it would throw.
    const getHeight = Object.getOwnPropertyDescriptor(VisualViewport.prototype, 'height')!.get!;
    Object.defineProperty(visualViewport, 'height', {
      // The keyboard takes 200 pixels in landscape and 336 in portrait, so 190 of 390 and 508 of
      // 844 remain.
      get: () => getHeight.call(visualViewport) - (innerWidth > innerHeight ? 200 : 336),
    });
    // A busy device draws the messages in their new width only after the list has moved.
    const { postMessage } = MessagePort.prototype;
    // Work that is scheduled through message ports runs 50 ms late; Reflect.apply keeps the
    // original port and arguments.
    MessagePort.prototype.postMessage = function (...args: unknown[]) {
      setTimeout(() => Reflect.apply(postMessage, this, args), 50);
    };
  });
  // Texts of this length break into a different number of lines at each width, so turning the
  // device changes the height of the rows.
  const history = makeHistory(20).map((message) => ({
    ...message,
    text: `${message.text}: ${'Könnt ihr das Lied von vorhin noch einmal spielen? '.repeat(2)}`,
  }));
  await openAsListener(page, undefined, history);
  await field(page).click();
  for (const [width, height] of [
    [844, 390],
    [390, 844],
    [844, 390],
  ] as const) {
    await page.setViewportSize({ width, height });
    await expect(field(page)).toBeInViewport({ ratio: 1 });
    await expect.poll(() => getHidden(page)).toBe(0);
  }
});

test('the last line of a long message keeps clear of the field’s edge', async ({ page }) => {
  await openAsListener(page);
  await field(page).click();
  await page.keyboard.type('Könnt ihr das Lied noch einmal spielen? '.repeat(8));
  const getRest = (): Promise<number> =>
    field(page).evaluate((node) => node.scrollHeight - node.clientHeight - node.scrollTop);
  // Allows for fractions of a pixel, as scrollTop need not be a whole number.
  await expect.poll(getRest).toBeLessThan(3);
  // A text that fits the field would also have no rest. This makes sure that the field really had
  // to scroll.
  expect(await field(page).evaluate((node) => node.scrollTop)).toBeGreaterThan(0);
});

test('a phone’s browser that moves the page up for the keyboard is brought back', async ({
  page,
}) => {
  await page.addInitScript(() => {
    const { innerHeight } = globalThis;
    // Records every move of the page; the last entry is the current shift. The script runs anew
    // for each page load, so the list starts empty with the chat.
    const shifts: number[] = [];
    const getShift = () => shifts.at(-1) ?? 0;
    const define = (name: string, get: () => number) =>
      Object.defineProperty(visualViewport, name, { get });
    define('height', () => innerHeight - (document.activeElement?.matches('textarea') ? 336 : 0));
    define('offsetTop', getShift);
    define('pageTop', getShift);
    // Imitates the phone: focus moves the page up by 300 pixels and reports a new size. The height
    // above shrinks at the same time because the text field is active.
    addEventListener('focusin', () => {
      shifts.push(300);
      visualViewport!.dispatchEvent(new Event('resize'));
    });
    // Counts any call as a return to the top, whatever its arguments.
    globalThis.scrollTo = () => void shifts.push(0);
    Object.assign(globalThis, { shifts });
  });
  await openAsListener(page);
  await field(page).click();
  // One shift and one return. Further calls of scrollTo would add more zeros and fail here.
  await expect.poll(() => page.evaluate('shifts')).toEqual([300, 0]);
});

test('who reads older messages stays there when the device is turned', async ({ page }) => {
  await openAsListener(page, undefined, makeHistory(40));
  await expect.poll(() => getHidden(page)).toBe(0);
  await chat(page).hover();
  // Repeats the small turns of the wheel until the end of the chat is far enough away.
  await expect(async () => {
    await page.mouse.wheel(0, -100);
    expect(await getHidden(page)).toBeGreaterThan(700);
  }).toPass();
  await page.setViewportSize({ width: 844, height: 390 });
  await passTurns(page);
  // The wider page needs fewer lines, so the distance may shrink. A value near 0 would mean a jump
  // to the newest message.
  expect(await getHidden(page)).toBeGreaterThan(300);
});

test('a new name stands below the earlier messages, too; without one there is only the time', async ({
  page,
}) => {
  // The only message is the listener's own. It is stored with the name 'Mika', yet the chat must
  // show the current name.
  await openAsListener(page, undefined, makeHistory(1));
  await expect(chat(page).getByText(/^Rita, /)).toBeVisible();
  for (const [name, stamp] of [
    ['Rosa', /^Rosa, /],
    ['', /^\d\d:\d\d$/],
  ] as const) {
    await page.getByRole('button', { name: 'Menü' }).click();
    await page.getByRole('button', { name: 'Profil', exact: true }).click();
    await page.getByRole('textbox', { name: 'Benutzername' }).fill(name);
    await page.keyboard.press('Enter');
    await expect(page.getByText('Benutzername gespeichert')).toBeVisible();
    await tab(page, 'Messenger').click();
    await expect(chat(page).getByText(stamp)).toBeVisible();
  }
  // A click held for a second is a long press, which brings up the button for copying.
  await chat(page).getByText('Nachricht 0').click({ delay: 1000 });
  await page.getByRole('button', { name: 'Kopieren' }).click();
  await expect
    .poll(() => inApp(page, ({ device }) => device.log.copied.at(-1)))
    .toMatch(/^Nachricht 0 \n\n \d\d\.\d\d\.\d{4} um \d\d:\d\d$/);
});

const getPlaces = (page: Page) =>
  chat(page)
    .getByText(/^Nachricht \d+$/)
    .evaluateAll((all) =>
      all.map((one) => [one.textContent, Math.round(one.getBoundingClientRect().top)] as const),
    );

/** Screen readers follow the order in the document, which must match the visible order. */
const expectOrder = (page: Page): Promise<void> =>
  expect
    .poll(async () => {
      // Compares neighbours in document order: 100, 160, 220 passes, 160, 100 doesn't. An empty
      // list would pass as well, so the tests first wait for the newest message.
      const tops = (await getPlaces(page)).map(([, top]) => top);
      return tops.every((top, index) => index === 0 || top > tops[index - 1]!);
    })
    .toBe(true);

test('in Safari, which moves no rows without a trace, a conversation is in order as well', async ({
  page,
}) => {
  await page.addInitScript(() => {
    // Must happen before the app's own scripts run, hence the init script. The app then finds no
    // moveBefore and has to order its rows without it.
    Object.defineProperty(Element.prototype, 'moveBefore', { value: undefined });
  });
  await openAsListener(page, undefined, makeHistory(60));
  await expect(chat(page).getByText('Nachricht 0', { exact: true })).toBeInViewport();
  await expectOrder(page);
});

test('long conversations are as light as short ones, in order, and stay where one reads', async ({
  page,
  services,
}) => {
  const countRows = () =>
    chat(page)
      .getByText(/^Nachricht \d+$/)
      .count();
  await openAsListener(page, undefined, makeHistory(50));
  await expect(chat(page).getByText('Nachricht 0', { exact: true })).toBeInViewport();
  // Counts the rows in the document, not the messages. 2000 messages may need two rows more than
  // 50 do, so the number must not grow with the conversation.
  const rows = await countRows();
  await openAsListener(page, undefined, makeHistory(2000));
  const newest = chat(page).getByText('Nachricht 0', { exact: true });
  await expect(newest).toBeInViewport();
  expect(await countRows()).toBeLessThanOrEqual(rows + 2);

  await expectOrder(page);
  await chat(page).hover();
  await page.mouse.wheel(0, -3000);
  // Far from the end, the newest message must leave the document altogether.
  await expect(newest).toHaveCount(0);
  await expectOrder(page);
  const getPlace = async () => (await getPlaces(page)).find(([, top]) => top > 200);
  // Text and position of the first row more than 200 pixels from the top. Finding the same pair
  // later means that the answer has neither moved the rows nor exchanged them.
  const place = await getPlace();
  await answerListener(services, 'Neues aus dem Studio');
  // Opening another page and returning loads the newest messages.
  await tab(page, 'Suche').click();
  await tab(page, 'Messenger').click();
  // Without this, the place could be compared before the answer has arrived.
  await untilStored(page, 'Neues aus dem Studio');
  expect(await getPlace()).toEqual(place);
  const announcements = await inApp(page, ({ device }) => device.log.announcements);
  expect(announcements.filter((text) => text === 'Neues aus dem Studio')).toHaveLength(1);

  // One's own message does lead back to the end, unlike the studio's answer.
  await say(page, 'Ich bin hier unten');
  await expect(chat(page).getByText('Ich bin hier unten')).toBeInViewport();
  // A browser's screen reader, too, says who has written a message.
  await expect
    .poll(() => chat(page).ariaSnapshot())
    .toMatch(/Neues aus dem Studio .*Ich bin hier unten Rita, \d/);
});

test('a screen reader says all that the studio writes meanwhile, and nothing old', async ({
  page,
  services,
}) => {
  // Without index 0, the newest message is 'Nachricht 1', which comes from the studio. It must not
  // be announced when it becomes the newest again.
  await openAsListener(page, `/home/sendung/${shelf.main.document.uuid}`, makeHistory(4).slice(1));
  await page.getByRole('button', { name: 'Schreib uns' }).click();
  const opening = chat(page).getByText(`"${shelf.main.document.title}"`);
  await expect(opening).toHaveCount(1);
  // Meanwhile the opening disappears, and an older message is the newest again.
  await tab(page, 'Suche').click();
  await tab(page, 'Messenger').click();
  await expect(opening).toHaveCount(0);
  // Both answers are there before the app asks again, so announcing just the newest one would not
  // be enough.
  for (const text of ['Gute Idee!', 'Wir melden uns.']) await answerListener(services, text);
  await hideAndShow(page);
  // The first text welcomes the listener.
  const getSaid = async () =>
    (await inApp(page, ({ device }) => device.log.announcements)).slice(1).join('\n');
  await expect.poll(getSaid).toBe('Gute Idee!\nWir melden uns.');
});

test('opening the chat drops what is older than a month, without an error', async ({
  page,
  services,
}) => {
  // The ages run from 1 to 60 days, so a part of the conversation is dropped on opening while the
  // rest stays.
  const history = makeHistory(60).map((message, index) => ({
    ...message,
    createdAt: Date.now() - (index + 1) * 24 * 3_600_000,
  }));
  await answerListener(services, 'Willkommen zurück!');
  // Makes timers a little late, as on a busy device.
  await page.clock.install();
  await openAsListener(page, '/home/messenger', history);
  await expect(chat(page).getByText('Willkommen zurück!')).toBeVisible();
  // Gives an error that comes only after the dropping time to appear.
  await passTurns(page);
});

test('a screen reader reads a text again before it is sent, but not one that has changed or was left', async ({
  page,
}) => {
  // With the clock under control, the 3.5 seconds before the checks pass without real waiting.
  await page.clock.install();
  await openAsListener(page);
  await expect(field(page)).toBeVisible();
  await inApp(page, ({ device }) => device.screenReader(true));
  const getSpoken = () => inApp(page, ({ device }) => device.log.announcements.join());
  await say(page, 'Guten Morgen');
  await page.clock.runFor(3500);
  expect(await getSpoken()).toContain('Guten Morgen');

  await say(page, 'Guten Abend');
  // Changes the text while its reading is still due, which must cancel the reading.
  await field(page).fill('Gute Nacht');
  await page.clock.runFor(3500);
  await field(page).press('Enter');
  await tab(page, 'Suche').click();
  // The chat must be gone before the clock moves on, or the time would run out while it is still
  // open.
  await expect(field(page)).toBeHidden();
  await page.clock.runFor(3500);
  expect(await getSpoken()).not.toMatch(/Guten Abend|Gute Nacht/);
});
