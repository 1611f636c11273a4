/*
 * Finds the animation that belongs to a name on phones, where the files are part of the app.
 */
import { type AnimationFile } from '@/platform/animation';

/** Functions, so that a file is only read when it is needed. */
const files: Partial<Record<string, () => unknown>> = {
  // Each path is written out, because the bundler must find it without running the code.
  vivanto: () => require('@/assets/animations/vivanto.json'),
  'vivanto-earlier': () => require('@/assets/animations/vivanto-earlier.json'),
  qrx2: () => require('@/assets/animations/qrx2.json'),
  'qrx2-christmas': () => require('@/assets/animations/qrx2-christmas.json'),
  qrx3: () => require('@/assets/animations/qrx3.json'),
  qrx4: () => require('@/assets/animations/qrx4.json'),
  qrx5: () => require('@/assets/animations/qrx5.json'),
};

/**
 * A name without an entry gives undefined and doesn't throw.
 */
export const getAnimationFile = (name: string): AnimationFile | undefined =>
  files[name]?.() as AnimationFile | undefined;
