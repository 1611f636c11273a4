import { useEffect, useState } from 'react';
import { distinctUntilChanged, map, type Observable } from 'rxjs';
import { isDeepEqual } from './isDeepEqual';

type Source<Value> = Observable<Value> | null | undefined;

/** Runs the callback on each new value. It is the one given when the subscription was made. */
export const useObservableEffect = <Value>(
  callback: (value: Value) => void,
  source: Source<Value>,
  dependencies: readonly unknown[] = [],
): void => {
  useEffect(() => {
    const subscription = source?.pipe(distinctUntilChanged<Value>(isDeepEqual)).subscribe(callback);
    return () => subscription?.unsubscribe();
    // The caller names what a new subscription depends on.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, dependencies);
};

/** The latest value of a subject; the player's repeat themselves often, the component doesn't. */
export const useObservable = <Value, Initial = Value>(
  source: Source<Value>,
  initialValue: Initial,
  dependencies: readonly unknown[] = [],
): Value | Initial => {
  const [value, setValue] = useState<Value | Initial>(initialValue);
  // A value may be a function: the setter would call it.
  useObservableEffect<Value>((next) => setValue(() => next), source, dependencies);
  return value;
};

/** Follows a part of a subject's value: the component renders only when that part changes. */
export const useObservableValue = <Value, Selected>(
  source: Source<Value>,
  startValue: Value,
  selector: (value: Value) => Selected,
): Selected => {
  const [value, setValue] = useState<Selected>(() => selector(startValue));
  useObservableEffect<Selected>((next) => setValue(() => next), source?.pipe(map(selector)));
  return value;
};
