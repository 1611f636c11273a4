import {
  expect as playwrightExpect,
  type Locator,
  type Page,
  test as base,
} from '@playwright/test';
import { configurationOf } from '../services/configuration';
import type { RecordedRequest } from '../services/controls';
import { startServices } from '../services/server';
import type { EbboConfig } from '../src/config/types';
import { inApp } from './inApp';

export type Services = {
  url: string;
  get: <Answer>(path: string) => Promise<Answer>;
  post: <Answer>(path: string, body: object) => Promise<Answer>;
  /** Overrides answers or sets the clock, through the services' `/__scenario`. */
  scenario: (body: object) => Promise<void>;
  /** The requests that the app has made below a path. */
  requests: (path: string) => Promise<RecordedRequest[]>;
  reset: () => Promise<void>;
};

type Batch = { records: { name: string; data: Record<string, unknown> }[] };

/** What the app has told the analytics service. */
export const getRecords = (requests: RecordedRequest[]) =>
  requests.flatMap(({ body }) => (body as Batch).records);

/** Longer than the analytics client collects events before it sends them. */
export const COLLECTED_MS = 5000;

/** The browser's own messages when a test cuts the network or returns an error. */
const networkNoise = /Failed to load resource|net::ERR_|CORS policy/;

const collectErrors = (page: Page): string[] => {
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
  page.on('console', (message) => {
    if (message.type() === 'error') errors.push(message.text());
  });
  return errors;
};

export const test = base.extend<{ cleanConsole: void }, { webRoot: string; services: Services }>({
  webRoot: [process.env.WEB_ROOT ?? 'dist/test', { scope: 'worker' }],
  services: [
    async ({ webRoot }, use) => {
      const { url, close } = await startServices({ port: 0, webRoot, station: 'orbela' });
      const ask = async <Answer>(method: string, path: string, body?: object): Promise<Answer> => {
        const response = await fetch(`${url}${path}`, {
          method,
          body: body && JSON.stringify(body),
        });
        const text = await response.text();
        if (!response.ok) throw new Error(`${method} ${path}: ${response.status} ${text}`);
        return (text ? JSON.parse(text) : undefined) as Answer;
      };
      await use({
        url,
        get: (path) => ask('GET', path),
        post: (path, body) => ask('POST', path, body),
        scenario: (body) => ask('POST', '/__scenario', body),
        requests: (path) => ask('GET', `/__requests?path=${encodeURIComponent(path)}`),
        reset: () => ask('DELETE', '/__scenario'),
      });
      await close();
    },
    { scope: 'worker' },
  ],
  baseURL: async ({ services }, use) => use(services.url),
  cleanConsole: [
    async ({ page, services }, use) => {
      await services.reset();
      const errors = collectErrors(page);
      await use();
      const unexpected = errors.filter((text) => !networkNoise.test(text));
      if (unexpected.length > 0) throw new Error(`Console errors:\n${unexpected.join('\n')}`);
    },
    { auto: true },
  ],
});

export const expect = playwrightExpect.extend({});
const { poll } = expect;
/** Looks ten times a second. Unless told, Playwright soon waits a whole second between two looks. */
expect.poll = (actual, options) =>
  poll(actual, {
    intervals: [100],
    ...(typeof options === 'string' ? { message: options } : options),
  });

/** Waits until an element stops moving, and returns its box. */
export const settledBox = async (locator: Locator) => {
  // Compares at least two positions, because a movement may be about to start.
  let last: Awaited<ReturnType<Locator['boundingBox']>> = null;
  await expect(async () => {
    const next = await locator.boundingBox();
    const isStill = next !== null && next.x === last?.x && next.y === last.y;
    last = next;
    expect(isStill).toBe(true);
  }).toPass({ intervals: [60] });
  return last!;
};

/** Waits until the store is saved, which happens with a delay. */
export const untilStored = (page: Page, text: string): Promise<void> =>
  expect
    .poll(async () =>
      // Nested records are stored as JSON strings, with escaped quotes.
      (await page.evaluate(() => Object.values(localStorage).join())).replaceAll('\\', ''),
    )
    .toContain(text);

/** Delays the requests to an address until the returned function is called. */
export const hold = async (page: Page, address: string | RegExp): Promise<() => void> => {
  let release = (): void => undefined;
  const released = new Promise<void>((resolve) => (release = resolve));
  await page.route(address, async (route) => {
    await released;
    await route.continue();
  });
  return release;
};

export const holdCode = (page: Page): Promise<() => void> => hold(page, /\/js\/web\/index-/);

/**
 * Waits until closed layers, such as the introduction, have left the browser's history. While the
 * app still goes back, a reload fails, and a test's own step back leads too far.
 */
export const untilLayersAreGone = async (page: Page): Promise<void> =>
  void (await page.waitForFunction(() => !(history.state as { layer?: number } | null)?.layer));

/** Waits a few frames, so that the app can react to a response. */
export const passTurns = (page: Page): Promise<void> =>
  page.evaluate(async () => {
    for (let turn = 0; turn < 10; turn += 1) {
      await new Promise((resolve) => setTimeout(resolve));
      await new Promise(requestAnimationFrame);
    }
  });

/**
 * Stops the page's clock, so that only the test passes the time. The browser wants to know the moment
 * before it comes, which a busy machine can miss: then once more.
 */
export const stopClock = (page: Page): Promise<void> =>
  expect(async () => page.clock.pauseAt((await page.evaluate(() => Date.now())) + 2000)).toPass();

/**
 * Passes the time between two requests for what is on air, until the answer is on show. On a busy
 * machine the first answer may still be that of the time before.
 */
export const untilUpdated = (
  page: Page,
  expectation: (soon: { timeout: number }) => Promise<void>,
): Promise<void> =>
  expect(async () => {
    await page.clock.runFor(11_000);
    await expectation({ timeout: 1000 });
  }).toPass();

/** The received requests. The page itself asks, so that its earlier requests have arrived. */
export const askRequests = (page: Page, path: string): Promise<RecordedRequest[]> =>
  page.evaluate(
    async (below) =>
      (await fetch(`/__requests?path=${encodeURIComponent(below)}`)).json() as Promise<
        RecordedRequest[]
      >,
    path,
  );

/** Opens the app for the first time and skips the introduction, which a reload doesn't show again. */
export const openApp = async (page: Page, path = '/'): Promise<void> => {
  await page.goto(path);
  await page.getByRole('button', { name: 'Einleitung beenden' }).click();
  // Looks at each frame. `expect` would notice a third of a second later, in each test.
  await page.waitForFunction(() => !document.querySelector('[data-testid=onboarding]'));
};

/** Everything that the device stores: texts and file names. */
export const listStorage = (page: Page): Promise<string> =>
  page.evaluate(async () => {
    const database = await new Promise<IDBDatabase>((resolve) => {
      const request = indexedDB.open('files', 1);
      request.onsuccess = () => resolve(request.result);
    });
    const keys = await new Promise<IDBValidKey[]>((resolve) => {
      const request = database.transaction('files').objectStore('files').getAllKeys();
      request.onsuccess = () => resolve(request.result);
    });
    database.close();
    return JSON.stringify([Object.entries(localStorage), keys]).replaceAll('\\', '');
  });

/** Notes what the app lets the browser's media keys do, for `pressMediaKey`. */
export const noteMediaKeys = (page: Page): Promise<unknown> =>
  page.addInitScript(() => {
    const session = navigator.mediaSession;
    const set = session.setActionHandler.bind(session);
    const keys: Partial<Record<MediaSessionAction, MediaSessionActionHandler | null>> = {};
    session.setActionHandler = (action, handler) => {
      set(action, handler);
      keys[action] = handler;
    };
    Object.assign(globalThis, { keys });
  });

/** Fails if the app doesn't use the key now. */
export const pressMediaKey = (
  page: Page,
  action: MediaSessionAction,
  seekTime?: number,
): Promise<void> => page.evaluate(`keys.${action}(${JSON.stringify({ action, seekTime })})`);

/** Simulates that the browser tab is hidden and then shown again. */
export const hideAndShow = async (page: Page): Promise<void> => {
  for (const state of ['hidden', 'visible']) {
    await page.evaluate((value) => {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  }
};

/** Sets the clocks of the page and the services. */
export const setTime = async (page: Page, services: Services, time: string): Promise<number> => {
  await services.scenario({ now: time });
  await page.clock.setSystemTime(time);
  return Date.parse(time);
};

/** Ends all that the services send, and the device's connection. */
export const stopServices = async (page: Page, services: Services): Promise<void> => {
  for (const path of ['/ContentDeliveryServicev2', '/radioapi', '/media', '/pictures', '/live']) {
    await services.scenario({ match: { path }, reply: { status: 503 } });
  }
  await inApp(page, ({ device }) => device.connection('none'));
};

/** The device's permission, as if the listener had decided before the start. */
export const refuseNotifications = (page: Page) =>
  page.addInitScript(() => {
    const refused = { permissions: { notifications: 'denied' } };
    if (!sessionStorage.getItem('device'))
      sessionStorage.setItem('device', JSON.stringify(refused));
  });

export const ACCOUNT = '7d5c0a52-3c1e-4f0b-9a55-0123456789ab';

/** What the app has stored of a listener who has registered for the messenger. */
export const writeListener = (messages: object[] = [], nickname = 'Rita'): string =>
  JSON.stringify({
    quassl: { messages, quasslUserData: { user_name: 'User-7', user_id: ACCOUNT } },
    messengerProfile: { isPrivacyChecked: true, profileItems: { nickname } },
    globalSettings: { onboardingSlides: [{ headline: 'Gesehen' }] },
  });

/** Lets the app start as that of such a listener, unless it has stored something before. */
export const registerListener = (page: Page, messages?: object[]): Promise<unknown> =>
  page.addInitScript((listener) => {
    localStorage['async:root'] ??= listener;
  }, writeListener(messages));

/** Writes to that listener as the studio does. */
export const answerListener = (services: Services, text: string): Promise<void> =>
  services.post('/__reply', { text, user: ACCOUNT });

export const readConfiguration = ({ url }: Services, station = 'orbela'): EbboConfig =>
  JSON.parse(configurationOf(station, url) ?? '') as EbboConfig;

type Stream = { streamType: string; playlistUrl: string; teaser: { title: string } };

/** Changes the station's own streams, which have names like "orbela_main". */
export const changeStreams = async (
  services: Services,
  change: (streams: Record<string, Stream>) => void,
): Promise<void> => {
  const path = '/radioapi/orbela/streams';
  const body = await services.get<{ streams: Record<string, Stream> }>(path);
  change(body.streams);
  await services.scenario({ match: { path }, reply: { body } });
};

/** Adds regional streams to the station's configuration. */
export const addRegions = async (services: Services): Promise<void> => {
  const document = readConfiguration(services);
  document.settingsConfiguration.settingsElements.REGIONALLIVESTREAMS = {
    sectionId: 'streaming',
    position: 5,
  };
  await services.scenario({ match: { path: '/Konfigurationsdateien' }, reply: { body: document } });
  await changeStreams(services, (streams) =>
    Object.values(streams).forEach((stream) => (stream.streamType = 'live')),
  );
};
