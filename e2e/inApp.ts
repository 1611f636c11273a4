import { type Page } from '@playwright/test';
import type { SimulatedDevice } from '../src/platform/device/index.web';
import type { library } from '../src/testing/libraryBridge';
import type { platform } from '../src/testing/platformBridge';
import type { engine } from '../src/testing/playerBridge';

/** What test builds of the app offer to the page's scripts. */
interface Bridges {
  device: SimulatedDevice;
  engine: typeof engine;
  library: typeof library;
  platform: typeof platform;
}

/** Runs a function in the page. Like `page.evaluate`, it can't use variables from around it. */
export const inApp = <Result, Argument = undefined>(
  page: Page,
  run: (app: Bridges, argument: Argument) => Result,
  argument?: Argument,
): Promise<Awaited<Result>> =>
  page.evaluate(`(${run})(globalThis, ${JSON.stringify(argument)})`) as Promise<Awaited<Result>>;

/** Opens a link as the device does, when it is tapped in another app. */
export const openLink = (page: Page, link: string): Promise<void> =>
  inApp(page, ({ device }, url) => device.open(url), link);

/** The state of the player that the listener sees. */
export const getPlayer = (page: Page) => inApp(page, ({ engine }) => engine.getState());
