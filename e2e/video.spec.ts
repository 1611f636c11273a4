/*
 * Plays videos and streams in a browser and reads the result from the video element, the radio
 * player and the requests that were sent. Many tests start with `openVideos`, which stubs a page
 * with one recorded and one live video, and then open the player through `playButtons`. Replies
 * are registered before the page that asks for them is opened. The player is a dialog that must
 * leave the document when it closes, so a count of zero is the sign that it has ended. Other tests
 * open the pages of single videos and streams and check their texts, failures and playback.
 */
import { type Page } from '@playwright/test';
import { buildLiveVideo } from '../services/data/content/documents';
import { streamsOf } from '../services/data/streams';
import { catalogueOf } from './catalogue';
import {
  expect,
  noteMediaKeys,
  openApp,
  pressMediaKey,
  type Services,
  settledBox,
  test,
  untilLayersAreGone,
  untilStored,
} from './fixtures';
import { getPlayer, inApp, openLink } from './inApp';

const CONTENT = '/ContentDeliveryServicev2';
/**
 * Goes into the live video, the addresses of the stubbed page and the search for streams, so they
 * agree on one station.
 */
const STATION = 'orbela';

/**
 * The empty defaults stand in when a list has no entry; the fields, such as `uuid`, are then
 * undefined. The live video is built around the current time, so it counts as running at the
 * moment of the call.
 */
const read = (services: Services) => {
  const { videos, moreVideos } = catalogueOf(services).shelf;
  const [video = {}] = videos;
  // This video isn't in any list of the home page.
  const [hidden = {}] = moreVideos;
  const setting = { station: STATION, baseUrl: services.url, now: Date.now() };
  return { video, hidden, live: buildLiveVideo(setting) };
};

/** Opens a page with a single row of these two videos. */
const openVideos = async (page: Page, services: Services) => {
  const { video, live } = read(services);
  const answer = (path: string, body: object) =>
    services.scenario({ match: { path: `${CONTENT}/${path}` }, reply: { body } });
  // The row brings its own address, from which its videos are fetched in a second request. That
  // address goes on with /1/10, while the reply below is registered for videos/row.
  const row = {
    id: 'row',
    display: 'Videos',
    teaserSpecs: { teaserType: 'teaserliste' },
    apiUrl: `${services.url}${CONTENT}/videos/row/1/10?app=${STATION}`,
  };
  // The order matters: `playButtons(page).first()` is the recorded video and `.last()` the live
  // one.
  await answer('videos/row', { data: [video, live], numFound: 2 });
  await answer('videos/page', { uuid: 'page', mediaType: 'uebersicht', title: 'V', data: [row] });
  // The address has a query of its own, so it is encoded as a whole: "?app=orbela" becomes
  // "%3Fapp%3Dorbela" and stays part of `apiUrl`.
  const address = encodeURIComponent(`${services.url}${CONTENT}/videos/page?app=${STATION}`);
  await openApp(page, `/home/uebersicht?apiUrl=${address}`);
  return { video, live };
};

const playButtons = (page: Page) => page.getByRole('button', { name: 'Video abspielen' });
const player = (page: Page) => page.locator('dialog');

/**
 * Runs inside the page and falls back to zeros and an empty text, so it can be polled before a
 * video element exists.
 */
const getVideo = (page: Page) =>
  page.evaluate(() => {
    const element = document.querySelector('video');
    const [track] = element?.textTracks ?? [];
    // A track in the mode "hidden" still has active cues, so the mode has to be checked to learn
    // what the viewer really sees.
    const cues = track?.mode === 'showing' ? [...(track.activeCues ?? [])] : [];
    return {
      time: element?.currentTime ?? 0,
      width: element?.videoWidth ?? 0,
      subtitle: cues.map((cue) => (cue as VTTCue).text).join(),
    };
  });
/**
 * An element alone is no proof of playback; its time has to pass 0.2 seconds. The default of 0
 * keeps the poll waiting while there is no video yet.
 */
const expectPlaying = (page: Page) =>
  expect.poll(async () => (await getVideo(page)).time).toBeGreaterThan(0.2);

test('a card plays its video with subtitles, which can be switched off and stay off', async ({
  page,
  services,
}) => {
  await openVideos(page, services);
  await playButtons(page).first().click();
  await expectPlaying(page);
  // Polled because a cue is active just during its own span of time.
  await expect.poll(async () => (await getVideo(page)).subtitle).toContain('Die Stadt');
  const subtitles = player(page).getByRole('button', { name: 'Untertitel' });
  await expect(subtitles).toHaveAttribute('aria-pressed', 'true');
  await subtitles.click();
  await expect.poll(async () => (await getVideo(page)).subtitle).toBe('');

  await player(page).getByRole('button', { name: 'Video schließen' }).click();
  await expect(player(page)).toHaveCount(0);
  await playButtons(page).first().click();
  // The locator now finds the button of a newly opened player, so the choice has outlived the one
  // in which it was made.
  await expect(subtitles).toHaveAttribute('aria-pressed', 'false');
});

test('a row stays as it is when a video that the mouse has opened closes', async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await openApp(page);
  const third = playButtons(page).nth(2);
  // Scrolled before it is measured, so that the click needn't move the row and spoil the
  // comparison.
  await third.scrollIntoViewIfNeeded();
  const { x } = await settledBox(third);
  await third.click();
  await expectPlaying(page);
  await page.keyboard.press('Escape');
  await expect(third).toBeFocused();
  // Focus goes back to the button, and focusing scrolls an element into view by default. The row
  // must not move by even a fraction of a pixel.
  expect((await settledBox(third)).x).toBe(x);
});

test('after a muted video the next one is silent, too', async ({ page, services }) => {
  const video = page.locator('video');
  await openVideos(page, services);
  await playButtons(page).first().click();
  // Muted on the element itself and not through a button of the app, so the app has to take notice
  // of the element's state.
  await video.evaluate((element: HTMLVideoElement) => (element.muted = true));
  await player(page).getByRole('button', { name: 'Video schließen' }).click();
  await expect(player(page)).toHaveCount(0);
  await playButtons(page).last().click();
  await expectPlaying(page);
  // The same locator now stands for the second video's element, which nobody has muted directly.
  await expect(video).toHaveJSProperty('muted', true);
});

test('a video fills a phone on its side, goes to full screen and back, and always closes', async ({
  page,
  services,
}) => {
  await openVideos(page, services);
  // Kept to show that going back with an open video closes just the player and leaves the page
  // where it was.
  const url = page.url();
  const open = async () => {
    await playButtons(page).first().click();
    await expectPlaying(page);
  };
  await open();
  await page.setViewportSize({ width: 844, height: 390 });
  const video = page.locator('video');
  // The box has exactly the size of the window, so nothing is left for a margin or a bar beside
  // the picture.
  expect(await video.boundingBox()).toMatchObject({ width: 844, height: 390 });
  await video.evaluate((element) => element.requestFullscreen());
  await expect.poll(() => page.evaluate(() => document.fullscreenElement?.tagName)).toBe('VIDEO');
  await page.evaluate(() => document.exitFullscreen());
  await expectPlaying(page);
  await player(page).getByRole('button', { name: 'Video schließen' }).click();
  await expect(player(page)).toHaveCount(0);
  await page.setViewportSize({ width: 390, height: 844 });

  // From here on the window is upright again, and the player is closed in two further ways: by
  // Escape and by a step back in the history.
  await open();
  await page.keyboard.press('Escape');
  await expect(player(page)).toHaveCount(0);
  await open();
  await page.goBack();
  await expect(player(page)).toHaveCount(0);
  expect(page.url()).toBe(url);
  await expect(playButtons(page).first()).toBeVisible();
});

test('no small window is left of a closed video', async ({ page, services }) => {
  await openVideos(page, services);
  await playButtons(page).first().click();
  await expectPlaying(page);
  // The window object that the request yields is dropped, as it is of no use outside the page. A
  // browser that refuses a small window is no failure either: the test goes on, and there must be
  // none at the end.
  await page
    .locator('video')
    .evaluate((video: HTMLVideoElement) => video.requestPictureInPicture().then(() => undefined))
    .catch(() => undefined);
  await player(page).getByRole('button', { name: 'Video schließen' }).click();
  await expect(player(page)).toHaveCount(0);
  expect(await page.evaluate(() => document.pictureInPictureElement)).toBeNull();
});

test('a live video plays what is being sent now', async ({ page, services }) => {
  const { live } = await openVideos(page, services);
  await playButtons(page).last().click();
  await expect(player(page).getByText(live.title ?? '')).toBeVisible();
  await expectPlaying(page);
  const { width, subtitle } = await getVideo(page);
  expect([width, subtitle]).toEqual([640, '']);
  // The button has to be missing altogether, not just switched off, since this video brings no
  // subtitles.
  await expect(player(page).getByRole('button', { name: 'Untertitel' })).toHaveCount(0);
});

test('a video that was open when the app closed doesn’t come back with it', async ({
  page,
  services,
}) => {
  await openVideos(page, services);
  await playButtons(page).first().click();
  // Without this wait the reload could come before the open video is stored, and the test would
  // pass without having tried anything.
  await untilStored(page, '"headless":{"source"');
  await page.reload();
  // Looks through the values in storage until the open video is gone from them. `\W+` accepts
  // whatever punctuation stands between the two words, so quotes that are escaped inside nested
  // JSON match as well.
  await expect
    .poll(() => page.evaluate(() => /headless\W+source/.test(Object.values(localStorage).join())))
    .toBe(false);
  await expect(player(page)).toHaveCount(0);
});

test('the media keys control an open video, and then the radio again', async ({
  page,
  services,
}) => {
  await noteMediaKeys(page);
  const isPaused = () => page.locator('video').evaluate((video: HTMLVideoElement) => video.paused);
  const isRadioOn = async () => (await getPlayer(page)).isPlaying;
  const getTitle = () => page.evaluate(() => navigator.mediaSession.metadata?.title);
  await openVideos(page, services);
  // The title before a video is opened. It has to come back when the player closes, as a sign that
  // the media keys belong to the radio again.
  const radio = await getTitle();
  await playButtons(page).first().click();
  await expectPlaying(page);
  expect(await getTitle()).toBe(await player(page).getAttribute('aria-label'));
  await pressMediaKey(page, 'pause');
  await expect.poll(isPaused).toBe(true);
  await pressMediaKey(page, 'play');
  await expect.poll(isPaused).toBe(false);
  // The play key has reached the video alone; the radio must not have started along with it.
  expect(await isRadioOn()).toBe(false);
  await player(page).getByRole('button', { name: 'Video schließen' }).click();
  await expect(player(page)).toHaveCount(0);
  expect(await getTitle()).toBe(radio);
  await pressMediaKey(page, 'play');
  await expect.poll(isRadioOn).toBe(true);
  await pressMediaKey(page, 'stop');
  await expect.poll(isRadioOn).toBe(false);
});

test('"only on Wi-Fi" ends and starts videos with a mobile connection, and says why', async ({
  page,
  services,
}) => {
  await openVideos(page, services);
  await inApp(page, ({ engine }) => engine.setSetting('DISABLEWIFIPLAYBACK', true));
  await playButtons(page).first().click();
  await expectPlaying(page);
  await inApp(page, ({ device }) => device.connection('cellular'));
  const message = page.getByText('Streaming außerhalb des WLAN');
  await expect(player(page)).toHaveCount(0);
  await expect(message).toBeVisible();
  // The message has to go away by itself first. Otherwise the loop below could take this old one
  // for the answer to its own click.
  await expect(message).toHaveCount(0);

  const before = (await services.requests('/media/meta/video')).length;
  // `all()` takes the buttons that are there at that moment without waiting, so their number is
  // made sure of first.
  await expect(playButtons(page)).toHaveCount(2);
  for (const button of await playButtons(page).all()) {
    await button.click();
    await expect(message).toBeVisible();
  }
  // An unchanged count shows that playback was refused before any request for the video's data was
  // sent.
  expect(await services.requests('/media/meta/video')).toHaveLength(before);
  await expect(player(page)).toHaveCount(0);
});

test('a video’s page shows at once what its card knew, plays, and survives a reload', async ({
  page,
  services,
}) => {
  const { video } = await openVideos(page, services);
  const path = `${CONTENT}/getDocumentByUuid/${video.uuid}`;
  // The document never arrives, so the text and the play button on the video's page can only come
  // from what the card already knew.
  await services.scenario({ match: { path }, reply: { hang: true } });
  await page.getByRole('link', { name: video.title }).click();
  await expect(page).toHaveURL(new RegExp(`/video/${video.uuid}$`));
  const detail = page.getByTestId('video-detail');
  await expect(detail.getByText(video.teaserText?.[0] ?? '')).toBeVisible();
  await detail.getByRole('button', { name: 'Video abspielen' }).first().click();
  await expectPlaying(page);
  await page.keyboard.press('Escape');
  await untilLayersAreGone(page);
  // A reload loses what the card knew. The hanging reply has to be lifted first, or the heading
  // could not come from the service.
  await services.reset();
  await page.reload();
  await expect(detail.getByRole('heading', { name: video.title })).toBeVisible();
});

test('the pages of videos and streams show no markup of their texts', async ({
  page,
  services,
}) => {
  const { uuid = '' } = read(services).hidden;
  const teaserText = ['Ein <i>schräger</i> Auftritt &amp; sein Ende.'];
  // Replaces the texts of one document, which both kinds of page then show. Tags must be dropped
  // and "&amp;" must turn into "&", in the title as well as in the teaser.
  await services.scenario({ documents: { [uuid]: { title: 'B &amp; B', teaserText } } });
  await openApp(page);
  for (const kind of ['video', 'stream']) {
    await page.goto(`/home/${kind}/${uuid}`);
    const detail = page.getByTestId(`${kind}-detail`);
    await expect(detail.getByRole('heading', { name: 'B & B' })).toBeVisible();
    await expect(detail.getByText('Ein schräger Auftritt & sein Ende.')).toBeVisible();
  }
});

test('a page that has nothing to show says why, and comes with the next try', async ({
  page,
  services,
}) => {
  const { uuid } = read(services).hidden;
  const fail = (path: string) =>
    services.scenario({ match: { path: `${CONTENT}/${path}/${uuid}` }, reply: { status: 500 } });
  // Both ways of looking up a document have to fail, as one that still worked could fill the page.
  await fail('getDocumentByUuid');
  await fail('getDocumentByExternalId');
  await openApp(page, `/home/video/${uuid}`);
  const failure = page.getByText('Fehler beim Laden der Inhalte');
  await expect(failure).toBeVisible();
  // The function runs inside the page and can't see variables of the test, so `kind` is handed
  // over as an argument and arrives there as `name`.
  const connect = (kind: 'none' | 'wifi') =>
    inApp(page, ({ device }, name) => device.connection(name), kind);
  await connect('none');
  await expect(failure).toHaveCount(0);
  await expect(page.getByText('Keine Internetverbindung').first()).toBeVisible();
  await connect('wifi');
  // With the connection back, the service still fails, so the reason shown has to change back from
  // the missing connection to the failed loading.
  await expect(failure).toBeVisible();
  await services.reset();
  await page.getByRole('button', { name: 'Nochmal versuchen' }).click();
  await expect(page.getByTestId('video-detail')).toBeVisible();
});

test('a stream’s page plays that stream, and stops it by the second press', async ({ page }) => {
  const stream = streamsOf(STATION).find(({ streamType }) => streamType === 'loop');
  await openApp(page);
  // The link is taken from the document as the app itself knows it, so the test opens the stream
  // the way a shared link does.
  const { shareLink } = await inApp(page, ({ engine }, id) => engine.getDocument(id), stream!.uuid);
  await openLink(page, String(shareLink));
  const detail = page.getByTestId('stream-detail');
  await expect(detail.getByRole('heading', { name: stream?.title })).toBeVisible();
  await detail.getByRole('button', { name: 'Abspielen' }).click();
  // Compared with `toMatchObject`, so just these two fields count. The id joins the kind of stream
  // and its uuid.
  const playing = { id: `loop-${stream?.uuid}`, isPlaying: true };
  await expect.poll(() => getPlayer(page)).toMatchObject(playing);
  await detail.getByRole('button', { name: 'Stoppen' }).click();
  await expect.poll(() => getPlayer(page)).toMatchObject({ isPlaying: false });
  await expect(detail.getByRole('button', { name: 'Abspielen' })).toBeVisible();
});

test('a stream’s page shows its own picture while nothing is on air', async ({ page }) => {
  const stream = streamsOf(STATION).find(({ isEvent }) => isEvent);
  await openApp(page, `/home/stream/${stream!.uuid}`);
  const picture = page.getByTestId('stream-detail').locator('img').first();
  // The key is looked for anywhere in the address, so the rest of it, such as a size, may vary.
  await expect(picture).toHaveAttribute('src', new RegExp(String(stream!.pictureKey)));
});
