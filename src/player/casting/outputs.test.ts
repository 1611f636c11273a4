/*
 * Checks that opening the cast dialog and the AirPlay picker sends a platform failure to the crash
 * reporter, although both openers return nothing.
 */
import { sentryHelper, setCrashReportClient } from '@radio/toolkit';
import { airplay } from '@/platform/airplay';
import { cast } from '@/platform/cast';
import { openAirPlayPicker, openCastDialog } from './outputs';

test('a system dialog that can’t open is reported', async () => {
  const captureException = jest.fn();
  const ignore = jest.fn();
  setCrashReportClient({
    init: ignore,
    setTag: ignore,
    captureException,
    addBreadcrumb: ignore,
    close: ignore,
  });
  sentryHelper.initSentry('https://key@crash.test/1', 'live', 1);
  jest.spyOn(cast, 'showCastDialog').mockRejectedValue(new Error('No window'));
  jest.spyOn(airplay, 'showPicker').mockRejectedValue(new Error('No window'));
  openCastDialog();
  openAirPlayPicker();
  // The openers return no promise to await, so one tick gives their catch handlers time to run.
  await new Promise(process.nextTick);
  expect(captureException).toHaveBeenCalledTimes(2);
});
