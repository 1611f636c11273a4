/*
 * Puts together the German sentence that describes a slide to a screen reader, from its position,
 * picture, text, link and kind of medium.
 */
import { type ContainedMedia } from '@/api/model';
import { type StorySlide } from '@/api/storySlides';
import { parseRichText } from '@/components/richText/parse';

/**
 * A missing type counts as a picture, so the label never says "Enthält undefined".
 */
export const isPicture = ({ mediaType }: ContainedMedia): boolean =>
  !mediaType || mediaType === 'image';

/** What a slide shows. */
export const getSlideText = (slide: StorySlide, index: number, count: number): string => {
  // Parts without content stay in the list as empty strings and keep their separator. A picture
  // without a link therefore ends in ". . " before the final hint.
  const { media, a11yBodyContent, cta } = slide;
  const { altText = '', mediaType } = media;
  const content = parseRichText(a11yBodyContent).map(({ text }) => text);
  const link = cta ? `Weiterführender Link: ${cta.paragraphAttributes?.linkText ?? ''}` : '';
  return [
    `Element ${index + 1} von ${count}`,
    `Bild: ${altText}`,
    `Inhalt: ${content.join('')}`,
    link,
    isPicture(media) ? '' : `Enthält ${mediaType}`,
  ].join('. ');
};

/** A slide's screen-reader label. */
export const getSlideLabel = (...slide: Parameters<typeof getSlideText>): string =>
  `${getSlideText(...slide)}. Doppelklick um fortzufahren`;
