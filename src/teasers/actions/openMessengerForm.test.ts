import { fetchSophoraFormQuery } from '@/api/forms';
import { type CDSDocument } from '@/api/model';
import { RouteObservable } from '@/signals/navigation';
import { resetQuasslFormContext, selectQuasslFormContext } from '@/store/slices/tempSlice';
import { store } from '@/store/store';
import { FormLoadingObservable, openMessengerForm } from './openMessengerForm';

jest.mock('@/api/forms', () => ({ fetchSophoraFormQuery: jest.fn() }));

const goTo = (key: string): void => RouteObservable.next({ key, name: 'Page' });

test.each([
  ['opens once, however often it is pressed', 'here', 'wish'],
  ['leaves a listener alone who has moved on', 'elsewhere', undefined],
])('a form that loads slowly %s', async (_name, page, formId) => {
  store.dispatch(resetQuasslFormContext());
  let answer: (form: CDSDocument) => void = () => undefined;
  const form = new Promise<CDSDocument>((resolve) => {
    answer = resolve;
  });
  const load = jest.mocked(fetchSophoraFormQuery).mockClear().mockReturnValue(form);
  goTo('here');
  const presses = [openMessengerForm('wish'), openMessengerForm('wish')];
  expect(FormLoadingObservable.value).toBe('wish');
  goTo(page);
  answer({ formTopic: 'Musikwunsch' });
  await Promise.all(presses);
  expect(selectQuasslFormContext(store.getState())?.formId).toBe(formId);
  expect(load).toHaveBeenCalledTimes(1);
  expect(FormLoadingObservable.value).toBeUndefined();
});
