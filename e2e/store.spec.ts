/*
 * Checks that favourites, history and settings in `localStorage` outlive faults of the storage,
 * and that the listener is told when a change can't be saved. A test seeds the store from a page
 * that doesn't run the app, then loads the app on top of it. Faults are switched by flags in
 * `sessionStorage`, which outlast reloads of the tab: `fill` and `failReads` set them, `heal`
 * clears them, and the methods patched by `installFaults` obey them. `installFaults` has to come
 * before the first `goto`, because an init script runs only in documents loaded after it.
 */
import { type Page } from '@playwright/test';
import { episode } from './catalogue';
import { addRegions, expect, test } from './fixtures';
import { getPlayer, inApp } from './inApp';

type Tree = Record<string, Record<string, unknown>>;

const ROOT = 'async:root';

/** Has the app's origin but doesn't run the app, so only the test writes the store. */
const BESIDE_THE_APP = '/__requests?path=/none';

/**
 * Serves as the seed and again as the expected result, so whatever the app drops from it fails the
 * test. The values agree with each other: position 20 of 60 is a progress of 1/3, and the last
 * played track is the episode that the player must show after a reload.
 */
const owned = {
  favorites: {
    favoriteAudioUuids: ['first', 'second'],
    favoriteSendungenUuids: ['programme'],
    offlineAudios: { saved: { item: { uuid: 'saved' }, meta: { downloadSize: 1 } } },
  },
  playerHistory: {
    items: [{ id: episode, type: 'audio', position: 20, duration: 60, progress: 1 / 3 }],
    lastPlayedTrack: { uuid: episode },
  },
  globalSettings: { textFactor: 1.5, onboardingSlides: [{ headline: 'Gesehen' }] },
  appSettings: { TRAFFIC: { active: false } },
};

/**
 * A missing store reads as an empty tree, so a poll for a property just goes on until the app has
 * saved.
 */
const read = (page: Page): Promise<Tree> =>
  page.evaluate((key) => JSON.parse(localStorage.getItem(key) ?? '{}') as Tree, ROOT);

const write = (page: Page, tree: object): Promise<void> =>
  page.evaluate(([key, text]) => localStorage.setItem(key, text), [
    ROOT,
    JSON.stringify(tree),
  ] as const);

/** Adds invalid fields that would break any screen, next to the listener's own data. */
const spoil = async (page: Page, slice: string, fields: object): Promise<void> => {
  // The slice is merged and not replaced: the fields beside the spoilt ones stay, and a slice that
  // doesn't exist yet is created.
  const tree = await read(page);
  await write(page, { ...tree, [slice]: { ...tree[slice], ...fields } });
};

/** Makes the storage full: from now on it can't grow. */
const fill = (page: Page): Promise<void> =>
  page.evaluate(() => {
    // Counts the lengths of the values without their keys, just as the patched `setItem` does. If
    // the two sums differed, the storage would have room left or be overfull from the start.
    const used = Object.values(localStorage).reduce((sum: number, { length }) => sum + length, 0);
    sessionStorage.setItem('room', `${used}`);
  });

const breakField = (page: Page) => spoil(page, 'subscriptions', { updatedSendungen: null });

/**
 * Puts an empty entry beside the saved audio and another before the history's valid one. The
 * history has to be seeded first, because its items are spread here.
 */
const breakEntry = async (page: Page) => {
  const { favorites, playerHistory } = await read(page);
  const offlineAudios = { ...(favorites?.offlineAudios as object), broken: null };
  await spoil(page, 'favorites', { offlineAudios });
  await spoil(page, 'playerHistory', { items: [null, ...(playerHistory?.items as object[])] });
};

const failReads = (page: Page) => page.evaluate(() => sessionStorage.setItem('unreadable', 'yes'));

const heal = (page: Page) => page.evaluate(() => sessionStorage.clear());

/** Simulates storage faults, because a really full storage slows every start by seconds. */
const installFaults = (page: Page) =>
  page.addInitScript((root) => {
    // The original methods are kept, so that looking up a flag doesn't run through the patched
    // `getItem` again.
    const { getItem, setItem } = Storage.prototype;
    const getFault = (name: string) => getItem.call(sessionStorage, name);
    Storage.prototype.getItem = function (this: Storage, key: string) {
      // Only the app's root key becomes unreadable; other keys still answer.
      if (key === root && getFault('unreadable')) throw new Error('The storage can’t be read');
      return getItem.call(this, key);
    };
    Storage.prototype.setItem = function (this: Storage, key: string, text: string) {
      // The entry that is being replaced doesn't count, only its new text does. With 900
      // characters in other entries and room for 1000, a text of 100 passes and one of 101 throws.
      // Without the flag the limit is infinite, and `sessionStorage` is exempt, so flags can still
      // be set.
      const others = Object.entries(this).filter(([name]) => name !== key);
      const used = others.reduce((sum, [, { length }]) => sum + length, text.length);
      if (this === localStorage && used > Number(getFault('room') ?? Infinity)) {
        throw new DOMException('The storage is full', 'QuotaExceededError');
      }
      setItem.call(this, key, text);
    };
  }, ROOT);

const tabs = (page: Page) => page.getByTestId('tab-bar').getByRole('button', { name: /, Tab,/ });

const setSetting = (page: Page, property: string) =>
  inApp(page, ({ engine }, name) => engine.setSetting(name, false), property);

/**
 * The order matters: `fill` freezes the room at what is used at that moment, so the broken field
 * has to be written before and is counted in.
 */
const breakFieldAndFill = (page: Page) => breakField(page).then(() => fill(page));

/** `isWritten`: changes that the listener makes despite the fault are saved as well. */
const faults: [name: string, bringAbout: (page: Page) => Promise<void>, isWritten: boolean][] = [
  ['a failed read', failReads, true],
  ['a full storage', fill, false],
  ['a broken field', breakField, true],
  ['a broken list entry', breakEntry, true],
  ['a broken field without room for a copy', breakFieldAndFill, false],
];

for (const [name, bringAbout, isWritten] of faults) {
  test(`favourites, history and settings survive ${name}`, async ({ page }) => {
    await installFaults(page);
    await page.goto(BESIDE_THE_APP);
    await write(page, owned);
    await page.goto('/');
    // The seed has no `ebboConfig`, so its appearance shows that the app has started and saved its
    // own state. The fault then meets a store that the app wrote.
    await expect.poll(() => read(page)).toHaveProperty('ebboConfig');

    // Leaves the app before the fault is brought about, so that no running app can write over it.
    await page.goto(BESIDE_THE_APP);
    await bringAbout(page);
    await page.goto('/');
    await expect(tabs(page)).toHaveCount(4);
    await setSetting(page, 'WEATHER');
    // Reads must work again before the reloads, which expect the stored episode in the player. A
    // full storage stays full until after the loop.
    if (bringAbout === failReads) await heal(page);

    // The second reload starts from whatever the first one left in the store, so damage done while
    // loading would show there.
    for (const _ of ['first reload', 'second reload']) {
      await page.reload();
      await expect(tabs(page)).toHaveCount(4);
      await expect(page.getByTestId('onboarding')).toHaveCount(0);
      await expect.poll(async () => (await getPlayer(page)).id).toBe(episode);
    }

    // Once there is room again, the next change saves the app's whole state.
    await heal(page);
    await setSetting(page, 'SENTRY');
    const switchedOff = { active: false };
    // `toMatchObject` ignores additional properties. Where there was no room, `WEATHER` is simply
    // not asked for, while `SENTRY`, set after healing, has to be there in each case.
    const appSettings = {
      ...owned.appSettings,
      SENTRY: switchedOff,
      ...(isWritten ? { WEATHER: switchedOff } : {}),
    };
    await expect.poll(() => read(page)).toMatchObject({ ...owned, appSettings });
  });
}

/**
 * `fill` still lets a text of the same or a smaller length through, so a change listed here has to
 * lengthen the store or, like the deletion, lower the room itself.
 */
const changes: [address: string, change: (page: Page) => Promise<void>][] = [
  [
    '/profil',
    async (page) => {
      await page.getByRole('textbox', { name: 'Benutzername' }).fill('Mirabell');
      await page.keyboard.press('Tab');
    },
  ],
  [
    '/einstellungen/wetter',
    async (page) => {
      await page.getByRole('textbox').fill('Bonn');
      await page.getByRole('button', { name: 'Bonn', exact: true }).click();
    },
  ],
  [
    '/profil',
    async (page) => {
      await page.getByRole('button', { name: 'Profilbild ändern' }).click();
      // The wait begins before the click, because the event could otherwise pass unnoticed.
      const chooser = page.waitForEvent('filechooser');
      await page.getByRole('button', { name: 'Foto aus der Bibliothek auswählen' }).click();
      await (await chooser).setFiles('src/assets/logos/orbela/orbela@3x.png');
    },
  ],
  ['/profil', (page) => page.getByRole('switch', { name: /^Datenschutz/ }).click()],
  [
    '/home',
    async (page) => {
      await page.getByRole('button', { name: 'Menü' }).click();
      await page.getByRole('button', { name: 'Profil' }).first().click();
      await page.getByRole('button', { name: 'Profil löschen' }).click();
      // A full phone can't even store less.
      await page.evaluate(() => sessionStorage.setItem('room', '0'));
      await page.getByRole('button', { name: 'Löschen', exact: true }).click();
    },
  ],
  ['/einstellungen', (page) => page.getByRole('switch', { name: /^Nutzungsdaten/ }).click()],
  [
    '/einstellungen',
    async (page) => {
      await page.getByRole('button', { name: 'Sprachenstream wählen' }).click();
      await page.getByRole('dialog').getByRole('button', { name: 'Element 2 von' }).click();
    },
  ],
];

test('a full storage is told of where the listener changes something', async ({
  page,
  services,
}) => {
  await addRegions(services);
  await installFaults(page);
  await page.goto(BESIDE_THE_APP);
  // Withdrawing this consent needs more room, because "false" is longer than "true".
  await write(page, { ...owned, messengerProfile: { isPrivacyChecked: true } });
  for (const [address, change] of changes) {
    await page.goto(address);
    await expect.poll(() => read(page)).toHaveProperty('ebboConfig');
    // Filled only after the address has loaded, so the app's start still had room and the change
    // is what meets the limit.
    await fill(page);
    await change(page);
    await expect(page.getByTestId('snackbar')).toContainText('Der Speicher ist voll oder gesperrt');
    // Without this, the limit of this round would still hold while the next address loads.
    await heal(page);
  }
});
