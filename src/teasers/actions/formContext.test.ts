/*
 * Checks how a form document becomes the steps of a conversation, numbering and closing flags
 * included. Each case goes through `makeContext`, which puts a document into the query cache and
 * then calls the real `fetchFormContext`. The first test compares a long form in detail, while the
 * table reduces short forms to their texts and flags with `describeSteps`.
 */
import { type CDSDocument, type FormField } from '@/api/model';
import { queryClient } from '@/api/queryClient';
import { fetchFormContext } from './formContext';

/**
 * The last part of the key must equal the id asked for below, or the cached document isn't the one
 * that is loaded. Each call overwrites the previous form.
 */
const makeContext = (document: CDSDocument) => {
  queryClient.setQueryData(['SophoraFormQuery', 'wish'], document);
  return fetchFormContext('wish');
};

/**
 * Text and counter are joined, as in "Q 1 von 2"; `trim` drops the space left when there is no
 * counter. The other step fields stay, so a wrong flag fails the comparison.
 */
const describeSteps = async (formTopic: string | undefined, formFields: FormField[]) =>
  (await makeContext({ formTopic, formFields }))?.steps.map(({ messages, ...step }) => [
    messages.map(({ text, secondaryText = '' }) => `${text} ${secondaryText}`.trim()),
    step,
  ]);

/** The listener isn't asked whether to continue a form that only waits at such a step. */
const closing = { isLastStep: true, sendToServer: false };

afterAll(() => queryClient.clear());

test('a form becomes steps that each end with a question', async () => {
  const context = await makeContext({
    formTopic: 'T',
    formFields: [
      { name: 'H', fieldType: 'headline' },
      { name: 'Q1', fieldType: 'text', values: ['a', '', 'b'] },
      { name: 'Ja &amp;\nnein', fieldType: 'runningText' },
      { name: 'Unbekannt', fieldType: 'captcha' },
      { name: 'Q2', fieldType: 'textarea' },
      { name: 'C', fieldType: 'checkbox', mandatory: true },
      { name: 'E', fieldType: 'runningText' },
    ],
  });
  // `toMatchObject` tolerates extra properties but not extra array elements. The unknown `captcha`
  // field must therefore leave no message behind. The total is 4 for three questions, because the
  // closing step counts too.
  expect(context).toMatchObject({
    formId: 'wish',
    topic: 'T',
    currentStep: 0,
    steps: [
      {
        stepNumber: 1,
        messages: [
          { text: 'T', fieldType: 'topic' },
          { text: 'H Q1' },
          { text: 'Q1', secondaryText: '1 von 4', replyOptions: [{ text: 'a' }, { text: 'b' }] },
        ],
      },
      {
        messages: [
          { text: 'Ja &\nnein' },
          { text: 'Q2', secondaryText: '2 von 4', replyOptions: [] },
        ],
      },
      {
        messages: [
          {
            text: 'C',
            replyOptions: [
              { text: 'Ja', value: true },
              { text: 'Nein', value: false, shouldCancel: true },
            ],
          },
        ],
      },
      { messages: [{ text: 'E' }], isLastStep: true, sendToServer: false },
    ],
  });
});

// Each row holds a name, the topic, the fields, and the expected pairs of texts and step flags.
test.each<[string, string | undefined, FormField[], unknown]>([
  ['only a topic', 'T', [], [[['T'], closing]]],
  [
    'a headline without anything after it',
    undefined,
    [{ name: 'H', fieldType: 'headline' }],
    [[['H'], { stepNumber: 1, ...closing }]],
  ],
  [
    'a line below its last words',
    undefined,
    [
      { name: 'Q', fieldType: 'text' },
      { name: 'R', fieldType: 'runningText' },
      { fieldType: 'line' },
    ],
    [
      [['Q 1 von 2'], { stepNumber: 1 }],
      [['R'], { stepNumber: 2, ...closing }],
    ],
  ],
  [
    'a line at its end',
    undefined,
    [{ name: 'Q', fieldType: 'text' }, { fieldType: 'line' }],
    [[['Q 1 von 1'], { stepNumber: 1 }]],
  ],
])('a form with %s', async (_case, topic, fields, steps) => {
  expect(await describeSteps(topic, fields)).toEqual(steps);
});
