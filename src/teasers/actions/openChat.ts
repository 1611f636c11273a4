import { placeholderTranslator } from '@/config/placeholders';
import { getMessengerScreenTexts } from '@/config/getters';
import { useAlertStore } from '@/signals/alertSheet';
import { navigate } from '@/signals/navigation';
import { closePlayer, leaveModalPage, uncoverTabs } from '@/signals/pages';
import { type ChatParams } from '@/signals/routes';
import { type FormContext, selectQuasslFormContext } from '@/store/slices/tempSlice';
import { store } from '@/store/store';

export const openChat = (params?: ChatParams): void => {
  const chat = { screen: 'QuasslMessenger', params } as const;
  uncoverTabs(() => navigate('Home', { screen: 'MessengerTab', params: chat }));
  closePlayer();
};

/** True while the form waits for an answer; its closing words need none. */
const isWaiting = ({ steps, currentStep }: FormContext): boolean => {
  const step = steps[currentStep];
  return currentStep > 0 && !(step?.isLastStep && step.sendToServer === false);
};

const continueForm = (): void => openChat({ startFormDialog: true, continueFormDialog: true });

type NewDialog = {
  newContext: Pick<FormContext, 'formId' | 'topic'>;
  /** Called when the new dialog may start; true if it has replaced a running one. */
  onSelectNewContext: (abortedExistingDialog: boolean) => void;
};

/** The chat holds one dialog. If a form waits for an answer, the listener decides between both. */
export const continueFormContextAlert = ({ newContext, onSelectNewContext }: NewDialog): void => {
  const running = selectQuasslFormContext(store.getState());
  if (!running || !isWaiting(running)) {
    onSelectNewContext(false);
    return;
  }
  if (running.formId === newContext.formId) {
    continueForm();
    return;
  }
  const texts = getMessengerScreenTexts();
  leaveModalPage();
  useAlertStore.getState().show({
    text: placeholderTranslator(texts.shouldReplaceDialogWithTopic, {
      topic: running.topic ?? '',
      newTopic: newContext.topic ?? '',
    }),
    trueLabel: texts.shouldReplaceDialogOptionTrue,
    falseLabel: texts.shouldReplaceDialogOptionFalse,
    onTrue: continueForm,
    onFalse: () => onSelectNewContext(true),
  });
};
