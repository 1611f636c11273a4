import { bubbleError, handleError } from '@radio/toolkit';
import { deviceFacts } from '@/platform/deviceFacts';
import { isGone } from './isGone';
import type { JsonPMedia } from './model';
import { queryClient } from './queryClient';
import { fetchWrapper, requestPresets } from './request';

export const fetchMetadata = async (
  url: string,
  parseAnswer: (text: string) => JsonPMedia | undefined,
  userAgent = 'iOS',
): Promise<string> => {
  const { data } = await fetchWrapper<string>(url, {
    ...requestPresets.text,
    // The service chooses the stream format by user agent. A browser can't change its own, and the
    // extra header would cause a preflight request.
    headers: deviceFacts.isBrowser ? {} : { 'User-Agent': userAgent },
  });
  // A broken answer is a failure, which isn't cached: the next start requests it again.
  const { dflt } = parseAnswer(data)?.mediaResource ?? {};
  if (!dflt?.audioURL && !dflt?.videoURL) throw new Error('The medium has no address');
  return data;
};

/**
 * Fetches the script that contains a medium's address. If that fails, returns the last known one:
 * the medium itself may well play. Without any, returns `undefined`.
 */
export const fetchJsonPQuery = async ({ url }: { url: string }): Promise<string | undefined> => {
  const queryKey = ['jsonPQueryKey', url];
  try {
    return await queryClient.fetchQuery({
      queryKey,
      queryFn: () => fetchMetadata(url, parseJsonP),
      // The app may have been open for hours when the service fails.
      gcTime: Infinity,
    });
  } catch (error) {
    handleError(error, { topic: 'useJsonPQuery:fetchJsonPQuery' });
    return isGone(error) ? undefined : queryClient.getQueryData(queryKey);
  }
};

/** Replaces only line breaks and tabs, which JSON doesn't allow in texts; braces may be content. */
const parse = (
  text: string | null | undefined,
  message: string,
  tags: Record<string, string>,
): JsonPMedia | undefined => {
  if (!text) {
    return undefined;
  }
  const json = text.slice(text.indexOf('{'), text.lastIndexOf('}') + 1).replace(/[\r\n\t]/g, ' ');
  if (!/:\s*\{.*:/.test(json)) {
    return bubbleError(message, { tags, extra: { location: 'parseJsonP', file: 'fetchJsonP' } });
  }
  return JSON.parse(json) as JsonPMedia;
};

export const parseJsonP = (text: string | null | undefined): JsonPMedia | undefined =>
  parse(text, 'failed parsing jsonP', { data: 'jsonp' });

export const parseJsonPVideo = (text: string | null | undefined): JsonPMedia | undefined =>
  parse(text, 'failed parsing VideojsonP', { data: 'jsonp', context: 'video' });
