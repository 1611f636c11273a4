import { type ReactElement, type ReactNode } from 'react';
import { Text } from 'react-native';
import { placeholderTranslator, type PlaceholderValue } from '@/config/placeholders';

type TemplateValue = ReactNode | ((argument?: string) => ReactNode);
export type TemplateValues = Readonly<Record<string, TemplateValue>>;

const tokenPattern = /(\[\[[a-zA-Z0-9äöüÄÖÜ:]+\]\])/;

const run = (content: ReactNode, key: string) => (
  <Text key={key} allowFontScaling={false}>
    {content}
  </Text>
);

const resolve = (name: string, argument: string | undefined, values: TemplateValues): ReactNode => {
  const value = Object.hasOwn(values, name) ? values[name] : undefined;
  if (typeof value === 'function') {
    return value(argument);
  }
  return value ?? `\u203c\ufe0f${name}\u203c\ufe0f`;
};

/** Leaves out elements and functions, which can't be shown as text. */
const getPlainValues = (values: TemplateValues): Record<string, PlaceholderValue> =>
  Object.fromEntries(
    Object.entries(values).filter((entry): entry is [string, string | number] =>
      ['string', 'number'].includes(typeof entry[1]),
    ),
  );

/**
 * Fills `{{name}}` with plain values and `[[name:argument]]` with elements within the sentence.
 * Only the template is searched for tokens, never the listener's input.
 */
export const translateTemplateString = (
  text: string | null | undefined,
  values: TemplateValues = {},
): string | ReactElement | ReactElement[] => {
  if (!text) {
    return run('NO_TEMPLATE_STRING', 'missing');
  }
  const pieces = text.replaceAll('&nbsp;', '\u00a0').split(tokenPattern);
  const plainValues = getPlainValues(values);
  const fill = (piece: string) => placeholderTranslator(piece, plainValues);
  if (pieces.length === 1) {
    return fill(pieces[0] ?? '');
  }
  // The pattern has one group, so that every second piece is a token.
  return pieces.map((piece, index) => {
    if (index % 2 === 0) {
      return run(fill(piece), `${index}-${piece}`);
    }
    const [name = '', argument] = piece.slice(2, -2).split(':');
    return run(resolve(name, argument, values), `${index}-${piece}`);
  });
};
