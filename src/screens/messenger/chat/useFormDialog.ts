import { type ChatMessage } from '@radio/messenger';
import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  type FormDialogStep,
  resetQuasslFormContext,
  selectQuasslFormContext,
  selectQuasslFormStep,
  setStartDialog,
} from '@/store/slices/tempSlice';
import { createTempBotMessages } from './tempMessages';

/** The bot takes one to two seconds for each message, as if it were typing. */
const getTypingTime = (): number => 1000 * (1 + Math.random());

const getTitle = (topic = '', { messages }: FormDialogStep): string => {
  const numbers = messages.flatMap(({ secondaryText }) => (secondaryText ? [secondaryText] : []));
  return numbers.length > 0 ? `${topic} - ${numbers.map((text) => ` ${text}`).join('')}` : topic;
};

/** A last message that needs no answer. */
const isClosing = ({ isLastStep, sendToServer }: FormDialogStep): boolean =>
  isLastStep === true && sendToServer === false;

type Dialog = {
  /** True while the listener looks at the chat. */
  isFocused: boolean;
  /** The step whose answer is being sent: the bot waits for the result. */
  answeredStep?: object;
  /** True if the running form continues without asking the listener. */
  isContinued: boolean;
  /** Asks whether an interrupted form should continue. */
  onInterrupted: () => void;
};

/** Runs the form step by step: the bot's messages before the next answer. */
export const useFormDialog = (dialog: Dialog) => {
  const { isFocused, answeredStep, isContinued, onInterrupted } = dialog;
  const dispatch = useAppDispatch();
  const { topic, startDialog: isNew = false } = useAppSelector(selectQuasslFormContext) ?? {};
  const { step, index = 0 } = useAppSelector(selectQuasslFormStep);
  const [isDialogRunning, setDialogRunning] = useState(false);
  const [said, setSaid] = useState<{ step?: FormDialogStep; count: number }>({ count: 0 });

  const current = isDialogRunning ? step : undefined;
  const count = said.step === current ? said.count : 0;
  const messages = useMemo<ChatMessage[]>(
    () =>
      current
        ? createTempBotMessages(current.messages, {
            'quassl-fake-parent-title': getTitle(topic, current),
          })
        : [],
    [current, topic],
  );
  const isBotTyping = count < messages.length && current !== answeredStep;

  useEffect(() => {
    if (!isBotTyping) return undefined;
    const timer = setTimeout(() => setSaid({ step: current, count: count + 1 }), getTypingTime());
    return () => clearTimeout(timer);
  }, [count, current, isBotTyping]);

  const startFormStep = (): void => {
    setSaid({ count: 0 });
    setDialogRunning(true);
  };

  const handleStanding = useEffectEvent((): void => {
    if (isNew) startFormStep();
    else if (isContinued) return;
    else if (step && isClosing(step)) dispatch(resetQuasslFormContext());
    else if (index > 0) onInterrupted();
    if (isNew) dispatch(setStartDialog(false));
  });

  const isStanding = isFocused && step !== undefined && (!isDialogRunning || isNew);
  useEffect(() => {
    if (isStanding) handleStanding();
  }, [isStanding, step]);

  const isWanted = isContinued && isFocused && step !== undefined && !isDialogRunning;
  useEffect(() => {
    if (isWanted) startFormStep();
  }, [isWanted]);

  return {
    /** Newest first. */
    messages: messages.slice(messages.length - count),
    isBotTyping,
    /** The step that an answer would complete. */
    step: current,
    startFormStep,
    stop: () => setDialogRunning(false),
    /** The first question stays: nobody asks whether a form that has just begun should continue. */
    pause: () => setDialogRunning(isDialogRunning && index === 0),
  };
};
