import { useMemo, useSyncExternalStore } from 'react';
import { type Observable } from 'rxjs';
import { isDeepEqual } from './isDeepEqual';

/** What a component can follow: a `BehaviorSubject`, or anything else that holds a value. */
export type Readable<Value> = {
  readonly value: Value;
  subscribe: (onChange: () => void) => { unsubscribe: () => void };
};

type Source<Value> = { subscribe: (onChange: () => void) => () => void; read: () => Value };

/** One for all components that follow a subject: lists hold hundreds of them. */
const sources = new WeakMap<Readable<unknown>, Source<unknown>>();

const makeSource = <Value>(subject: Readable<Value>): Source<Value> => {
  let held = subject.value;
  return {
    subscribe: (onChange) => {
      const subscription = subject.subscribe(onChange);
      return () => subscription.unsubscribe();
    },
    // The player's values repeat themselves often as new records of the same content.
    read: () => {
      if (!isDeepEqual(held, subject.value)) held = subject.value;
      return held;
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

type Plain = string | number | boolean | null | undefined;

/** The present value of a subject; with a selector the component draws only when that part changes. */
export function useSubject<Value>(subject: Readable<Value>): Value;
export function useSubject<Value, Part extends Plain>(
  subject: Readable<Value>,
  select: (value: Value) => Part,
): Part;
export function useSubject<Value>(subject: Readable<Value>, select?: (value: Value) => Plain) {
  const { subscribe, read } = getSource(subject);
  const get = select ? () => select(read()) : read;
  return useSyncExternalStore<unknown>(subscribe, get, get);
}

/** The latest value of an observable that has none at first, such as a debounced one. */
export const useLatest = <Value>(make: () => Observable<Value>, first: Value, key = ''): Value => {
  const held = useMemo(() => {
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
    // Another key is another question, which the old answer must not outlive.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [key]);
  return useSubject(held);
};
