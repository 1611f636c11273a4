/*
 * Checks how templates are filled, both as elements around `[[…]]` tokens and as a plain string
 * without them. Values must appear as given, even if they look like template syntax.
 */
import { render } from '@testing-library/react';
import { Text } from 'react-native';
import { translateTemplateString, type TemplateValues } from './templateString';

/**
 * The result may be a string, an element or a list, and the text content makes them comparable.
 */
const read = (text: string | undefined, values?: TemplateValues) =>
  render(<Text>{translateTemplateString(text, values)}</Text>).container.textContent;

describe('translateTemplateString', () => {
  // Neighbouring tokens leave an empty piece between them, so tokens keep their odd places. Names
  // are case-sensitive, and a second argument such as `x` is dropped.
  it.each<[string, string | undefined, TemplateValues, string]>([
    ['no template', undefined, {}, 'NO_TEMPLATE_STRING'],
    ['two tokens side by side', 'den [[a]][[b]] zu', { a: 'Regeln', b: '*' }, 'den Regeln* zu'],
    ['an unknown token', 'am [[Tag]].', { tag: 'x' }, 'am \u203c\ufe0fTag\u203c\ufe0f.'],
    ['values that count as nothing', '[[a]]|[[b]]', { a: 0, b: '' }, '0|'],
    ['an inherited name', '[[constructor]]', {}, '\u203c\ufe0fconstructor\u203c\ufe0f'],
    [
      'a function',
      '„[[query:Hörbuch:x]]”',
      { query: (word?: string) => `<${word}>` },
      '„<Hörbuch>”',
    ],
  ])('%s', (_case, text, values, expected) => {
    expect(read(text, values)).toBe(expected);
  });

  it('gives a plain text when there is no token', () => {
    expect(translateTemplateString('Alle&nbsp;{{was}} {{fehlt}}', { was: 'Folgen' })).toBe(
      'Alle\u00a0Folgen ',
    );
    // A space is not allowed in a token, so this stays plain text.
    expect(translateTemplateString('[[nicht so]]')).toBe('[[nicht so]]');
  });

  it.each(['[[x]]', '$&', '{{icon}}'])('shows %s as the listener typed it', (typed) => {
    // A second pass over the filled text would turn `[[x]]` into 'falsch' and `{{icon}}` into '*'.
    const values = { eingabe: typed, icon: '*', x: 'falsch' };
    expect(read('Nichts zu {{eingabe}} [[icon]]', values)).toBe(`Nichts zu ${typed} *`);
    expect(read('Nichts zu {{eingabe}}', values)).toBe(`Nichts zu ${typed}`);
  });
});
