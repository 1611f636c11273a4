import type { CDSDocument, CDSDocumentPage } from './model';

type Pages = { pages: readonly Pick<CDSDocumentPage, 'data'>[] };

/** Removes duplicates: a new document moves the others down, so the next page may repeat one. */
export const joinPages = ({ pages }: Pages): CDSDocument[] => {
  const documents = pages.flatMap((page) => page.data ?? []);
  return [...new Map(documents.map((document) => [document.uuid || document, document])).values()];
};
