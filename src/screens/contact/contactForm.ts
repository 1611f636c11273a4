import { selectContactScreenTexts } from '@/config/screenSelectors';
import { store } from '@/store/store';

/** The service reads the fields in this order. */
export type ContactForm = { Nachricht: string; Betreff: string; Email: string; Name: string };
export type ContactField = keyof ContactForm;

type Rule = 'isRequired' | 'isEmail';

export type FieldMeta = {
  /** A field of several lines. */
  isArea?: boolean;
  validation?: readonly Rule[];
  /** Stored, and filled in again the next time. */
  fieldShouldBeStored: boolean;
};

export const formMeta: Readonly<Record<ContactField, FieldMeta>> = {
  Nachricht: { isArea: true, validation: ['isRequired'], fieldShouldBeStored: false },
  Betreff: { fieldShouldBeStored: false },
  Email: { validation: ['isEmail'], fieldShouldBeStored: true },
  Name: { fieldShouldBeStored: true },
};

const fields = Object.keys(formMeta) as ContactField[];

export const genStateObj = (): ContactForm => ({ Nachricht: '', Betreff: '', Email: '', Name: '' });

const ADDRESS = /^[A-Za-z0-9._%+-]+@[A-Za-z0-9.-]+\.[A-Za-z]{2,}$/;

/** Checks a text against a rule. The e-mail address is optional, so an empty one is valid. */
const handleValidation: Readonly<Record<Rule, (text: string) => boolean>> = {
  isRequired: (text) => text.length > 0,
  isEmail: (text) => text === '' || ADDRESS.test(text),
};

export type FieldError = { key: ContactField; err: string[] };

/** The errors of each field; empty if the form can be sent. */
export const validate = (form: ContactForm): FieldError[] => {
  const { errorSingular, errorEmail } = selectContactScreenTexts(store.getState());
  const messages: Record<Rule, string> = { isRequired: errorSingular, isEmail: errorEmail };
  return fields.flatMap((key) => {
    const { validation = [] } = formMeta[key];
    const failed = validation.filter((rule) => !handleValidation[rule](form[key]));
    return failed.length > 0 ? [{ key, err: failed.map((rule) => messages[rule]) }] : [];
  });
};

/** The form's values that are stored for the next message. */
export const checkAsyncForm = (form: Readonly<Record<string, unknown>>): Partial<ContactForm> =>
  Object.fromEntries(
    fields
      .filter((key) => formMeta[key].fieldShouldBeStored && typeof form[key] === 'string')
      .map((key) => [key, form[key]]),
  );

/** The fields that the listener changed while the form was being sent. */
export const getUnsent = (form: ContactForm, sent: ContactForm = form): Partial<ContactForm> =>
  Object.fromEntries(
    fields.filter((key) => form[key] !== sent[key]).map((key) => [key, form[key]]),
  );
