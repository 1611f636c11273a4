/**
 * Runs in the browser's page as a separate script, and plays the station's animation while the
 * app's code loads.
 */
import { currentTheme } from '@/config/buildConstants';
import { getOpeningKey } from '@/config/stationMarks';
import { startOpening } from '@/platform/animation/startOpening';
import { type AnimationFile } from '@/platform/animation/types';

const open = async (): Promise<void> => {
  if (matchMedia('(prefers-reduced-motion: reduce)').matches) return;
  const answer = await fetch(`/animations/${getOpeningKey(currentTheme)}.json`);
  const file = (await answer.json()) as AnimationFile;
  // If the app is already drawn, the animation would only delay the listener.
  if (!document.getElementById('root')?.hasChildNodes()) startOpening(file);
};

// If the animation fails, the still logo remains.
open().catch(() => undefined);
