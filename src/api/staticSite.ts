import { CustomError } from '@radio/toolkit';
import { useQuery, type UseQueryResult } from '@tanstack/react-query';
import { getContentAddress } from './endpoints';
import { fetchDocument } from './fetchDocument';
import type { CDSDocument } from './model';

/** Fetches one of the station's legal pages by the name of its endpoint in the configuration. */
export const getStaticSite = async (endpointName: string): Promise<CDSDocument> => {
  try {
    return await fetchDocument('getStaticSite', getContentAddress(endpointName, {}));
  } catch (error) {
    throw new CustomError(`Error: getStaticSite: ${String(error)}`);
  }
};

export const useStaticSite = (endpointName: string): UseQueryResult<CDSDocument> =>
  useQuery({
    queryKey: ['staticSite', endpointName],
    queryFn: () => getStaticSite(endpointName),
  });
