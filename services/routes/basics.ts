import { fresh } from '../answers';
import type { Route, ServiceReply } from '../http';

/** Nothing is stored; tests can read what was sent at `/__requests`. */
const accepted = (): ServiceReply => ({ status: 204 });

export const routes: Route[] = [
  {
    method: 'GET',
    path: '/ContentDeliveryServicev2/getVersion',
    handle: () => fresh({ version: '2.0' }),
  },
  { method: 'POST', path: '/crash/*', handle: accepted },
  { method: 'POST', path: '/analytics/*', handle: accepted },
];
