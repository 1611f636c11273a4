/*
 * Checks useDraft against the app's real store, with fake timers in place of the typing pause.
 * Text typed in one test stays in the module and the store for the next, so both tests end by
 * letting the pause run out.
 */
import { act, renderHook } from '@testing-library/react';
import { onPage } from '@/api/testing/Frame';
import { selectDraft } from '@/store/slices/messengerProfileSlice';
import { store } from '@/store/store';
import { useDraft } from './useDraft';

const openChat = () => renderHook(useDraft, { wrapper: onPage({}) });

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a letter that comes while the text before it is saved stays in the field', () => {
  const { result } = openChat();
  const getText = () => result.current[0];
  act(() => result.current[1]('Hall'));
  act(() => {
    result.current[1]('Hallo');
    // Phones may draw the letter only after this.
    jest.advanceTimersByTime(400);
  });
  expect(getText()).toBe('Hallo');
  // The save has already run inside the act above, so this pause finds nothing left to store.
  act(() => void jest.advanceTimersByTime(400));
  expect(selectDraft(store.getState())).toBe('Hallo');
});

test('whoever changes to another chat while typing goes on with the same text', () => {
  const [first, second] = [openChat(), openChat()];
  act(() => first.result.current[1]('Hallo'));
  expect(second.result.current[0]).toBe('Hallo');
  act(() => second.result.current[1]('Hallo Studio'));
  // The unsaved text and its timer live outside the hook, so closing this chat stops neither.
  second.unmount();
  expect(first.result.current[0]).toBe('Hallo Studio');
  act(() => void jest.advanceTimersByTime(400));
  expect(selectDraft(store.getState())).toBe('Hallo Studio');
});
