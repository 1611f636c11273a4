/*
 * Fetches a form through the query cache, with one entry per form id, and gives failures a common
 * message.
 */
import { CustomError } from '@radio/toolkit';
import { getDocumentBySophoraID } from './documents';
import { type CDSDocument, CDSMediaTypeEnum } from './model';
import { queryClient } from './queryClient';

const getForm = async (formId: string): Promise<CDSDocument> => {
  const form = await getDocumentBySophoraID(formId);
  // Checked inside the query function, so that a document of another type fails the query and
  // isn't cached as a form.
  if (form.mediaType !== CDSMediaTypeEnum.Formular) throw new Error('Document is not a formular');
  return form;
};

/** A form of the messenger, by its editorial id. */
export const fetchSophoraFormQuery = async (formId: string): Promise<CDSDocument> => {
  try {
    return await queryClient.fetchQuery({
      queryKey: ['SophoraFormQuery', formId],
      queryFn: () => getForm(formId),
    });
  } catch (error) {
    throw new CustomError(error, { message: '--- error fetchSophoraFormQuery' });
  }
};
