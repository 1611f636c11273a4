/*
 * Flattens conversations into one list of chat messages. A conversation contributes its messages
 * and, if it has a suitable upload, one more message built from that file and the current profile;
 * the merged list is then sorted by time. Client id and profile come from shared state at the time
 * of the call, so the result depends on more than the list passed in.
 */
import { getClientId } from './clientId';
import { compare } from './compare';
import { _initParams } from './subjects';
import {
  type Conversation,
  type ConversationMessage,
  type ConversationUpload,
  type SubmissionChatMessage,
  type TimeStamp,
} from './types';

/** The author id of all messages that the listener didn't write. */
export const adminId = 'adminId';

/** Accepts invalid times, because a single one must not hide the whole conversation. */
const toUtcText = (stamp: TimeStamp): string => {
  const time = new Date(stamp).getTime();
  // Cuts fractions off instead of rounding: 12:00:00.900 becomes 12:00:00Z. An invalid time
  // becomes 1970-01-01T00:00:00Z, because toISOString throws on an invalid date.
  return `${new Date(Number.isNaN(time) ? 0 : time).toISOString().slice(0, 19)}Z`;
};

/**
 * While the client id is unknown, the listener's messages get an empty author id, which still
 * differs from adminId.
 */
const toChatMessage = (
  message: Pick<
    ConversationMessage,
    'id' | 'message' | 'timestamp' | 'senderNickname' | 'senderAvatarUrl' | 'sentByUser'
  >,
): SubmissionChatMessage => ({
  _id: message.id,
  text: message.message,
  createdAt: toUtcText(message.timestamp),
  user: {
    _id: message.sentByUser ? (getClientId() ?? '') : adminId,
    name: message.senderNickname,
    avatar: message.senderAvatarUrl,
  },
});

/** The fields and the replacement text of a file that the listener has sent. */
const describeFile = (
  { type, duration, localFileName = '' }: ConversationUpload,
  address: string,
): Partial<SubmissionChatMessage> & { text: string } => {
  // Comparing undefined or NaN gives false, so a missing duration becomes 0, as a negative one
  // does.
  const shared = { duration: duration > 0 ? duration : 0 };
  if (type === 'Audio') {
    const text = 'Audio upload';
    return { ...shared, text, audio: address, audioLocal: localFileName, fileType: type };
  }
  // These two types are written in lower case, unlike 'Audio'. Whatever is neither audio nor video
  // counts as an image.
  const fileType = type === 'Video' ? 'video' : 'image';
  const text = `${fileType} upload`;
  return { ...shared, text, image: address, imageLocal: localFileName, fileType };
};

const createUploadMessage = (conversation: Conversation): SubmissionChatMessage | undefined => {
  const upload = conversation.uploads?.[0];
  // Audio gets a message even without a file name or address; an image or video needs at least one
  // of them.
  if (!upload || !(upload.type === 'Audio' || upload.localFileName || upload.submitFileUrl)) {
    return undefined;
  }
  const { nickname = '', avatarUrl = '' } = _initParams.value;
  const message = toChatMessage({
    id: conversation.id,
    message: '',
    timestamp: conversation.createdAt,
    senderNickname: nickname,
    senderAvatarUrl: avatarUrl,
    sentByUser: true,
  });
  // The file's fields come last, so that their text replaces the empty one. Until the service
  // lists the file, the address is empty and only the local name points to it.
  return { ...message, ...describeFile(upload, conversation.submittedFilesUrls?.[0] ?? '') };
};

/** All conversations as one chat, the newest message first. */
export const transformConversations = (
  list: readonly (Conversation | undefined)[],
): SubmissionChatMessage[] =>
  list
    .flatMap((conversation) => {
      if (!conversation) return [];
      const upload = createUploadMessage(conversation);
      return [...(upload ? [upload] : []), ...conversation.messages.map(toChatMessage)];
    })
    .sort((a, b) => compare(a, b, 'createdAt'));
