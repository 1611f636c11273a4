/**
 * Addresses of a row's documents end in the position of the first document and the number of
 * documents. In addresses of the older service, a query follows.
 */
const NEXT_GENERATION_ID = /.*\/([^/?#]+)\/\d{1,3}\/\d{1,3}(?=[/?#]|$)/s;
const LEGACY_ID = /.*\/([^/?#]+)\/\d{1,3}\/\d{1,3}(?=\?.)/s;
const LEGACY_PAGE = /^(.*)\/\d{1,3}\/\d{1,3}(\?.+)$/s;

/** How many documents of each row come with the discover page. */
export const FIRST_PAGE_SIZE = 10;

export const getSectionId = (address: string, nextGeneration: boolean): string =>
  (nextGeneration ? NEXT_GENERATION_ID : LEGACY_ID).exec(address)?.[1] ?? '';

/** Returns an empty text if the address doesn't contain a position. */
export const getPageAddress = (
  address: string,
  page: number,
  pageSize: number,
  nextGeneration: boolean,
): string => {
  const start = page <= 1 ? 1 : pageSize * (page - 1) + 1;
  if (nextGeneration) {
    const url = new URL(address);
    url.pathname = [...url.pathname.split('/').slice(0, -2), start, pageSize].join('/');
    return url.toString();
  }
  const parts = LEGACY_PAGE.exec(address);
  return parts ? `${parts[1]}/${start}/${pageSize}${parts[2]}` : '';
};
