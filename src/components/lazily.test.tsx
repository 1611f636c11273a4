/*
 * Drives lazily loaded pages through placeholder, failure and retry, with promises in place of
 * real imports. The queues and the settled flag belong to the module and outlive a test:
 * `settle()` also runs what earlier tests queued. The tests that count loads don't call it, so
 * their loads come from rendering alone.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { Frame } from '@/api/testing/Frame';
import { afterwards, fetchAhead, lazily, settle } from './lazily';

const Page = () => <Text>Die Seite</Text>;

// The first test, because the first screen is shown only once.
test('what loads after the first screen keeps its placeholder until it is there', async () => {
  const handleStart = jest.fn();
  const Waiting = () => {
    // Runs once per mount, so the single call expected below proves that the placeholder wasn't
    // mounted anew.
    useEffect(handleStart, []);
    return <Text>Gleich</Text>;
  };
  const Later = afterwards(() => Promise.resolve(Page), Waiting);
  render(<Later />, { wrapper: Frame });
  expect(screen.getByText('Gleich')).toBeTruthy();
  await act(() => settle());
  expect(await screen.findByText('Die Seite')).toBeTruthy();
  expect(handleStart).toHaveBeenCalledTimes(1);
});

test.each([
  ['ahead with the others', () => settle()],
  ['by itself', (Lazy: ReturnType<typeof lazily>) => Lazy.prepare()],
])('a page whose code was fetched %s is there at once', async (_name, fetchCode) => {
  const Lazy = lazily(() => Promise.resolve(Page));
  await fetchCode(Lazy);
  render(<Lazy />, { wrapper: Frame });
  // `getByText` doesn't wait. It finds the page because the fetched component is stored and handed
  // to React synchronously, without a placeholder.
  expect(screen.getByText('Die Seite')).toBeTruthy();
});

test('what a press needs is fetched before the pages', async () => {
  const order: string[] = [];
  lazily(async () => {
    order.push('page');
    return Page;
  });
  // Queued after the page, yet run first, because `settle` empties the queue of actions before
  // that of pages.
  fetchAhead(async () => order.push('press'));
  await settle();
  expect(order).toEqual(['press', 'page']);
});

test('a page whose code is slow shows that it is on its way', async () => {
  const Lazy = lazily(() => new Promise<never>(() => undefined));
  render(<Lazy />, { wrapper: Frame });
  expect(await screen.findByRole('progressbar')).toBeTruthy();
});

test('a page whose code doesn’t come says so, and comes when it is asked for again', async () => {
  let arrive: (page: typeof Page) => void = () => undefined;
  const slowly = new Promise<typeof Page>((resolve) => (arrive = resolve));
  const load = jest.fn().mockRejectedValueOnce(new Error('offline')).mockReturnValue(slowly);
  const Lazy = lazily(load);
  render(<Lazy />, { wrapper: Frame });
  fireEvent.click(await screen.findByText('Nochmal versuchen'));
  expect(await screen.findByRole('progressbar')).toBeTruthy();
  // Earlier than the automatic retry.
  arrive(Page);
  expect(await screen.findByText('Die Seite')).toBeTruthy();
  expect(load).toHaveBeenCalledTimes(2);
  expect(screen.queryByText('Nochmal versuchen')).toBeNull();
});

test('who asks again while another try is under way sees that it is', async () => {
  jest.useFakeTimers();
  const load = jest
    .fn()
    .mockRejectedValueOnce(new Error('offline'))
    .mockReturnValue(new Promise(() => undefined));
  const Lazy = lazily(load);
  render(<Lazy />, { wrapper: Frame });
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(load).toHaveBeenCalledTimes(2);
  // The second load hangs, so nothing listens for the press; only resetting the failure flag hides
  // the button.
  fireEvent.click(screen.getByText('Nochmal versuchen'));
  expect(screen.queryByText('Nochmal versuchen')).toBeNull();
  jest.useRealTimers();
});

test('code that a server lacks is asked for less and less often', async () => {
  jest.useFakeTimers();
  const load = jest.fn().mockRejectedValue(new Error('not found'));
  const Lazy = lazily(load);
  render(<Lazy />, { wrapper: Frame });
  await act(() => jest.advanceTimersByTimeAsync(600_000));
  // The waits are 3, 6, 12, 24 and 48 seconds, then 60 each. Retries thus start at 3, 9, 21, 45,
  // 93, 153 and so on up to 573 seconds: 13 of them, 14 calls with the first.
  expect(load.mock.calls.length).toBeGreaterThan(10);
  expect(load.mock.calls.length).toBeLessThan(20);
  jest.useRealTimers();
});
