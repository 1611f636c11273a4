/*
 * Checks, through the real store, that the hint about new episodes appears on the last tab only,
 * and goes when the updated programme is removed.
 */
import { act, render, screen } from '@testing-library/react';
import { Frame } from '@/api/testing/Frame';
import { addUpdatedSendung, removeUpdatedSendung } from '@/store/slices/subscriptionsSlice';
import { store } from '@/store/store';
import { TopTabBar } from './TopTabBar';

test('a browser’s screen reader, too, hears at the last tab that there are new episodes', () => {
  const items = [
    { routeName: 'all', label: 'Alle Folgen', active: true },
    { routeName: 'trailer', label: 'Trailer', active: false },
  ];
  render(<TopTabBar items={items} onPressItem={jest.fn()} />, { wrapper: Frame });
  const findHinted = () =>
    screen
      .queryAllByRole('button', { description: 'Neue Folgen von Podcasts verfügbar.' })
      .map((tab) => tab.getAttribute('aria-label'));
  act(() => void store.dispatch(addUpdatedSendung('p')));
  expect(findHinted()).toEqual(['Element 2 von 2 - Trailer - ']);
  // Besides testing the way back, this takes 'p' out of the shared store again, so that it isn't
  // left there.
  act(() => void store.dispatch(removeUpdatedSendung('p')));
  expect(findHinted()).toEqual([]);
});
