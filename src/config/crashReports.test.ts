/*
 * Checks when crash reports start, stop and are held back, by recording the client's calls as
 * texts in one list, so that their order counts too. The store and the choice remembered in
 * crashReports outlive a test, so configure sets up both the section and the listener's choice
 * before the start functions run.
 */
import { handleError, sentryHelper, setCrashReportClient } from '@radio/toolkit';
import { FetchError } from 'expo/src/winter/fetch/FetchErrors';
import { updateEbboConfig } from './ebboConfigSlice';
import { deviceFacts } from '@/platform/deviceFacts';
import { updateSettingsState } from '@/store/slices/appSettingsSlice';
import { store } from '@/store/store';
import { initSentryWithEbboKonfig, initSentryWithLocalConfig } from './crashReports';
import { profiles } from './profiles/all';

const dsn = 'https://key@reports.example/7';
const version = deviceFacts.appVersion;

let calls: string[] = [];

beforeEach(() => {
  setCrashReportClient({
    init: ({ dsn: address, tracesSampleRate }) => calls.push(`${address} ${tracesSampleRate}`),
    close: () => calls.push('close'),
    captureException: ({ message }) => calls.push(message),
    setTag: () => undefined,
    addBreadcrumb: () => undefined,
  });
});

const choose = (isAllowed: boolean): void =>
  void store.dispatch(updateSettingsState({ property: 'SENTRY', value: isAllowed }));

/**
 * Changing the setting can already open or close reporting, if an earlier test has made
 * crashReports remember a choice. So reporting is closed afterwards, and the list is emptied last;
 * otherwise those calls would count as results of the test.
 */
const configure = (section: object, isAllowed: boolean): void => {
  store.dispatch(updateEbboConfig({ sentryConfiguration: section } as never));
  choose(isAllowed);
  sentryHelper.close();
  calls = [];
};

// No section sets tracesSampleRate, so the wanted version starts with the live default of 0.01.
test.each([
  [
    'this version is wanted',
    { active: true, enabledAppReleases: [version] },
    true,
    [`${dsn} 0.01`],
  ],
  ['another version is wanted', { active: true, enabledAppReleases: ['0'] }, true, ['close']],
  ['the station wants none', { active: false, enabledAppReleases: [version] }, true, ['close']],
  ['the listener refuses', { active: true, enabledAppReleases: [version] }, false, ['close']],
])('a released build, when %s', (_case, section, isAllowed, expected) => {
  configure({ ...section, dsn }, isAllowed);
  initSentryWithLocalConfig();
  initSentryWithEbboKonfig();
  expect(calls).toEqual(expected);
});

test('reports end and begin with the setting, even in a build without its own address', () => {
  configure({ active: true, enabledAppReleases: [version], dsn }, true);
  initSentryWithEbboKonfig();
  // Drops the entry from the start at 0.01. The subscriber uses a fixed rate of 0.1 instead.
  calls = [];
  choose(false);
  choose(true);
  expect(calls).toEqual(['close', `${dsn} 0.1`]);
});

test('who allows reports later sends none that the station ignores, either', () => {
  const section = { active: true, enabledAppReleases: [version], dsn };
  configure({ ...section, ignoredEventMessages: ['Too busy'] }, false);
  initSentryWithEbboKonfig();
  // The start ended in close() without setting the ignored messages, so this change has to set
  // them through openReporting.
  choose(true);
  calls = [];
  handleError(new Error('Too busy'));
  handleError(new Error('Something else'));
  expect(calls).toEqual(['Something else']);
});

test('a phone without a connection sends no report of each failed request', () => {
  const { message } = new FetchError('Unable to resolve host');
  const { ignoredEventMessages } = profiles.orbela.sentryConfiguration;
  // Entries match as parts of the message; exactly one must fit.
  expect(ignoredEventMessages.filter((entry) => message.includes(entry))).toHaveLength(1);
});
