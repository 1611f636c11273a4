/*
 * Renders the composer in a browser-like page and checks what the empty field shows and is called
 * for several stations, text sizes and screen reader settings, and when Return sends. The tests
 * share one store, so settings from one carry over to the next.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { onPage } from '@/api/testing/Frame';
import { updateEbboConfig } from '@/config/ebboConfigSlice';
import { profiles } from '@/config/profiles/all';
import { setTextFactor } from '@/store/slices/globalSettingsSlice';
import { setIsScreenReaderEnabled } from '@/store/slices/tempSlice';
import { store } from '@/store/store';
import { MessengerComposer } from './MessengerComposer';

afterEach(cleanup);

const own = 'Deine Nachricht an Orbela...';
const spoken = 'Senden Sie Ihre Nachricht an QRX 5';
const studio = 'Ihre Nachricht ins Studio ...';

test.each([
  ['orbela', 1, false, own, own],
  ['orbela', 2, false, 'Deine Nachricht...', own],
  ['orbela', 2, true, 'Sende Deine Nachricht an Orbela', 'Sende Deine Nachricht an Orbela'],
  // This station wants an empty field, and the next one no text for screen readers.
  ['qrx5', 1, false, '', spoken],
  ['qrx5', 1.5, false, '...', spoken],
  ['devazevu', 1, true, '', studio],
] as const)(
  '%s at text size %s, screen reader %s: the field shows "%s" and is called "%s"',
  (station, textFactor, isScreenReaderOn, placeholder, name) => {
    // Each row sets all three values, as the store still holds those of the row before.
    store.dispatch(updateEbboConfig(profiles[station]));
    store.dispatch(setTextFactor(textFactor));
    store.dispatch(setIsScreenReaderEnabled(isScreenReaderOn));
    render(
      <MessengerComposer onSend={jest.fn()} onSendAudioMessage={jest.fn()} user={{ _id: 'me' }} />,
      { wrapper: onPage({}) },
    );
    expect(screen.getByRole('textbox', { name })).toHaveProperty('placeholder', placeholder);
  },
);

test('Return that only confirms a character doesn’t send the message', () => {
  // The last row above switched the screen reader on, and with it the field has no key handler for
  // Return.
  store.dispatch(setIsScreenReaderEnabled(false));
  const onSend = jest.fn();
  render(
    <MessengerComposer onSend={onSend} onSendAudioMessage={jest.fn()} user={{ _id: 'me' }} />,
    { wrapper: onPage({}) },
  );
  const field = screen.getByRole('textbox');
  // Without text, send would return early, and the check for no calls would prove nothing.
  fireEvent.change(field, { target: { value: '日本' } });
  fireEvent.keyDown(field, { key: 'Enter', isComposing: true });
  // Safari reports the key after the composition has ended.
  fireEvent.keyDown(field, { key: 'Enter', keyCode: 229 });
  expect(onSend).not.toHaveBeenCalled();
  // An ordinary Return must still send, and exactly once.
  fireEvent.keyDown(field, { key: 'Enter', keyCode: 13 });
  expect(onSend).toHaveBeenCalledTimes(1);
});
