/** @jest-environment ./src/testing/fetchEnvironment.js */
import { render, screen, waitFor } from '@testing-library/react';
import { queryClient } from '@/api/queryClient';
import { Frame, onPage } from '@/api/testing/Frame';
import { runContentService } from '@/api/testing/contentService';
import { RelatedContent } from './RelatedContent';

const { answer } = runContentService();

it('shows no headline if a document is related only to itself and to what has no card', async () => {
  const item = { uuid: 'a', mediaType: 'audio', relatedContentUrl: 'https://a/b' } as const;
  // Neither entry survives the filter: the first has the item's own `uuid`, the second a media
  // type without a card.
  await answer('getRelatedDocumentsById', {
    body: { data: [item, { uuid: 'b', mediaType: 'special' }] },
  });
  const { container } = render(<RelatedContent item={item} />, { wrapper: Frame });
  const getStates = () =>
    queryClient
      .getQueryCache()
      .getAll()
      .map(({ state }) => state.status);
  // An empty container proves nothing before the answer is in, and no text will appear to wait
  // for, so the query cache is watched instead.
  await waitFor(() => expect(getStates()).toContain('success'));
  expect(container.textContent).toBe('');
});

it('counts only the cards that it shows, not the document itself', async () => {
  const [item, one, other] = ['a', 'b', 'c'].map((uuid) => ({ uuid, mediaType: 'audio' }) as const);
  // The document itself sits in the middle of the answer: b, a, c leaves b and c, so the count is
  // 2 and the places are 1 and 2.
  await answer('getRelatedDocumentsById', { body: { data: [one, item, other] } });
  render(<RelatedContent item={{ ...item!, relatedContentUrl: 'https://a/b' }} />, {
    wrapper: onPage({ getState: () => undefined }),
  });
  await screen.findByLabelText(/Es gibt 2 elemente$/);
  for (const place of [1, 2]) {
    expect(screen.getByLabelText(new RegExp(`^Element ${place} von 2,`))).toBeTruthy();
  }
});
