export type Secure = (url: string) => string;

const LOOPBACK = /^http:\/\/(localhost|127(\.\d{1,3}){3}|\[::1\])([:/?#]|$)/i;

/** Phones refuse http, which old addresses still use. Local test services support only http. */
export const toHttps: Secure = (url) =>
  LOOPBACK.test(url) ? url : url.replace('http://', 'https://');
