/** @jest-environment ./src/testing/fetchEnvironment.js */
import { renderHook, waitFor } from '@testing-library/react';
import { getDiscover } from '@/api/discover';
import { Frame } from '@/api/testing/Frame';
import { runContentService } from '@/api/testing/contentService';
import { useRowDocuments } from './useRowDocuments';

const { answer, getRequests } = runContentService();

test('a row whose further pages bring nothing new soon asks for no more', async () => {
  const { id, documents } = (await getDiscover()).items[0]!;
  const section = `getDocumentsBySection/${id}`;
  // Further pages repeat one document while `numFound` promises 200, so more seems to remain
  // though nothing new arrives.
  const body = { data: documents.slice(0, 1), numFound: 200 };
  await answer(section, { body, delayMs: 20 });
  const row = (await getDiscover(2)).items[0]!;
  const { result } = renderHook(() => useRowDocuments(row), { wrapper: Frame });

  let count = 0;
  // Fails while requests still come in, so that `waitFor` tries again; a pause of 300 ms is long
  // beside answers delayed by 20 ms.
  const untilQuiet = async (): Promise<void> => {
    const before = (await getRequests(section)).length;
    await new Promise((resolve) => setTimeout(resolve, 300));
    count = (await getRequests(section)).length;
    expect(count).toBe(before);
  };
  await waitFor(untilQuiet, { timeout: 20_000 });
  // The bounds leave room for a few requests more or less.
  expect(count).toBeGreaterThan(45);
  expect(count).toBeLessThan(60);
  expect(result.current.content).toMatchObject({ isLoading: false, isFetching: false });
  // The repeated document appears once, however many pages brought it.
  expect(result.current.content.teasers).toHaveLength(1);
});
