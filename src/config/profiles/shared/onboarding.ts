/*
 * Builds the onboarding slides of a station from two texts of its own and two shared ones. The
 * caller passes a function that turns a picture key into a picture, so the slides here stay free
 * of station assets. Slides and pictures are matched by position, so both lists have to be
 * reordered together.
 */
import { type OnboardingSlideConfig } from '@/config/types';

/**
 * The part of a slide that is pure text. The picture and the visible flag are added when the
 * slides are put together.
 */
export type OnboardingSlide = Pick<OnboardingSlideConfig, 'headline' | 'text' | 'a11yText'>;

/**
 * The text shows an icon through the [[star]] placeholder, so a11yText names the button in words
 * instead. Both wordings have to be changed together.
 */
const bookmarks: OnboardingSlide = {
  headline: 'Gemerkt, nicht vergessen',
  text: 'Ein Tipp auf [[star]] legt ein Audio in die Merkliste. Dort wartet es, bis Zeit dafür ist.',
  a11yText:
    'Der Button „Merken“ legt ein Audio in die Merkliste. Dort wartet es, bis Zeit dafür ist.',
};

/**
 * As with the bookmark slide, a11yText describes the way to the options in words where the visible
 * text has the [[threedots]] placeholder.
 */
const offline: OnboardingSlide = {
  headline: 'Hören ohne Netz',
  text: 'Unter [[threedots]] lassen sich Audios offline bereitstellen: für die Bahn, den Garten oder den Berg.',
  a11yText:
    'In den Optionen eines Audios lässt es sich offline bereitstellen: für die Bahn, den Garten oder den Berg.',
};

/**
 * Index 0 belongs to the welcome slide and index 3 to the studio slide. A fifth slide without a
 * picture here would get the key 'station'.
 */
const PICTURES = ['radio-willkommen', 'music-merkliste', 'travel-unterwegs', 'portrait-studio'];

/** Four slides: the station's welcome, two shared ones, and the station's own studio slide. */
export const createOnboarding = (
  pictureOf: (key: string) => string,
  welcome: OnboardingSlide,
  studio: OnboardingSlide,
): Record<string, OnboardingSlideConfig[]> => ({
  start: [welcome, bookmarks, offline, studio].map((slide, index) => ({
    img: pictureOf(PICTURES[index] ?? 'station'),
    ...slide,
    visible: true,
  })),
});
