import { GoogleCastMediaState$ } from '@/player/subjects';
import { cast as device } from '@/player/testing/fakeCast';
import { handleAppStateChange } from './appState';

jest.mock('@/platform/cast', () => jest.requireActual('@/player/testing/fakeCast'));

test('the position of a cast pauses while the app is inactive, and is followed again afterwards', async () => {
  const hear = (seconds: number): number | undefined => {
    device.media.emit('progress', [seconds, 100]);
    return GoogleCastMediaState$.value.streamPosition;
  };
  device.connect();
  await handleAppStateChange('active');
  expect(hear(10)).toBe(10);
  await handleAppStateChange('inactive');
  expect(hear(20)).toBe(10);
  await handleAppStateChange('active');
  expect(hear(30)).toBe(30);
});
