import { type ChatMessage } from '@radio/messenger';

type Question = {
  /** What the station has just said, and the service doesn't know. */
  tempMessages: ChatMessage[];
  /** When the listener began to answer it. */
  answeredAt?: number;
  isAnswering: boolean;
};

/**
 * All that the chat shows, newest first. A question stands nearest the input, until the answer
 * stands below it. A sent answer brings its question along, which takes the place of this one.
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
