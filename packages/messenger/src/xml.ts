import { isRecord } from '@radio/toolkit';

const entities: Readonly<Record<string, string>> = { '&': '&amp;', '<': '&lt;', '>': '&gt;' };

/** Also removes characters that XML doesn't allow, which would make the whole text unreadable. */
const escape = (text: string): string =>
  text
    .replace(/[\u0000-\u0008\v\f\u000e-\u001f\ufffe\uffff]/g, '')
    .replace(/[&<>]/g, (one) => entities[one] ?? one);

/** A list becomes one element per entry; empty values are left out. */
export const writeElement = (name: string, value: unknown): string => {
  if (value === undefined || value === null || value === '') return '';
  if (Array.isArray(value)) return value.map((one) => writeElement(name, one)).join('');
  const content = isRecord(value)
    ? Object.entries(value)
        .map(([field, one]) => writeElement(field, one))
        .join('')
    : escape(String(value));
  return `<${name}>${content}</${name}>`;
};
