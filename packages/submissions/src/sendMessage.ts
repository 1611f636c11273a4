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

/** Opens a new conversation, which also sends the listener's changed profile. */
const sendAsSubmission = async (text: string): Promise<void> => {
  const { conversationId } = await submissions.setSubmission(text);
  const listed = await conversations.getAllConversations();
  // The latest conversation may be a different one, if an editor has just written there.
  const own = listed.find(({ id }) => id === conversationId);
  await post(own ?? getLastIdFromConversation(listed), text);
  _initParams.next({ ..._initParams.value, miniProfileChanged: false });
  store.dispatch(updatePeningMiniProfileChange(false));
};

/** Never rejects, because a failed refresh must not make a sent message look failed. */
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
