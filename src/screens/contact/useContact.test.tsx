/*
 * Drives the contact hook through inputs and presses while fetch is replaced by a queue of
 * unanswered requests. A test decides when and in which order they are answered, which makes
 * overlapping sends repeatable. The snackbar and connectivity signals live outside the hook and
 * outlast a single test, so the one that goes offline sets the connection back.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { onPage } from '@/api/testing/Frame';
import { Online$ } from '@/signals/connectivity';
import { SnackbarDismissed$, SnackbarObservable } from '@/signals/snackbar';
import { type ContactField } from './contactForm';
import { useContact } from './useContact';

const wrapper = onPage({});

/** Requests wait here until the test answers them. */
const answers: ((response: object) => void)[] = [];
/**
 * Index 0 is the oldest request. The response has just the two properties that the sender reads:
 * 200 gives ok: true, 500 gives ok: false. The async act lets the promise callbacks run before the
 * test goes on.
 */
const answer = (index: number, status: number) =>
  act(async () => answers[index]?.({ ok: status < 300, status }));

beforeEach(() => {
  // Requests left from the previous test would shift the indexes, so the shared array is emptied
  // in place.
  answers.length = 0;
  globalThis.fetch = jest.fn(() => new Promise((resolve) => answers.push(resolve as never)));
});

test('an answer to an earlier press leaves the next message alone', async () => {
  const { result } = renderHook(() => useContact(jest.fn(), jest.fn()), { wrapper });
  const write = (text: string) => act(() => result.current.handleInput(text, 'Nachricht'));

  write('Mehr Jazz!');
  act(() => result.current.handlePress());
  // A second press isn't blocked while the first is under way. Two requests wait now, index 0 from
  // the first press and index 1 from this one.
  act(() => result.current.handlePress());
  await waitFor(() => expect(answers).toHaveLength(2));
  await answer(1, 200);
  await waitFor(() => expect(result.current.isSend).toBe(true));

  act(() => result.current.handleResetForm());
  write('Und noch etwas');
  // Noted before the late 500 arrives, so that the comparison doesn't depend on what the signal
  // held already.
  const { title } = SnackbarObservable.value;
  await answer(0, 500);
  expect(result.current).toMatchObject({
    isSend: false,
    hasFailed: false,
    form: { Nachricht: 'Und noch etwas' },
  });
  expect(SnackbarObservable.value.title).toBe(title);
});

test('a failed press is forgotten once another one has sent the message', async () => {
  const { result } = renderHook(() => useContact(jest.fn(), jest.fn()), { wrapper });
  act(() => result.current.handleInput('Mehr Jazz!', 'Nachricht'));
  act(() => result.current.handlePress());
  act(() => result.current.handlePress());
  await waitFor(() => expect(answers).toHaveLength(2));
  // The failure removes just its own copy from those under way. The other copy still counts as
  // current when its 200 arrives.
  await answer(0, 503);
  await waitFor(() => expect(result.current.hasFailed).toBe(true));
  await answer(1, 200);
  await waitFor(() => expect(result.current.isSend).toBe(true));
  act(() => result.current.handleResetForm());
  // The reset doesn't touch this flag. It is false because the success cleared it.
  expect(result.current.hasFailed).toBe(false);
});

test('what is written while a message is on its way is kept for the next one', async () => {
  const { result } = renderHook(() => useContact(jest.fn(), jest.fn()), { wrapper });
  const write = (text: string, field: ContactField) =>
    act(() => result.current.handleInput(text, field));

  write('Mehr Jazz!', 'Nachricht');
  write('Programm', 'Betreff');
  act(() => result.current.handlePress());
  await waitFor(() => expect(answers).toHaveLength(1));
  // The request carries a copy made at the press, so this longer text changes the form but not
  // what was sent.
  write('Mehr Jazz! Und mehr Blues.', 'Nachricht');
  await answer(0, 200);
  await waitFor(() => expect(result.current.isSend).toBe(true));
  // Once sent, the hook shows the copy that went out and keeps the later text aside.
  expect(result.current.form.Nachricht).toBe('Mehr Jazz!');

  act(() => result.current.handleResetForm());
  // Betreff was sent as it stands and begins empty again, while Nachricht differs from the sent
  // copy and survives the reset.
  expect(result.current.form).toMatchObject({
    Nachricht: 'Mehr Jazz! Und mehr Blues.',
    Betreff: '',
  });
});

test('the notice about a missing text ends when the text is there', () => {
  const { result } = renderHook(() => useContact(jest.fn(), jest.fn()), { wrapper });
  const takeBack = jest.fn();
  SnackbarDismissed$.subscribe(takeBack);
  act(() => result.current.handlePress());
  expect(SnackbarObservable.value.title).toBe('Bitte fülle das markierte Feld aus.');
  act(() => result.current.handleInput('Mehr Jazz!', 'Nachricht'));
  // Typing doesn't check the fields. The notice is withdrawn by the next press, which finds no
  // error and takes back the messages of the errors stored before.
  expect(takeBack).not.toHaveBeenCalled();
  act(() => result.current.handlePress());
  expect(takeBack).toHaveBeenCalledTimes(1);
});

test('an empty field is wrong if the listener goes on in the form, not if they leave the page', () => {
  jest.useFakeTimers();
  // Read through a function, so that the page can lose its focus between leaving the field and the
  // delayed check.
  let isFocused = true;
  const { result } = renderHook(() => useContact(jest.fn(), jest.fn()), {
    wrapper: onPage({ isFocused: () => isFocused }),
  });
  for (const [isStaying, wrong, text] of [
    [false, [], ''],
    [true, ['Nachricht'], ''],
    // When the listener returns, a field that they have filled isn't marked any more.
    [false, [], 'Mehr Jazz!'],
  ] as const) {
    isFocused = true;
    act(() => result.current.handleInput(text, 'Nachricht'));
    act(() => result.current.handleValidationError('Nachricht'));
    // Changed after the field was left but before the timer fires, which is the order when a press
    // on a link opens another page.
    isFocused = isStaying;
    act(() => jest.runOnlyPendingTimers());
    expect(result.current.isError.map(({ key }) => key)).toEqual(wrong);
  }
  jest.useRealTimers();
});

test.each([
  [true, /generischer Fehler/],
  [false, /prüfe die Verbindung/],
])('a message that can’t be sent names the reason; online: %s', async (isOnline, reason) => {
  const { result } = renderHook(() => useContact(jest.fn(), jest.fn()), { wrapper });
  act(() => result.current.handleInput('Mehr Jazz!', 'Nachricht'));
  act(() => result.current.handlePress());
  await waitFor(() => expect(answers).toHaveLength(1));
  // The same 500 leads to the general message when online and to the one about the connection when
  // offline.
  act(() => Online$.next(isOnline));
  await answer(0, 500);
  await waitFor(() => expect(SnackbarObservable.value.title).toMatch(reason));
  act(() => Online$.next(true));
});

test('the space that a keyboard adds to an address doesn’t make it wrong', async () => {
  const { result } = renderHook(() => useContact(jest.fn(), jest.fn()), { wrapper });
  act(() => result.current.handleInput('Mehr Jazz! ', 'Nachricht'));
  act(() => result.current.handleInput('ada@funk.de ', 'Email'));
  act(() => result.current.handlePress());
  // A waiting request proves that the address passed the check, since a press that finds an error
  // sends nothing.
  await waitFor(() => expect(answers).toHaveLength(1));
  expect(result.current.form).toMatchObject({ Nachricht: 'Mehr Jazz! ', Email: 'ada@funk.de' });
});
