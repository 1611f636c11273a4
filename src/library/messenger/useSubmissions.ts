/*
 * Keeps a chat's messages in React state, fed by a subscription to the client's conversations. One
 * hook initialises the client itself, the other relies on an earlier initialisation; both share
 * the state, the sending and the uploading. Polling only asks the client to update and ignores the
 * result, so what the screen shows comes from the subscription or from a message just sent.
 */
import {
  _conversations,
  fileUpload,
  type FileType,
  getClientId,
  initMessenger,
  type MessengerInitParams,
  sendMessage,
  type SubmissionChatMessage,
  transformConversations,
  updateConversations,
  type UploadCallback,
} from '@radio/submissions';
import { bubbleError, handleError } from '@radio/toolkit';
import { useEffect, useState } from 'react';
import { useNetInfoEffect } from '@/signals/deviceEvents';

const POLL_EVERY_MS = 5000;

const file = 'useSubmissions';

type Show = (messages: SubmissionChatMessage[]) => void;

/** Calls `show` with the chat, now and after each change, until the returned function is called. */
const followChat = (show: Show): (() => void) => {
  const subscription = _conversations.subscribe((list) => show(transformConversations(list)));
  return () => subscription.unsubscribe();
};

/**
 * The first request comes after one full interval, not at once. The returned function ends the
 * timer, but not a request under way.
 */
const poll = (interval: number): (() => void) => {
  // Errors are ignored, because the next poll tries again.
  const ask = (): void => void updateConversations().catch(() => undefined);
  const timer = setInterval(ask, interval);
  return () => clearInterval(timer);
};

const handleFileUpload = async (
  localFileName: string,
  callback: UploadCallback,
  duration = 0,
  type: FileType,
): Promise<void> => {
  try {
    await fileUpload(localFileName, callback, duration, type);
    // A failed upload skips this update; an error in either step is reported the same way.
    await updateConversations();
  } catch (error) {
    bubbleError(error, { extra: { location: 'handleFileUpload', file } });
  }
};

const useChat = () => {
  const [messages, setMessages] = useState<SubmissionChatMessage[]>([]);
  const handleSendMessage = async (
    newMessages: readonly SubmissionChatMessage[],
  ): Promise<void> => {
    // Shows the new messages at the head of the list before they are sent. A failure doesn't take
    // them off here, but the next list from `followChat` replaces everything shown.
    setMessages((shown) => [...newMessages, ...shown]);
    try {
      await sendMessage(newMessages[0]?.text ?? '');
    } catch (error) {
      bubbleError(error, { extra: { location: 'handleSendMessage', file } });
    }
  };
  return { messages, setMessages, handleSendMessage };
};

/** A chat with the editors. `params` must be memoised, or the client is initialised again. */
export const useMessenger = (params: MessengerInitParams, interval = POLL_EVERY_MS) => {
  const { messages, setMessages, handleSendMessage } = useChat();
  const [clientid, setClientid] = useState<string | null>(null);

  useEffect(() => {
    const endings: (() => void)[] = [];
    let isOver = false;
    const begin = async (): Promise<void> => {
      try {
        const { clientId } = await initMessenger(params);
        // The chat may have closed during the initialisation. The cleanup has then already gone
        // through `endings`, so a timer or subscription begun now would never end.
        if (isOver) return;
        setClientid(clientId ?? null);
        if (!params.push) endings.push(poll(interval));
        endings.push(followChat(setMessages));
      } catch (error) {
        handleError(error, { extra: { location: 'useMessenger', file } });
      }
    };
    void begin();
    return () => {
      isOver = true;
      endings.forEach((end) => end());
    };
  }, [params, interval, setMessages]);

  return { messages, clientid, handleSendMessage, handleFileUpload };
};

/** The same for an initialised client. With `isPushed`, notifications replace the polling. */
export const useMessengerPreInit = (isPushed: boolean, interval = POLL_EVERY_MS) => {
  const { messages, setMessages, handleSendMessage } = useChat();
  const [isOnline, setIsOnline] = useState(true);
  useNetInfoEffect(({ type }) => setIsOnline(type !== 'none'));

  useEffect(() => followChat(setMessages), [setMessages]);
  // Losing the connection or switching to notifications clears the timer. Polling that resumes
  // starts a new one, with its first request a whole interval later.
  useEffect(
    () => (isPushed || !isOnline ? undefined : poll(interval)),
    [isPushed, isOnline, interval],
  );

  return { messages, clientid: getClientId(), handleSendMessage, handleFileUpload };
};
