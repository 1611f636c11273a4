/*
 * Turns a form document into the steps of a chat dialog. `fetchFormContext` loads the document,
 * drops fields of unknown type and passes the rest to `createSteps`, which collects messages until
 * one asks for an answer and then begins the next step. Whether a message asks is decided by
 * `getReplyOptions`: a list, even an empty one, means a question. The counters are added last,
 * since they need the final number of steps.
 */
import { type ReplyOption } from '@radio/messenger';
import { decodeCharacters } from '@radio/toolkit';
import { fetchSophoraFormQuery } from '@/api/forms';
import { type FormField } from '@/api/model';
import { getMessengerScreenTexts } from '@/config/getters';
import {
  type FormContext,
  type FormDialogMessage,
  type FormDialogStep,
} from '@/store/slices/tempSlice';

/** The names of the field types in form documents. */
export const CDSFormFieldTypeEnum = {
  Line: 'line',
  Text: 'text',
  TextArea: 'textarea',
  Headline: 'headline',
  Runningtext: 'runningText',
  CheckBox: 'checkbox',
} as const;

const { Line, Text, TextArea, Headline, CheckBox } = CDSFormFieldTypeEnum;

/**
 * Typed as plain strings so that `includes` accepts whatever type name a document contains.
 */
const fieldTypes: readonly string[] = Object.values(CDSFormFieldTypeEnum);

/** The answers that a question offers; undefined for a field that asks nothing. */
const getReplyOptions = (field: FormField): ReplyOption[] | undefined => {
  const { fieldType, values = [], mandatory } = field;
  // Free text offers no choices, but the empty list is truthy and so still ends the step in
  // `createSteps`; `undefined` would run it into the next question.
  if (fieldType === TextArea) return [];
  // An empty line of the editors is no answer.
  if (fieldType === Text) return values.filter((text) => text.trim()).map((text) => ({ text }));
  if (fieldType !== CheckBox) return undefined;
  const { continueDialogConfirm, continueDialogAbort } = getMessengerScreenTexts();
  return [
    { text: continueDialogConfirm, value: true },
    { text: continueDialogAbort, value: false, shouldCancel: mandatory },
  ];
};

const createMessage = (field: FormField, next?: FormField): FormDialogMessage => {
  const { name = '', fieldType = '' } = field;
  // A headline is read together with the field after it: "H" before "Q1" becomes "H Q1". The next
  // field still gets its own message.
  const isIntroduction = fieldType === Headline && next;
  return {
    text: decodeCharacters(isIntroduction ? `${name} ${next.name ?? ''}` : name),
    fieldType,
    replyOptions: getReplyOptions(field),
  };
};

/** Splits a form into steps: the messages before each answer. */
const createSteps = (topic: string | undefined, fields: FormField[]): FormDialogStep[] => {
  const steps: FormDialogStep[] = topic
    ? [{ messages: [{ text: topic, fieldType: 'topic' }] }]
    : [];
  let position = 0;
  fields.forEach((field, index) => {
    const { fieldType = '' } = field;
    if (fieldType === Line) return;
    const message = createMessage(field, fields[index + 1]);
    // The first field joins the topic's step if there is one; otherwise a step is created when its
    // first message arrives, so no empty step appears after the last question.
    const step = (steps[position] ??= { messages: [] });
    step.messages.push(message);
    step.stepNumber = position + 1;
    // Reached only if the last field isn't a line, because lines return earlier.
    if (index === fields.length - 1) step.isLastStep = true;
    if (!message.replyOptions) return;
    position += 1;
    message.questionNumber = position;
  });
  // What follows the last question needs no answer.
  const closing = steps[position];
  // After a final question `position` equals the number of steps, so nothing is found here and
  // that step keeps its answer.
  if (closing) Object.assign(closing, { isLastStep: true, sendToServer: false });
  return steps;
};

/** Loads a form as a conversation; undefined without an id. */
export const fetchFormContext = async (formId: string): Promise<FormContext | undefined> => {
  if (!formId) return undefined;
  const { formTopic: topic, formFields = [] } = await fetchSophoraFormQuery(formId);
  const known = formFields.filter(({ fieldType = '' }) => fieldTypes.includes(fieldType));
  const steps = createSteps(topic, known);
  for (const message of steps.flatMap(({ messages }) => messages)) {
    const { questionNumber } = message;
    if (questionNumber) message.secondaryText = `${questionNumber} von ${steps.length}`;
  }
  return { formId, topic, steps, currentStep: 0 };
};
