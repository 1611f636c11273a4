export { getQuasslTagFooter, extractFakeParentMessages } from './footer';
export { getMessages } from './getMessagesHelper';
export { initMessenger } from './initMessenger';
export {
  addMessage,
  addMessages,
  creatMessageFromQuasslMessage,
  creatMessageFromUploadedFile,
  getMessageTime,
  isListed,
  setMessagesLastUpdateToNow,
  sortMessages,
  updateMessage,
} from './messageList';
export * from './quasslSlice';
export {
  deleteAccount,
  readPinFromPushAndSendItToQuassl,
  sendQuasslEMailRegister,
  sendQuasslRegister,
  sendQuasslUpdatePushRegister,
  sendRegistrationCodeToQuassl,
} from './registerHelper';
export { sendMessageToQuassl, updateMessages } from './sendHelper';
export { createUploadStatus, uploadFileToQuassl } from './uploadHelper';
export type * from './types';
