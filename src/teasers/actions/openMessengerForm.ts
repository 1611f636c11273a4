import { openMessenger } from './openMessenger';

/** Opens the chat for one of its forms. The chat has no forms yet, so it opens without them. */
export const openMessengerForm = (_formId: string): void => openMessenger();
