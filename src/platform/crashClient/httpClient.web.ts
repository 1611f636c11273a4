import {
  type Breadcrumb,
  type CrashReportClient,
  type PlainData,
  toPlainData,
} from '@radio/toolkit';
import { createRandomId } from '../randomId';

const BREADCRUMB_LIMIT = 100;
const WAITING_LIMIT = 20;

/** Converts a DSN (`https://KEY@HOST/PREFIX/PROJECT`) to the address that receives the reports. */
export const getCollectorUrl = (dsn: string): string => {
  const { protocol, host, username, pathname } = new URL(dsn);
  const parts = pathname.split('/').filter(Boolean);
  const project = parts.pop();
  if (!username || !project) {
    throw new Error('The crash-report address lacks its key or project');
  }
  const prefix = parts.map((part) => `/${part}`).join('');
  return `${protocol}//${host}${prefix}/api/${project}/store/?sentry_version=7&sentry_key=${username}`;
};

const toSeconds = ({ timestamp, ...breadcrumb }: Breadcrumb): PlainData =>
  toPlainData({ ...breadcrumb, timestamp: timestamp / 1000 });

/** Sends crash reports without the service's own library. */
export const createHttpClient = (facts: {
  release: string;
  userAgent: string;
}): CrashReportClient => {
  const tags: Record<string, string> = {};
  let url: string | undefined;
  let breadcrumbs: PlainData[] = [];
  let waiting: string[] = [];
  let latest: string | undefined;

  const send = async (body: string): Promise<void> => {
    if (!url) {
      return;
    }
    const arrived = await fetch(url, { method: 'POST', body }).then(
      ({ status }) => status < 500,
      () => false,
    );
    // The listener may have refused reports in the meantime.
    if (!url) {
      return;
    }
    if (!arrived) {
      waiting = [...waiting, body].slice(-WAITING_LIMIT);
      return;
    }
    // Earlier reports follow one by one: sent again with each new report, they would keep a
    // collector in trouble from recovering.
    const [next, ...others] = waiting;
    if (next !== undefined) {
      waiting = others;
      await send(next);
    }
  };

  return {
    init: ({ dsn }) => {
      url = getCollectorUrl(dsn);
    },
    setTag: (name, value) => {
      tags[name] = value;
    },
    close: () => {
      url = undefined;
      waiting = [];
      breadcrumbs = [];
    },
    addBreadcrumb: (breadcrumb) => {
      breadcrumbs = [...breadcrumbs, toSeconds(breadcrumb)].slice(-BREADCRUMB_LIMIT);
    },
    captureException: (error, scope) => {
      if (!url) {
        return;
      }
      // While a service is down, each regular request to it fails alike. One report tells as much, and
      // all listeners together would flood the collector. The phones' library leaves them out, too.
      const trace = `${error.message}\n${error.stack}`;
      if (trace === latest) {
        return;
      }
      latest = trace;
      const event = {
        event_id: createRandomId().replaceAll('-', ''),
        timestamp: Date.now() / 1000,
        platform: 'javascript',
        release: facts.release,
        environment: tags.environment,
        level: scope.level,
        tags: { ...tags, ...scope.tags },
        contexts: scope.contexts,
        request: { headers: { 'User-Agent': facts.userAgent } },
        exception: {
          values: [{ type: error.name, value: error.message }],
        },
        extra: { stack: error.stack },
        breadcrumbs,
      };
      void send(JSON.stringify(event));
    },
  };
};
