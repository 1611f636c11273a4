import { type AnimationFile } from '@/platform/animation';

/** The page has fetched its own before the app's code came. */
export const getAnimationFile = (_name: string): AnimationFile | undefined => undefined;
