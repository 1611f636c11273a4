/*
 * Starts the phone in the page: it fetches the app, makes a global object for it, sets up timers,
 * a renderer and native modules around that object, and runs the app's code there last. The
 * installers share one `modules` object, which is filled step by step, while `state` carries the
 * phone's data and sends its events to the app. The order matters, since the code can use all of
 * this as soon as it runs.
 */
import { createControls } from './controls';
import { createCastModules } from './device/cast';
import { createCrashModule } from './device/crashReports';
import { disk } from './device/disk';
import { createExpoDevice } from './device/expoDevice';
import { installExpo } from './device/expoModules';
import { installNitro } from './device/nitro';
import { createNotifications } from './device/notifications';
import { createReactModules } from './device/reactModules';
import { createGlobal, runIn } from './engine/globals';
import { installReactNative } from './engine/install';
import { createTimers } from './engine/timers';
import { installWorklets } from './engine/worklets';
import { loadApp } from './loadApp';
import { createAnimated } from './screen/animated';
import { installKeyboard } from './screen/keyboard';
import { createRenderer } from './screen/renderer';
import { listenToTouches } from './screen/touches';
import { createState, log, type System } from './state';

const start = async (): Promise<void> => {
  // `?os=ios` in the page's address picks an iPhone; without `os` it is Android. The same word
  // becomes the root's class, which `isIos` looks for.
  const os = (new URLSearchParams(location.search).get('os') ?? 'android') as System;
  const root = document.getElementById('phone')!;
  root.classList.add(os);
  const [facts] = await Promise.all([loadApp(os), disk.restore()]);

  const app = createGlobal();
  const timers = createTimers();
  timers.install(app);
  const renderer = createRenderer(root);
  const modules: Record<string, any> = {};
  const callable = installReactNative(app, renderer, modules);
  // While the app has no emitter registered, the optional call drops the event.
  const state = createState(os, (event, ...args) =>
    callable.RCTDeviceEventEmitter?.().emit(event, ...args),
  );

  const flags = Object.entries(facts.flags).map(([name, value]) => [name, () => value]);
  const animated = createAnimated(renderer, state.emit);
  Object.assign(modules, createReactModules(state, renderer), createCastModules(state), {
    [os === 'ios' ? 'NativeAnimatedTurboModule' : 'NativeAnimatedModule']: animated,
    NativeReactNativeFeatureFlagsCxx: Object.fromEntries(flags),
    RNSentry: createCrashModule(state),
  });
  const notifications = createNotifications(state);
  const device = createExpoDevice(state);
  // Later entries win: a notification module replaces a device module of the same name, and
  // `ExponentConstants` keeps the device's values except for `manifest`.
  installExpo(app, facts.modules, {
    ...device,
    ...notifications.modules,
    ExponentConstants: { ...device.ExponentConstants, manifest: facts.config },
  });
  installNitro(modules, app);
  installWorklets(modules, app, renderer);

  const getNetwork = (): Promise<object> => modules.RNCNetInfo.getCurrentState();
  const phone = createControls({ state, app, timers, notifications, getNetwork, renderer });
  Object.assign(window, { phone });
  listenToTouches(renderer, root);
  installKeyboard(state);
  addEventListener('resize', () => {
    // The new size is stored first, so that whatever reads the state during the layout reports and
    // the event finds it.
    Object.assign(state, { width: innerWidth, height: innerHeight });
    renderer.reportLayouts();
    state.emit('didUpdateDimensions', modules.DeviceInfo.getConstants().Dimensions);
  });

  // The app's first variables are global ones.
  runIn(app, facts.code.replace(/^var /, ''), `${os}.bundle`);
  phone.open();
};

start().catch((error: unknown) => {
  log.errors.push(`start: ${String((error as Error).stack ?? error)}`);
  console.error(error);
});
