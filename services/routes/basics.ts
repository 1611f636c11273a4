import type { Route, ServiceReply } from '../http';

const accepted = (): ServiceReply => ({ status: 204 });

/** These routes accept data without storing it; tests can read it at `/__requests`. */
export const routes: Route[] = [
  {
    method: 'GET',
    path: '/ContentDeliveryServicev2/getVersion',
    handle: () => ({ headers: { 'cache-control': 'no-store' }, body: { version: '2.0' } }),
  },
  { method: 'POST', path: '/crash/*', handle: accepted },
  { method: 'POST', path: '/analytics/*', handle: accepted },
];
