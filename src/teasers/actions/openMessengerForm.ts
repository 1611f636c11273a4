import { handleError } from '@radio/toolkit';
import { BehaviorSubject } from 'rxjs';
import { showRequestFailure } from '@/config/userMessages';
import { watchPlace } from '@/signals/layers';
import { setQuasslFormContext } from '@/store/slices/tempSlice';
import { store } from '@/store/store';
import { continueFormContextAlert, openChat } from './openChat';

/** The form that is loading. Its cards show a spinner, and only the latest press counts. */
export const LoadingForm$ = new BehaviorSubject<{ formId: string } | undefined>(undefined);

/** Opens the chat with one of its forms, if the listener still waits for it there. */
export const openMessengerForm = async (formId: string): Promise<void> => {
  const press = { formId };
  const isSamePlace = watchPlace();
  const isWanted = (): boolean => LoadingForm$.value === press && isSamePlace();
  LoadingForm$.next(press);
  try {
    // Few listeners ever open a form, so its code loads late.
    const { fetchFormContext } = await import('./formContext');
    const newContext = await fetchFormContext(formId);
    if (!newContext || !isWanted()) return;
    continueFormContextAlert({
      newContext,
      onSelectNewContext: (abortedExistingDialog) => {
        store.dispatch(setQuasslFormContext({ ...newContext, startDialog: true }));
        openChat({ abortedExistingDialog });
      },
    });
  } catch (error) {
    if (isWanted()) showRequestFailure();
    handleError(error);
  } finally {
    if (LoadingForm$.value === press) LoadingForm$.next(undefined);
  }
};
