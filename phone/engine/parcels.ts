import type { Global } from './globals';

/** A value on its way from one engine to the other, which opens it as a value of its own. */
export interface Parcel {
  open: (engine: Global) => any;
  items?: Parcel[];
}

type Fields = Record<string, any>;

const parcels = new WeakMap<object, Parcel>();

/** The libraries pass parcels on as references. */
const refer = (parcel: Parcel, reference: object = {}): object => {
  parcels.set(reference, parcel);
  return Object.assign(reference, { __serializableRef: true });
};

const wrap = (open: Parcel['open'], items?: Parcel[]): object => refer({ open, items });

export const find = (reference: object): Parcel | undefined => parcels.get(reference);

export const unwrap = (reference: object | undefined): Parcel => {
  const parcel = reference ? parcels.get(reference) : { open: () => undefined };
  if (!parcel) throw new Error(`Not a parcel: ${String(reference)}`);
  return parcel;
};

const unwrapFields = (fields: Fields): Record<string, Parcel> =>
  Object.fromEntries(Object.entries(fields).map(([name, item]) => [name, unwrap(item)]));

const openFields = (fields: Record<string, Parcel>, engine: Global): Fields =>
  Object.fromEntries(Object.entries(fields).map(([name, item]) => [name, item.open(engine)]));

/** Opened once in each engine, with the engine's own way to build such a value. */
const wrapOnce = (open: Parcel['open']): object => {
  const opened = new Map<Global, unknown>();
  return wrap((engine) => {
    if (!opened.has(engine)) opened.set(engine, open(engine));
    return opened.get(engine);
  });
};

export const wrapValue = (value: unknown): object => wrap(() => value);

export const wrapFields = (fields: Fields): object => {
  const items = unwrapFields(fields);
  return wrap((engine) => openFields(items, engine));
};

export const wrapArray = (values: object[]): object => {
  const items = values.map(unwrap);
  return wrap((engine) => items.map((item) => item.open(engine)), items);
};

export const wrapSet = (values: object[]): object => {
  const items = values.map(unwrap);
  return wrap((engine) => new Set(items.map((item) => item.open(engine))));
};

/** A function that runs in the engine that opens it, or the start of a value that lives there. */
export const wrapCode =
  (kind: 'Worklet' | 'Handle') =>
  (fields: Fields): object => {
    const items = unwrapFields(fields);
    return wrapOnce((engine) => engine.__valueUnpacker(openFields(items, engine), kind));
  };

/** A function that runs at home only: other engines get a stand-in that they can hand back. */
export const wrapFunction =
  (home: Global) =>
  (value: (...args: unknown[]) => unknown, name = value.name): object =>
    wrap((engine) => {
      if (engine === home) return value;
      const standIn = engine.__remoteFunctionUnpacker(name);
      parcels.set(standIn, { open: (target) => (target === home ? value : standIn) });
      return standIn;
    });

/** A value that lives in one engine; the others ask for it. */
export const wrapShared = (
  home: Global,
  initial: Parcel,
  [forHome, forGuest]: [Parcel, Parcel],
): object => {
  let value: { own: unknown } | undefined;
  const parcel: Parcel = {
    open: (engine) => {
      if (engine !== home) {
        return engine.__shareableGuestUnpacker(1, refer(parcel), forGuest.open(engine));
      }
      value ??= { own: home.__shareableHostUnpacker(initial.open(home), forHome.open(home)) };
      return value.own;
    },
  };
  return refer(parcel);
};

/** A value that all engines read and change at once. */
export const wrapCommon = (initial: Parcel) => {
  const parcel: Parcel & { value: Parcel } = {
    value: initial,
    open: (engine) => engine.__synchronizableUnpacker(refer(parcel)),
  };
  return refer(parcel, { __synchronizableRef: true });
};

export const getCommon = (reference: object): { value: Parcel } =>
  unwrap(reference) as Parcel & { value: Parcel };
