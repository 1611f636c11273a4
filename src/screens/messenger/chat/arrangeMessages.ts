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
  const isCopy = ({ _id }: ChatMessage): boolean =>
    answers.some((answer) => _id.startsWith(`fake-parent-${answer._id}-`));
  if (isAnswering && history.some(isCopy)) return history;
  const earlier = history.slice(count);
  // The studio may have written since the question was asked, perhaps days ago.
  const latest = Number(earlier[0]?.createdAt ?? 0);
  const questions = tempMessages.map((one) => ({
    ...one,
    createdAt: Math.max(Number(one.createdAt), latest),
  }));
  // A recording has its copy from the start, but if it fails, the question is still open.
  return [...answers, ...questions, ...earlier].filter((one) => !isCopy(one));
};
