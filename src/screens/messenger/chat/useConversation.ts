/*
 * Combines the stored history with the question that is open on this page, either the running
 * form's step or the opening made from a document's context. Sending hands that question to
 * useAnswer, which lets one message at a time complete it. The resulting answer state flows back
 * into useFormDialog, where it holds the bot, and into arrangeMessages, where it decides how the
 * question and its answer are placed. Hence useAnswer has to run before both.
 */
import { type ChatMessage } from '@radio/messenger';
import { sliceMessages, sliceQuasslUserId } from '@radio/messenger/state';
import { useMemo } from 'react';
import { getMessageTime } from '@/api/messenger';
import { getMessengerScreenTexts } from '@/config/getters';
import { useAlertStore } from '@/signals/alertSheet';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { resetQuasslFormContext, selectQuasslContext } from '@/store/slices/tempSlice';
import { store } from '@/store/store';
import { resendMedia } from '../attachments/sendMedia';
import { arrangeMessages } from './arrangeMessages';
import { createOpening } from './tempMessages';
import { type Question, useAnswer } from './useAnswer';
import { useFormDialog } from './useFormDialog';
import { useSendQuasslMessageMutation } from './useSendQuasslMessageMutation';

export type VoiceMessage = { filePath: string; duration: number };

/** An answered question no longer shows its options. */
const withoutOptions = (message: ChatMessage): ChatMessage => ({
  ...message,
  replyOptions: undefined,
});

const createAbortedMessage = (): ChatMessage => {
  const now = getMessageTime();
  return {
    _id: String(Math.floor(now / 1000)),
    text: getMessengerScreenTexts().dialogAbortedByUser,
    user: { _id: sliceQuasslUserId(store.getState()) ?? 'User', name: 'User' },
    createdAt: now,
  };
};

/** See `useFormDialog`. */
type ConversationProps = { isFocused: boolean; isContinued: boolean };

/** The chat's history, the station's questions on this page, and the functions to answer. */
export const useConversation = ({ isFocused, isContinued }: ConversationProps) => {
  const dispatch = useAppDispatch();
  const history = useAppSelector(sliceMessages);
  const context = useAppSelector(selectQuasslContext);
  const { sendText, sendAudio } = useSendQuasslMessageMutation();
  const { answer, answerWith } = useAnswer();

  /** The mutation reports errors itself. */
  const sendDialogAbortedMessage = (): void =>
    sendText.mutate({ newMessages: [createAbortedMessage()] });

  const askToContinueDialog = (): void => {
    // Read at the moment of the call, as an alert may have opened since the last render.
    const { visible, show } = useAlertStore.getState();
    // The listener is already asked whether another form takes its place.
    if (visible) return;
    const texts = getMessengerScreenTexts();
    show({
      title: texts.shouldContinueDialogTitle,
      text: texts.shouldContinueDialog,
      trueLabel: texts.shouldContinueDialogOptionTrue,
      falseLabel: texts.shouldContinueDialogOptionsFalse,
      onTrue: dialog.startFormStep,
      // The form is dropped first; then the configured abort text goes out as a message from the
      // listener.
      onFalse: () => {
        dispatch(resetQuasslFormContext());
        sendDialogAbortedMessage();
      },
    });
  };

  const dialog = useFormDialog({
    isFocused,
    isContinued,
    answeredStep: answer?.isOnItsWay ? answer.question.key : undefined,
    onInterrupted: askToContinueDialog,
  });
  // The ids and dates come from Date.now(), so without the memo each render would give the opening
  // new ones.
  const opening = useMemo(() => createOpening(context), [context]);
  // A form step wins over the opening. With neither, the key is undefined, and useAnswer then
  // sends without attaching anything.
  const question: Question = dialog.step
    ? { key: dialog.step, messages: dialog.messages }
    : { key: opening.length > 0 ? context : undefined, messages: opening };

  // What the listener writes before the bot has asked is no answer.
  const asked: Question = dialog.isBotTyping ? { messages: [] } : question;

  // A question that ends with its answer stays visible until the answer has arrived.
  const isAnswered = answer && (answer.question.key === question.key || !question.key);
  // After a failed attempt at a question that is still open, this is false, and the question shows
  // its options again. If no question is open any more, the answered one stays visible without
  // options, even if its answer has failed.
  const isAnswering = isAnswered === true && (answer.isOnItsWay || !question.key);
  const messages = arrangeMessages(history, {
    tempMessages: isAnswering ? answer.question.messages.map(withoutOptions) : question.messages,
    answeredAt: isAnswered ? answer.at : undefined,
    isAnswering,
  });

  // The message's own date marks the start of the answer. arrangeMessages treats everything dated
  // before that start as earlier, so a later time would put the answer on the wrong side of its
  // question. The context goes along only if the message answers the opening.
  const onSend = (newMessages: ChatMessage[] = []): Promise<void> =>
    answerWith(asked, Number(newMessages[0]?.createdAt ?? getMessageTime()), (tempMessages) =>
      sendText.mutateAsync({
        newMessages,
        tempMessages,
        context: tempMessages && !dialog.step ? context : undefined,
      }),
    );

  const onSendAudioMessage = ({ filePath, duration }: VoiceMessage): Promise<void> =>
    answerWith(asked, getMessageTime(), (tempMessages) =>
      sendAudio.mutateAsync({ filePath, duration, tempMessages }),
    );

  const onRetry = (message: ChatMessage): Promise<void> => {
    // Photos and videos are no answers.
    if (message.fileType === 'Image' || message.fileType === 'Video') return resendMedia(message);
    // A failed message still belongs to the question that it answered, and refers to it.
    const isAnswer =
      answer &&
      !answer.isOnItsWay &&
      Number(message.createdAt) >= answer.at &&
      message.quasslTagData !== undefined;
    // The attached messages are ignored here, because a failed answer already carries its question
    // in its tag data. For the same key useAnswer keeps the first start time. The 0 is used only
    // without an answer state, and then there is no key and nothing is recorded.
    return answerWith(isAnswer ? answer.question : { messages: [] }, answer?.at ?? 0, () =>
      message.fileType === 'Audio'
        ? sendAudio.mutateAsync({
            filePath: message.audioLocal?.split('/').at(-1) ?? '',
            duration: message.duration ?? 0,
            message,
          })
        : sendText.mutateAsync({ newMessages: [message] }),
    );
  };

  return {
    messages,
    isBotTyping: dialog.isBotTyping,
    stopDialog: dialog.stop,
    pauseDialog: dialog.pause,
    onSend,
    onSendAudioMessage,
    onRetry,
    sendDialogAbortedMessage,
  };
};
