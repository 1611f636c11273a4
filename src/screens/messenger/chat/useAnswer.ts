import { type ChatMessage } from '@radio/messenger';
import { useRef, useState } from 'react';
import {
  quasslFormNextMessage,
  resetQuasslContext,
  selectQuasslContext,
  selectQuasslFormStep,
} from '@/store/slices/tempSlice';
import { store } from '@/store/store';

/** The station's latest messages, which only this page knows. */
export type Question = {
  /** The form step or the document that the question belongs to. */
  key?: object;
  /** Newest first. */
  messages: ChatMessage[];
};

export type Answer = {
  question: Question;
  /** When the listener first tried to answer, even if it takes several attempts. */
  at: number;
  isOnItsWay: boolean;
};

/** The service has received the answer, so its question is done, unless a new one has started. */
const complete = (key: object): void => {
  const state = store.getState();
  if (selectQuasslContext(state) === key) store.dispatch(resetQuasslContext());
  if (selectQuasslFormStep(state).step === key) store.dispatch(quasslFormNextMessage());
};

/** Separates the answer to a question from other messages that are sent meanwhile. */
export const useAnswer = () => {
  const [answer, setAnswer] = useState<Answer>();
  const taken = useRef(new Set<object>());

  /** Sends with `post`, which gets the messages to attach. Only one message at a time answers. */
  const answerWith = async (
    question: Question,
    time: number,
    post: (messages?: ChatMessage[]) => Promise<void>,
  ): Promise<void> => {
    const { key, messages } = question;
    const isAnswer = key !== undefined && !taken.current.has(key);
    const note = (isOnItsWay: boolean): void =>
      setAnswer((last) => {
        const at = last && last.question.key === key ? last.at : time;
        return { question, at, isOnItsWay };
      });
    try {
      if (!isAnswer) {
        await post();
        return;
      }
      taken.current.add(key);
      note(true);
      await post(messages);
      complete(key);
      setAnswer((last) => (last?.question.key === key ? undefined : last));
    } catch {
      // The listener has seen an error. The question stays, and the message can be sent again.
      if (isAnswer) note(false);
    } finally {
      if (isAnswer) taken.current.delete(key);
    }
  };
  return { answer, answerWith };
};
