import { INTERNAL_HOSTS } from '@/config/buildSettings';

const mailAddress = /[\w.+%äöüß-]+@[\wäöüß-]+(?:\.[\wäöüß-]+)+(?:\?[^\s@]+)?/i;

const isWebAddress = (text: string): boolean => /^https?:\/\//i.test(text);

/**
 * The address behind a pressed piece of text. Texts come from outside: whatever they hold, it is a
 * web page or a new e-mail; anything else throws.
 */
export const getLinkTarget = (part: string): string => {
  const mail = isWebAddress(part) ? undefined : mailAddress.exec(part)?.[0];
  if (mail) return `mailto:${mail}`;
  // An address may hold another one in its query: that says nothing about its own scheme.
  const [path = ''] = part.split('?');
  const url = new URL(/https?[:/]+/i.test(path) ? part : `http://${part}`).toString();
  if (!isWebAddress(url)) throw new Error('A text may open web pages and e-mails only');
  return url.replace(/\/+$/, '');
};

/** Numbers are written with blanks for the eye; a phone address has none. */
export const getTelAddress = (number: string): string => `tel:${number}`.replace(/\s/g, '');

/** True for the maker's own web sites; the host counts, not what an address holds elsewhere. */
export const getIsInternalLink = (url: string): boolean => {
  try {
    const { hostname } = new URL(url);
    return INTERNAL_HOSTS.some((host) => hostname === host || hostname.endsWith(`.${host}`));
  } catch {
    return false;
  }
};
