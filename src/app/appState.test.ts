import { QueryObserver } from '@tanstack/react-query';
import { queryClient } from '@/api/queryClient';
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

test('a return refreshes what is out of date, also after the clock was set back', async () => {
  const now = Date.now();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now);
  const load = jest.fn().mockResolvedValue('rows');
  const page = new QueryObserver(queryClient, { queryKey: ['page'], queryFn: load });
  queryClient.mount();
  const close = page.subscribe(() => undefined);
  for (const [minutes, count] of [
    [0, 1],
    [-60, 2],
    [-60, 2],
    [-58, 3],
  ] as const) {
    clock.mockReturnValue(now + minutes * 60_000);
    await handleAppStateChange('background');
    await handleAppStateChange('active');
    expect(load).toHaveBeenCalledTimes(count);
  }
  close();
  queryClient.unmount();
  clock.mockRestore();
});
