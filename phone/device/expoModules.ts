/*
 * Builds the `global.expo` object that the app's JavaScript finds in place of the native runtime.
 * For each module in the contract, installExpo makes a NativeModule whose functions throw, then
 * lays the hand-written members from `own` over them. Events go through EventEmitter, which
 * modules and shared objects both inherit, so code on the device side can emit on the same object
 * the app listens to.
 */
import type { Global } from '../engine/globals';
import { log } from '../state';

type Listener = (...args: any[]) => void;

/** What the app's native modules offer, read from their sources. */
export type Contract = Record<string, { functions: string[]; props: string[]; events: string[] }>;

class EventEmitter {
  #listeners = new Map<string, Set<Listener>>();

  addListener(name: string, listener: Listener): { remove: () => void } {
    const set = this.#listeners.get(name) ?? new Set();
    this.#listeners.set(name, set.add(listener));
    // The hook is optional: it runs only if the object defines startObserving, and it runs after
    // the listener is stored.
    if (set.size === 1) (this as any).startObserving?.(name);
    return { remove: () => this.removeListener(name, listener) };
  }
  removeListener(name: string, listener: Listener): void {
    if (this.#listeners.get(name)?.delete(listener)) (this as any).stopObserving?.(name);
  }
  removeAllListeners(name: string): void {
    this.#listeners.delete(name);
  }
  emit(name: string, ...args: unknown[]): void {
    for (const listener of this.#listeners.get(name) ?? []) listener(...args);
  }
  listenerCount(name: string): number {
    return this.#listeners.get(name)?.size ?? 0;
  }
}
class NativeModule extends EventEmitter {}
let nextObject = 1;
export class SharedObject extends EventEmitter {
  /**
   * Ids count up from 1 across all shared objects, whatever their class.
   */
  __expo_shared_object_id__ = nextObject++;
  release(): void {}
}
export class SharedRef extends SharedObject {
  nativeRefType = 'unknown';
}

export const installExpo = (
  global: Global,
  contract: Contract,
  own: Record<string, Record<string, unknown>>,
): void => {
  const modules: Record<string, any> = {};
  for (const [name, { functions, props }] of Object.entries(contract)) {
    const module: any = new NativeModule();
    module.__expo_module_name__ = name;
    for (const key of functions) {
      // The stub throws when called, not while modules load, so an app may import a module it
      // never uses. The name is logged first and survives even if the app swallows the error.
      module[key] = () => {
        log.missing.add(`${name}.${key}`);
        throw new Error(`The simulated phone has no ${name}.${key}`);
      };
    }
    // Copying descriptors instead of values keeps getters live: a plain assignment would read them
    // once and freeze the result. It comes after the stubs so that own members replace them.
    Object.defineProperties(module, Object.getOwnPropertyDescriptors(own[name] ?? {}));
    if (props.length > 0) module.ViewPrototypes = {};
    modules[name] = module;
  }
  // Own modules that the contract does not know are reported but not installed.
  for (const name of Object.keys(own)) {
    if (!modules[name]) log.missing.add(`the libraries have no native module ${name}`);
  }
  global.expo = {
    modules,
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    uuidv4: () => crypto.randomUUID(),
    uuidv5: () => crypto.randomUUID(),
    cacheDir: 'file:///cache/',
    documentsDir: 'file:///documents/',
    // Event names are turned into their native form: `onLoad` becomes the key `topLoad` with
    // `onLoad` as registration name. A name outside the contract gives null.
    getViewConfig: (name: string) => {
      const module = contract[name];
      if (!module) return null;
      return {
        validAttributes: Object.fromEntries(
          [...module.props, ...module.events].map((prop) => [prop, true]),
        ),
        directEventTypes: Object.fromEntries(
          module.events.map((event) => [
            `top${event.replace(/^on/, '')}`,
            { registrationName: event },
          ]),
        ),
      };
    },
    reloadAppAsync: async () => location.reload(),
    installOnUIRuntime: () => undefined,
  };
};
