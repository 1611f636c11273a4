import type { ServiceRequest } from './http';

type Part = [name: string, value: string | File];

/** The parsed JSON; undefined for any other body. */
export const readJson = ({ body }: Pick<ServiceRequest, 'body'>): unknown => {
  try {
    return JSON.parse(body.toString('utf8'));
  } catch {
    return undefined;
  }
};

/** The fields of a JSON object; none for any other body. */
export const readFields = <Value = unknown>(
  request: ServiceRequest,
): Partial<Record<string, Value>> => Object(readJson(request)) as Partial<Record<string, Value>>;

/** Returns the parts of a multipart form in order; throws for any other body. */
export const readForm = async ({ headers, body }: ServiceRequest): Promise<Part[]> => {
  const type = headers['content-type'] ?? '';
  const answer = new Response(new Uint8Array(body), { headers: { 'content-type': type } });
  // The cast is needed because the types are React Native's, where form data isn't iterable.
  return [...((await answer.formData()) as unknown as Iterable<Part>)];
};
