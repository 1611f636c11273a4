import type { ServiceRequest } from './http';

type Part = [name: string, value: string | File];

/** The parts of a multipart form in their order; fails for any other body. */
export const readForm = async ({ headers, body }: ServiceRequest): Promise<Part[]> => {
  const type = headers['content-type'] ?? '';
  const answer = new Response(new Uint8Array(body), { headers: { 'content-type': type } });
  // The types are those of the app, whose phones can't list the parts.
  return [...((await answer.formData()) as unknown as Iterable<Part>)];
};
