// An entry of its own: the app's store holds the conversation from the start, the client comes later.
export * from './src/quasslSlice';
export type { ChatMessage, FileType, MessengerAccount } from './src/types';
