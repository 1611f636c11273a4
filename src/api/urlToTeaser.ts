import { handleError } from '@radio/toolkit';
import { getDocumentsBySophoraIDs } from './documents';
import type { CDSDocument, CDSMediaTypeEnum } from './model';

/** The file name of an address, without its extension. */
export const sophoraIDfromUrl = (url?: string | null): string =>
  url ? (new URL(url).pathname.split('/').at(-1)?.split('.')[0] ?? '') : '';

/** The document behind a page of the station's web site. */
export const urlToTeaser = async (
  url: string,
  types?: CDSMediaTypeEnum[],
): Promise<CDSDocument | null | undefined> => {
  try {
    const id = sophoraIDfromUrl(url);
    if (!id) return null;
    return (await getDocumentsBySophoraIDs([id], types)).data?.[0];
  } catch (error) {
    handleError(error, {
      topic: 'converter:urlToTeaser',
      extra: { file: 'converter', location: 'urlToTeaser', url },
    });
    return null;
  }
};
