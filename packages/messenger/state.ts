// A separate entry point, because the app's store needs the slice before the client is loaded.
export * from './src/quasslSlice';
export type { ChatMessage, FileType, MessengerAccount } from './src/types';
