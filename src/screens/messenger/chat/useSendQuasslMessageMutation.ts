import {
  addMessages,
  type ChatMessage,
  type OnUploadProgress,
  sendMessageToQuassl,
  updateMessage,
  updateMessages,
  uploadFileToQuassl,
} from '@/api/messenger';
import { sliceQuasslUserId } from '@radio/messenger/state';
import {
  CustomError,
  type MessageFields,
  PianoAnalyticsMessengerEventMessageType,
  voidPromise,
} from '@radio/toolkit';
import { useMutation } from '@tanstack/react-query';
import {
  getMessengerA11yTexts,
  getMessengerScreenTexts,
  getQuasslEndspoints,
} from '@/config/getters';
import { tellAndReport } from '@/config/userMessages';
import { accessibility } from '@/platform/accessibility';
import { keyboard } from '@/platform/keyboard';
import { selectMessengerProfile } from '@/store/slices/messengerProfileSlice';
import { isPushForMessengerActive } from '@/store/slices/subscriptionsSlice';
import { type MessengerHandOffContext } from '@/store/slices/tempSlice';
import { store } from '@/store/store';
import { trackMessengerSend } from '@/tracking/events';
import { attatchTempMessages } from './tempMessages';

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

const getProfile = () => selectMessengerProfile(store.getState()).profileItems;

const track = (message_type: MessageFields['message_type'], length: number): void =>
  trackMessengerSend({
    message_type,
    message_length: String(length),
    messenger_profile_attributes: Object.keys(getProfile()),
    messenger_push_activated: isPushForMessengerActive(store.getState()),
  });

/** Sends one message after the other. If one fails, the remaining ones can be sent again, too. */
const sendInTurn = async (messages: ChatMessage[]): Promise<void> => {
  const left = [...messages];
  addMessages(messages.slice(1).map((message) => ({ ...message, uploading: true })));
  try {
    for (const message of messages) {
      await sendMessageToQuassl(getProfile(), getQuasslEndspoints().send.path, message);
      left.shift();
    }
  } catch (error) {
    for (const { _id } of left) updateMessage(_id, { pending: true });
    throw error;
  }
};

const sendText = async ({ newMessages, tempMessages, context }: TextVariables): Promise<void> => {
  if (keyboard.isVisible()) keyboard.dismiss();
  const [first, ...others] = newMessages;
  if (!first) throw new Error('There is no account to send from');
  const opening = attatchTempMessages(first, tempMessages);
  if (context?.labels) opening.labels = context.labels;
  await sendInTurn([opening, ...others]);
  accessibility.announce(getMessengerA11yTexts().infoLabelSend);
  const length = newMessages.reduce((sum, { text }) => sum + text.length, 0);
  track(PianoAnalyticsMessengerEventMessageType.text, length);
};

const createAudioMessage = (): ChatMessage => {
  const userId = sliceQuasslUserId(store.getState());
  const createdAt = Date.now();
  return {
    _id: `Audio-message-${userId}${createdAt}`,
    text: 'Audio Upload',
    createdAt,
    user: { _id: userId ?? '0' },
  };
};

const sendAudio = async (variables: AudioVariables): Promise<void> => {
  const { filePath, duration, tempMessages, message = createAudioMessage() } = variables;
  let failure: CustomError | undefined;
  const uploadProgressQuassl: OnUploadProgress = (error, _progress, { status }, answer) => {
    if (status !== 'ERROR') return;
    // The upload's full record contains the account, which gives access to the whole chat.
    failure = new CustomError(error, {
      extra: { uploadStatus: status, httpStatus: answer?.status, file: FILE },
    });
  };
  await uploadFileToQuassl(
    getProfile(),
    getQuasslEndspoints().send.path,
    attatchTempMessages(message, tempMessages),
    'Audio',
    uploadProgressQuassl,
    filePath,
    duration,
  );
  if (failure) throw failure;
  track(PianoAnalyticsMessengerEventMessageType.voice, duration);
};

const refresh = (): void =>
  voidPromise(updateMessages(getQuasslEndspoints().getMessages.path), {
    topic: `${FILE}:sendMessageMutation:onSuccess`,
  });

type FailureText = 'errorMessageText' | 'errorMessageDocument';

const tell = (error: unknown, operation: string, text: FailureText): void => {
  const texts = getMessengerScreenTexts();
  const topic = `${FILE}:${operation}`;
  const failure = new CustomError(error instanceof Error ? error : String(error), {
    topic,
    skip: { snackBar: false },
    userMessage: { title: texts.errorMessageTitle, message: texts[text] },
  });
  tellAndReport(failure, { topic });
};

/** Sends messages to the station's editors, and tells the listener if that fails. */
export const useSendQuasslMessageMutation = () => ({
  // A message that waits for a connection would be lost with the app, so it fails at once.
  sendText: useMutation({
    mutationFn: sendText,
    networkMode: 'always',
    onSuccess: refresh,
    onError: (error) => tell(error, 'onSend', 'errorMessageText'),
  }),
  sendAudio: useMutation({
    mutationFn: sendAudio,
    networkMode: 'always',
    onSuccess: refresh,
    onError: (error) => tell(error, 'onSendFile', 'errorMessageDocument'),
  }),
});
