/*
 * Checks when `NumberedSplash` reports that it is done, and when its spinner can be seen. The
 * tests play the part of the page's own opening animation by placing an object on `globalThis`,
 * and then end it, leave it silent or leave it out. Results are read from the shared subject and
 * from the opacity around the spinner.
 */
import { act, render, screen } from '@testing-library/react';
import { Frame } from '@/api/testing/Frame';
import { type Opening, type Page } from '@/platform/animation/opening.web';
import { NumberedSplash } from './AnimatedSplash';
import { IsAppReadyObservable, IsDoneAnimatingSplashObservable } from './subjects';

const page = globalThis as Page;
/** Changes the system's setting for reduced motion. */
let wishStillness: (event: { matches: boolean }) => void;

/**
 * Must run before `openSplash`, so that the splash finds the drawing when it mounts.
 */
const startOpening = (): Opening => {
  const drawing = document.createElementNS('http://www.w3.org/2000/svg', 'svg');
  document.body.prepend(drawing);
  page.opening = { drawing, isOver: false, replay: jest.fn(), hurry: jest.fn() };
  return page.opening;
};

const openSplash = async () => {
  render(<NumberedSplash loading />, { wrapper: Frame });
  // Lets pending promises settle, so that their state updates happen inside `act`.
  await act(async () => undefined);
};

const isDone = () => IsDoneAnimatingSplashObservable.value;
/**
 * The spinner is in the page even while it is transparent, so its presence alone proves nothing.
 */
const isSpinnerShown = () =>
  getComputedStyle(screen.getByRole('progressbar', { hidden: true }).parentElement!).opacity ===
  '1';
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

beforeAll(() => {
  const addEventListener = (_: string, listener: typeof wishStillness) => {
    wishStillness = listener;
  };
  const query = { matches: false, addEventListener } as unknown as MediaQueryList;
  jest.spyOn(globalThis, 'matchMedia').mockReturnValue(query);
});

beforeEach(() => {
  jest.useFakeTimers();
  // Both subjects outlive a test, so a value left at true would make the next splash done at once.
  IsDoneAnimatingSplashObservable.next(false);
  IsAppReadyObservable.next(false);
});

afterEach(() => {
  jest.useRealTimers();
  page.opening = undefined;
});

it('is done when the animation is, and then shows that the app still loads', async () => {
  const opening = startOpening();
  await openSplash();
  pass(1200);
  expect([isDone(), isSpinnerShown()]).toEqual([false, false]);
  act(() => opening.onEnd?.());
  expect([isDone(), isSpinnerShown()]).toEqual([true, true]);
});

it('does not wait for what has ended before the app came', async () => {
  startOpening().isOver = true;
  await openSplash();
  expect([isDone(), isSpinnerShown()]).toEqual([true, true]);
});

it('shows the still mark where no animation has come, and waits for none', async () => {
  await openSplash();
  pass(1);
  expect(document.querySelectorAll('svg path').length).toBeGreaterThan(0);
  expect(isDone()).toBe(true);
});

it('goes on after 2500 ms without word from the animation', async () => {
  startOpening();
  await openSplash();
  pass(2499);
  expect(isDone()).toBe(false);
  // The time limit ends the wait, but only the end of the animation brings the spinner.
  pass(1);
  expect([isDone(), isSpinnerShown()]).toEqual([true, false]);
});

it('holds up no page that is ready, and plays the rest faster without a spinner', async () => {
  const opening = startOpening();
  await openSplash();
  expect([isDone(), jest.mocked(opening.hurry).mock.calls.length]).toEqual([false, 0]);
  // Readiness does two things at once: it marks the splash as done and hurries the animation.
  act(() => IsAppReadyObservable.next(true));
  expect([isDone(), jest.mocked(opening.hurry).mock.calls.length]).toEqual([true, 1]);
  act(() => opening.onEnd?.());
  expect(isSpinnerShown()).toBe(false);
});

it('holds up nobody who wants no motion', async () => {
  await openSplash();
  act(() => wishStillness({ matches: true }));
  expect(document.querySelectorAll('svg path').length).toBeGreaterThan(0);
  // Without motion the frame leaves the spinner out altogether, even while loading.
  expect(screen.queryByRole('progressbar', { hidden: true })).toBeNull();
  expect(isDone()).toBe(true);
});
