/*
 * Checks that the list's footer asks for a failed page once when the connection returns, and asks
 * for nothing when no page has failed.
 */
import { act, render } from '@testing-library/react';
import { Frame } from '@/api/testing/Frame';
import { ListFooter } from './ListNotice';

test('a page that failed without a connection comes when the connection returns', () => {
  const onMore = jest.fn();
  const pages = {
    hasNextPage: true,
    isFetchingNextPage: false,
    isError: true,
    fetchNextPage: async () => undefined,
  };
  const connect = (isOnline: boolean): void => {
    // The flag changes before the event is sent, so that a listener reading it sees the new state.
    jest.spyOn(navigator, 'onLine', 'get').mockReturnValue(isOnline);
    act(() => void dispatchEvent(new Event(isOnline ? 'online' : 'offline')));
  };
  const { rerender } = render(<ListFooter pages={pages} onMore={onMore} />, {
    wrapper: Frame,
  });
  connect(false);
  expect(onMore).not.toHaveBeenCalled();
  connect(true);
  expect(onMore).toHaveBeenCalledTimes(1);
  // Without the error, going offline and online again leaves the count at 1.
  rerender(<ListFooter pages={{ ...pages, isError: false }} onMore={onMore} />);
  connect(false);
  connect(true);
  expect(onMore).toHaveBeenCalledTimes(1);
});
