import { cleanDocument, cleanPage } from './cleanDocument';
import { type RequestConfiguration } from './http';
import type { CDSDocument, CDSDocumentPage } from './model';
import { fetchWrapper } from './request';

/** At least one of these fields is in every document and in every list, also in an empty one. */
const FIELDS = ['uuid', 'mediaType', 'detail', 'data', 'numFound'];

/** False for an error that comes with a success status; it would look like an empty page. */
const hasContent = (body: object): boolean => FIELDS.some((field) => Object.hasOwn(body, field));

const fetchClean = async <T extends object>(
  operation: string,
  address: string,
  cleanBody: (body: unknown) => T | undefined,
  params?: RequestConfiguration['params'],
): Promise<T> => {
  const { data } = await fetchWrapper<unknown>(address, { params }, true);
  const body = cleanBody(data);
  if (!body || !hasContent(body)) throw new Error(`No response for ${operation}`);
  return body;
};

/** Fetches and cleans a document, so that other code can rely on the types of its fields. */
export const fetchDocument = (operation: string, address: string): Promise<CDSDocument> =>
  fetchClean(operation, address, cleanDocument);

/** Fetches and cleans a list of documents. */
export const fetchPage = (
  operation: string,
  address: string,
  params?: RequestConfiguration['params'],
): Promise<CDSDocumentPage> => fetchClean(operation, address, cleanPage, params);
