import type { Renderer, ShadowNode } from '../screen/renderer';
import { log } from '../state';
import { createGlobal, runIn, type Global } from './globals';

/** A value on its way from one engine to the other. */
interface Parcel {
  open: (engine: Global) => any;
  items?: Parcel[];
}

const parcels = new WeakMap<object, Parcel>();
const wrap = (open: Parcel['open'], items?: Parcel[]): object => {
  const reference = { __serializableRef: true };
  parcels.set(reference, { open, items });
  return reference;
};
const unwrap = (reference: any): Parcel => {
  if (reference === undefined) return { open: () => undefined };
  const parcel = parcels.get(reference);
  if (!parcel) throw new Error(`[Worklets] not a serializable: ${String(reference)}`);
  return parcel;
};

/** The phone draws animations in a second engine, which shares no object with the app's. */
export const installWorklets = (
  modules: Record<string, any>,
  app: Global,
  renderer: Renderer,
): Global => {
  const ui = createGlobal();
  let jobs: (() => void)[] = [];

  const guarded = (job: () => unknown): unknown => {
    try {
      return job();
    } catch (error) {
      log.errors.push(
        `FATAL on the UI thread: ${String((error as Error).stack ?? error).slice(0, 1200)}`,
      );
      return undefined;
    }
  };
  const runMicrotasks = (): void => void guarded(() => ui.__callMicrotasks?.());
  /** The second engine works on its own thread: never within a call of the app's. */
  const schedule = (job: () => void): void => {
    jobs.push(job);
    if (jobs.length > 1) return;
    setTimeout(() => {
      const now = jobs;
      jobs = [];
      for (const next of now) guarded(next);
      runMicrotasks();
    });
  };

  const openAll = (value: Record<string, any>): Record<string, Parcel> =>
    Object.fromEntries(Object.entries(value).map(([key, item]) => [key, unwrap(item)]));
  const openIn = (items: Record<string, Parcel>, engine: Global): Record<string, unknown> =>
    Object.fromEntries(Object.entries(items).map(([key, item]) => [key, item.open(engine)]));

  const fromObject = (value: object, source: unknown): object => {
    if (renderer.isNode(source)) return wrap(() => source);
    const items = openAll(value);
    return wrap((engine) => openIn(items, engine));
  };
  const fromArray = (value: object[]): object => {
    const items = value.map(unwrap);
    return wrap((engine) => items.map((item) => item.open(engine)), items);
  };
  const fromWorklet = (value: object): object => {
    const items = openAll(value);
    const opened = new Map<Global, unknown>();
    return wrap((engine) => {
      if (!opened.has(engine))
        opened.set(engine, engine.__valueUnpacker(openIn(items, engine), 'Worklet'));
      return opened.get(engine);
    });
  };
  const fromInitializer = (value: object): object => {
    const items = openAll(value);
    const opened = new Map<Global, unknown>();
    return wrap((engine) => {
      if (!opened.has(engine))
        opened.set(engine, engine.__valueUnpacker(openIn(items, engine), 'Handle'));
      return opened.get(engine);
    });
  };
  const fromFunction =
    (home: Global) =>
    (value: (...args: unknown[]) => unknown, name?: string): object =>
      wrap((engine) => {
        if (engine === home) return value;
        const guard = engine.__remoteFunctionUnpacker(name ?? value.name);
        parcels.set(guard, { open: (target) => (target === home ? value : guard) });
        return guard;
      });
  const plain = (value: unknown): object => wrap(() => value);

  const createProxy = (engine: Global): Record<string, any> => ({
    loadUnpackers: (...texts: string[]) => {
      for (let index = 0; index < texts.length; index += 3)
        runIn(ui, `return (${texts[index]}\n)();`, 'unpacker');
    },
    createSerializableString: plain,
    createSerializableNumber: plain,
    createSerializableBoolean: plain,
    createSerializableBigInt: plain,
    createSerializableUndefined: () => plain(undefined),
    createSerializableNull: () => plain(null),
    createSerializableObject: (value: object, _retain: boolean, source: unknown) =>
      fromObject(value, source),
    createSerializableTurboModuleLike: (value: object) => fromObject(value, undefined),
    createSerializableHostObject: plain,
    createSerializableArray: fromArray,
    createSerializableArrayBuffer: plain,
    createSerializableArrayBufferView: plain,
    createSerializableMap: (keys: object[], values: object[]) => {
      const [names, items] = [keys.map(unwrap), values.map(unwrap)];
      return wrap(
        (target) =>
          new Map(names.map((name, index) => [name.open(target), items[index]!.open(target)])),
      );
    },
    createSerializableSet: (values: object[]) => {
      const items = values.map(unwrap);
      return wrap((target) => new Set(items.map((item) => item.open(target))));
    },
    createSerializableError: (name: string, message: string, stack?: string) =>
      wrap(() => Object.assign(new Error(message), { name, stack })),
    createSerializableRegExp: (pattern: string, flags: string) =>
      wrap(() => new RegExp(pattern, flags)),
    createSerializableInitializer: fromInitializer,
    createSerializableNonWorkletFunction: fromFunction(engine),
    createSerializableWorklet: fromWorklet,
    createShareable: (
      _host: number,
      initial: object,
      isSync: boolean,
      decorateHost: object,
      decorateGuest: object,
    ) => {
      let host: unknown;
      let isReady = false;
      const getHost = (): unknown => {
        if (!isReady)
          host = ui.__shareableHostUnpacker(
            unwrap(initial).open(ui),
            unwrap(decorateHost).open(ui),
          );
        isReady = true;
        return host;
      };
      if (isSync) getHost();
      const parcel: Parcel = {
        open: (target) => {
          if (target === ui) return getHost();
          const reference = { __serializableRef: true };
          parcels.set(reference, parcel);
          return target.__shareableGuestUnpacker(1, reference, unwrap(decorateGuest).open(target));
        },
      };
      const reference = { __serializableRef: true };
      parcels.set(reference, parcel);
      return reference;
    },
    scheduleOnRN: (fun: object, args?: object) => {
      const parcel = parcels.get(fun);
      if (!parcel) throw new Error('[Worklets] Locally defined function passed to scheduleOnRN');
      setTimeout(() => {
        const list = args ? unwrap(args).open(app) : [];
        parcel.open(app)(...list);
      });
    },
    scheduleOnUI: (list: object) =>
      schedule(() => unwrap(list).items!.forEach((worklet) => guarded(() => worklet.open(ui)()))),
    runOnUISync: (worklet: object) => unwrap(unwrap(worklet).open(ui)()).open(engine),
    runOnRuntimeSyncWithId: (_id: number, worklet: object) =>
      unwrap(unwrap(worklet).open(ui)()).open(engine),
    scheduleOnRuntimeWithId: (_id: number, worklet: object) =>
      schedule(() => unwrap(worklet).open(ui)()),
    handlePromise: (settle: any, value: object) => {
      const parcel = parcels.get(settle);
      setTimeout(() => (parcel ? parcel.open(app) : settle)(unwrap(value).open(app)));
    },
    reportFatalErrorOnJS: (message: string, stack: string) =>
      void log.errors.push(`FATAL on the UI thread: ${message}\n${stack}`),
    createSynchronizable: (value: object) => {
      const reference = { __serializableRef: true, __synchronizableRef: true };
      const state = { value: unwrap(value) };
      parcels.set(reference, {
        open: (target) => {
          const own = { __synchronizableRef: true };
          states.set(own, state);
          parcels.set(own, parcels.get(reference)!);
          return target.__synchronizableUnpacker(own);
        },
      });
      states.set(reference, state);
      return reference;
    },
    synchronizableGetDirty: (reference: object) => states.get(reference)!.value.open(engine),
    synchronizableGetBlocking: (reference: object) => states.get(reference)!.value.open(engine),
    synchronizableSetBlocking: (reference: object, value: object) =>
      void (states.get(reference)!.value = unwrap(value)),
    synchronizableLock: () => undefined,
    synchronizableUnlock: () => undefined,
    getStaticFeatureFlag: () => false,
    setDynamicFeatureFlag: () => undefined,
    getUIRuntimeHolder: () => ({}),
    getUISchedulerHolder: () => ({}),
    registerCustomSerializable: (determine: object, pack: object, unpack: object, type: number) => {
      const registry = (ui.__customSerializationRegistry ??= []);
      registry[type] = {
        determine: unwrap(determine).open(ui),
        pack: unwrap(pack).open(ui),
        unpack: unwrap(unpack).open(ui),
      };
    },
    createCustomSerializable: (data: object, type: number) =>
      wrap((target) => target.__customSerializableUnpacker(unwrap(data).open(target), type)),
  });
  const states = new WeakMap<object, { value: Parcel }>();

  /** How the second engine packs a value itself. */
  const pack = (value: any): object => {
    if (value !== null && typeof value === 'object' && parcels.has(value)) return value;
    if (typeof value === 'function') {
      if (parcels.has(value)) return value;
      return value.__workletHash
        ? fromWorklet(
            Object.fromEntries(Object.entries(value).map(([key, item]) => [key, pack(item)])),
          )
        : fromFunction(ui)(value);
    }
    if (Array.isArray(value)) return fromArray(value.map(pack));
    if (value !== null && typeof value === 'object')
      return fromObject(
        Object.fromEntries(Object.entries(value).map(([key, item]) => [key, pack(item)])),
        value,
      );
    return plain(value);
  };

  Object.assign(ui, {
    global: ui,
    __RUNTIME_KIND: 2,
    __RUNTIME_NAME: 'UI',
    _WORKLET: true,
    __DEV__: false,
    __workletsModuleProxy: createProxy(ui),
    evalWithSourceUrl: (code: string, url: string) => runIn(ui, `return ${code}`, url),
    _log: (value: unknown) => console.log('ui', value),
    _toString: String,
    performance: { now: () => performance.now() },
    __nativeRequestAnimationFrame: (callback: (time: number) => void) =>
      // A sleeping phone draws nothing.
      app.requestAnimationFrame((time: number) => {
        guarded(() => callback(time));
        runMicrotasks();
      }),
    _scheduleTimeoutCallback: (ms: number, id: number) =>
      void setTimeout(() => {
        guarded(() => ui.__runTimeoutCallback(id));
        runMicrotasks();
      }, ms),
    _createSerializableHostObject: plain,
    _createSerializableString: plain,
    _createSerializableNumber: plain,
    _createSerializableBoolean: plain,
    _createSerializableBigInt: plain,
    _createSerializableUndefined: () => plain(undefined),
    _createSerializableNull: () => plain(null),
    _createSerializableArray: fromArray,
    _createSerializableObject: (value: object, _retain: boolean, source: unknown) =>
      fromObject(value, source),
    _createSerializableWorklet: fromWorklet,
    _createSerializableInitializer: fromInitializer,
    _createSerializableSynchronizable: (value: object) => value,
    _makeSerializableClone: pack,
    _updateProps: (changes: { shadowNodeWrapper: ShadowNode; updates: object }[]) => {
      for (const { shadowNodeWrapper, updates } of changes)
        renderer.animate(shadowNodeWrapper, updates);
    },
    _maybeFlushUIUpdatesQueue: () => undefined,
    _getAnimationTimestamp: () => performance.now(),
    _measure: (node: ShadowNode) => {
      let result = null as object | null;
      renderer.manager.measure(
        node,
        (x, y, width, height, pageX, pageY) => (result = { x, y, width, height, pageX, pageY }),
      );
      return result;
    },
    _dispatchCommand: (node: ShadowNode, name: string, args: unknown[]) =>
      renderer.manager.dispatchCommand(node, name, args),
    _notifyAboutProgress: () => undefined,
    _notifyAboutEnd: () => undefined,
    _setGestureState: () => undefined,
    _obtainProp: () => '',
  });

  modules.WorkletsModule = {
    installTurboModule: () => {
      app.__workletsModuleProxy = createProxy(app);
      return true;
    },
    start: () => true,
    toggleSlowAnimationsOnUIRuntime: () => false,
  };
  const nothing = (): void => undefined;
  modules.ReanimatedModule = {
    installTurboModule: () => {
      app._REANIMATED_IS_REDUCED_MOTION = false;
      app.__reanimatedModuleProxy = {
        ...Object.fromEntries(
          [
            'unregisterEventHandler',
            'unregisterSensor',
            'setDynamicFeatureFlag',
            'unsubscribeFromKeyboardEvents',
            'configureLayoutAnimationBatch',
            'setShouldAnimateExitingForTag',
            'setViewStyle',
            'markNodeAsRemovable',
            'unmarkNodeAsRemovable',
            'unregisterCSSKeyframes',
            'unregisterCSSAnimations',
            'unregisterCSSTransition',
            'unregisterPseudoStyles',
            'registerCSSKeyframes',
            'applyCSSAnimations',
            'runCSSTransition',
            'registerPseudoStyles',
          ].map((name) => [name, nothing]),
        ),
        registerEventHandler: () => 1,
        registerSensor: () => -1,
        subscribeForKeyboardEvents: () => 1,
        getStaticFeatureFlag: () => false,
        getSettledUpdates: () => [],
        getViewProp: async () => undefined,
      };
      return true;
    },
  };
  return ui;
};
