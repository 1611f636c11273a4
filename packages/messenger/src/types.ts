import { type UploadFile } from '@radio/toolkit/files';

/** The registered account, as the service describes it. */
export type MessengerAccount = { user_name: string; user_id: string; [field: string]: unknown };

export type FileType = 'Audio' | 'Image' | 'Video';

/** One of the answers that a question offers. */
export type ReplyOption = {
  text: string;
  /** The state of a checkbox. */
  value?: boolean;
  /** Choosing it ends the dialog. */
  shouldCancel?: boolean;
};

export type ChatUser = { _id: string; avatar?: string; name?: string };

/** Additional data for the editors, sent with a message. */
export type QuasslTagData = Readonly<Record<string, unknown>>;

/** A message in the format of the service. */
export type QuasslHistoryItem = {
  id: number | string;
  /** Seconds since 1970. */
  posted: number;
  text: string;
  avatar?: string;
  avatarName: string;
};

export type ChatMessage = {
  _id: string;
  /** Stored as milliseconds since the epoch; callers may also pass a date or its text. */
  createdAt: number | string | Date;
  text: string;
  /** The address of the picture or video at the service. */
  image?: string;
  /** The service has not accepted it (yet). */
  pending?: boolean;
  /** It came from the service. */
  received?: boolean;
  sent?: boolean;
  /** A notice in the conversation, without an author. */
  system?: boolean;
  user: ChatUser;
  fileType?: FileType;
  audioLocal?: string;
  imageLocal?: string;
  audio?: string;
  /** Seconds. */
  duration?: number;
  /** True while a file or text is being sent. */
  uploading?: boolean;
  /** The status of the upload's answer; 404 if there was none. */
  responseStatusCode?: number;
  labels?: string[];
  quasslTagData?: QuasslTagData;
  replyOptions?: ReplyOption[];
  /** For a message that exists only in this app: it is sent together with the next one. */
  sendToServer?: boolean;
  questionNumber?: number;
  secondaryText?: string;
};

/** The listener's profile in the messenger. */
export type MessengerProfile = {
  nickname?: string;
  place?: string;
  phone?: string;
  avatar?: string;
};

export type UploadProgress = { written: number; total: number };

export type UploadStatus = {
  status: 'PROGRESS' | 'FINSHED' | 'ERROR';
  response?: unknown;
  formData: { userIdString: string; text: string; image: string };
};

/** `data` and `status` are absent when no answer came. */
export type UploadAnswer = { data?: unknown; status?: number };

export type OnUploadProgress = (
  error: Error | undefined,
  progress: UploadProgress,
  status: UploadStatus,
  answer?: UploadAnswer,
) => void;

/** The device functions that the client needs. */
export type MessengerDevice = {
  /** "file:///…/" */
  documentsPath: string;
  deleteFile: (path: string) => Promise<void>;
  /** Resolves with the path of a smaller file, or the given one. */
  compress: (fileType: FileType, path: string) => Promise<string>;
  upload: UploadFile;
  /** Shows other browser tabs that a text is on its way; `upload` does so itself. */
  noteUpload: (sending: Promise<unknown>) => void;
  /** Whether another browser tab is sending something. */
  isUploading: () => Promise<boolean>;
};
