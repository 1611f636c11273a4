import { act, render, renderHook } from '@testing-library/react';
import { BehaviorSubject } from 'rxjs';
import { useObservable, useObservableEffect, useObservableValue } from './useObservable';

test('equal records are one delivery; a value that comes back is delivered again', () => {
  const source = new BehaviorSubject({ position: [1] });
  const heard = jest.fn();
  renderHook(() => useObservableEffect(heard, source));
  act(() => [[1], [2], [2], [1]].forEach((position) => source.next({ position })));
  expect(heard.mock.calls.flat()).toEqual([
    { position: [1] },
    { position: [2] },
    { position: [1] },
  ]);
});

test('a component renders only when the part that it reads changes', () => {
  const source = new BehaviorSubject({ position: 0, isPlaying: false });
  let renders = 0;
  const Reader = () => {
    renders += 1;
    return <p>{String(useObservableValue(source, source.value, ({ isPlaying }) => isPlaying))}</p>;
  };
  const { container } = render(<Reader />);
  const before = renders;
  act(() => [1, 2, 3].forEach((position) => source.next({ position, isPlaying: false })));
  expect(renders).toBe(before);
  act(() => source.next({ position: 4, isPlaying: true }));
  expect(container.textContent).toBe('true');
});

test('a changed dependency moves the subscription; without a source the start value stays', () => {
  const sources = [new BehaviorSubject('a'), new BehaviorSubject('b')];
  const { result, rerender, unmount } = renderHook(
    ({ index }) => useObservable(sources[index], 'none', [index]),
    { initialProps: { index: 0 } },
  );
  expect(result.current).toBe('a');
  rerender({ index: 1 });
  expect(result.current).toBe('b');
  expect(sources.map(({ observed }) => observed)).toEqual([false, true]);
  unmount();
  expect(sources[1]?.observed).toBe(false);
  expect(renderHook(() => useObservable(undefined, 'none')).result.current).toBe('none');
});
