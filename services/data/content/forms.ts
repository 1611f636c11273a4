import type { CDSDocument, FormField } from '../../../src/api/model';
import { idOf } from '../ids';
import { wordingOf } from '../wording';

type Form = { id: string; title: string; topic: string; fields: FormField[] };

/** Texts contain both forms of address, of which each station uses one. */
const forms: readonly Form[] = [
  {
    id: 'app-formular-musikwunsch-100',
    title: 'Musikwunsch',
    topic: '[Dein|Ihr] Musikwunsch',
    fields: [
      { name: 'Wir spielen [dein|Ihr] Lied.', fieldType: 'headline' },
      {
        name: 'Wann [möchtest du|möchten Sie] es hören?',
        fieldType: 'text',
        values: ['Morgens', 'Mittags', 'Abends'],
      },
      { name: 'Gleich haben wir es.', fieldType: 'runningText' },
      { name: 'Welches Lied soll es sein, und für wen?', fieldType: 'textarea' },
      {
        name: 'Dürfen wir [deinen|Ihren] Namen im Radio nennen?',
        fieldType: 'checkbox',
        mandatory: true,
      },
      {
        name: 'Danke! [Hör|Hören Sie] gut zu, vielleicht läuft es heute noch.',
        fieldType: 'runningText',
      },
    ],
  },
  {
    // This form ends with a question and has a hidden field.
    id: 'app-formular-studiogast-100',
    title: 'Fragen an unseren Gast',
    topic: 'Fragen an unseren Gast',
    fields: [
      {
        name: 'Am Freitag sitzt eine Imkerin bei uns im Studio.',
        fieldType: 'runningText',
      },
      { name: 'Was [möchtest du|möchten Sie] von ihr wissen?', fieldType: 'textarea' },
      { name: '', fieldType: 'line' },
      { name: 'Aus welchem Ort [schreibst du|schreiben Sie]?', fieldType: 'text' },
      {
        name: 'Dürfen wir [dich|Sie] in der Sendung anrufen?',
        fieldType: 'checkbox',
        mandatory: false,
      },
    ],
  },
];

/** The messenger's forms, by the ids that links use. */
export const buildForms = (station: string): [string, CDSDocument][] => {
  const word = wordingOf(station);
  return forms.map(({ id, title, topic, fields }) => [
    id,
    {
      uuid: idOf('page', id),
      mediaType: 'formular',
      title,
      formTopic: word(topic),
      formFields: fields.map((field) => ({ ...field, name: word(field.name ?? '') })),
    },
  ]);
};

/** The kinds of fields that ask nothing. */
const STATEMENTS = ['headline', 'runningText', 'line'];

/** The number of questions in the station's form about a topic; undefined if there is none. */
export const countQuestions = (station: string, topic: string): number | undefined => {
  const form = forms.find((one) => wordingOf(station)(one.topic) === topic);
  return form?.fields.filter(({ fieldType = '' }) => !STATEMENTS.includes(fieldType)).length;
};
