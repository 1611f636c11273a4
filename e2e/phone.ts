import { type Locator, type Page } from '@playwright/test';
import { expect, test as base } from './fixtures';

export type System = 'android' | 'ios';

interface Sound {
  source: string;
  playing: boolean;
  fake: { press: () => void };
}

/** What the page of the simulated phone offers. */
interface SimulatedPhone {
  log: { announcements: string[]; errors: string[]; missing: Set<string>; reports: unknown[] };
  players: Sound[];
  call: (isOn: boolean) => void;
  sleep: () => void;
  wake: () => void;
  back: () => void;
  screenReader: (isOn: boolean) => void;
  gesture: (name: 'Tap' | 'Escape') => void;
  tapStatusBar: () => void;
}

type Place = [x: number, y: number];

/** The middle of the first element that a finger can reach, as of the next frames. */
const findReachable = async (elements: Element[]): Promise<Place | undefined> => {
  // On a busy machine a movement may stand still between two frames.
  for (let frame = 0; frame < 2; frame += 1) await new Promise(requestAnimationFrame);
  for (const element of elements) {
    const { x, y, width, height } = element.getBoundingClientRect();
    const middle: Place = [x + width / 2, y + height / 2];
    // A finger passes through a view that leaves its touches to its content.
    const top = document
      .elementsFromPoint(...middle)
      .find((found) => found.getAttribute('data-touch') !== 'box-none');
    if (top && (element.contains(top) || top.contains(element))) return middle;
  }
  return undefined;
};

/** A finger on a phone: it touches what is seen there, without scrolling to it. */
const openPhone = (page: Page) => {
  const ask = <Answer>(question: (phone: SimulatedPhone) => Answer): Promise<Answer> =>
    page.evaluate(`(${question})(phone)`) as Promise<Answer>;
  const find = async (target: Locator): Promise<Place> => {
    let last: Place | undefined;
    // Nothing is touched while it moves.
    await expect(async () => {
      const now = await target.evaluateAll(findReachable);
      const isStill = now !== undefined && String(now) === String(last);
      last = now;
      expect(isStill).toBe(true);
    }).toPass({ intervals: [60] });
    return last!;
  };
  const tap = async (target: Locator): Promise<void> =>
    page.mouse.click(...(await find(target)), { delay: 50 });
  return {
    ask,
    tap,
    /** Sends both taps at once, so that on a busy machine, too, they are no two single ones. */
    doubleTap: async (target: Locator): Promise<void> => {
      const [x, y] = await find(target);
      const session = await page.context().newCDPSession(page);
      const start = Date.now() / 1000 - 0.2;
      const send = (type: 'mousePressed' | 'mouseReleased', time: number) =>
        session.send('Input.dispatchMouseEvent', {
          type,
          x,
          y,
          button: 'left',
          clickCount: 1,
          timestamp: start + time,
        });
      await Promise.all([
        send('mousePressed', 0),
        send('mouseReleased', 0.05),
        send('mousePressed', 0.15),
        send('mouseReleased', 0.2),
      ]);
    },
    start: async (os: System): Promise<void> => {
      await page.goto(`/?os=${os}`);
      const end = page.getByText('Einleitung beenden');
      await tap(end);
      await expect(end).toHaveCount(0);
    },
    /** Follows one of the app's own links. */
    open: async (link: string): Promise<void> =>
      page.evaluate(`phone.openLink('rerove://${link}')`),
    isPlaying: () => ask(({ players }) => players.some(({ playing }) => playing)),
  };
};

export type Phone = ReturnType<typeof openPhone>;

/** The phones' own app, in a page that plays the phone. */
export const test = base.extend<{ phone: Phone }>({
  webRoot: [process.env.PHONE_ROOT ?? 'dist/test-phone', { scope: 'worker' }],
  phone: async ({ page }, use) => {
    const phone = openPhone(page);
    await use(phone);
    expect(await phone.ask(({ log }) => log.errors)).toEqual([]);
  },
});

export { expect };
