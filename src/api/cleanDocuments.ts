import { type CDSDocument } from './model';

/** The service writes null for what a document lacks; here that is the same as leaving it out. */
const withoutNulls = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.filter((entry) => entry !== null).map(withoutNulls);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value)
      .filter(([, entry]) => entry !== null)
      .map(([name, entry]) => [name, withoutNulls(entry)]),
  );
};

/** Documents come from many hands: one odd field must not take a whole page away. */
export const cleanDocuments = (documents: unknown): CDSDocument[] => {
  if (!Array.isArray(documents)) return [];
  return (withoutNulls(documents) as CDSDocument[]).map((document) => {
    const text: unknown = document.teaserText;
    return typeof text === 'string' ? { ...document, teaserText: [text] } : document;
  });
};
