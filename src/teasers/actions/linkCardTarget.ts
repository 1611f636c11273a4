import { type CDSDocument } from '@/api/model';
import { HOME_PAGE_URL } from '@/config/buildSettings';

/**
 * The target of a link card: a form of the messenger, a page of the app by its path, a web page, or
 * a new e-mail or call, which the phone handles.
 */
export type LinkCardTarget =
  | { kind: 'form'; id: string }
  | { kind: 'page'; path: string }
  | { kind: 'web' | 'phone'; url: string };

/** The pages that app links may open, by the text after the scheme. */
type AppLinks = Readonly<Partial<Record<string, string>>>;

const APP_SCHEME = 'rerove://';
const MESSENGER = `${APP_SCHEME}messenger`;

const getAddress = ({ appLinkUrl, shareLink = '' }: CDSDocument): string => appLinkUrl ?? shareLink;

/** Whether the card opens the messenger; its button then says so. */
export const isMessengerLink = (item: CDSDocument): boolean =>
  getAddress(item).startsWith(MESSENGER);

/** If a parameter occurs twice, the last one counts. */
const getFormId = (query: string): string | undefined => {
  const pairs = query.split('&').map((pair) => pair.split('='));
  return pairs.findLast(([name]) => name === 'id')?.[1];
};

/** Editors often leave out the scheme, which a browser adds by itself. */
const completeAddress = (address: string): string =>
  address.trim().replace(/^(?:\/\/|(?=www\.|[^\s/:@]+\.[^\s/:@]+(?:\/|$)))/i, 'https://');

/** The target of a card outside the app. Content may hold any address: only safe ones count. */
export const getWebTarget = ({ shareLink }: CDSDocument): LinkCardTarget | undefined => {
  const url = completeAddress(shareLink ?? HOME_PAGE_URL);
  if (/^https?:\/\//i.test(url)) return { kind: 'web', url };
  return /^(?:mailto|tel):/i.test(url) ? { kind: 'phone', url } : undefined;
};

/** The target of a link card; undefined for an unknown address. */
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
