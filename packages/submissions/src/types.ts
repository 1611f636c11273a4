export type EmptyRoom = { message: string; nickname: string; avatarUrl?: string };

/** The client's settings: the service's addresses and the listener's profile. */
export type MessengerInitParams = {
  endpoints: {
    conversations: { domain: string; conversations: string; health: string };
    submissions: { domain: string; submitMetadata: string; health: string };
  };
  appId: string;
  formId: string;
  /** Joined by commas. */
  formTags: string;
  nickname: string;
  /** Sent with every submission. */
  formParams: Readonly<Record<string, string>>;
  avatarUrl: string;
  /** The greeting of a new client. */
  emptyRoom: EmptyRoom;
  submissionSource: number;
  /** True if notifications announce new messages, so that regular requests aren't needed. */
  push: boolean;
  storageId?: string;
  /** Used instead of the stored id. */
  forceClientId?: string;
};

/** ISO text, or milliseconds since the epoch. */
export type TimeStamp = string | number;

export type ConversationMessage = {
  id: string;
  message: string;
  timestamp: TimeStamp;
  senderNickname: string;
  senderAvatarUrl: string;
  /** True if the listener wrote it. */
  sentByUser: boolean;
  createdAfterLastFetch: boolean;
};

export type FileType = 'Audio' | 'Image' | 'Video';

/** The service's answer to a submission. */
export type SubmissionResponse = {
  conversationId?: string;
  /** The upload address for the submission's file. */
  submitFileUrl?: string;
  [field: string]: unknown;
};

export type ConversationUpload = SubmissionResponse & {
  duration: number;
  type: FileType;
  localFileName: string;
};

/** An entry in the service's list of conversations, without messages. */
export type ListedConversation = {
  id: string;
  createdAt: TimeStamp;
  lastUpdatedAt: TimeStamp;
  lastFetchedAt: TimeStamp;
};

export type Conversation = ListedConversation & {
  title: string;
  messages: ConversationMessage[];
  submittedFilesUrls?: string[];
  /** The file that opened the conversation; only this device knows it. */
  uploads?: ConversationUpload[];
};

/** The client's data that is stored between two starts. */
export type ClientStorageEntry = {
  clientId: string;
  conversations?: Conversation[];
} & Partial<Pick<MessengerInitParams, 'nickname' | 'formParams' | 'avatarUrl' | 'formTags'>>;

export type SubmissionChatMessage = {
  _id: string;
  text: string;
  /** UTC, to the second. */
  createdAt: string;
  user: { _id: string; name: string; avatar: string };
  audio?: string;
  audioLocal?: string;
  image?: string;
  imageLocal?: string;
  duration?: number;
  fileType?: 'Audio' | 'image' | 'video';
};
