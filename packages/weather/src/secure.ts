export type Secure = (url: string) => string;

const LOOPBACK = /^http:\/\/(localhost|127(\.\d{1,3}){3}|\[::1\])([:/?#]|$)/i;

/** Phones refuse plain http, which old addresses still name. The device itself speaks no other. */
export const toHttps: Secure = (url) =>
  LOOPBACK.test(url) ? url : url.replace('http://', 'https://');
