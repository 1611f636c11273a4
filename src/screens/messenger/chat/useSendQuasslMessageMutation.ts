import {
  addMessages,
  type ChatMessage,
  isListed,
  type OnUploadProgress,
  sendMessageToQuassl,
  updateMessage,
  uploadFileToQuassl,
} from '@/api/messenger';
import { CustomError } from '@radio/toolkit';
import { useMutation } from '@tanstack/react-query';
import { getMessengerA11yTexts, getQuasslEndspoints } from '@/config/getters';
import { accessibility } from '@/platform/accessibility';
import { keyboard } from '@/platform/keyboard';
import { type MessengerHandOffContext } from '@/store/slices/tempSlice';
import { createFileMessage, getProfileItems, tellNotSent, trackSending } from '../sending';
import { attatchTempMessages } from './tempMessages';
import { refreshHistory } from './useFreshHistory';

type TextVariables = {
  newMessages: ChatMessage[];
  /** The messages that the first new one answers. */
  tempMessages?: ChatMessage[];
  context?: MessengerHandOffContext;
};

type AudioVariables = {
  /** A file name in the documents folder. */
  filePath: string;
  /** Seconds. */
  duration: number;
  tempMessages?: ChatMessage[];
  /** The message from the list, if it is sent again. */
  message?: ChatMessage;
};

const FILE = 'QuasslMessengerScreen';

/** Sends one message after the other. If one fails, the remaining ones can be sent again, too. */
const sendInTurn = async (messages: ChatMessage[]): Promise<void> => {
  const left = [...messages];
  addMessages(messages.slice(1).map((message) => ({ ...message, uploading: true })));
  try {
    for (const message of messages) {
      // If the profile was deleted meanwhile, the remaining messages must not come back.
      if (message !== messages[0] && !isListed(message._id)) return;
      await sendMessageToQuassl(getProfileItems(), getQuasslEndspoints().send.path, message);
      left.shift();
    }
  } catch (error) {
    for (const { _id } of left) updateMessage(_id, { pending: true });
    throw error;
  }
};

const sendText = async ({ newMessages, tempMessages, context }: TextVariables): Promise<void> => {
  if (keyboard.getState().visible) keyboard.dismiss();
  const [first, ...others] = newMessages;
  if (!first) throw new Error('There is no account to send from');
  const opening = attatchTempMessages(first, tempMessages);
  if (context?.labels) opening.labels = context.labels;
  await sendInTurn([opening, ...others]);
  accessibility.announce(getMessengerA11yTexts().infoLabelSend);
  const length = newMessages.reduce((sum, { text }) => sum + text.length, 0);
  trackSending('text', length);
};

const sendAudio = async (variables: AudioVariables): Promise<void> => {
  const { filePath, duration, tempMessages } = variables;
  const { message = createFileMessage('Audio-message-', 'Audio Upload') } = variables;
  let failure: CustomError | undefined;
  const uploadProgressQuassl: OnUploadProgress = (error, _progress, { status }, answer) => {
    if (status !== 'ERROR') return;
    // The upload's full record contains the account, which gives access to the whole chat.
    failure = new CustomError(error, {
      extra: { uploadStatus: status, httpStatus: answer?.status, file: FILE },
    });
  };
  await uploadFileToQuassl(
    getProfileItems(),
    getQuasslEndspoints().send.path,
    attatchTempMessages(message, tempMessages),
    'Audio',
    uploadProgressQuassl,
    filePath,
    duration,
  );
  if (failure) throw failure;
  trackSending('voice', duration);
};

const refresh = (): void => refreshHistory(`${FILE}:sendMessageMutation:onSuccess`);

/** Sends messages to the station's editors, and tells the listener if that fails. */
export const useSendQuasslMessageMutation = () => ({
  sendText: useMutation({
    mutationFn: sendText,
    onSuccess: refresh,
    onError: (error) => tellNotSent(error, 'errorMessageText', `${FILE}:onSend`),
  }),
  sendAudio: useMutation({
    mutationFn: sendAudio,
    onSuccess: refresh,
    onError: (error) => tellNotSent(error, 'errorMessageDocument', `${FILE}:onSendFile`),
  }),
});
