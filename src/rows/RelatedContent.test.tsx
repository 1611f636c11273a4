/** @jest-environment ./src/testing/fetchEnvironment.js */
import { render, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { queryClient } from '@/api/queryClient';
import { QueryWrapper, runContentService } from '@/api/testing/contentService';
import { store } from '@/store/store';
import { RelatedContent } from './RelatedContent';

const { answer } = runContentService();

it('shows no headline if a document is related only to itself', async () => {
  const item = { uuid: 'a', mediaType: 'audio', relatedContentUrl: 'https://a/b' } as const;
  await answer('getRelatedDocumentsById', { body: { data: [item], numFound: 1 } });
  const { container } = render(
    <Provider store={store}>
      <RelatedContent item={item} />
    </Provider>,
    { wrapper: QueryWrapper },
  );
  const getStates = () =>
    queryClient
      .getQueryCache()
      .getAll()
      .map(({ state }) => state.status);
  await waitFor(() => expect(getStates()).toContain('success'));
  expect(container.textContent).toBe('');
});
