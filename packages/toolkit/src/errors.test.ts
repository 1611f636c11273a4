/*
 * Checks the path of an error from the throw to the report, breadcrumb or alert, through the
 * toolkit's public entry. Fakes stand in for the crash report client and the system alert; they
 * write what they receive into three arrays that are renewed before each test. The toolkit keeps
 * its client, alert function, ignore lists and open or closed state in module variables, so the
 * setup resets these too. The last two tests need a toolkit that was never opened, and therefore
 * load their own copy of the modules.
 */
import type * as Toolkit from '.';
import {
  bubbleError,
  type Breadcrumb,
  CustomError,
  type ErrorOptions,
  handleData,
  handleError,
  type ReportScope,
  sentryHelper,
  setAlert,
  setCrashReportClient,
  stringify,
  voidify,
} from '.';

/**
 * Flattens the message into the scope, so that one `toMatchObject` can check both.
 */
type Report = ReportScope & { message: string };

let reports: Report[];
let breadcrumbs: Breadcrumb[];
let alerts: string[][];

beforeEach(() => {
  reports = [];
  breadcrumbs = [];
  alerts = [];
  setCrashReportClient({
    init: () => undefined,
    setTag: () => undefined,
    captureException: ({ message }, scope) => reports.push({ message, ...scope }),
    addBreadcrumb: (breadcrumb) => breadcrumbs.push(breadcrumb),
    close: () => undefined,
  });
  setAlert((...texts) => alerts.push(texts));
  // Reporting has to be open here: a closed one makes `handleError` return at once, and one that
  // was never opened holds its reports back. This also reopens it after a test that closed it.
  sentryHelper.initSentry('https://key@reports.example/1', 'stage');
  // The ignore lists outlast a test, and a leftover entry such as "Network" would turn later
  // reports into breadcrumbs.
  sentryHelper.setIgnoredEventMessages([]);
  sentryHelper.setIgnoredTopis([]);
});

const generic = 'Es ist leider ein generischer Fehler aufgetreten.';

test('wrapping keeps what the layers below knew', () => {
  const inner = new CustomError('no answer', {
    topic: 'api',
    level: 'warning',
    tags: { data: 'jsonp' },
    extra: { first: 1 },
    userMessage: { message: 'Bitte später' },
  });
  // The empty message falls back to that of the cause, "no answer". Level and user message aren't
  // given here, so they come from the inner error, while the tags of both are merged.
  const outer = new CustomError(inner, {
    topic: 'player',
    message: '',
    extra: { second: 2 },
    tags: { step: 'load' },
  });
  expect(outer).toMatchObject({
    message: 'no answer',
    topic: 'player',
    level: 'warning',
    tags: { data: 'jsonp', step: 'load' },
    userMessage: { title: 'Fehler', message: 'Bitte später' },
    skip: { alert: true, capture: false },
  });
  // `extra` belongs to one layer and is replaced; the stack keeps both, innermost first. Wrapping
  // once more with an equal `extra` adds no third entry, because entries are compared by their
  // JSON text.
  expect(outer.extra).toEqual({ second: 2 });
  expect(outer.extraStack).toEqual([{ first: 1 }, { second: 2 }]);
  expect(new CustomError(outer, { extra: { second: 2 } }).extraStack).toHaveLength(2);
});

// `skip` is phrased negatively: `alert: false` requests an alert and `capture: true` prevents the
// report. The number 7 is neither text nor error, so its options are dropped: it is reported, but
// the requested alert doesn't show.
test.each<[string, unknown, ErrorOptions | undefined, number, string[][]]>([
  ['a text', 'lost', undefined, 1, []],
  [
    'an alert with a title only',
    'x',
    { skip: { alert: false }, userMessage: { title: 'Oh' } },
    1,
    [['Oh', generic]],
  ],
  [
    'an alert asked for in the extra',
    'x',
    { extra: { skip: { alert: false } } },
    1,
    [['Fehler', generic]],
  ],
  [
    'an alert without a report',
    'x',
    { skip: { alert: false, capture: true } },
    0,
    [['Fehler', generic]],
  ],
  ['a number', 7, { skip: { alert: false } }, 1, []],
])('%s: reports and alerts', (_name, error, options, count, shown) => {
  handleError(error, options);
  expect(reports).toHaveLength(count);
  expect(alerts).toEqual(shown);
});

test('each report carries only what is its own', () => {
  handleError('first', { tags: { foreign: 'yes' }, level: 'fatal', topic: 'a' });
  handleError('second');
  expect(reports[1]).toMatchObject({ message: 'second', level: 'info', tags: {} });
  // `toMatchObject` tolerates additional properties, so this exact comparison is what would reveal
  // a leftover "foreign" tag.
  expect(reports[1]?.tags).toEqual({});
  expect(reports[1]?.contexts.Info).toMatchObject({ topic: 'No topic data', extra: {} });
});

test('a report survives cyclic and hostile data', () => {
  // The cycle and the bigint each make `JSON.stringify` throw, and the `dead` getter throws when
  // it is read.
  const extra: Record<string, unknown> = { name: 'loop', big: 10n, when: new Date(NaN) };
  extra.self = extra;
  Object.defineProperty(extra, 'dead', {
    enumerable: true,
    get: () => {
      throw new Error('gone');
    },
  });
  handleError(new CustomError('cyclic', { extra }), { extra });
  // The round trip proves that the context can be written as JSON, as the client's scope requires.
  expect(JSON.parse(JSON.stringify(reports[0]?.contexts.Info))).toMatchObject({
    extra: { name: 'loop', self: '[Circular]', dead: '[Unreadable]' },
  });
  expect(stringify(extra)).toBe('No value');
});

test('an ignored error leaves a breadcrumb, a closed reporting nothing', () => {
  sentryHelper.setIgnoredEventMessages(['Network']);
  sentryHelper.setIgnoredTopis(['player:']);
  handleError('Network request failed', { skip: { alert: false } });
  handleError('other', { topic: 'player:load' });
  expect(breadcrumbs.map(({ message }) => message)).toEqual(['Network request failed', 'other']);
  sentryHelper.close();
  // This message is still on the ignore list, but the closed state is checked first, so the
  // breadcrumbs stay at two.
  handleError('Network request failed');
  handleError('heard by nobody', { skip: { alert: false } });
  expect([reports.length, breadcrumbs.length, alerts.length]).toEqual([0, 2, 0]);
});

test('a failing client or alert does not turn one failure into two', () => {
  const fail = () => {
    throw new Error('down');
  };
  // Replaces the client after the setup has opened reporting, so the report is sent at once and
  // does run into the failure.
  setCrashReportClient({
    init: fail,
    setTag: fail,
    captureException: fail,
    addBreadcrumb: fail,
    close: fail,
  });
  setAlert(fail);
  expect(() => handleError('x', { skip: { alert: false } })).not.toThrow();
  expect(() => bubbleError('x')).toThrow(new CustomError('x'));
});

test("the request layer's words win over those of its callers", () => {
  // `handleData` returns the fallback object itself unless `extra.bubbled` is exactly true, hence
  // the check by identity at the end.
  const own = { topic: 'own' };
  const bubbled = new CustomError('x', { topic: 'api', extra: { bubbled: true } });
  expect(handleData(bubbled, own)).toMatchObject({ topic: 'api', extra: { bubbled: true } });
  expect(handleData(new CustomError('x', { extra: { bubbled: false } }), own)).toBe(own);
});

test('voidify runs later, with the arguments, and reports what is thrown', async () => {
  const run = jest.fn(() => {
    throw new Error('late');
  });
  // `run` is declared without parameters, so the cast is needed to pass two arguments.
  voidify(run, { topic: 'later' })(...([1, 'b'] as unknown as []));
  expect(run).not.toHaveBeenCalled();
  // A timer fires after the pending promise callbacks, so by then `run` has thrown and the error
  // has been handled.
  await new Promise((resolve) => setTimeout(resolve));
  expect(run).toHaveBeenCalledWith(1, 'b');
  expect(reports[0]).toMatchObject({ message: 'late', contexts: { Info: { topic: 'later' } } });
});

test.each([
  ['opens', 1],
  ['is refused', 0],
])('what fails before reporting %s is sent %i times', (_name, count) => {
  // The setup has already opened the shared toolkit, where nothing would be held back any more. A
  // fresh copy starts without an address.
  jest.isolateModules(() => {
    const fresh = jest.requireActual<typeof Toolkit>('.');
    const sent: string[] = [];
    fresh.setCrashReportClient({
      init: () => sent.push('init'),
      setTag: () => undefined,
      captureException: ({ message }) => sent.push(message),
      addBreadcrumb: () => undefined,
      close: () => sent.push('close'),
    });
    fresh.handleError('early');
    if (count === 0) fresh.sentryHelper.close();
    fresh.sentryHelper.initSentry('https://key@reports.example/1', 'live');
    // Opening sends the held error after `init`. If `close` comes first, the held error is
    // dropped, and a later opening doesn't bring it back.
    expect(sent).toEqual(count === 0 ? ['close', 'init'] : ['init', 'early']);
  });
});

test('consent withdrawn ends the client’s own reports; given again, the same address opens anew', () => {
  jest.isolateModules(() => {
    const fresh = jest.requireActual<typeof Toolkit>('.');
    const calls: string[] = [];
    // `void` discards the number that `push` returns.
    const note = (name: string) => () => void calls.push(name);
    fresh.setCrashReportClient({
      init: note('init'),
      close: note('close'),
      captureException: note('report'),
      setTag: () => undefined,
      addBreadcrumb: () => undefined,
    });
    const open = () => fresh.sentryHelper.initSentry('https://key@reports.example/1', 'live');
    open();
    open();
    fresh.sentryHelper.close();
    fresh.handleError('unsent');
    open();
    fresh.handleError('sent');
    // The second `open` adds no `init`, since the address is unchanged; after `close`, the same
    // address does start the client again.
    expect(calls).toEqual(['init', 'close', 'init', 'report']);
  });
});
