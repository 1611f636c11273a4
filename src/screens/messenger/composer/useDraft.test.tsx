import { act, renderHook } from '@testing-library/react';
import { onPage } from '@/api/testing/Frame';
import { selectDraft } from '@/store/slices/messengerProfileSlice';
import { store } from '@/store/store';
import { useDraft } from './useDraft';

test('a letter that comes while the text before it is saved stays in the field', () => {
  jest.useFakeTimers();
  const { result } = renderHook(useDraft, { wrapper: onPage({}) });
  const getText = () => result.current[0];
  act(() => result.current[1]('Hall'));
  act(() => {
    result.current[1]('Hallo');
    // Phones may draw the letter only after this.
    jest.advanceTimersByTime(400);
  });
  expect(getText()).toBe('Hallo');
  act(() => void jest.advanceTimersByTime(400));
  expect(selectDraft(store.getState())).toBe('Hallo');
  jest.useRealTimers();
});
