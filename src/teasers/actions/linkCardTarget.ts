import { type CDSDocument } from '@/api/model';
import { HOME_PAGE_URL } from '@/config/buildSettings';

/**
 * What a link card leads to: a form of the messenger, a page of the app by its path, the web, or
 * a new e-mail or call, which are the phone's own.
 */
export type LinkCardTarget =
  | { kind: 'form'; id: string }
  | { kind: 'page'; path: string }
  | { kind: 'web' | 'phone'; url: string };

/** Names the pages that links of the app may open, by what stands behind the scheme. */
type AppLinks = Readonly<Partial<Record<string, string>>>;

const APP_SCHEME = 'rerove://';
const MESSENGER = `${APP_SCHEME}messenger`;

const getAddress = ({ appLinkUrl, shareLink = '' }: CDSDocument): string => appLinkUrl ?? shareLink;

/** Whether the card leads to the messenger, which its button then tells. */
export const isMessengerLink = (item: CDSDocument): boolean =>
  getAddress(item).startsWith(MESSENGER);

/** Of two parameters with one name the later one counts. */
const getFormId = (query: string): string | undefined => {
  const pairs = query.split('&').map((pair) => pair.split('='));
  return pairs.findLast(([name]) => name === 'id')?.[1];
};

/** Editors leave out what a browser adds by itself. */
const completeAddress = (address: string): string =>
  address.trim().replace(/^(?:\/\/|(?=www\.))/i, 'https://');

/** Where a card leads outside the app. Content may hold any address: only harmless ones count. */
export const getWebTarget = ({ shareLink }: CDSDocument): LinkCardTarget | undefined => {
  const url = completeAddress(shareLink || HOME_PAGE_URL);
  if (/^https?:\/\//i.test(url)) return { kind: 'web', url };
  return /^(?:mailto|tel):/i.test(url) ? { kind: 'phone', url } : undefined;
};

/** Where a link card leads; an address that names nothing leads nowhere. */
export const getLinkCardTarget = (
  item: CDSDocument,
  appLinks: AppLinks,
): LinkCardTarget | undefined => {
  const address = getAddress(item);
  if (!address.startsWith(APP_SCHEME)) return getWebTarget(item);
  const [page = '', query = ''] = address.split('?');
  const id = isMessengerLink(item) ? getFormId(query) : undefined;
  if (id) return { kind: 'form', id };
  const key = page.slice(APP_SCHEME.length).replace(/\/$/, '');
  const path = Object.hasOwn(appLinks, key) ? appLinks[key] : undefined;
  return path ? { kind: 'page', path } : undefined;
};
