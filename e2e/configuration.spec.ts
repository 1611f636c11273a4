/*
 * Checks how the app copes with the configuration document that the services deliver: partial,
 * broken, emptied or replaced while the app runs. Each test sets the document as a scenario and
 * then starts, reloads or reopens the app so that it is fetched. Where a later step relies on the
 * stored copy, the test first waits until a distinctive text from the document has been stored.
 * Without that wait, a reload could still find the older copy.
 */
import { profile as station } from '@/config/profiles/orbela/profile';
import { version } from '../package.json';
import { expect, hideAndShow, openApp, readConfiguration, test, untilStored } from './fixtures';

const DOCUMENT = '/Konfigurationsdateien_Hoerfunk_Apps/';

/**
 * Of these six, the third is hidden and the last is one too many, which leaves four in the bar.
 * The hidden one isn't counted, so "Post" is tab 3 of 4 although it is the fourth entry.
 */
const tabs = [
  { routeName: 'SearchTab', label: 'Stöbern', visible: true, active: true },
  { routeName: 'DiscoverTab', label: 'Daheim', visible: true, active: true },
  { routeName: 'ProgrammTab', label: 'Verborgen', visible: false, active: true },
  { routeName: 'MessengerTab', label: 'Post', visible: true, active: true },
  { routeName: 'ContactTab', label: 'Kontakt', visible: true, active: true },
  { routeName: 'PlaylistTab', label: 'Zu viel', visible: true, active: true },
];

test('a document with tabs alone changes the tabs alone, and lasts without the services', async ({
  page,
  services,
}) => {
  await services.scenario({
    match: { path: DOCUMENT },
    reply: { body: { tabConfiguration_v2: { tabs } } },
  });
  await openApp(page);
  const spoken = ['Stöbern, Tab, 1 von 4', 'Daheim, Tab, 2 von 4', 'Post, Tab, 3 von 4'];
  for (const name of [...spoken, 'Kontakt, Tab, 4 von 4']) {
    await expect(page.getByRole('button', { name })).toBeVisible();
  }
  await expect(page.getByText('Verborgen')).toHaveCount(0);
  // The document has no other section, so the first page's content shows that the rest of the
  // configuration stayed in force.
  await expect(page.getByText('Live aus aller Welt')).toBeVisible();

  // From here on every one of these paths fails, so after the reload the tabs can only come from
  // the stored document.
  for (const path of [DOCUMENT, '/ContentDeliveryServicev2', '/radioapi']) {
    await services.scenario({ match: { path }, reply: { status: 503 } });
  }
  await untilStored(page, 'Daheim');
  await page.reload();
  await expect(page.getByRole('button', { name: 'Daheim, Tab, 2 von 4' })).toBeVisible();
});

/**
 * The first two replies contain the usable tabs from above, yet these must not be adopted.
 * Endpoints that are null spoil the document, whereas leaving them out, as in the test before,
 * doesn't. The last reply announces 99999 bytes and sends far fewer, so it never becomes complete.
 */
const rubbish: [string, object][] = [
  ['without endpoints', { body: { endpointConfiguration: null, tabConfiguration_v2: { tabs } } }],
  ['that is a list', { body: [{ tabConfiguration_v2: { tabs } }] }],
  ['that is a web page', { headers: { 'content-type': 'text/html' }, body: '<h1>Wartung</h1>' }],
  ['that breaks off', { headers: { 'content-length': '99999' }, body: '{"tabConfiguration_v2":' }],
];

for (const [title, reply] of rubbish) {
  test(`a document ${title} leaves the station's own in force`, async ({ page, services }) => {
    await services.scenario({ match: { path: DOCUMENT }, reply });
    await openApp(page);
    const [first] = station.tabConfiguration_v2.tabs;
    // The expected label comes from the station's built-in profile, whose first tab differs from
    // the one in the replies.
    await expect(page.getByRole('button', { name: `${first?.label}, Tab, 1 von 4` })).toBeVisible();
  });
}

test('a document that comes with gaps while the app runs doesn’t stop it', async ({
  page,
  services,
}) => {
  await openApp(page);
  const { endpointConfiguration } = readConfiguration(services);
  // JSON has no undefined, so the tracking section is simply missing from what is sent. The
  // address in the ignore list serves as the mark that shows when this document has been stored.
  const body = {
    endpointConfiguration: { ...endpointConfiguration, trackingConfiguration: undefined },
    tabConfiguration_v2: {},
    screenConfiguration: 'Wartung',
    deeplinkIgnoreList: ['https://arrived.example'],
  };
  await services.scenario({ match: { path: DOCUMENT }, reply: { body } });
  // The app is already running with a complete document, and returning to it makes it fetch the
  // new one.
  await hideAndShow(page);
  await untilStored(page, 'arrived');
  for (const name of ['Suche, Tab, 2 von 4', 'Entdecken, Tab, 1 von 4']) {
    await page.getByRole('button', { name }).click();
  }
  await expect(page.getByText('Live aus aller Welt')).toBeVisible();
});

/**
 * Keeps the names of a section and gives each the same value, without going deeper: { a: 1, b: {}
 * } with null becomes { a: null, b: null }.
 */
const replaceAll = (section: object, value: unknown) =>
  Object.fromEntries(Object.keys(section).map((name) => [name, value]));

test('whatever stands in a section, the app opens, online and then offline', async ({
  page,
  services,
}) => {
  let isOnline = true;
  // The handler reads the flag at each request, so switching it is enough to go offline or online.
  // The app's own files and page loads always pass, because a reload would otherwise show nothing
  // at all.
  await page.route('**/*', (route) => {
    const request = route.request();
    const isApp = /^\/(_expo|assets|favicon)/.test(new URL(request.url()).pathname);
    return isOnline || isApp || request.isNavigationRequest() ? route.continue() : route.abort();
  });
  await openApp(page);
  const tabBar = page.getByRole('button', { name: /, Tab, . von 4/ });
  // The endpoints are set apart because they are replaced one level deeper: the section itself
  // stays an object, and only its entries become rubbish.
  const { endpointConfiguration, ...sections } = readConfiguration(services);
  for (const value of [null, 'Wartung', [], [null]]) {
    // Differs for each value, so waiting for it in the store can't be satisfied by the document of
    // the round before.
    const revision = `with ${JSON.stringify(value)}`;
    await test.step(revision, async () => {
      const body = {
        ...replaceAll(sections, value),
        endpointConfiguration: replaceAll(endpointConfiguration, value),
        revision,
      };
      await services.scenario({ match: { path: DOCUMENT }, reply: { body } });
      isOnline = true;
      await page.reload();
      await expect(page.getByText('Live aus aller Welt')).toBeVisible();
      await expect(tabBar).toHaveCount(4);
      await untilStored(page, revision);
      isOnline = false;
      await page.reload();
      // Offline there is no content to show, so a message is enough, but the tabs have to survive
      // the stored rubbish too.
      await expect(page.getByText(/Das hat nicht geklappt|Keine Internetverbindung/)).toBeVisible();
      await expect(tabBar).toHaveCount(4);
    });
  }
});

test('what a station empties to hide it leaves nothing behind', async ({ page, services }) => {
  const document = readConfiguration(services);
  const { contactScreen } = document.screenConfiguration;
  Object.assign(contactScreen.miscellaneous, { number: '', displayNumber: '' });
  // Only the field's name changes. It is still found by its label below, and has to keep what is
  // typed under the new name.
  contactScreen.miscellaneous.formFields.message.name = 'Text';
  document.endpointConfiguration.vlkMessengerService.emptyRoom.message = '';
  // Hides the slides of every list in the section. With none left, the menu must not offer the
  // tips.
  Object.values(document.onboardingConfiguration)
    .flat()
    .forEach((slide) => (slide.visible = false));
  await services.scenario({ match: { path: DOCUMENT }, reply: { body: document } });

  await page.goto('/home/kontakt');
  const message = page.getByRole('textbox', { name: /^NACHRICHT/ });
  await message.fill('Guten Morgen!');
  await expect(message).toHaveValue('Guten Morgen!');
  await expect(page.getByRole('button', { name: /Telefon/ })).toHaveCount(0);

  await page.getByTestId('burger-icon').click();
  const rows = page.getByTestId('side-menu');
  // Waits for a row that does exist, since a missing row proves nothing before the menu is drawn.
  await expect(rows.getByText('Barrierefreiheit')).toBeVisible();
  await expect(rows.getByText('Tipps anzeigen')).toHaveCount(0);

  await page.getByRole('button', { name: 'Messenger, Tab, 4 von 4' }).click();
  await page.getByRole('switch').click();
  await page.getByRole('button', { name: 'Weiter' }).click();
  await page.getByRole('button', { name: 'Weiter' }).click();
  // The chat has to be there first, for the same reason: the two absences below would also hold on
  // an empty page.
  await expect(page.getByTestId('chat')).toBeVisible();
  await expect(page.getByText('Orbela Studio')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Telefon' })).toHaveCount(0);
});

test('an update is offered at the start, and demanded on return once its day has come', async ({
  page,
  services,
}) => {
  const { platformConfiguration } = readConfiguration(services);
  const policy = platformConfiguration.android.forceClientUpdate;
  const { updateAppUntilTitle, updateAppTitle, buttonText } = policy.metaInfo;
  // Names exactly the version under test, so the policy applies to it whatever the number is.
  const versions = { [version]: ['*'] };
  // The first day lies far ahead and the second has come, and each calls for a different title.
  for (const [updateUntilDate, title] of [
    ['31.12.2099', updateAppUntilTitle],
    ['01.01.2026', updateAppTitle],
  ] as const) {
    const forceClientUpdate = { ...policy, versions, updateUntilDate };
    const body = { platformConfiguration: { android: { forceClientUpdate } } };
    await services.scenario({ match: { path: DOCUMENT }, reply: { body } });
    // The first question has to come with a fresh start, the second on return to the page that is
    // already open.
    await (title === updateAppTitle ? hideAndShow(page) : page.goto('/'));
    const question = page.getByRole('alertdialog', { name: title });
    await question.getByRole('button', { name: buttonText }).click();
    await expect(question).toHaveCount(0);
  }
});

test('a failure is reported to the collector that the document names', async ({
  page,
  services,
}) => {
  // Set before the app opens, so the request for the streams fails at the start and there is
  // something to report.
  await services.scenario({ match: { path: '/radioapi' }, reply: { status: 500 } });
  await openApp(page);
  // The report is sent in the background, so the collector's requests are polled until one names
  // the failed query.
  await expect
    .poll(async () => JSON.stringify(await services.requests('/crash/api/1/store')))
    .toContain('fetchStationStreamsQuery');
});
