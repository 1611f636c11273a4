import { type ChatMessage, type QuasslTagData, type ReplyOption } from '@radio/messenger';
import { sliceQuasslUserId } from '@radio/messenger/state';
import { getMessageTime } from '@/api/messenger';
import { getMessengerScreenTexts } from '@/config/getters';
import { type FormDialogMessage, type MessengerHandOffContext } from '@/store/slices/tempSlice';
import { store } from '@/store/store';

/** Messages that only the chat's screen knows. They are sent with the listener's next message. */

type TempMessageInput = {
  text: string;
  /** "system" is shown between the bubbles, "line" is never sent to the station. */
  type?: 'system' | 'line';
  replyOptions?: ReplyOption[];
  questionNumber?: number;
  secondaryText?: string;
};

type TempMessages = {
  messages: TempMessageInput[];
  userID?: string;
  tagData?: QuasslTagData;
};

const SECOND = 1000;

/** Newest first. */
const createTempMessages = (input: TempMessages): ChatMessage[] => {
  const { messages, userID = 'tempMessage-bot', tagData } = input;
  const { botname: name } = getMessengerScreenTexts();
  const now = Date.now();
  return messages
    .map(({ type, ...fields }, index) => ({
      ...fields,
      _id: `temp-message-${now + index}`,
      createdAt: now + index * SECOND,
      user: { _id: userID, name },
      system: type === 'system',
      sendToServer: type !== 'line',
      quasslTagData: tagData,
    }))
    .reverse();
};

export const createTempBotMessages = (
  messages: FormDialogMessage[],
  tagData?: QuasslTagData,
): ChatMessage[] =>
  createTempMessages({
    messages: messages.map(({ fieldType, ...message }) => ({
      ...message,
      type: fieldType === 'topic' ? 'system' : undefined,
    })),
    userID: 'form-robot',
    tagData,
  });

/** The station's first messages when the listener opens the chat from a document. */
export const createOpening = ({
  initialMessages = [],
  media,
}: MessengerHandOffContext = {}): ChatMessage[] =>
  createTempMessages({
    messages: initialMessages.map((text) => ({ text })),
    tagData: media && {
      'quassl-fake-parent-title': `${media.type}: ${media.title}`,
      'quassl-fake-parent-url': media.url,
      'quassl-fake-parent-image-url': media.imageUrl,
    },
  });

/** The chosen answers as the listener's messages; none without an account. */
export const createReplyMessages = (replies: { text: string }[]): ChatMessage[] | undefined => {
  const _id = sliceQuasslUserId(store.getState());
  if (!_id) return undefined;
  const now = getMessageTime();
  return replies.map(({ text }, index) => ({
    _id: `user-message-reply-${now + index}`,
    text,
    createdAt: now + index * SECOND,
    user: { _id, name: 'User' },
  }));
};

/** A copy of the message that includes what the listener answers to. */
export const attatchTempMessages = (
  message: ChatMessage,
  tempMessages: readonly ChatMessage[] = [],
): ChatMessage => {
  const [newest] = tempMessages;
  if (!newest) return { ...message };
  const sent = tempMessages.filter(({ sendToServer }) => sendToServer);
  return {
    ...message,
    quasslTagData: {
      ...newest.quasslTagData,
      'quassl-fake-parent-text': sent
        .map(({ text }) => text)
        .reverse()
        .join(' - '),
      'fake-parent-messages': sent.map(({ text, system, sent: isSent, user }) => ({
        text,
        system,
        sent: isSent,
        user: { name: user.name },
      })),
    },
  };
};
