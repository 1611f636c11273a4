/**
 * Runs in the browser's page before the app's own code has come, as a script of its own: the
 * station's animation plays while everything else loads.
 */
import { currentTheme } from '@/config/buildConstants';
import { getOpeningKey } from '@/config/stationMarks';
import { startOpening } from '@/platform/animation/startOpening';
import { type AnimationFile } from '@/platform/animation/types';

const open = async (): Promise<void> => {
  if (matchMedia('(prefers-reduced-motion: reduce)').matches) return;
  const answer = await fetch(`/animations/${getOpeningKey(currentTheme)}.json`);
  const file = (await answer.json()) as AnimationFile;
  // The app is there already: its page is what the listener waits for.
  if (!document.getElementById('root')?.hasChildNodes()) startOpening(file);
};

// Without the animation the still mark stands.
open().catch(() => undefined);
