export type EmptyRoom = { message: string; nickname: string; avatarUrl?: string };

/** What the client is told of the service and of the listener. */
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
  /** Notifications tell of news: nobody has to ask for them again and again. */
  push: boolean;
  storageId?: string;
  /** In place of the stored one. */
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
  /** By the listener, that is. */
  sentByUser: boolean;
  createdAfterLastFetch: boolean;
};

export type FileType = 'Audio' | 'Image' | 'Video';

/** The service's answer to a submission. */
export type SubmissionResponse = {
  conversationId?: string;
  /** Where the file of the submission goes. */
  submitFileUrl?: string;
  [field: string]: unknown;
};

export type ConversationUpload = SubmissionResponse & {
  duration: number;
  type: FileType;
  localFileName: string;
};

/** As the service lists it, without its messages. */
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
  /** Known to this device only: the file with which it has opened the conversation. */
  uploads?: ConversationUpload[];
};

/** What is kept of a client between two starts. */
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
