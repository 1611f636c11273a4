import { useEffect, useEffectEvent, useMemo, useSyncExternalStore } from 'react';
import { type Observable } from 'rxjs';
import { deepCompareProps } from './deepCompareProps';

/** A value that a component can observe: a `BehaviorSubject` or a similar object. */
export type Readable<Value> = {
  readonly value: Value;
  subscribe: (onChange: () => void) => { unsubscribe: () => void };
};

type Source<Value> = { subscribe: (onChange: () => void) => () => void; read: () => Value };

/** All components share one source per subject, because lists contain hundreds of components. */
const sources = new WeakMap<Readable<unknown>, Source<unknown>>();

const makeSource = <Value>(subject: Readable<Value>): Source<Value> => {
  let current = subject.value;
  return {
    subscribe: (onChange) => {
      const subscription = subject.subscribe(onChange);
      return () => subscription.unsubscribe();
    },
    // Keeps the old object if the content is equal: the player often emits equal new objects.
    read: () => {
      if (!deepCompareProps(current, subject.value)) current = subject.value;
      return current;
    },
  };
};

const getSource = <Value>(subject: Readable<Value>): Source<Value> => {
  const known = sources.get(subject) as Source<Value> | undefined;
  if (known) return known;
  const source = makeSource(subject);
  sources.set(subject, source);
  return source;
};

/** The current value of a subject. */
export const useObservable = <Value>(subject: Readable<Value>): Value => {
  const { subscribe, read } = getSource(subject);
  return useSyncExternalStore(subscribe, read, read);
};

type Plain = string | number | boolean | null | undefined;

/** A part of a subject's current value. Only a change of that part causes a redraw. */
export const useObservableValue = <Value, Part extends Plain>(
  subject: Readable<Value>,
  select: (value: Value) => Part,
): Part => {
  const { subscribe, read } = getSource(subject);
  const get = () => select(read());
  return useSyncExternalStore(subscribe, get, get);
};

/** The latest value of an observable without an initial value, such as a debounced one. */
export const useLatest = <Value>(make: () => Observable<Value>, first: Value, key = ''): Value => {
  const readable = useMemo(() => {
    const answers = make();
    const latest = {
      value: first,
      subscribe: (onChange: () => void) =>
        answers.subscribe((value) => {
          latest.value = value;
          onChange();
        }),
    };
    return latest;
    // A new key needs a new observable, so that no value of the old one is shown.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [key]);
  return useObservable(readable);
};

/** Calls back on each emission; a `BehaviorSubject` begins with its current value. */
export const useObservableEffect = <Value>(
  source: Observable<Value>,
  callback: (value: Value) => void,
): void => {
  const handle = useEffectEvent(callback);
  useEffect(() => {
    const subscription = source.subscribe((value) => handle(value));
    return () => subscription.unsubscribe();
  }, [source]);
};
