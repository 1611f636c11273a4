import { handleError } from '@radio/toolkit';
import { fail } from './fail';
import { getQuasslTagFooter, withFooter } from './footer';
import { getMessages } from './getMessagesHelper';
import { getStore } from './held';
import { addMessages, isListed, putMessage } from './messageList';
import { sliceQuasslUserId } from './quasslSlice';
import { parseBody, request } from './request';
import { type ChatMessage, type MessengerProfile } from './types';

const file = 'sendHelper';

/** Lists what the editors have written since. */
export const updateMessages = async (address: string): Promise<void> => {
  try {
    addMessages(await getMessages(address));
  } catch (error) {
    fail(error, file, 'updateMessages');
  }
};

/** Beside a message on its way: whatever becomes of the history is no matter of the message. */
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
  // The form names its own content type, with the boundary that parts its fields.
  const body = new FormData();
  body.append('userIdString', userIdString);
  body.append('text', text);
  if (labels && labels.length > 0) body.append('labels', labels.join(','));
  return (await request(address, { method: 'POST', body })).text;
};

/**
 * Sends a text and resolves with the answer's body. The message is listed from the start, so that
 * not even a closed app loses it; given again, one that has failed is sent once more.
 */
export const sendMessageToQuassl = async (
  profile: MessengerProfile,
  address: string,
  message: ChatMessage,
): Promise<unknown> => {
  const text = withFooter(message.text, getQuasslTagFooter(profile, message.quasslTagData));
  const waiting = { ...message, sent: false, pending: false, received: false, uploading: true };
  putMessage(waiting);
  // The conversation may have been deleted meanwhile: the message must not come back.
  const settle = (changes: Partial<ChatMessage>): void => {
    if (isListed(message._id)) putMessage({ ...waiting, uploading: false, ...changes });
  };
  try {
    const body = await post(address, text, message.labels);
    settle({ text, sent: true });
    void refreshHistory(address);
    return parseBody(body);
  } catch (error) {
    settle({ pending: true });
    return fail(error, file, 'sendMessageToQuassl');
  }
};
