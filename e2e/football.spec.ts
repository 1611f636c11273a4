/*
 * Drives the app through match days that the services simulate. `bringFootball` puts the football
 * row of station `qrx2` into this station's page, and `open` sets the time, starts the app and
 * unfolds the row. Two clocks run side by side, that of the services and that of the browser page,
 * and a test that lets time pass moves both by the same amount. After such a jump `untilUpdated`
 * waits for the app to show the new state; the `soon` it hands over goes into the assertion as its
 * options.
 */
import { type Page } from '@playwright/test';
import { buildCatalogue } from '../services/data/content/catalogue';
import type { CDSDocument } from '../src/api/model';
import { discoverPath } from './catalogue';
import {
  expect,
  hideAndShow,
  openApp,
  readConfiguration,
  type Services,
  settledBox,
  test,
  untilLayersAreGone,
  untilStored,
  untilUpdated,
} from './fixtures';
import { inApp } from './inApp';

type Expectation = Parameters<typeof untilUpdated>[1];

const HOUR = 3_600_000;
const MINUTE = 60_000;

/** The start of a match day of league and cup; the services have one every six hours. */
const today = Math.floor(Date.parse('2026-03-07T15:00:00+01:00') / (6 * HOUR)) * 6 * HOUR;

/** Replaces the rows of this station's page by the football row of another station. */
const bringFootball = async (services: Services): Promise<void> => {
  const { discover } = buildCatalogue({ station: 'qrx2', baseUrl: services.url, now: today });
  const data = discover.data?.filter(({ display }) => display === 'Fußball live');
  // The spread comes first, so the filtered `data` replaces the catalogue's own rows while the
  // document's other fields stay.
  await services.scenario({
    match: { path: discoverPath },
    reply: { body: { ...discover, data } },
  });
  const { screenConfiguration } = readConfiguration(services, 'qrx2');
  // The row needs these texts as well as its data: the test that answers with `miscellaneous` but
  // no `netcast` expects no football at all.
  const { netcast } = screenConfiguration.discoverScreen.miscellaneous;
  await services.scenario({
    match: { path: '/Konfigurationsdateien_Hoerfunk_Apps/' },
    reply: { body: { screenConfiguration: { discoverScreen: { miscellaneous: { netcast } } } } },
  });
};

/**
 * `minutes` counts from `today`. That is 14:00 UTC rounded down to a multiple of six hours, 12:00
 * UTC, so 60 opens the app at 13:00 UTC. The replies and both clocks are set before `openApp`, so
 * that the first requests already meet them.
 */
const open = async (page: Page, services: Services, minutes: number): Promise<void> => {
  const now = today + minutes * MINUTE;
  await bringFootball(services);
  await services.scenario({ now: new Date(now).toISOString() });
  await page.clock.install({ time: now });
  await openApp(page);
  await page.getByRole('button', { name: 'Aufklappen' }).click();
};

test('a match day from its announcement to the last result, without a tap', async ({
  page,
  services,
}) => {
  await open(page, services, 2);
  const football = page.getByTestId('football');
  await expect(football).toContainText('Nächste Liveübertragung: Landesliga am 07.03.2026');

  // Has to start with the minutes given to `open`, or the services' time and the page's time drift
  // apart.
  let passed = 2;
  const pass = async (minutes: number, expectation: Expectation): Promise<void> => {
    passed += minutes;
    const now = new Date(today + passed * MINUTE).toISOString();
    // The services go first: timers that the jump of the page's clock fires may ask them at once,
    // and must get the answer for the new time.
    await services.scenario({ now });
    await page.clock.fastForward(minutes * MINUTE);
    await untilUpdated(page, expectation);
  };
  const conference = football.getByRole('button', { name: /^Konferenz Landesliga/ });
  await pass(20, (soon) => expect(conference).toBeVisible(soon));
  // At minute 2 + 20 = 22 the matches show 13’, so three minutes later, at 25, they have to show
  // 16’.
  await expect(football.getByText('13’')).toHaveCount(2);
  await pass(3, (soon) => expect(football.getByText('16’')).toHaveCount(2, soon));

  // Now it is minute 25 + 145 = 170. The anchors admit a text that is nothing but a result, such
  // as “2 : 1”.
  await pass(145, (soon) => expect(football.getByText(/^\d : \d$/)).toHaveCount(5, soon));
  await expect(conference).toHaveCount(0);
  await expect(football.getByRole('button', { name: 'Audio Abspielen' })).toHaveCount(0);
});

test('the names of the teams are whole in large text, also after the match', async ({
  page,
  services,
}) => {
  await page.setViewportSize({ width: 360, height: 780 });
  await open(page, services, 60);
  const football = page.getByTestId('football');
  const names = football.getByText(/^(Marienau|Hohenried|Weißensee|Grünthal|Steinach)$/);
  // A text that needs more width than its box has is cut off, even if an ellipsis hides the fact.
  const isCut = ({ scrollWidth, clientWidth }: Element): boolean => scrollWidth > clientWidth;
  const expectWhole = async (): Promise<void> => {
    for (const factor of [1.5, 2]) {
      await inApp(page, ({ engine }, size) => engine.setTextFactor(size), factor);
      await settledBox(football);
      // `all()` doesn't wait, and with no names the loop below would pass without checking
      // anything.
      expect(await names.count()).toBeGreaterThan(1);
      for (const name of await names.all()) expect(await name.evaluate(isCut)).toBe(false);
    }
  };
  await expectWhole();
  await services.scenario({ now: new Date(today + 160 * MINUTE).toISOString() });
  // The page was opened at minute 60, so 100 more bring it to the 160 that the services have.
  await page.clock.fastForward(100 * MINUTE);
  await untilUpdated(page, (soon) => expect(football.getByText(/^\d : \d$/)).toHaveCount(5, soon));
  await expectWhole();
});

test('stays as the listener has left it', async ({ page, services }) => {
  await open(page, services, 60);
  // A reload before the choice is stored would lose it, hence the wait here and after folding up.
  await untilStored(page, '"showSoccerContent":true');
  await page.reload();
  const football = page.getByTestId('football');
  await expect(football.getByText('LANDESPOKAL')).toBeVisible();
  await page.getByRole('button', { name: 'Zuklappen' }).click();
  await expect(football.getByText('LANDESPOKAL')).toHaveCount(0);
  await untilStored(page, '"showSoccerContent":false');
  await page.reload();
  await expect(page.getByRole('button', { name: 'Aufklappen' })).toBeVisible();
});

test('is gone when the station leaves out its texts', async ({ page, services }) => {
  await open(page, services, 60);
  // This answer takes the place of the one from `bringFootball` for the same path, while the row
  // is already on the page.
  const miscellaneous = { clipboard: 'Kopiert' };
  await services.scenario({
    match: { path: '/Konfigurationsdateien_Hoerfunk_Apps/' },
    reply: { body: { screenConfiguration: { discoverScreen: { miscellaneous } } } },
  });
  await hideAndShow(page);
  await expect(page.getByTestId('football')).toHaveCount(0);
});

test('buttons and player tell of the same report, which is gone with the next start', async ({
  page,
  services,
}) => {
  await open(page, services, 60);
  const football = page.getByTestId('football');
  const rails = football.getByTestId('teaser-rail');
  // The card's play button lies beside the named button, not inside it, so the locator climbs to
  // their common parent.
  const conference = rails
    .first()
    .getByRole('button', { name: /^Konferenz Landesliga/ })
    .locator('xpath=..');
  const match = rails.last();
  const playing = football.getByRole('button', { name: 'Audio pausieren' });

  await conference.getByRole('button', { name: 'Audio Abspielen' }).click();
  await conference.getByRole('button', { name: 'Audio pausieren' }).waitFor();
  await match.getByRole('button', { name: 'Audio Abspielen' }).click();
  await match.getByRole('button', { name: 'Audio pausieren' }).waitFor();
  // One pause button in the whole row means that starting the match has set the conference's
  // button back.
  await expect(playing).toHaveCount(1);

  // A press on the rest of the card opens the player, and the audio continues.
  await match.getByRole('button').first().click();
  const player = page.getByTestId('maxi-player');
  await player.getByRole('button', { name: 'Audio pausieren' }).click();
  await page.keyboard.press('Escape');
  await expect(playing).toHaveCount(0);

  await untilLayersAreGone(page);
  await page.reload();
  // After the restart the play button offers the station's live stream, not the report that was
  // loaded before.
  await expect(page.getByTestId('tabbar-play-button')).toHaveAccessibleName(
    /Livestream von Orbela$/,
  );
});

test('the conference of the next match day opens in place of the last one', async ({
  page,
  services,
}) => {
  await open(page, services, 60);
  const conference = page.getByTestId('football').getByRole('button', { name: /^Konferenz/ });
  const player = page.getByTestId('maxi-player');
  const openAndRead = async (): Promise<string> => {
    const name = (await conference.getAttribute('aria-label')) ?? '';
    await conference.click();
    await expect(player).toContainText(name);
    await page.keyboard.press('Escape');
    await untilLayersAreGone(page);
    return name;
  };
  const first = await openAndRead();
  const day = 3 * HOUR;
  // The app was opened one hour after `today`, so both clocks arrive at four hours after it.
  await services.scenario({ now: new Date(today + HOUR + day).toISOString() });
  await page.clock.fastForward(day);
  await untilUpdated(page, (soon) =>
    expect(conference).not.toHaveAttribute('aria-label', first, soon),
  );
  await openAndRead();
});

test('a match that is put off keeps its place, and says that it has no report', async ({
  page,
  services,
}) => {
  const { discover } = buildCatalogue({ station: 'qrx2', baseUrl: services.url, now: today });
  const address = discover.data?.find(({ display }) => display === 'Fußball live')?.apiUrl ?? '';
  // The time has to be set before the fetch, so that the copied answer is the one for a running
  // match.
  await services.scenario({ now: new Date(today + HOUR).toISOString() });
  const { data } = (await (await fetch(address)).json()) as { data: CDSDocument[] };
  // A reviver that returns `undefined` removes the property, so `audioStream` vanishes at whatever
  // depth it stands, while each `matchTime` becomes “verlegt”.
  const body = JSON.parse(JSON.stringify({ data }), (key, value: unknown) =>
    key === 'audioStream' ? undefined : key === 'matchTime' ? 'verlegt' : value,
  ) as object;
  await services.scenario({ match: { path: new URL(address).pathname }, reply: { body } });
  await open(page, services, 60);
  const cup = page.getByTestId('football').getByTestId('teaser-rail').last();
  await expect(cup).toContainText('verlegt');
  await cup.getByRole('button', { name: 'Audio Abspielen' }).click();
  await expect(page.getByTestId('snackbar')).toContainText('ein Fehler aufgetreten');
  await expect(cup.getByRole('button', { name: 'Audio Abspielen' })).toBeVisible();
});

test('leagues that were missing from one answer come back by themselves', async ({
  page,
  services,
}) => {
  await open(page, services, 60);
  const football = page.getByTestId('football');
  await expect(football.getByText('LANDESPOKAL')).toBeVisible();
  const { discover } = buildCatalogue({ station: 'qrx2', baseUrl: services.url, now: today });
  const address = discover.data?.find(({ display }) => display === 'Fußball live')?.apiUrl ?? '';
  // Drops the last two segments: '/a/b/c/d' would give '/a/b'.
  const path = new URL(address).pathname.split('/').slice(0, -2).join('/');
  // With `times: 1` one request gets the empty list, and the next one gets the leagues again. No
  // reload helps the row to return.
  await services.scenario({ match: { path }, reply: { body: { data: [] } }, times: 1 });
  await untilUpdated(page, (soon) => expect(football).toHaveCount(0, soon));
  await untilUpdated(page, (soon) => expect(football.getByText('LANDESPOKAL')).toBeVisible(soon));
});
