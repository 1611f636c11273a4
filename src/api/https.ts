import { SERVICES_URL } from '@/config/buildSettings';

/** Addresses of the device itself: the station services of development and tests answer there. */
const LOOPBACK = /^http:\/\/(localhost|127(\.\d{1,3}){3}|\[::1\])(:\d+)?$/i;

const readOrigin = (address: string): string =>
  /^https?:\/\/[^/?#]*/i.exec(address)?.[0].toLowerCase() ?? '';

/** A build for a phone names a computer of the same network, which speaks no https either. */
const OWN_ORIGIN = readOrigin(SERVICES_URL);

/** Configured and editorial addresses still name plain http; the phones refuse to load those. */
export function getHTTPS(address: string): string;
export function getHTTPS(address: string | undefined): string | undefined;
export function getHTTPS(address: string | undefined): string | undefined {
  if (!address || !/^http:\/\//i.test(address)) return address;
  const origin = readOrigin(address);
  return origin === OWN_ORIGIN || LOOPBACK.test(origin)
    ? address
    : `https://${address.slice('http://'.length)}`;
}
