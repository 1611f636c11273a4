import { type ChatMessage } from '@radio/messenger';

type Question = {
  /** The station's latest messages, which the service doesn't know yet. */
  tempMessages: ChatMessage[];
  /** When the listener began to answer. */
  answeredAt?: number;
  isAnswering: boolean;
};

/**
 * All messages of the chat, newest first. A question is closest to the text field until its answer
 * appears below it. A sent answer returns with a copy of its question, which then replaces this
 * one.
 */
export const arrangeMessages = (history: ChatMessage[], question: Question): ChatMessage[] => {
  const { tempMessages, answeredAt = Infinity, isAnswering } = question;
  if (tempMessages.length === 0) return history;
  const older = history.findIndex(({ createdAt }) => Number(createdAt) < answeredAt);
  const count = older === -1 ? history.length : older;
  const answers = history.slice(0, count);
  const toldIds = answers.map(({ _id }) => `fake-parent-${_id}-0`);
  if (history.some(({ _id }) => toldIds.includes(_id))) {
    return isAnswering ? history : [...tempMessages, ...history];
  }
  return [...answers, ...tempMessages, ...history.slice(count)];
};
