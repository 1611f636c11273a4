/*
 * Runs several players with the real sharing code in one page, on fake elements and channels, and
 * checks through isWanted which of them go on. Each test must install its BroadcastChannel before
 * it opens a tab.
 */
import { ElementPlayer } from './elementPlayer';
import type * as OtherTabs from './otherTabs';
import { FakeElement } from './testing/fakeElement';

const settle = async (): Promise<void> => {
  // Ten turns let the promises behind play() run on; no timer is involved.
  for (let turn = 0; turn < 10; turn += 1) await Promise.resolve();
};

/** Connects the tabs of this page at once. */
class FakeChannel extends EventTarget {
  static readonly all: FakeChannel[] = [];
  constructor() {
    super();
    FakeChannel.all.push(this);
  }
  /**
   * Like a real channel, it skips the sender. Channels of earlier tests stay in the list, but
   * reach only those tests' players.
   */
  postMessage(): void {
    const others = FakeChannel.all.filter((channel) => channel !== this);
    others.forEach((channel) => channel.dispatchEvent(new Event('message')));
  }
}

/** Each tab has its own copy of the code. */
const loadCode = (): typeof OtherTabs => {
  jest.resetModules();
  return jest.requireActual('./otherTabs');
};

/**
 * The default runs at each call: openTab() twice gives two tabs, the same code passed twice gives
 * two players in one.
 */
const openTab = ({ shareSound } = loadCode()) => {
  const element = new FakeElement();
  const player = new ElementPlayer(element as unknown as HTMLAudioElement);
  shareSound(player);
  // Plays the app's part, as the event only asks for a pause.
  player.on('remotePause', () => player.pause());
  return { element, player };
};

const start = async ({ player }: ReturnType<typeof openTab>): Promise<void> => {
  player.add({ id: 'a', url: 'https://station.test/a.mp3' });
  void player.play();
  await settle();
};

test('a tab that got stuck doesn’t silence the one that the listener has started since', async () => {
  Object.assign(globalThis, { BroadcastChannel: FakeChannel });
  const [first, second] = [openTab(), openTab()];
  await start(first);
  first.element.arrive();
  first.element.sound();
  await start(second);
  // Still wanted during the stall, the first tab keeps isAnnounced true and sends nothing when its
  // sound returns.
  first.element.happen('waiting', { readyState: 2 });
  first.element.sound();
  expect([first, second].map(({ player }) => player.isWanted())).toEqual([true, true]);
  second.element.arrive();
  second.element.sound();
  expect([first, second].map(({ player }) => player.isWanted())).toEqual([false, true]);
});

test('a tab’s players leave it to the app which of them plays', async () => {
  Object.assign(globalThis, { BroadcastChannel: FakeChannel });
  const code = loadCode();
  const players = [openTab(code), openTab(code)];
  for (const each of players) {
    await start(each);
    each.element.arrive();
    each.element.sound();
  }
  expect(players.map(({ player }) => player.isWanted())).toEqual([true, true]);
});

test('a browser that refuses the channel plays all the same', async () => {
  const refuse = jest.fn(() => {
    throw new DOMException('The operation is insecure.', 'SecurityError');
  });
  Object.assign(globalThis, { BroadcastChannel: refuse });
  const tab = openTab();
  await start(tab);
  // Without this check, the test would also pass if no channel were ever tried.
  expect(refuse).toHaveBeenCalled();
  expect(tab.player.isWanted()).toBe(true);
});
