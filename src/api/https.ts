/** Addresses of the device itself: the station services of development and tests answer there. */
const LOOPBACK = /^http:\/\/(localhost|127(\.\d{1,3}){3}|\[::1\])(?=[:/?#]|$)/i;

/** Configured and editorial addresses still name plain http; the phones refuse to load those. */
export function getHTTPS(address: string): string;
export function getHTTPS(address: string | undefined): string | undefined;
export function getHTTPS(address: string | undefined): string | undefined {
  return address?.startsWith('http://') && !LOOPBACK.test(address)
    ? `https://${address.slice('http://'.length)}`
    : address;
}
