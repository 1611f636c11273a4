import { handleError } from '@radio/toolkit';
import { BehaviorSubject } from 'rxjs';
import { showErrorSnackbar } from '@/config/userMessages';
import { RouteObservable } from '@/signals/navigation';
import { setQuasslFormContext } from '@/store/slices/tempSlice';
import { store } from '@/store/store';
import { continueFormContextAlert, openChat } from './openChat';

/** The id of the form that is loading; undefined if there is none. */
export const FormLoadingObservable = new BehaviorSubject<string | undefined>(undefined);

/** Opens the chat with one of its forms, unless the listener has left the page before it loads. */
export const openMessengerForm = async (formId: string): Promise<void> => {
  if (FormLoadingObservable.value === formId) return;
  FormLoadingObservable.next(formId);
  const page = RouteObservable.value?.key;
  try {
    // Few listeners ever open a form, so its code loads late.
    const { fetchFormContext } = await import('./formContext');
    const newContext = await fetchFormContext(formId);
    if (!newContext || RouteObservable.value?.key !== page) return;
    continueFormContextAlert({
      newContext,
      onSelectNewContext: (abortedExistingDialog) => {
        store.dispatch(setQuasslFormContext({ ...newContext, startDialog: true }));
        openChat({ abortedExistingDialog });
      },
    });
  } catch (error) {
    showErrorSnackbar();
    handleError(error);
  } finally {
    if (FormLoadingObservable.value === formId) FormLoadingObservable.next(undefined);
  }
};
