import { players } from './device/audio';
import { storage } from './device/disk';
import { permissions, picker } from './device/media';
import type { createNotifications } from './device/notifications';
import type { Global } from './engine/globals';
import type { createTimers } from './engine/timers';
import type { Renderer } from './screen/renderer';
import { log, type PhoneState, setAppState } from './state';

interface Parts {
  state: PhoneState;
  app: Global;
  timers: ReturnType<typeof createTimers>;
  notifications: ReturnType<typeof createNotifications>;
  getNetwork: () => Promise<object>;
  renderer: Renderer;
}

/** `phone` in the page's console: what the listener and the system do with the phone. */
export const createControls = (parts: Parts) => {
  const { state, app, timers, notifications, getNetwork, renderer } = parts;
  let surface = 1;
  const open = (): void =>
    app.RN$AppRegistry.runApplication('main', { rootTag: surface, initialProps: {}, fabric: true });

  return {
    state,
    log,
    players,
    permissions,
    picker,
    notifications,
    storage,
    emit: state.emit,
    open,

    /** Leaves the app in the background: its player goes on, its timers don't. */
    sleep: (): void => {
      setAppState(state, 'background');
      timers.sleep();
    },
    wake: (): void => {
      timers.wake();
      setAppState(state, 'active');
    },
    call: (isOn: boolean): void => players.forEach(({ fake }) => fake.call(isOn)),
    back: (): void => state.emit('hardwareBackPress'),
    screenReader: (isOn: boolean): void =>
      state.emit(state.os === 'ios' ? 'screenReaderChanged' : 'touchExplorationDidChange', isOn),
    /** An iPhone's screen reader, focused on the middle of the page, asks upwards who takes a gesture. */
    gesture: (name: 'Tap' | 'Escape'): void => {
      let element: Element | null =
        renderer.viewAt(innerWidth / 2, innerHeight / 2)?.element ?? null;
      for (; element; element = element.parentElement) {
        const view = renderer.byElement.get(element);
        if (view?.node.props[`onAccessibility${name}`])
          return renderer.emit(view, `topAccessibility${name}`);
      }
    },
    /** An iPhone scrolls to the top, unless several lists on the screen want that. */
    tapStatusBar: (): void => {
      const lists = [...document.querySelectorAll('.scroll-x, .scroll-y')].filter((list) => {
        const { left, right, top, bottom } = list.getBoundingClientRect();
        const isOnScreen = right > 0 && left < innerWidth && bottom > 0 && top < innerHeight;
        // Pages that are covered, or in another tab, are only hidden here; an iPhone takes them away.
        const isVisible = list.checkVisibility({ visibilityProperty: true });
        const { scrollsToTop } = renderer.byElement.get(list)?.node.props ?? {};
        return isOnScreen && isVisible && scrollsToTop !== false;
      });
      if (lists.length === 1) lists[0]!.scrollTo({ top: 0, behavior: 'smooth' });
    },
    push: (data: Record<string, string>, isTapped?: boolean): void =>
      notifications.push(app, data, isTapped),
    openLink: (url: string): void => {
      state.intent = url;
      state.link = url;
      state.emit('url', { url });
    },
    /** Android ends a window that the listener leaves; the app's code goes on. */
    leave: (): void => {
      state.emit('appStateDidChange', { app_state: 'background' });
      app.RN$stopSurface(surface);
      log.orientationLock = 0;
    },
    enter: (link: string | null = null): void => {
      state.intent = link;
      state.link = link ?? state.link;
      surface += 10;
      open();
      state.emit('appStateDidChange', { app_state: 'active' });
    },
    connect: async (network: PhoneState['network']): Promise<void> => {
      state.network = network;
      state.emit('netInfo.networkStatusDidChange', await getNetwork());
    },
  };
};
