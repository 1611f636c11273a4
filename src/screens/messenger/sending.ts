import { type ChatMessage } from '@radio/messenger';
import { sliceQuasslUserId } from '@radio/messenger/state';
import { CustomError, PianoAnalyticsMessengerEventMessageType } from '@radio/toolkit';
import { getMessageTime } from '@/api/messenger';
import { getMessengerScreenTexts } from '@/config/getters';
import { tellAndReport } from '@/config/userMessages';
import { selectMessengerProfile } from '@/store/slices/messengerProfileSlice';
import { isPushForMessengerActive } from '@/store/slices/subscriptionsSlice';
import { store } from '@/store/store';
import { trackMessengerSend } from '@/tracking/events';

/** The listener's profile, which goes along with each message. */
export const getProfileItems = () => selectMessengerProfile(store.getState()).profileItems;

/** The message that carries a file to the editors; the chat lists another one for it. */
export const createFileMessage = (
  idPrefix: 'Audio-message-' | 'photo-message-',
  text: string,
): ChatMessage => {
  const userId = sliceQuasslUserId(store.getState());
  const createdAt = getMessageTime();
  return {
    _id: `${idPrefix}${userId ?? ''}${createdAt}`,
    text,
    createdAt,
    user: { _id: userId ?? '0' },
  };
};

/** `length`: the characters of a text, or the seconds of a recording. */
export const trackSending = (
  kind: keyof typeof PianoAnalyticsMessengerEventMessageType,
  length = 0,
): void =>
  trackMessengerSend({
    message_type: PianoAnalyticsMessengerEventMessageType[kind],
    message_length: String(length),
    messenger_profile_attributes: Object.keys(getProfileItems()),
    messenger_push_activated: isPushForMessengerActive(store.getState()),
  });

type FailureText = 'errorMessageText' | 'errorMessageDocument';

/** Tells the listener that a message wasn't sent, and reports the error. */
export const tellNotSent = (error: unknown, text: FailureText, topic: string): void => {
  const texts = getMessengerScreenTexts();
  const failure = new CustomError(error instanceof Error ? error : String(error), {
    skip: { snackBar: false },
    userMessage: { title: texts.errorMessageTitle, message: texts[text] },
  });
  tellAndReport(failure, { topic });
};
