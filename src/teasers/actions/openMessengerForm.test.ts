/*
 * Checks that a form arriving late opens only if its press is still the latest and the page is
 * unchanged. The fetch is replaced by promises that the test settles by hand, so the test itself
 * decides in which order presses, page changes and arrivals happen.
 */
import { RouteObservable } from '@/signals/navigation';
import { type FormContext, selectQuasslFormContext } from '@/store/slices/tempSlice';
import { store } from '@/store/store';
import { fetchFormContext } from './formContext';
import { LoadingForm$, openMessengerForm } from './openMessengerForm';

jest.mock('./formContext', () => ({ fetchFormContext: jest.fn() }));

const goTo = (key: string): void => RouteObservable.next({ key, name: key });
const getOpened = () => selectQuasslFormContext(store.getState())?.formId;

/** Presses a form's card; the returned function lets the form arrive. */
const press = (formId: string) => {
  let answer: (form: FormContext) => void = () => undefined;
  const form = new Promise<FormContext>((resolve) => (answer = resolve));
  // The fetch runs only after a dynamic import, but queued values are handed out in call order, so
  // "first" and "last" each get their own promise.
  jest.mocked(fetchFormContext).mockReturnValueOnce(form);
  const over = openMessengerForm(formId);
  return async (): Promise<void> => {
    answer({ formId, steps: [], currentStep: 0 });
    await over;
  };
};

test('a slow form opens only on the page where it was asked for, and for the last press', async () => {
  goTo('Discover');
  const arriveTooLate = press('left');
  // openMessengerForm sets this before its first await, so it can be read right after the press.
  expect(LoadingForm$.value?.formId).toBe('left');
  goTo('AudioDetail');
  await arriveTooLate();
  expect(getOpened()).toBeUndefined();
  expect(LoadingForm$.value).toBeUndefined();

  const arriveFirst = press('first');
  const arriveLast = press('last');
  await arriveFirst();
  // The second press has replaced the value in LoadingForm$, so the first form is dropped although
  // the page is the same.
  expect(getOpened()).toBeUndefined();
  await arriveLast();
  expect(getOpened()).toBe('last');
});
