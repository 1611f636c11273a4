/*
 * Serves texts as complete HTML documents with inline styles, so a page needs no second request
 * for them. The path below /website/ or one of three fixed names selects the page, together with
 * the station of the request.
 */
import { findPage, type WebPage } from '../data/website';
import type { Route, ServiceReply } from '../http';

const style =
  'body{margin:0;font:17px/1.55 system-ui,sans-serif;color:#26313a;background:#f5f3ee}' +
  'main{max-width:38rem;margin:0 auto;padding:2.5rem 1.25rem}h1{font-size:1.7rem;line-height:1.2}';

const show = ({ title, paragraphs }: WebPage): ServiceReply => ({
  headers: { 'content-type': 'text/html; charset=utf-8' },
  body:
    `<!doctype html><html lang="de"><meta charset="utf-8"><meta name="viewport" content="width=device-width">` +
    `<title>${title}</title><style>${style}</style><main><h1>${title}</h1>` +
    `${paragraphs.map((text) => `<p>${text}</p>`).join('')}</main></html>`,
});

export const routes: Route[] = [
  {
    method: 'GET',
    path: '/website/*',
    // The result goes to `show` unchecked, so findPage has to return a page for an unknown path as
    // well.
    handle: ({ params, station }) => show(findPage(params['*'] ?? '', station)),
  },
  ...['datenschutz', 'impressum', 'barrierefreiheit'].map((name): Route => ({
    method: 'GET',
    path: `/${name}`,
    handle: ({ station }) => show(findPage(name, station)),
  })),
];
