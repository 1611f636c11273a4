/*
 * Lists addresses that a link card may carry and the target each must lead to. The table runs
 * `getLinkCardTarget` with the app's real link configuration, so renaming a page there can fail a
 * row here.
 */
import { type CDSDocument } from '@/api/model';
import { HOME_PAGE_URL } from '@/config/buildSettings';
import { inAppLinkConfiguration } from '@/config/profiles/shared/sections';
import { getLinkCardTarget } from './linkCardTarget';

const web = 'https://www.funkhaus.example/seite.html';
/**
 * Expected when a messenger link has no usable form id: an empty `id=` is treated like a missing
 * one, and the page is looked up instead.
 */
const messenger = { kind: 'page', path: 'home/messenger' };
const phone = (url: string) => ({ kind: 'phone', url });

// A missing `shareLink` falls back to the home page, but an empty one doesn't, since `??` replaces
// only null and undefined. With `id=1&id=2` the last value wins. For `sendungen/?von=a` the query
// is cut off first, then the slash, which leaves the key `sendungen`.
test.each<[CDSDocument, object | undefined]>([
  [{ shareLink: web }, { kind: 'web', url: web }],
  [{}, { kind: 'web', url: HOME_PAGE_URL }],
  [{ shareLink: '' }, undefined],
  [{ shareLink: '//www.funkhaus.example/seite.html' }, { kind: 'web', url: web }],
  [{ shareLink: ' www.funkhaus.example/seite.html' }, { kind: 'web', url: web }],
  [{ shareLink: 'funkhaus.example/a' }, { kind: 'web', url: 'https://funkhaus.example/a' }],
  [
    { appLinkUrl: 'rerove://messenger?id=17&x=1', shareLink: web },
    { kind: 'form', id: '17' },
  ],
  [{ appLinkUrl: 'rerove://messenger?id=1&id=2' }, { kind: 'form', id: '2' }],
  [{ appLinkUrl: 'rerove://messenger?id=' }, messenger],
  [{ appLinkUrl: 'rerove://messenger', shareLink: web }, messenger],
  [{ appLinkUrl: 'rerove://sendungen/?von=a' }, { kind: 'page', path: 'home/alle-sendungen' }],
  [
    { appLinkUrl: 'rerove://home/', shareLink: web },
    { kind: 'page', path: 'home' },
  ],
  [{ shareLink: 'rerove://playlist' }, { kind: 'page', path: 'home/playlist' }],
  // A page that no longer exists, and a name that every object inherits.
  [{ appLinkUrl: 'rerove://gewinnspiel?jahr=2019', shareLink: web }, undefined],
  [{ appLinkUrl: 'rerove://constructor', shareLink: web }, undefined],
  // Addresses that are no app links are ignored.
  [
    { appLinkUrl: '', shareLink: web },
    { kind: 'web', url: web },
  ],
  [
    { appLinkUrl: 'https://falsches.example/feld', shareLink: web },
    { kind: 'web', url: web },
  ],
  [{ shareLink: 'mailto:studio@funkhaus.example' }, phone('mailto:studio@funkhaus.example')],
  [{ shareLink: 'tel:+4922112345' }, phone('tel:+4922112345')],
  [{ shareLink: 'javascript:alert(1)' }, undefined],
  [{ shareLink: 'file:///documents/a.mp3' }, undefined],
])('%j leads to %j', (item, target) => {
  expect(getLinkCardTarget(item, inAppLinkConfiguration)).toEqual(target);
});
