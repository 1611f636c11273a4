/*
 * Plays failures, size changes, lost connections and passing time to a picture, and checks which
 * address it shows next. The tests send load and error events by hand and move fake timers, so
 * nothing depends on a network. `show` draws a picture and gives its box a size, without which it
 * would request nothing.
 */
import { act, fireEvent, render } from '@testing-library/react';
import { Frame } from '@/api/testing/Frame';
import { CustomImage } from './FallbackImage';

/** The test environment has no layout, so each test sets the size itself. */
let reportSize: () => void;
// Each new observer takes over `reportSize` and remembers only the box it was given last. The box
// is read when the report is sent, so `observe` must have run by then.
globalThis.ResizeObserver = class {
  constructor(report: ResizeObserverCallback) {
    reportSize = () => report([{ target: this.box } as ResizeObserverEntry], this);
  }
  box?: Element;
  observe = (box: Element): void => void (this.box = box);
  unobserve = (): void => undefined;
  disconnect = (): void => undefined;
};

/**
 * Needs fake timers, because it runs the waiting ones to let the new size take effect.
 */
const resize = (width: number): void => {
  jest.spyOn(HTMLElement.prototype, 'offsetWidth', 'get').mockReturnValue(width);
  reportSize();
  jest.runAllTimers();
};

/** Shows a picture whose box has got its size. */
const show = (
  path: string,
  defaultImageUrl = 'https://x.example/default.jpg',
): (() => HTMLImageElement | null) => {
  jest.useFakeTimers();
  const { container } = render(
    <CustomImage source={{ uri: `https://x.example/${path}` }} defaultImageUrl={defaultImageUrl} />,
    { wrapper: Frame },
  );
  act(() => resize(300));
  // Returns a query instead of the element, since a failure can replace or remove the picture.
  return () => container.querySelector('img');
};

test('a picture that fails while its box changes its size still gives way to the default one', () => {
  const getPicture = show('lost.jpg');
  expect(getPicture()?.src).toMatch(/lost/);
  // Both events share one `act`, so the new width arrives before the failure has been drawn. The
  // failure must still count although the list of candidates is built anew for 900.
  act(() => {
    fireEvent.error(getPicture()!);
    resize(900);
  });
  expect(getPicture()?.src).toMatch(/default/);
});

test('a picture that was seen shows no broken one when its next variant fails', () => {
  jest.useFakeTimers();
  // Without a source, the default image is the only candidate.
  const { container } = render(<CustomImage defaultImageUrl="https://x.example/default.jpg" />, {
    wrapper: Frame,
  });
  act(() => resize(300));
  const picture = container.querySelector('img')!;
  fireEvent.load(picture);
  expect(picture.style.opacity).toBe('1');
  fireEvent.error(picture);
  expect(picture.style.opacity).toBe('0');
});

test('when the connection returns, lost pictures are loaded, and no other one disappears', () => {
  const getPicture = show('FORMATVARIANT/a.jpg');
  const connect = (isOnline: boolean): void => {
    jest.spyOn(navigator, 'onLine', 'get').mockReturnValue(isOnline);
    act(() => void dispatchEvent(new Event(isOnline ? 'online' : 'offline')));
  };
  const best = getPicture()!.src;
  fireEvent.error(getPicture()!);
  const other = getPicture()!;
  expect(other.src).toMatch(/a\.jpg/);
  fireEvent.load(other);
  connect(false);
  connect(true);
  // The same element, not just the same address: a variant that has loaded stays, even though the
  // better one could be tried again.
  expect(getPicture()).toBe(other);
  connect(false);
  // Asks for the picture anew after each error, because the next candidate takes its place. It
  // ends when the default one has failed as well and nothing is left.
  for (let picture = getPicture(); picture; picture = getPicture()) fireEvent.error(picture);
  connect(true);
  expect(getPicture()?.src).toBe(best);
});

test('pictures lost to a fault of their server come back, and a default one stays meanwhile', () => {
  const getPicture = show('FORMATVARIANT/a.jpg');
  const wait = (seconds: number): void => act(() => jest.advanceTimersByTime(seconds * 1000));
  const best = getPicture()!.src;
  // The second wait is twice as long as the first. One second before its end, after 9 or 19
  // seconds, there must still be no picture.
  for (const pause of [10, 20]) {
    while (getPicture()) fireEvent.error(getPicture()!);
    wait(pause - 1);
    expect(getPicture()).toBeNull();
    wait(1);
    expect(getPicture()?.src).toBe(best);
  }
  // This time the failures stop at the default picture, which therefore stays on display.
  while (!/default/.test(getPicture()!.src)) fireEvent.error(getPicture()!);
  const substitute = getPicture()!;
  const comeBack = () => act(() => void document.dispatchEvent(new Event('visibilitychange')));
  // Where no other picture exists, the default one must not blink at each return.
  comeBack();
  expect(getPicture()).toBe(substitute);
  // Time alone doesn't replace the default picture; only the next return to the page after the
  // wait does.
  wait(600);
  expect(getPicture()).toBe(substitute);
  comeBack();
  expect(getPicture()?.src).toBe(best);
});

test('a picture without a default one also comes back after a fault of its server', () => {
  // The empty default address leaves one candidate, so a single error empties the box.
  const getPicture = show('emblem.png', '');
  fireEvent.error(getPicture()!);
  expect(getPicture()).toBeNull();
  act(() => jest.advanceTimersByTime(10_000));
  expect(getPicture()).not.toBeNull();
});
