import { SERVICES_URL } from '@/config/buildSettings';

/** Addresses of the device itself: the station services of development and tests answer there. */
const LOOPBACK = /^http:\/\/(localhost|127(\.\d{1,3}){3}|\[::1\])(:\d+)?$/i;

const readOrigin = (address: string): string =>
  /^https?:\/\/[^/?#]*/i.exec(address)?.[0].toLowerCase() ?? '';

/** A development build may use a computer in the local network, which doesn't support https. */
const OWN_ORIGIN = readOrigin(SERVICES_URL);

/** Some configured and editorial addresses still use http, which phones refuse to load. */
export function getHTTPS(address: string): string;
export function getHTTPS(address: string | undefined): string | undefined;
export function getHTTPS(address: string | undefined): string | undefined {
  if (!address || !/^http:\/\//i.test(address)) return address;
  const origin = readOrigin(address);
  return origin === OWN_ORIGIN || LOOPBACK.test(origin)
    ? address
    : `https://${address.slice('http://'.length)}`;
}
