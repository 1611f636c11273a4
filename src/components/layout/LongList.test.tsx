import { type FlashListRef } from '@shopify/flash-list';
import { act, render } from '@testing-library/react';
import { createRef, Suspense, use } from 'react';
import { LongList } from './LongList';

const forever = new Promise<never>(() => undefined);
const Frozen = () => use(forever);

test('a page can be left while its list scrolls to the end', async () => {
  jest.useFakeTimers();
  const list = createRef<FlashListRef<string>>();
  // Phones freeze a page that the listener leaves: it stays mounted, but has no views.
  const renderPage = (isLeft: boolean) => (
    <Suspense>
      {isLeft ? <Frozen /> : null}
      <LongList ref={list} data={[]} renderItem={() => null} />
    </Suspense>
  );
  const { rerender } = render(renderPage(false));
  void list.current?.scrollToEnd();
  await act(async () => rerender(renderPage(true)));
  // Nothing catches an error in the list's timer, so the phone would close the app.
  jest.runAllTimers();
});
