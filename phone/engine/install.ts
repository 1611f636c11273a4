import type { Renderer } from '../screen/renderer';
import { isKnown } from '../screen/views';
import { log } from '../state';
import type { Global } from './globals';

/** What old libraries' views tell of themselves. */
const oldViews = { RNGoogleCastButton: { NativeProps: { tintColor: 'Color' } } };

/**
 * Gives the app's engine the doors to the phone that React Native expects. Returns what the phone
 * calls on the app's side.
 */
export const installReactNative = (
  global: Global,
  renderer: Renderer,
  modules: Record<string, unknown>,
) => {
  const callable: Record<string, () => any> = {};
  Object.assign(global, {
    console,
    performance: { now: () => performance.now(), mark: () => ({}), measure: () => ({}) },
    nativePerformanceNow: () => performance.now(),
    nativeFabricUIManager: renderer.manager,
    nativeModuleProxy: new Proxy(modules, {
      get: (known, name: string) => {
        if (!known[name]) log.missing.add(`module ${name}`);
        return known[name] ?? null;
      },
    }),
    RN$Bridgeless: true,
    __nativeComponentRegistry__hasComponent: isKnown,
    RN$registerCallableModule: (name: string, create: () => any) => {
      let module: any;
      callable[name] = () => (module ??= create());
    },
    RN$LegacyInterop_UIManager_getConstants: () => oldViews,
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => [],
    nativeLoggingHook: (text: string, level: number) =>
      level > 2 ? console.error(text) : console.info(text),
  });
  return callable;
};
