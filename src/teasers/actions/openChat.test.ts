/*
 * Checks when a new dialog may begin although the chat already holds a form. `open` stores an old
 * form, advances it and requests another dialog; the outcome is read from the callback, the alert
 * and the mocked `navigate`.
 */
import { useAlertStore } from '@/signals/alertSheet';
import { navigate } from '@/signals/navigation';
import { quasslFormNextMessage, setQuasslFormContext } from '@/store/slices/tempSlice';
import { store } from '@/store/store';
import { continueFormContextAlert } from './openChat';

jest.mock('@/signals/navigation', () => ({
  ...jest.requireActual<object>('@/signals/navigation'),
  navigate: jest.fn(),
}));

const steps = [{ messages: [] }, { messages: [] }];
/**
 * Third of three steps, so two answers lead to it. It needs no reply, and the form no longer
 * counts as waiting.
 */
const closing = { messages: [], isLastStep: true, sendToServer: false };

/** Opens a form while an old one has this many answers; returns what happens. */
const open = (answered: number, formId: string | undefined): string => {
  store.dispatch(
    setQuasslFormContext({
      formId: 'old',
      topic: 'Alt',
      steps: [...steps, closing],
      currentStep: 0,
    }),
  );
  // Each dispatch stands for one answer and moves the form on by a step.
  for (let count = 0; count < answered; count += 1) store.dispatch(quasslFormNextMessage());
  let outcome = '';
  continueFormContextAlert({
    newContext: { formId, topic: 'Neu' },
    onSelectNewContext: (aborted) => {
      outcome = aborted ? 'replaces' : 'begins';
    },
  });
  if (useAlertStore.getState().visible) outcome = 'asks';
  if (jest.mocked(navigate).mock.calls.length > 0) outcome = 'goes on';
  return outcome;
};

// Alert and mock outlive a case, and `open` would read their old state as its outcome.
beforeEach(() => {
  useAlertStore.getState().hide();
  jest.mocked(navigate).mockClear();
});

test.each([
  ['a hand-off, nothing answered yet', 0, undefined, 'begins'],
  ['a hand-off in the middle', 1, undefined, 'asks'],
  ['another form in the middle', 1, 'new', 'asks'],
  ['the same form in the middle', 1, 'old', 'goes on'],
  ['another form after the last words', 2, 'new', 'begins'],
  ['the same form after the last words', 2, 'old', 'begins'],
])('%s', (_case, answered, formId, outcome) => {
  expect(open(answered, formId)).toBe(outcome);
});
