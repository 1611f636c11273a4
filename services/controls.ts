/*
 * Lets a client steer the running services and see what they were asked. It keeps a log of
 * requests and a list of prepared replies, filled by recordRequest and by posted scenarios. For
 * each request, takeOverride looks for a prepared reply. A scenario can also change documents or
 * move the clock, whose state lives in their own modules, and deleting it resets this module's
 * state as well.
 */
import { refuse } from './answers';
import { readJson } from './body';
import { changeDocuments, type Changes } from './changes';
import { setNow } from './clock';
import type { Route, ServiceReply, ServiceRequest } from './http';
import { onReset, resetState } from './state';

export interface RecordedRequest {
  method: string;
  path: string;
  query: Record<string, string | string[]>;
  headers: ServiceRequest['headers'];
  /** Parsed if it is JSON, otherwise text; only the beginning of a large one. */
  body: unknown;
  /**
   * Real time, not the services' clock, which a scenario can move.
   */
  at: number;
}

interface ScenarioReply {
  status?: number;
  headers?: Record<string, string>;
  body?: unknown;
  /**
   * The delay and the hanging are only handed on here; whoever calls takeOverride has to carry
   * them out.
   */
  delayMs?: number;
  hang?: boolean;
}

interface Override {
  match: { method?: string; path: string };
  reply: ScenarioReply;
  /**
   * The uses that are left; Infinity if the scenario names no number.
   */
  times: number;
}

/** Both are limited, because the process may run for weeks, and listeners upload videos. */
const LOG_LENGTH = 5000;
const LOGGED_BYTES = 256 * 1024;

let requests: RecordedRequest[] = [];
let overrides: Override[] = [];
onReset(() => {
  requests = [];
  overrides = [];
});

/**
 * A repeated key becomes a list: a=1&a=2&b=3 gives a as ['1', '2'] and b as '3'.
 */
const toRecord = (query: URLSearchParams): RecordedRequest['query'] =>
  Object.fromEntries(
    [...new Set(query.keys())].map((key) => {
      const values = query.getAll(key);
      return [key, values.length === 1 ? (values[0] ?? '') : values];
    }),
  );

export const recordRequest = (request: ServiceRequest): void => {
  // JSON that is cut off here no longer parses, so it is logged as text.
  const body = request.body.subarray(0, LOGGED_BYTES);
  requests.push({
    method: request.method,
    path: request.path,
    query: toRecord(request.query),
    headers: request.headers,
    body: readJson({ body }) ?? body.toString('utf8'),
    at: Date.now(),
  });
  // Drops to the newest 2500 at once, so that a full log isn't copied again for every request.
  if (requests.length > LOG_LENGTH) requests = requests.slice(-LOG_LENGTH / 2);
};

/** The override that matches a request. If its `times` are limited, this use counts. */
export const takeOverride = (method: string, path: string): ScenarioReply | null => {
  // The first match wins, and newer overrides stand in front. The path is a prefix, and the method
  // must arrive in capitals, because only the override's own is converted.
  const found = overrides.find(
    ({ match }) =>
      path.startsWith(match.path) && (!match.method || match.method.toUpperCase() === method),
  );
  if (!found) return null;
  found.times -= 1;
  // With times 2, the second use removes the override but still gets its reply.
  if (found.times <= 0) overrides = overrides.filter((override) => override !== found);
  return found.reply;
};

const addScenario = (request: ServiceRequest): ServiceReply => {
  const scenario = readJson(request) as {
    now?: string | number;
    documents?: Changes;
    match?: Partial<Override['match']>;
    reply?: ScenarioReply;
    times?: number;
  } | null;
  if (!scenario || typeof scenario !== 'object') {
    return refuse(400, 'A scenario is a JSON object.');
  }
  const { now, documents, match, reply, times } = scenario;
  if (now === undefined && !match && !documents) {
    return refuse(400, 'Name "match" and "reply", "documents", or "now".');
  }
  if (documents) changeDocuments(documents);
  if (now !== undefined) {
    const moment = new Date(now).getTime();
    if (Number.isNaN(moment)) return refuse(400, '"now" is not a date.');
    setNow(moment);
  }
  if (match) {
    if (typeof match.path !== 'string') return refuse(400, '"match" needs a path.');
    const override = { match: { ...match, path: match.path }, reply: reply ?? {} };
    // Put in front, so that a later scenario outranks an earlier one for the same path.
    overrides.unshift({ ...override, times: times ?? Infinity });
  }
  return { status: 204 };
};

const forgetAll = (): ServiceReply => {
  resetState();
  return { status: 204 };
};

export const controlRoutes: Route[] = [
  {
    method: 'GET',
    path: '/__requests',
    // Filters by the beginning of the path, so /news also finds /news/1.
    handle: ({ query }) => ({
      body: requests.filter(({ path }) => path.startsWith(query.get('path') ?? '')),
    }),
  },
  { method: 'POST', path: '/__scenario', handle: addScenario },
  { method: 'DELETE', path: '/__scenario', handle: forgetAll },
];
