/*
 * Checks that the mini player's line gets its width from the player's progress although no seek
 * bar is rendered.
 */
import { act, render, screen, waitFor } from '@testing-library/react';
import { Frame } from '@/api/testing/Frame';
import { CurrentTrackObservable, PlayerProgress$ } from '@/player/subjects';
import { ProgressBar } from './ProgressBar';

test('the line follows the player also while a screen reader has taken away the seek bar', async () => {
  render(<ProgressBar disabled={false} />, { wrapper: Frame });
  act(() => {
    CurrentTrackObservable.next({ id: 'a', url: 'a.mp3', streamType: 'ondemand' });
    PlayerProgress$.next({ position: 30, duration: 120 });
  });
  // The first child is the filled part; 30 of 120 seconds make a quarter of its parent's width.
  const line = screen.getByTestId('mini-progress').firstElementChild as HTMLElement;
  await waitFor(() => expect(line.style.width).toBe('25%'));
});
