import { bubbleError, handleError } from '@radio/toolkit';
import { getLastIdFromConversation } from './compare';
import { conversations } from './conversations';
import { isProfileChangePending, store, updatePeningMiniProfileChange } from './store';
import { _initParams } from './subjects';
import { submissions } from './submissions';
import { type ListedConversation } from './types';
import { updateConversations } from './updateConversations';

const post = async (conversation: ListedConversation | undefined, text: string): Promise<void> => {
  if (!conversation) throw new Error('There is no conversation to write into');
  await conversations.setConversationMessage(conversation.id, text);
};

/** Opens a conversation, and tells the station with it who the listener is now. */
const sendAsSubmission = async (text: string): Promise<void> => {
  const { conversationId } = await submissions.setSubmission(text);
  const listed = await conversations.getAllConversations();
  // An editor may just have written in another one.
  const own = listed.find(({ id }) => id === conversationId);
  await post(own ?? getLastIdFromConversation(listed), text);
  _initParams.next({ ..._initParams.value, miniProfileChanged: false });
  store.dispatch(updatePeningMiniProfileChange(false));
};

/** The message has arrived: a refresh that fails after it must not look like a failed message. */
export const refreshAfterwards = async (): Promise<void> => {
  try {
    await updateConversations();
  } catch (error) {
    handleError(error, { topic: 'submissions:refreshAfterwards' });
  }
};

export const sendMessage = async (text: string): Promise<void> => {
  try {
    const listed = await conversations.getAllConversations();
    const isChanged = _initParams.value.miniProfileChanged || isProfileChangePending();
    if (isChanged || listed.length === 0) await sendAsSubmission(text);
    else await post(getLastIdFromConversation(listed), text);
  } catch (error) {
    bubbleError(error, { extra: { location: 'sendMessage', file: 'conversations' } });
  }
  await refreshAfterwards();
};
