export { connectDevice } from './device';
export { fileUpload } from './fileUpload';
export { sendMessage } from './sendMessage';
export { adminId, transformConversations } from './transformConversations';
export {
  addLastUploadlParamsIfNeeded,
  conversationExpired,
  conversationPending,
  conversationWasUpdated,
  updateConversations,
} from './updateConversations';
export { _conversations, _initParams } from './subjects';
export { _update, reportUpdate } from './update';
export { defaultStorageId, migrateStore, pendingBooleanStorageId } from './migrateStore';
export { initMessenger } from './initMessenger';
export { getClientId, initClientId } from './clientId';
export { store, updateClientStorage, updatePeningMiniProfileChange } from './store';
export { conversations } from './conversations';
export { submissions } from './submissions';
export type {
  Conversation,
  FileType,
  MessengerInitParams,
  SubmissionChatMessage,
  SubmissionResponse,
} from './types';
export type {
  SubmissionUploadStatus,
  UploadCallback,
  UploadProgress,
  UploadResult,
} from './uploadReports';
