import type { ServiceReply } from './http';

/** An answer that is out of date at once, so nobody may keep it. */
export const fresh = (body: unknown): ServiceReply => ({
  headers: { 'cache-control': 'no-store' },
  body,
});

export const refuse = (status: number, error: string): ServiceReply => ({
  status,
  body: { error },
});

export const missing = refuse(404, 'Not found');
