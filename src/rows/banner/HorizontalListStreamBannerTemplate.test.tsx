/*
 * Checks that a banner mounted again with fewer streams shows one that still exists. Both mounts
 * use the row id 'streams', so the second starts from the offset remembered for the first.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { queryClient } from '@/api/queryClient';
import { onPage } from '@/api/testing/Frame';
import { type HorizontalListTemplateProps } from '@/rows/types';
import { HorizontalListStreamBannerTemplate } from './HorizontalListStreamBannerTemplate';

const draw = (...titles: string[]) => {
  const teasers = titles.map((title) => ({
    uuid: title,
    mediaType: 'audio' as const,
    streamType: 'live' as const,
    title,
  }));
  const props = {
    horizontalListData: { id: 'streams', teasers },
    itemLength: teasers.length,
    flatRef: { current: null },
  } as Partial<HorizontalListTemplateProps> as HorizontalListTemplateProps;
  return render(<HorizontalListStreamBannerTemplate {...props} />, {
    wrapper: onPage({ getState: jest.fn() }),
  });
};

const getShown = () => screen.getByTestId('stream-meta').textContent;

test('the stream that is left stands in the middle when the other ends out of sight', async () => {
  // Without queries the lines shown come from the teasers alone.
  queryClient.setDefaultOptions({ queries: { enabled: false } });
  const { unmount } = draw('Radio', 'Konzert');
  const rail = screen.getByTestId('stream-banner');
  Object.defineProperty(rail, 'scrollLeft', { value: 90 });
  await act(async () => void fireEvent.scroll(rail));
  expect(getShown()).toBe('Konzert');
  // The row leaves the screen when the listener scrolls down the page.
  unmount();
  // The remembered offset belongs to index 1, but for one stream the last offset is (1 - 1) *
  // width = 0. Without that limit teasers[1] would be undefined and no meta text would be drawn.
  draw('Radio');
  expect(getShown()).toBe('Radio');
});
