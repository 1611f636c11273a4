/*
 * Tests the phone's links against mocks of the two Expo libraries, one for links and one for web
 * pages. The mocks' state carries over from test to test, and so does the last page that the
 * tested module remembers. Tests that open pages therefore use different addresses; a repeated one
 * could be taken for a double tap.
 */
import { Platform } from 'react-native';
import { links } from './index.native';

/** What Android keeps: the link that has opened the app last, until it is cleared. */
const mockSystem = {
  link: null as string | null,
  listener: (_event: { url: string }): void => undefined,
};

jest.mock('expo-linking', () => ({
  getLinkingURL: () => mockSystem.link,
  clearInitialURL: () => {
    mockSystem.link = null;
  },
  addEventListener: (_name: string, listener: typeof mockSystem.listener) => {
    mockSystem.listener = listener;
    return { remove: () => undefined };
  },
}));

/** An iPhone's page: the promise of an open one is lost when the next one opens. */
const mockPage = { close: null as ((type: string) => void) | null, opened: [] as string[] };

jest.mock('expo-web-browser', () => ({
  getCustomTabsSupportingBrowsersAsync: async () => ({ preferredBrowserPackage: 'a.browser' }),
  openBrowserAsync: (url: string, { browserPackage }: { browserPackage?: string }) =>
    new Promise((resolve) => {
      // The station's hosts belong to the app, so Android opens their links there.
      if (!browserPackage) mockSystem.listener({ url });
      mockPage.opened.push(url);
      // The promise stays pending until `close` is called. The next page overwrites `close`, so an
      // earlier page can only end before that.
      mockPage.close = (type) => resolve({ type });
    }),
  dismissBrowser: async () => {
    // Happens for the first page on an iPhone, where nothing is open yet; `openInApp` has to go on
    // regardless.
    if (!mockPage.close) throw new Error('There is no page');
    mockPage.close('dismiss');
    mockPage.close = null;
  },
  WebBrowserPresentationStyle: {},
  WebBrowserResultType: { OPENED: 'opened', DISMISS: 'dismiss' },
}));

test('each link opens its page once, also in a new window of the running app', async () => {
  mockSystem.link = 'rerove://home/playlist';
  expect(await links.takeLaunchLink()).toBe('rerove://home/playlist');
  expect(await links.takeLaunchLink()).toBeNull();

  const opened: string[] = [];
  links.subscribe((url) => opened.push(url));
  mockSystem.link = 'rerove://home/suche';
  // The system keeps this link too. If the subscription didn't clear it, `takeLaunchLink` would
  // return it a second time.
  mockSystem.listener({ url: mockSystem.link });
  expect([opened, await links.takeLaunchLink()]).toEqual([['rerove://home/suche'], null]);

  // The listener has left the app, which closes its window, and taps the first link again.
  mockSystem.link = 'rerove://home/playlist';
  expect(await links.takeLaunchLink()).toBe('rerove://home/playlist');
});

test('on an iPhone, the next web page closes the open one', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  const first = links.openInApp('https://www.funkhaus.example/a');
  // Lets the first call get past its awaits, so that its page is open before the second call
  // starts.
  await new Promise((resolve) => setTimeout(resolve));
  void links.openInApp('https://www.funkhaus.example/b');
  // Would wait forever if the second page opened without closing the first.
  expect(await first).toEqual({ type: 'dismiss' });
});

test('a double tap on a link opens its page once', async () => {
  const link = 'https://www.funkhaus.example/c';
  void links.openInApp(link);
  // Follows well within the 700 ms of a double tap, so it returns before it reaches the library.
  void links.openInApp(link);
  await new Promise((resolve) => setTimeout(resolve));
  expect(mockPage.opened.filter((url) => url === link)).toHaveLength(1);
});

test('a web page opens also if its scheme is written in capitals', async () => {
  void links.openInApp('HTTPS://www.funkhaus.example/D');
  await new Promise((resolve) => setTimeout(resolve));
  expect(mockPage.opened.at(-1)).toBe('https://www.funkhaus.example/D');
});

test('the station’s own web pages don’t come back to the app on Android', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const received: string[] = [];
  links.subscribe((url) => received.push(url));
  void links.openInApp('https://www.funkhaus.example/e');
  await new Promise((resolve) => setTimeout(resolve));
  // Without a browser's name, the mock would hand the link to the listener, and `received` would
  // contain it.
  expect([mockPage.opened.at(-1), received]).toEqual(['https://www.funkhaus.example/e', []]);
});
