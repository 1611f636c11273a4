import { type ChatMessage } from '@radio/messenger';
import { useRef, useState } from 'react';
import {
  quasslFormNextMessage,
  resetQuasslContext,
  selectQuasslContext,
  selectQuasslFormStep,
} from '@/store/slices/tempSlice';
import { store } from '@/store/store';

/** What the station has said last, and this page alone knows. */
export type Question = {
  /** The step of a form, or the document that the listener has come from. */
  key?: object;
  /** Newest first. */
  messages: ChatMessage[];
};

export type Answer = {
  question: Question;
  /** When the listener began to answer, however often it takes. */
  at: number;
  isOnItsWay: boolean;
};

/** The service has the answer: its question is over, unless something new has begun. */
const complete = (key: object): void => {
  const state = store.getState();
  if (selectQuasslContext(state) === key) store.dispatch(resetQuasslContext());
  if (selectQuasslFormStep(state).step === key) store.dispatch(quasslFormNextMessage());
};

/** Keeps apart what answers a question and what is only written while one stands there. */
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
      // The listener has been told. The question stays, and the message can be sent again.
      if (isAnswer) note(false);
    } finally {
      if (isAnswer) taken.current.delete(key);
    }
  };
  return { answer, answerWith };
};
