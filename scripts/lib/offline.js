// Opens the app without a connection, for listeners who have downloaded audios. The build writes
// the list `files` above this code.

const pages = ['/', ...files];

const keep = async () => (await caches.open('app')).addAll(pages);

const dropOld = async () => {
  const cache = await caches.open('app');
  const kept = await cache.keys();
  const old = kept.filter(({ url }) => !pages.includes(new URL(url).pathname));
  await Promise.all(old.map((request) => cache.delete(request)));
};

/** A weak connection may bring no answer at all. */
const PATIENCE_MS = 5000;

/** With a connection, the newest version of the app opens. */
const openPage = async (request) => {
  const answer = fetch(request);
  const late = new Promise((resolve) => setTimeout(resolve, PATIENCE_MS));
  const page = await Promise.race([answer, late]).catch(() => undefined);
  return page?.status < 500 ? page : ((await caches.match('/')) ?? answer);
};

/**
 * Some servers, and networks that ask for a login, send a web page instead of a file. Without this
 * check it would stay until the app's next version.
 */
const openFile = async (request) => {
  const file = await caches.match(request);
  const isPage = file?.headers.get('content-type')?.startsWith('text/html');
  return file && !isPage ? file : fetch(request);
};

self.addEventListener('install', (event) => event.waitUntil(keep()));
self.addEventListener('activate', (event) => event.waitUntil(dropOld()));

self.addEventListener('fetch', (event) => {
  const { request } = event;
  const { origin, pathname } = new URL(request.url);
  if (request.destination === 'document') {
    event.respondWith(openPage(request));
  } else if (origin === location.origin && /^\/(_expo|assets)\//.test(pathname)) {
    event.respondWith(openFile(request));
  }
});
