import { getMessengerParams } from './getMessengerParams';

/**
 * Never rejects. What fails here is tried again with the next start and the next notification, and
 * the stored conversations are there all the same.
 */
export const prepareSubmissions = async (): Promise<void> => {
  try {
    const { initMessenger } = await import('@/api/submissions');
    await initMessenger(getMessengerParams());
  } catch {
    // The client has left its trace for a later report.
  }
};
