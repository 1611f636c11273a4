import { handleError } from '@radio/toolkit';
import { fail } from './fail';
import { getQuasslTagFooter, withFooter } from './footer';
import { getMessages } from './getMessagesHelper';
import { getDevice, getStore } from './held';
import { addHistory, findLatestQuestion, isListed, putMessage } from './messageList';
import { sliceQuasslUserId } from './quasslSlice';
import { parseBody, request } from './request';
import { type ChatMessage, type MessengerProfile } from './types';

const file = 'sendHelper';

/** Adds the editors' new messages to the list. */
export const updateMessages = async (address: string): Promise<void> => {
  try {
    const questionId = findLatestQuestion()?._id;
    addHistory(await getMessages(address), questionId);
  } catch (error) {
    fail(error, file, 'updateMessages');
  }
};

/** Never rejects, because a failed update must not make a sent message look failed. */
export const refreshHistory = async (address: string): Promise<void> => {
  try {
    await updateMessages(address);
  } catch (error) {
    handleError(error);
  }
};

const post = async (address: string, text: string, labels?: string[]): Promise<string> => {
  const userIdString = sliceQuasslUserId(getStore().getState());
  if (!userIdString) throw new Error('📬 Quassl sendMessageToQuassl | user_id not found');
  // No content type here: the form sets it, together with the boundary between its fields.
  const body = new FormData();
  body.append('userIdString', userIdString);
  body.append('text', text);
  if (labels && labels.length > 0) body.append('labels', labels.join(','));
  return (await request(address, { method: 'POST', body })).text;
};

/**
 * Sends a text and resolves with the answer's body. The message is stored before it is sent, so it
 * isn't lost if the app is closed. To retry a failed message, pass it again.
 */
export const sendMessageToQuassl = async (
  profile: MessengerProfile,
  address: string,
  message: ChatMessage,
): Promise<unknown> => {
  const text = withFooter(message.text, getQuasslTagFooter(profile, message.quasslTagData));
  const waiting = { ...message, sent: false, pending: false, received: false, uploading: true };
  putMessage(waiting);
  // If the conversation was deleted during the request, the message must not come back.
  const settle = (changes: Partial<ChatMessage>): void => {
    if (isListed(message._id)) putMessage({ ...waiting, uploading: false, ...changes });
  };
  try {
    const sending = post(address, text, message.labels);
    getDevice().noteUpload(sending);
    const body = await sending;
    settle({ text, sent: true });
    void refreshHistory(address);
    return parseBody(body);
  } catch (error) {
    settle({ pending: true });
    return fail(error, file, 'sendMessageToQuassl');
  }
};
