import type { Route, ServiceReply } from '../http';

const accepted = (): ServiceReply => ({ status: 204 });

/** What is sent here can be read at `/__requests`; nothing else keeps it. */
export const routes: Route[] = [
  {
    method: 'GET',
    path: '/ContentDeliveryServicev2/getVersion',
    handle: () => ({ headers: { 'cache-control': 'no-store' }, body: { version: '2.0' } }),
  },
  { method: 'POST', path: '/crash/*', handle: accepted },
  { method: 'POST', path: '/analytics/*', handle: accepted },
];
