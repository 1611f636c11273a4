/** The service reads these two names as they are written here. */
export const headerConfigRegister = {
  ContentType: 'text/html;charset=UTF-8',
  'Cache-Control': 'no-cache',
  'Acceppt-Encoding': 'gzip, deflate, br',
};

export const headerConfigMessages = {
  ContentType: 'application/json',
  'Cache-Control': 'no-cache',
};

/** Rejects when the service refuses; says nothing of the address, which names the listener. */
export const request = async (address: string, options: RequestInit): Promise<Response> => {
  const answer = await fetch(address, options);
  if (!answer.ok) throw new Error(`The messenger answered with status ${answer.status}`);
  return answer;
};

export const getWithQuery = (
  address: string,
  query: Readonly<Record<string, string>>,
  headers: Readonly<Record<string, string>>,
): Promise<Response> => {
  const fields = Object.entries(query).map(([key, value]) => `${key}=${encodeURIComponent(value)}`);
  return request(`${address}?${fields.join('&')}`, { headers });
};

/** Data when it is JSON, else the text. */
export const parseBody = (text: string): unknown => {
  try {
    return JSON.parse(text) as unknown;
  } catch {
    return text;
  }
};
