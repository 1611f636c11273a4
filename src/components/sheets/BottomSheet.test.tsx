/*
 * Checks how a bottom sheet closes on a phone, with Platform and Modal replaced so that it can run
 * in a browser-like test. The tests switch visibility by rendering again and, in the first, also
 * move the focus away from the page and back.
 */
import { act, render, screen } from '@testing-library/react';
import type * as React from 'react';
import { Text } from 'react-native';
import { onPage } from '@/api/testing/Frame';
import { BottomSheet } from './BottomSheet';

jest.mock('react-native-web/dist/exports/Platform', () => ({
  __esModule: true,
  default: { OS: 'ios', select: ({ web }: { web: object }) => web },
}));

/** A phone tells only once that it shows a sheet. */
jest.mock('react-native-web/dist/exports/Modal', () => {
  // React is required in here because jest moves the mock above the imports.
  const { useEffect, useState } = jest.requireActual<typeof React>('react');
  const Modal = ({ onShow, children }: { onShow: () => void; children: React.ReactNode }) => {
    // Keeps the first onShow; a later one from a new render is never called.
    const [report] = useState(() => onShow);
    useEffect(() => report(), [report]);
    return children;
  };
  return { __esModule: true, default: Modal };
});

/** A page that the listener can leave. */
const createPage = () => {
  const listeners = new Set<() => void>();
  let isFocused = true;
  const navigation = {
    isFocused: () => isFocused,
    addListener: (_event: string, listener: () => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
  // The flag changes first, so that listeners asking isFocused get the new value. They are called
  // for any event, whatever name they registered for.
  const show = (isShown: boolean): void => {
    isFocused = isShown;
    act(() => listeners.forEach((listener) => listener()));
  };
  return { navigation, show };
};

const getSheet = (isVisible: boolean) => (
  <BottomSheet
    isVisible={isVisible}
    onClose={() => undefined}
    isContentDraggable={false}
    handle={null}
  >
    <Text>Schreib uns</Text>
  </BottomSheet>
);

test('a sheet is gone as soon as its choice has led to another page', () => {
  const { navigation, show } = createPage();
  const { rerender } = render(getSheet(true), { wrapper: onPage(navigation) });
  expect(screen.queryByText('Schreib uns')).not.toBeNull();

  // The page is left before the sheet is told to close, as when a choice navigates at once.
  show(false);
  rerender(getSheet(false));
  // Phones draw nothing more of a page that is left.
  expect(screen.queryByText('Schreib uns')).toBeNull();
  // Coming back must not revive the closed sheet.
  show(true);
  expect(screen.queryByText('Schreib uns')).toBeNull();
});

test('a sheet that is wanted again while it closes stays as it is', () => {
  jest.useFakeTimers();
  const { rerender } = render(getSheet(true), { wrapper: onPage(createPage().navigation) });
  const text = screen.getByText('Schreib uns');
  rerender(getSheet(false));
  rerender(getSheet(true));
  // Gives a closing that was already under way time to finish; the same text node must survive it,
  // so the content wasn't mounted anew.
  act(() => jest.advanceTimersByTime(2000));
  expect(screen.getByText('Schreib uns')).toBe(text);
});
