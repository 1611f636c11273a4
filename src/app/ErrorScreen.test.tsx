/*
 * Renders a page that throws inside the error boundary, then walks through the error screen as a
 * listener would: open the details, read them, try again.
 */
import { CustomError } from '@radio/toolkit';
import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { ErrorBoundary } from './ErrorBoundary';

const frame = { x: 0, y: 0, width: 390, height: 844 };
const insets = { top: 0, right: 0, bottom: 0, left: 0 };

test('a page that breaks shows what happened, whatever the error holds, and can be tried again', () => {
  // JSON.stringify throws on a bigint as well as on an object that contains itself, so the details
  // need the fallback of toText.
  const extra: Record<string, unknown> = { count: 1n };
  extra.self = extra;
  let isBroken = true;
  const Page = () => {
    if (isBroken) throw new CustomError('Kaputt', { topic: 'page', extra });
    return <Text>Wieder da</Text>;
  };
  // React logs caught errors too, which would clutter the test output.
  const log = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  render(
    <SafeAreaProvider initialMetrics={{ frame, insets }}>
      <ErrorBoundary>
        <Page />
      </ErrorBoundary>
    </SafeAreaProvider>,
  );
  log.mockRestore();
  expect(screen.queryByText('Kaputt')).toBeNull();
  fireEvent.click(screen.getByText('Mehr'));
  expect(screen.getByText('Kaputt')).toBeTruthy();
  expect(screen.getByText('Topic: page')).toBeTruthy();
  expect(screen.getByText(/^Extra: /)).toBeTruthy();
  // Mended before the press, because the retry renders the page again at once.
  isBroken = false;
  fireEvent.click(screen.getByText('Nochmal versuchen'));
  expect(screen.getByText('Wieder da')).toBeTruthy();
});
