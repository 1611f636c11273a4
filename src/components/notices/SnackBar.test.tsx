/*
 * Plays the life of a notice through on a fake clock: shown, timed out, pressed, replaced and
 * handed over between two snackbars. Notices are raised with `showSnackbar` or by a subscription,
 * time moves with `pass`, and the screen is then searched for the words. The notice lives outside
 * the components, so it outlasts an unmount and several snackbars share it. The steps within a
 * test build on each other, and their times add up.
 */
import { act, render, screen } from '@testing-library/react';
import { Frame } from '@/api/testing/Frame';
import { toggleSendungFavorite } from '@/library/subscriptions';
import { showSnackbar } from '@/signals/snackbar';
import { SnackBar } from './SnackBar';

// The real animations: those for tests take no time, so that nothing could interrupt them.
jest.mock('react-native-web/dist/vendor/react-native/Animated/AnimatedMock', () =>
  jest.requireActual('react-native-web/dist/vendor/react-native/Animated/AnimatedImplementation'),
);

// Has to come before the drawing, so that the timers of notice and animation are started on the
// fake clock.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const draw = () => render(<SnackBar duration={2000} />, { wrapper: Frame });

/**
 * `act` lets React finish the updates that the timers cause before the test looks at the screen.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test('a notice from before the first snackbar is shown, once; the same words are when they come again', () => {
  // No snackbar is mounted yet, so the notice has to wait for the first one.
  showSnackbar('Keine Verbindung');
  const first = draw();
  pass(450);
  expect(screen.queryByText('Keine Verbindung')).not.toBeNull();
  pass(2500);
  first.unmount();
  // A new snackbar must not repeat a notice whose time is over.
  draw();
  pass(500);
  expect(screen.queryByText('Keine Verbindung')).toBeNull();

  act(() => showSnackbar('Keine Verbindung', { duration: 0 }));
  pass(450);
  expect(screen.queryByText('Keine Verbindung')).not.toBeNull();
  // Without its own duration the notice stays for the default of 2000 ms.
  pass(1500);
  // 450 + 1500 = 1950 ms is still within the default of 2000 ms; the next step leads to 2950 ms,
  // past the display time and the way out.
  expect(screen.queryByText('Keine Verbindung')).not.toBeNull();
  pass(1000);
  expect(screen.queryByText('Keine Verbindung')).toBeNull();
});

test('a press runs the handler that the factory made, once, and closes', () => {
  const made = jest.fn();
  draw();
  // `onPress` is a factory: it returns the handler and is not the handler itself. The 10 seconds
  // make sure that the press closes the notice and not the clock, which stands at 1050 ms in the
  // end.
  act(() => showSnackbar('Erlauben', { duration: 10_000, onPress: () => made }));
  pass(450);
  expect(made).not.toHaveBeenCalled();
  act(() => screen.getByText('Erlauben').click());
  pass(600);
  expect(made).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Erlauben')).toBeNull();
});

test('a sheet shows the notice in place of the page, which has it when the sheet leaves, unless it was tapped away', () => {
  // As in the app, the page's snackbar comes after the pages with their sheets.
  const show = (isSheetOpen: boolean) => (
    <>
      <div data-testid="sheet">{isSheetOpen ? <SnackBar duration={2000} /> : null}</div>
      <SnackBar duration={2000} isLowest />
    </>
  );
  const { rerender } = render(show(false), { wrapper: Frame });
  act(() => showSnackbar('Nur im WLAN', { duration: 10_000 }));
  pass(450);
  rerender(show(true));
  // No time passes after the sheet opens: the notice is there at once and does not slide in again.
  expect(screen.getByTestId('sheet').textContent).toBe('Nur im WLAN');
  expect(screen.getAllByText('Nur im WLAN')).toHaveLength(1);
  rerender(show(false));
  expect(screen.getAllByText('Nur im WLAN')).toHaveLength(1);

  // The second half taps the notice away in the sheet. Both snackbars read the same notice, so the
  // page must not bring it back.
  rerender(show(true));
  act(() => showSnackbar('Kein Zugriff', { duration: 10_000 }));
  pass(450);
  act(() => screen.getByText('Kein Zugriff').click());
  pass(600);
  rerender(show(false));
  expect(screen.queryByText('Kein Zugriff')).toBeNull();
});

test('a notice that a sheet shows in place of another one on the page leaves there, too', () => {
  const show = (isSheetOpen: boolean) => (
    <>
      {isSheetOpen ? <SnackBar duration={2000} /> : null}
      <SnackBar duration={2000} isLowest />
    </>
  );
  const { rerender } = render(show(false), { wrapper: Frame });
  act(() => showSnackbar('Gemerkt'));
  pass(500);
  rerender(show(true));
  // Replaces "Gemerkt" while only the sheet's snackbar draws. The 30 steps make 3000 ms, more than
  // the default of 2000 ms.
  act(() => showSnackbar('Keine Verbindung'));
  // The app draws while the notice moves.
  for (let step = 0; step < 30; step += 1) pass(100);
  expect(screen.queryByText('Keine Verbindung')).toBeNull();
});

test('a sheet that opened before the app had its snackbar shows the notices, too', () => {
  const show = (isLoaded: boolean) => (
    <>
      <div data-testid="sheet">
        <SnackBar duration={2000} />
      </div>
      {isLoaded ? <SnackBar duration={2000} isLowest /> : null}
    </>
  );
  // The sheet mounts alone here and the page's snackbar follows. By order of mounting the page
  // would win; `isLowest` has to prevent that.
  const { rerender } = render(show(false), { wrapper: Frame });
  rerender(show(true));
  act(() => showSnackbar('Nur im WLAN'));
  pass(450);
  expect(screen.getByTestId('sheet').textContent).toBe('Nur im WLAN');
});

test('the notice of a subscription leaves when that ends, but not a newer notice', async () => {
  draw();
  const toggle = () => act(() => toggleSendungFavorite('p1'));
  await toggle();
  pass(450);
  expect(screen.queryByText('Podcast abonniert')).not.toBeNull();
  // Ending the subscription takes the notice away early: 1050 ms have passed, less than the
  // default time.
  await toggle();
  pass(600);
  expect(screen.queryByText('Podcast abonniert')).toBeNull();

  await toggle();
  // This notice has replaced that of the subscription, so ending the subscription must leave it
  // alone.
  act(() => showSnackbar('Keine Verbindung'));
  await toggle();
  pass(600);
  expect(screen.queryByText('Keine Verbindung')).not.toBeNull();
});
