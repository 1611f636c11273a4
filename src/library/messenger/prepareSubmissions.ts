import { getMessengerParams } from './getMessengerParams';

/**
 * Never rejects. After an error it runs again at the next app start or notification; the stored
 * conversations are available anyway.
 */
export const prepareSubmissions = async (): Promise<void> => {
  try {
    const { initMessenger } = await import('@/api/submissions');
    await initMessenger(getMessengerParams());
  } catch {
    // The client has already recorded the error for a later report.
  }
};
