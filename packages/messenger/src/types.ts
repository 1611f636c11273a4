import { type UploadFile } from '@radio/toolkit/files';

/** The registered account, as the service describes it. */
export type MessengerAccount = { user_name: string; user_id: string; [field: string]: unknown };

export type FileType = 'Audio' | 'Image' | 'Video';

/** One of the answers that a question offers. */
export type ReplyOption = {
  text: string;
  /** Of a box to tick. */
  value?: boolean;
  /** Choosing it ends the dialog. */
  shouldCancel?: boolean;
};

export type ChatUser = { _id: string; avatar?: string; name?: string };

/** What a message tells the editors beside its text. */
export type QuasslTagData = Readonly<Record<string, unknown>>;

/** A message as the service keeps it. */
export type QuasslHistoryItem = {
  id: number;
  /** Seconds since 1970. */
  posted: number;
  text: string;
  avatar?: string;
  avatarName: string;
};

export type ChatMessage = {
  _id: string;
  /** Milliseconds since the epoch once it is stored; callers may give a date or its text. */
  createdAt: number | string | Date;
  text: string;
  /** Address of the picture or film at the service. */
  image?: string;
  /** The service has not taken it (yet). */
  pending?: boolean;
  /** It came from the service. */
  received?: boolean;
  sent?: boolean;
  /** A line of the conversation itself, spoken by nobody. */
  system?: boolean;
  user: ChatUser;
  fileType?: FileType;
  audioLocal?: string;
  imageLocal?: string;
  audio?: string;
  /** Seconds. */
  duration?: number;
  /** On its way to the service; true for texts as well. */
  uploading?: boolean;
  /** Of the upload's answer; 404 when there was none. */
  responseStatusCode?: number;
  labels?: string[];
  quasslTagData?: QuasslTagData;
  replyOptions?: ReplyOption[];
  /** Of a message that only this screen shows: it goes along with the next one. */
  sendToServer?: boolean;
  questionNumber?: number;
  secondaryText?: string;
};

/** What the messenger knows of the listener. */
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

/** What the client needs of the device. */
export type MessengerDevice = {
  /** "file:///…/" */
  documentsPath: string;
  deleteFile: (path: string) => Promise<void>;
  /** Resolves with the path of a smaller file, or the given one. */
  compress: (fileType: FileType, path: string) => Promise<string>;
  upload: UploadFile;
};
