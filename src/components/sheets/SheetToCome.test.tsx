/*
 * Checks what happens when the listener presses a button before the code of its sheet has loaded.
 * The page keeps `isVisible` in its own state, and the placeholder sets it back to false through
 * `closeModal` when loading fails or the listener goes on. So a sheet that arrives late finds
 * itself closed, and the next press opens it. Fake timers decide when loading ends.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { Text } from 'react-native';
import { onPage } from '@/api/testing/Frame';
import { Button } from '@/components/controls/Button';
import { lazily } from '@/components/lazily';
import { OpenLayers$ } from '@/signals/layers';
import { SnackbarObservable } from '@/signals/snackbar';
import { SheetToCome } from './SheetToCome';

type SheetProps = { isVisible: boolean; closeModal: () => void };

const Sheet = ({ isVisible }: SheetProps) => (isVisible ? <Text>Die Auswahl</Text> : null);

/**
 * The async variant also lets promises settle between timers, so a loaded sheet is drawn before
 * the next check.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const press = () => fireEvent.click(screen.getByText('Mehr'));

/** A page whose button opens a sheet; its code is still to come. */
const drawPage = (load: () => Promise<typeof Sheet>) => {
  const LateSheet = lazily(load, SheetToCome);
  const Page = () => {
    const [isVisible, setVisible] = useState(false);
    return (
      <>
        <Button onPress={() => setVisible(true)}>Mehr</Button>
        <LateSheet isVisible={isVisible} closeModal={() => setVisible(false)} />
      </>
    );
  };
  const leave = jest.fn<void, []>();
  // Keeps the listener whatever the event is called, so calling `leave` acts as the page's blur.
  const addListener = (_event: string, listener: () => void) => {
    leave.mockImplementation(listener);
    return () => undefined;
  };
  render(<Page />, { wrapper: onPage({ addListener }) });
  return leave;
};

beforeEach(() => {
  jest.useFakeTimers();
  // A layer counts as opened only when the number grows, so each test starts at 0, from which 1 is
  // a rise.
  OpenLayers$.next(0);
});
afterEach(() => jest.useRealTimers());

// In the last row, a second placeholder announces itself as it mounts, which closes the first one.
test.each([
  ['has left the page', (leave: () => void) => leave()],
  ['has opened the player', () => OpenLayers$.next(1)],
  [
    'has asked for another',
    () => void render(<SheetToCome hasFailed={false} closeModal={() => undefined} />),
  ],
])('a sheet that comes after the listener %s stays closed', async (_name, goOn) => {
  const load = () => new Promise<typeof Sheet>((resolve) => setTimeout(() => resolve(Sheet), 2000));
  const leave = drawPage(load);
  press();
  act(() => goOn(leave));
  await pass(2000);
  expect(screen.queryByText('Die Auswahl')).toBeNull();
  press();
  expect(screen.getByText('Die Auswahl')).toBeTruthy();
});

test('a sheet that can’t come says so at each press, and doesn’t open by itself later', async () => {
  const load = jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(Sheet);
  drawPage(load);
  await pass(0);
  // The failure sets `isVisible` back to false, so the second press is a change again and brings
  // its own message.
  for (const _press of ['first', 'second']) {
    SnackbarObservable.next({ title: '' });
    press();
    expect(SnackbarObservable.value.title).not.toBe('');
  }
  await pass(3000);
  // The second attempt has loaded the sheet by now, but nothing is waiting for it any more.
  expect(load).toHaveBeenCalledTimes(2);
  expect(screen.queryByText('Die Auswahl')).toBeNull();
  press();
  expect(screen.getByText('Die Auswahl')).toBeTruthy();
});
