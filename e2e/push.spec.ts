/*
 * Checks push messages in both directions: the categories for which the app registers its device,
 * and what a message does on arrival or when tapped. Some messages go through the push service
 * with send, others straight to the device in the page with inApp. The app registers in its own
 * time, so tests poll getWanted until the service holds what they expect. Several first wait for
 * the MESSENGER categories, which show that the registration at the start is through and later
 * changes have a known base.
 */
import { type Page } from '@playwright/test';
import type { Device } from '../services/push/devices';
import { documents, shelf } from './catalogue';
import {
  expect,
  openApp,
  passTurns,
  refuseNotifications,
  type Services,
  test,
  untilStored,
} from './fixtures';
import { inApp } from './inApp';

/**
 * The first programme of this media type in the catalogue. The tests follow it, open it and send
 * messages about it, and wrap it in String where a plain string is needed.
 */
const programme = [...documents.values()].find(
  ({ mediaType }) => mediaType === 'labeledFilter',
)?.uuid;

/**
 * Gives one inner list for each device: [] means that no device is registered, [MESSENGER] that
 * there is one with both categories. A device registered twice would show as a second list.
 */
const getWanted = async (services: Services): Promise<string[][]> =>
  (await services.get<Device[]>('/__devices')).map(({ categories }) => categories);

const MESSENGER = ['ugcchat', 'quassl'];

type Delivery = { registered: number; reached: number };

const send = (services: Services, message: object): Promise<Delivery> =>
  services.post('/__push', message);

test('a message of the station reaches the app, and opens the messenger when it is tapped', async ({
  context,
  page,
  services,
}) => {
  await openApp(page);
  await expect.poll(() => getWanted(services)).toEqual([MESSENGER]);
  const message = { message: 'Danke für deinen Gruß!', data: { kategorie: 'ugcchat' } };
  // Each try sends the message again, until the one registered device is reached. Repeats do no
  // harm to the test, since an untapped message must leave the app at home, as the address below
  // shows.
  await expect.poll(() => send(services, message)).toEqual({ registered: 1, reached: 1 });
  await passTurns(page);
  await expect(page).toHaveURL(/\/home$/);
  await send(services, { ...message, opened: true });
  // The messenger goes on to its question for consent.
  await expect(page).toHaveURL(/\/messenger\b/);
  // After the reload there must still be one entry, not a second one for the same device.
  await page.reload();
  await expect.poll(() => getWanted(services)).toEqual([MESSENGER]);

  // On a later visit the question isn't asked again, because the listener has answered it.
  await page.close();
  // A page of the same context shares its storage with the closed one, so this is the same
  // listener on a new visit.
  const later = await context.newPage();
  await later.goto('/');
  await expect.poll(() => send(services, message)).toEqual({ registered: 1, reached: 1 });
  await send(services, { ...message, opened: true });
  await expect(later).toHaveURL(/\/messenger\b/);
});

test('a new episode opens its programme, and waits while nobody looks at the app', async ({
  page,
}) => {
  const episode = { title: 'Neue Folge', data: { kategorie: programme } };
  // The app starts with the message in its address. The JSON has to be encoded, as its quotes and
  // braces don't belong in a query as they are.
  await openApp(page, `/?push=${encodeURIComponent(JSON.stringify(episode))}`);
  await expect(page).toHaveURL(new RegExp(`/sendung/${programme}`));
  await page.goBack();
  await expect(page).toHaveURL(/\/home$/);
  await inApp(page, ({ device }, message) => device.push(message), episode);
  // Gives a wrong move time to happen; otherwise the check could pass before the app had dealt
  // with the message.
  await passTurns(page);
  await expect(page).toHaveURL(/\/home$/);
});

test('a programme that was just read shows the new episode that a message tells of', async ({
  page,
  services,
}) => {
  // The programme is read first, so the app already has a list that it could wrongly show again.
  await openApp(page, `/home/sendung/${programme}`);
  const episodes = page.getByTestId('programme-list').getByRole('link', { name: /^Audio Beitrag/ });
  await expect(episodes.first()).toBeVisible();
  const news = {
    data: [{ ...shelf.main.episodes[0], uuid: 'neu', audioTitle: 'Eben erschienen' }],
  };
  // The list can be asked for under two names, getDocumentsBySendereihe and getDocumentsByQuery,
  // so both get the answer with the new episode.
  for (const list of ['BySendereihe', 'ByQuery']) {
    const path = `/ContentDeliveryServicev2/getDocuments${list}`;
    await services.scenario({ match: { path }, reply: { body: news } });
  }
  await inApp(
    page,
    ({ device }, uuid) => {
      const message = { message: 'Neue Folge', data: { kategorie: uuid } };
      device.push(message, { opened: true });
    },
    String(programme),
  );
  await expect(episodes.first()).toHaveAccessibleName(/Eben erschienen/);
});

test('a message leads to the new episode, but a reload to the programme’s beginning', async ({
  page,
}) => {
  const list = page.getByTestId('programme-list');
  const getPlace = () => list.evaluate(({ scrollTop }) => scrollTop);
  await page.clock.install();
  await openApp(page);
  await inApp(
    page,
    ({ device }, kategorie) => device.push({ data: { kategorie } }, { opened: true }),
    String(programme),
  );
  await expect(list).toBeVisible();
  await page.clock.runFor(1000);
  // More than 100 shows that the list has moved away from its beginning, which the reload below
  // must not repeat.
  await expect.poll(getPlace).toBeGreaterThan(100);
  await page.reload();
  await expect(list.getByRole('link').first()).toBeVisible();
  // The page would scroll a moment after it has measured its header.
  await passTurns(page);
  await page.clock.runFor(1000);
  await passTurns(page);
  expect(await getPlace()).toBe(0);
});

/** The categories that match the listener's settings. */
const getExpected = (page: Page): Promise<string> =>
  inApp(
    page,
    ({ library }, uuid) => {
      const { push } = library.getState();
      // PUSH stands for the two messenger categories and PUSHABO for the followed programme, while
      // PUSHMULTI turned off empties everything. Sorting makes the order of the categories
      // irrelevant to the comparison.
      const wanted = [...(push.PUSH ? ['quassl', 'ugcchat'] : []), ...(push.PUSHABO ? [uuid] : [])];
      return push.PUSHMULTI ? wanted.sort().join() : '';
    },
    String(programme),
  );

for (const permission of ['granted', 'denied'] as const) {
  test(`the service follows the switches over reloads, with permission ${permission}`, async ({
    page,
    services,
  }) => {
    // Runs before the page's own scripts on each load, so every reload begins with an empty device
    // entry, whatever the last load left there.
    await page.addInitScript(() => sessionStorage.setItem('device', '{}'));
    await openApp(page);
    await expect.poll(() => getWanted(services)).toEqual([MESSENGER]);
    await inApp(
      page,
      async ({ device, library }, [uuid, value]) => {
        // Has to precede the following of the programme, which is meant to happen under this
        // permission.
        device.permission('notifications', value);
        await library.toggleProgramme(uuid);
      },
      [String(programme), permission] as const,
    );
    // Takes the wanted state from the app once and polls the service for it. No device at all and
    // a device without categories both give '', which is what getExpected returns when PUSHMULTI
    // is off.
    const check = async (): Promise<void> => {
      const expected = await getExpected(page);
      await expect
        .poll(async () => (await getWanted(services)).flat().sort().join())
        .toBe(expected);
    };
    await check();
    // Each switch is flipped twice, so the settings end as they began. PUSH is flipped between the
    // two flips of PUSHMULTI, so a change made in between must still count afterwards.
    for (const name of ['PUSH', 'PUSHABO', 'PUSHABO', 'PUSHMULTI', 'PUSH', 'PUSHMULTI'] as const) {
      await inApp(
        page,
        ({ library }, id) => {
          library.switchPush(id, !library.getState().push[id]);
        },
        name,
      );
      // Reloads while the app's requests are still running.
      if (name !== 'PUSH') await page.reload();
      // After a reload the app's library must be back before its state can be read.
      await page.waitForFunction(() => 'library' in globalThis);
      await check();
    }
  });
}

test('neither a slow answer nor a missing one leaves the device with messages nobody wants', async ({
  page,
  services,
}) => {
  const path = '/mobilemsgs';
  const toggle = () =>
    inApp(page, ({ library }, uuid) => library.toggleProgramme(uuid), String(programme));
  const switchAll = (isOn: boolean) =>
    inApp(page, ({ library }, on) => library.switchPush('PUSHMULTI', on), isOn);
  await openApp(page);
  await expect.poll(() => getWanted(services)).toEqual([MESSENGER]);

  await services.scenario({ match: { path }, reply: { delayMs: 300 }, times: 1 });
  // Not awaited, so that everything can be switched off while the answer is still on its way.
  const subscribing = toggle();
  // The first request is the registration at the start, the second the delayed one. Only now is it
  // certain that they overlap.
  await expect.poll(() => services.requests(path)).toHaveLength(2);
  await switchAll(false);
  await subscribing;
  // The late answer to the subscription must not bring the device back after the listener has
  // opted out.
  await expect.poll(() => getWanted(services)).toEqual([]);
  await switchAll(true);
  await expect.poll(() => getWanted(services)).toEqual([[...MESSENGER, programme]]);

  await services.scenario({ match: { path }, reply: { status: 500 }, times: 1 });
  await toggle();
  // The app notes the programme whose removal failed. With that stored, the reload can try again,
  // and the single failing answer is used up by then.
  await untilStored(page, `"undroppedSendungen":["${programme}"]`);
  await page.reload();
  await expect.poll(() => getWanted(services)).toEqual([MESSENGER]);
});

test('who opts out without a connection is unregistered once it returns', async ({
  page,
  services,
}) => {
  await openApp(page);
  await expect.poll(() => getWanted(services)).toEqual([MESSENGER]);
  await page.context().setOffline(true);
  const failure = page.waitForEvent('requestfailed', (request) =>
    request.url().includes('/unregister'),
  );
  await inApp(page, ({ library }) => library.switchPush('PUSHMULTI', false));
  await failure;
  // The service still has the device, so the empty list further down can only come from a new
  // attempt after the connection returned.
  expect(await getWanted(services)).toEqual([MESSENGER]);
  await page.context().setOffline(false);
  await expect.poll(() => getWanted(services)).toEqual([]);
});

test('who has refused notifications is not registered, and can allow them later', async ({
  page,
  services,
}) => {
  await refuseNotifications(page);
  await openApp(page);
  // That nothing was sent can be judged only after the app has finished setting up its push
  // settings.
  await untilStored(page, '"pushSettingsInitialized":true');
  expect(await getWanted(services)).toEqual([]);
  expect(await services.requests('/mobilemsgs')).toEqual([]);

  await page.goto('/einstellungen');
  const switches = page.getByRole('switch', { name: /^Neue Messenger-Nachricht/ });
  const notice = page.getByText(/^Mitteilungen werden Dir nur in der App/);
  await switches.click();
  await expect(notice).toBeVisible();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Einstellungen' }).click();
  await page.getByRole('button', { name: 'Mitteilungen erlauben' }).click();
  await expect(notice).toHaveCount(0);
  // The earlier plain click needs a single match, as Playwright refuses to click when several fit.
  // By now there are at least two, and this takes the second.
  await switches.nth(1).click();
  await expect.poll(() => getWanted(services)).toEqual([MESSENGER]);
});
