import { type RefObject, useEffect, useRef } from 'react';

/** Holds the value of the latest render, for handlers that are created only once. */
export const useLatestRef = <Value>(value: Value): RefObject<Value> => {
  const latest = useRef(value);
  useEffect(() => {
    latest.current = value;
  });
  return latest;
};
