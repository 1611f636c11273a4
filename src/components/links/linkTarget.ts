import { INTERNAL_HOSTS } from '@/config/buildSettings';

const mailAddress = /[\w.+%äöüß-]+@[\wäöüß-]+(?:\.[\wäöüß-]+)+(?:\?[^\s@]+)?/i;

const isWebAddress = (text: string): boolean => /^https?:\/\//i.test(text);

/**
 * The address behind a pressed link. Texts come from outside, so only web pages and new e-mails are
 * allowed; anything else throws.
 */
export const getLinkTarget = (part: string): string => {
  // Whole, with all its recipients and its subject.
  if (/^mailto:/i.test(part)) return `mailto:${part.slice(7).trim().replaceAll(' ', '%20')}`;
  const mail = isWebAddress(part) ? undefined : mailAddress.exec(part)?.[0];
  if (mail) return `mailto:${mail}`;
  // An address in the query must not decide about the scheme.
  const [path = ''] = part.split('?');
  const url = new URL(/https?[:/]+/i.test(path) ? part : `http://${part}`).toString();
  if (!isWebAddress(url)) throw new Error('A text may open web pages and e-mails only');
  return url.replace(/\/+$/, '');
};

/** Phone numbers are written with spaces, but a phone address must not contain any. */
export const getTelAddress = (number: string): string => `tel:${number}`.replace(/\s/g, '');

/** True for the publisher's own web sites; only the host counts. */
export const getIsInternalLink = (url: string): boolean => {
  try {
    const { hostname } = new URL(url);
    return INTERNAL_HOSTS.some((host) => hostname === host || hostname.endsWith(`.${host}`));
  } catch {
    return false;
  }
};
