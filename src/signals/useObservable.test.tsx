/*
 * Checks the observable hooks with real RxJS subjects and Testing Library. The first two tests
 * count how often a small component draws while its subject emits, and the third swaps the
 * observable behind a mounted hook. The first and third also unmount and look at `observed`, which
 * shows whether a subscription was left behind.
 */
import { act, render, renderHook } from '@testing-library/react';
import { BehaviorSubject, map } from 'rxjs';
import { useLatest, useObservable, useObservableValue } from './useObservable';

/**
 * Counts inside the component body, so each run of the render function is seen, even one that
 * leaves the text unchanged.
 */
const drawCount = (useValue: () => unknown) => {
  let count = 0;
  const Reader = () => {
    count += 1;
    return <p>{JSON.stringify(useValue())}</p>;
  };
  const { container, unmount } = render(<Reader />);
  return { text: () => container.textContent, count: () => count, unmount };
};

test('a component draws when the content changes, not for a new record of the same', () => {
  const subject = new BehaviorSubject({ position: [1] });
  const reader = drawCount(() => useObservable(subject));
  // Tests compare with this count, not with a fixed number, because mounting may take more than
  // one draw.
  const before = reader.count();
  act(() => subject.next({ position: [1] }));
  expect(reader.count()).toBe(before);
  act(() => subject.next({ position: [2] }));
  expect(reader.text()).toBe('{"position":[2]}');
  reader.unmount();
  expect(subject.observed).toBe(false);
});

test('a component that reads a part draws only when that part changes', () => {
  const subject = new BehaviorSubject({ position: 0, isPlaying: false });
  const reader = drawCount(() => useObservableValue(subject, ({ isPlaying }) => isPlaying));
  const before = reader.count();
  // Each record differs in `position`, but the selector still returns false, so React sees an
  // equal snapshot and skips the draw.
  act(() => [1, 2, 3].forEach((position) => subject.next({ position, isPlaying: false })));
  expect(reader.count()).toBe(before);
  act(() => subject.next({ position: 4, isPlaying: true }));
  expect(reader.text()).toBe('true');
});

test('another key replaces the observable', () => {
  const subjects = { a: new BehaviorSubject(1), b: new BehaviorSubject(5) };
  const useAnswer = (key: 'a' | 'b') =>
    useLatest(() => subjects[key].pipe(map((n) => n * 2)), 0, key);
  const { result, rerender, unmount } = renderHook(({ key }) => useAnswer(key), {
    initialProps: { key: 'a' as 'a' | 'b' },
  });
  // The first value 0 is already replaced: subscribing makes the `BehaviorSubject` emit 1 at once,
  // which `map` doubles.
  expect(result.current).toBe(2);
  rerender({ key: 'b' });
  expect(result.current).toBe(10);
  // A new key gives a new `subscribe` function, so React leaves the old source before it joins the
  // new one.
  expect([subjects.a.observed, subjects.b.observed]).toEqual([false, true]);
  unmount();
  expect(subjects.b.observed).toBe(false);
});
