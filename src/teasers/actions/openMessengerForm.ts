import { handleError } from '@radio/toolkit';
import { showErrorSnackbar } from '@/config/userMessages';
import { setQuasslFormContext } from '@/store/slices/tempSlice';
import { store } from '@/store/store';
import { continueFormContextAlert, openChat } from './openChat';

/** Opens the chat with one of its forms. */
export const openMessengerForm = async (formId: string): Promise<void> => {
  try {
    // Few listeners ever open a form, so its code loads late.
    const { fetchFormContext } = await import('./formContext');
    const newContext = await fetchFormContext(formId);
    if (!newContext) return;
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
  }
};
