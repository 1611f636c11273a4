/*
 * Plays the native side of the worklets and animation libraries with a second engine for the
 * screen's thread. Values cross between the engines as parcels: one side packs them and the other
 * opens them. Each engine gets its own set of calls from createDoors, the screen at once and the
 * app when it installs the module. Scheduled work runs in a later timeout, and what fails in the
 * screen's work is logged, except in synchronous runs.
 */
import { isNode } from '../screen/nodes';
import type { Renderer } from '../screen/renderer';
import { log } from '../state';
import { createGlobal, type Global, runIn } from './globals';
import {
  find,
  getCommon,
  type Parcel,
  unwrap,
  wrapArray,
  wrapCode,
  wrapCommon,
  wrapFields,
  wrapFunction,
  wrapSet,
  wrapShared,
  wrapValue,
} from './parcels';

type Functions = Record<string, unknown>;

const nothing = (): void => undefined;
const no = (): boolean => false;

/** What fails here would end a real app. */
const guard = (job: () => unknown): void => {
  try {
    job();
  } catch (error) {
    log.errors.push(`On the screen's thread: ${String((error as Error).stack ?? error)}`);
  }
};

/**
 * The fields must be packed already, since wrapFields looks up a parcel for each; source is the
 * object as it was before packing.
 */
const wrapObject = (fields: object, _isKept: boolean, source: unknown): object =>
  // Views stay what they are in every engine.
  isNode(source) ? wrapValue(source) : wrapFields(fields);

/** The ways to pack a value; the screen's engine knows them under other names. */
const packing = {
  String: wrapValue,
  Number: wrapValue,
  Boolean: wrapValue,
  Undefined: () => wrapValue(undefined),
  Null: () => wrapValue(null),
  RegExp: (pattern: string, flags: string) => wrapValue(new RegExp(pattern, flags)),
  Object: wrapObject,
  Array: wrapArray,
  Set: wrapSet,
  Worklet: wrapCode('Worklet'),
  Initializer: wrapCode('Handle'),
};

/** The screen's own engine, which draws animations and shares no object with the app's. */
const createScreenEngine = (app: Global, renderer: Renderer): Global => {
  const screen = createGlobal();
  // Two guards, so the microtasks that the job queued still run if the job throws. The screen has
  // no __callMicrotasks until code loaded into it defines one, hence the optional call.
  const run = (job: () => unknown): void => {
    guard(job);
    guard(() => screen.__callMicrotasks?.());
  };
  return Object.assign(screen, {
    global: screen,
    __RUNTIME_KIND: 2,
    __RUNTIME_NAME: 'UI',
    _WORKLET: true,
    __DEV__: false,
    _toString: String,
    performance: { now: () => performance.now() },
    // The code must be an expression that starts on its first line, as a line break right after
    // return would end the statement.
    evalWithSourceUrl: (code: string, name: string) => runIn(screen, `return ${code}`, name),
    // A sleeping phone draws nothing.
    __nativeRequestAnimationFrame: (callback: (time: number) => void) =>
      app.requestAnimationFrame((time: number) => run(() => callback(time))),
    _scheduleTimeoutCallback: (ms: number, id: number) =>
      void setTimeout(() => run(() => screen.__runTimeoutCallback(id)), ms),
    // Changes go straight to the renderer, without a render in the app. This works because nodes
    // cross between engines unpacked.
    _updateProps: (changes: { shadowNodeWrapper: object; updates: object }[]) =>
      changes.forEach(({ shadowNodeWrapper, updates }) =>
        renderer.manager.setNativeProps(shadowNodeWrapper, updates),
      ),
    _maybeFlushUIUpdatesQueue: nothing,
    _getAnimationTimestamp: () => performance.now(),
  });
};

/**
 * The engine is the one that will make the calls: functions it packs have their home there, and
 * results are opened for it.
 */
const createDoors = (
  engine: Global,
  { app, screen }: Record<'app' | 'screen', Global>,
): Functions => {
  // Opens the worklet on the screen, calls it, then opens the packed result for the caller. A
  // worklet that returns nothing gives undefined. Nothing is caught here, so an error reaches the
  // caller.
  const runNow = (worklet: object): unknown => unwrap(unwrap(worklet).open(screen)()).open(engine);
  /** Each engine has its own thread: nothing runs within the other's call. */
  const runLater = (worklets: Parcel[]): void =>
    void setTimeout(() => {
      // Each worklet has its own guard, so one that fails doesn't stop the next; the microtasks
      // follow once, after the whole batch.
      for (const worklet of worklets) guard(() => worklet.open(screen)());
      guard(() => screen.__callMicrotasks?.());
    });
  const packings = Object.entries(packing).map(([name, pack]) => [
    `createSerializable${name}`,
    pack,
  ]);
  return {
    ...Object.fromEntries(packings),
    createSerializableNonWorkletFunction: wrapFunction(engine),
    // The texts come in groups of three, of which only the first is code: of six texts, those at 0
    // and 3 run. Each is a function that is called at once within the screen's engine.
    loadUnpackers: (...texts: string[]) =>
      texts
        .filter((_, index) => index % 3 === 0)
        .forEach((code) => runIn(screen, `return (${code}\n)();`, 'unpacker')),
    // The value lives on the screen whatever home is asked for. Exactly two ways are needed, first
    // the home's, then the guest's. If isSync is set the value is built right now, otherwise when
    // the screen first opens it.
    createShareable: (_home: number, initial: object, isSync: boolean, ...ways: object[]) => {
      const [forHome, forGuest] = ways.map(unwrap);
      const shared = wrapShared(screen, unwrap(initial), [forHome!, forGuest!]);
      if (isSync) unwrap(shared).open(screen);
      return shared;
    },
    createSynchronizable: (value: object) => wrapCommon(unwrap(value)),
    // The parcel in the common value is opened anew for the asking engine, while setting just
    // swaps the parcel, so both engines see the change at once.
    synchronizableGetBlocking: (common: object) => getCommon(common).value.open(engine),
    synchronizableSetBlocking: (common: object, value: object) =>
      void (getCommon(common).value = unwrap(value)),
    scheduleOnRN: (callback: object, args?: object) => {
      // Finds packed functions and also the replacements that the screen got for them, which open
      // in the app as the original function.
      const called = find(callback);
      if (!called) throw new Error('Only the app’s own functions can be scheduled on its thread');
      // Without arguments, unwrap gives a parcel that opens as undefined, and the function is
      // called with none.
      setTimeout(() => called.open(app)(...(unwrap(args).open(app) ?? [])));
    },
    // Needs a list packed by wrapArray, which keeps its items; they are opened one by one later,
    // not as a whole.
    scheduleOnUI: (worklets: object) => runLater(unwrap(worklets).items ?? []),
    runOnUISync: runNow,
    runOnRuntimeSyncWithId: (_id: number, worklet: object) => runNow(worklet),
    scheduleOnRuntimeWithId: (_id: number, worklet: object) => runLater([unwrap(worklet)]),
    reportFatalErrorOnJS: (message: string, stack: string) =>
      void log.errors.push(`On the screen's thread: ${message}\n${stack}`),
    getStaticFeatureFlag: no,
    setDynamicFeatureFlag: nothing,
    getUIRuntimeHolder: () => ({}),
    getUISchedulerHolder: () => ({}),
  };
};

/** The animation library's native half. Views that come or go do it at once. */
const animations = {
  getStaticFeatureFlag: no,
  setDynamicFeatureFlag: nothing,
  configureLayoutAnimationBatch: nothing,
  setShouldAnimateExitingForTag: nothing,
  markNodeAsRemovable: nothing,
  unmarkNodeAsRemovable: nothing,
  unregisterCSSAnimations: nothing,
  unregisterCSSTransition: nothing,
  unregisterPseudoStyles: nothing,
  getSettledUpdates: () => [],
};

export const installWorklets = (
  modules: Record<string, unknown>,
  app: Global,
  renderer: Renderer,
): void => {
  const screen = createScreenEngine(app, renderer);
  const engines = { app, screen };
  // Must use the same packing functions as the app's doors, so that either engine can open what
  // the other packed.
  for (const [name, pack] of Object.entries(packing)) screen[`_createSerializable${name}`] = pack;
  screen.__workletsModuleProxy = createDoors(screen, engines);
  modules.WorkletsModule = {
    // The app's side is set up only when the library asks for it; the screen's engine is already
    // complete by then.
    installTurboModule: () => {
      app.__workletsModuleProxy = createDoors(app, engines);
      return true;
    },
    start: () => true,
  };
  modules.ReanimatedModule = {
    installTurboModule: () => {
      app._REANIMATED_IS_REDUCED_MOTION = false;
      app.__reanimatedModuleProxy = animations;
      return true;
    },
  };
};
