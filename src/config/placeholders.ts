import { handleError } from '@radio/toolkit';

export type PlaceholderValue = string | number | boolean | null | undefined;
export type PlaceholderValues = Readonly<Record<string, PlaceholderValue>>;

const PLACEHOLDER = /\{\{(\w+)\}\}/g;

/**
 * Replaces the `{{key}}` placeholders of a configured text. Values are inserted unchanged, even if
 * they contain "$&" or a placeholder, because they are texts by listeners or editors.
 */
export const placeholderTranslator = (
  template: string | null | undefined,
  values: PlaceholderValues | null | undefined,
): string => {
  if (typeof template !== 'string' || values == null) {
    handleError('A configured text could not be filled', {
      topic: 'accessiblityHelper:placeholderTranslator',
      level: 'warning',
      tags: { content: 'text', dataprocessing: 'ebbotext' },
      extra: { template, values },
      skip: { alert: true, capture: false },
    });
    return 'error in template';
  }
  return template.replace(PLACEHOLDER, (_match, key: string) =>
    Object.hasOwn(values, key) ? String(values[key] ?? '') : '',
  );
};
