import { CDSContainsMediaTypeEnum } from '@/api/model';
import { type StorySlide } from '@/api/storySlides';
import { parseRichText } from '@/components/richText/parse';

/** A slide's screen-reader label. */
export const getSlideLabel = (slide: StorySlide, index: number, count: number): string => {
  const { media, a11yBodyContent, cta } = slide;
  const { altText = '', mediaType } = media;
  const content = parseRichText(a11yBodyContent).map(({ text }) => text);
  const link = cta ? `Weiterführender Link: ${cta.paragraphAttributes?.linkText ?? ''}` : '';
  const isPicture = !mediaType || mediaType === CDSContainsMediaTypeEnum.Image;
  return [
    `Element ${index + 1} von ${count}`,
    `Bild: ${altText}`,
    `Inhalt: ${content.join('')}`,
    link,
    isPicture ? '' : `Enthält ${mediaType}`,
    'Doppelklick um fortzufahren',
  ].join('. ');
};
