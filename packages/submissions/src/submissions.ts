/*
 * Sends a submission's text and file, and queries the service's health. Addresses and profile are
 * read from _initParams when a request is built, so changed parameters apply without a new object.
 * The answer to setSubmission links the steps: sendMessage finds the new conversation by its id,
 * and upload hands the answer on for its upload address.
 */
import { getClientId } from './clientId';
import { fetchWrapper, labelled, postWrapper } from './http';
import { _initParams } from './subjects';
import { type SubmissionResponse } from './types';
import { type UploadCallback } from './uploadReports';
import { uploadWrapper } from './uploadWrapper';

export const submissions = {
  setSubmission: (text: string, fileCount = 0): Promise<SubmissionResponse> =>
    labelled('setSubmission', 'fetchSubmissions', async () => {
      const params = _initParams.value;
      const { domain, submitMetadata } = params.endpoints.submissions;
      // The form parameters are spread last, so one named like a fixed field, such as Nickname,
      // replaces that field.
      const { data } = await postWrapper<SubmissionResponse>(`${domain}/${submitMetadata}`, {
        FormTags: params.formTags,
        FormID: params.formId,
        Nachricht: text,
        Nickname: params.nickname,
        PrePopulatedTags: '',
        AppId: params.appId,
        UserId: getClientId(),
        SubmissionSource: params.submissionSource,
        FileCount: fileCount,
        ...params.formParams,
      });
      // Without data, callers can still read conversationId and get undefined.
      return data ?? {};
    }),

  /** Resolves when the upload has started. */
  upload: (path: string, answer: SubmissionResponse, callback: UploadCallback): Promise<void> =>
    labelled('upload', 'fetchSubmissions', () => uploadWrapper(path, answer, callback)),

  getHealth: (): Promise<unknown> =>
    labelled('getHealth', 'fetchSubmissions', async () => {
      const { domain, health } = _initParams.value.endpoints.submissions;
      return (await fetchWrapper(`${domain}/${health}`)).data;
    }),
};
