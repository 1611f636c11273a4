/*
 * Checks which form values validate accepts and which errors it returns, with their texts and
 * order.
 */
import { type ContactForm, genStateObj, validate } from './contactForm';

/**
 * Starts from a form with a message, so that a case without Nachricht fails only by its own
 * fields.
 */
const check = (fields: Partial<ContactForm>) =>
  validate({ ...genStateObj(), Nachricht: 'Hallo', ...fields });

const address = { key: 'Email', err: ['Bitte gib eine gültige Email Adresse ein.'] };
const message = { key: 'Nachricht', err: ['Bitte fülle das markierte Feld aus.'] };

test.each([
  [{ Nachricht: '' }, [message]],
  [{ Nachricht: ' ' }, []],
  [{ Email: 'ada@funk.de' }, []],
  [{ Email: 'ada@funk.d' }, [address]],
  [{ Email: ' ada@funk.de' }, [address]],
  [{ Email: 'ada@funk.de ' }, [address]],
  [{ Nachricht: '', Email: 'ada' }, [message, address]],
])('%j: %j', (fields, errors) => expect(check(fields)).toEqual(errors));
