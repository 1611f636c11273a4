import { type AnimationFile } from '@/platform/animation';

/** In the browser, the page fetches the animation before the app's code loads. */
export const getAnimationFile = (_name: string): AnimationFile | undefined => undefined;
