/*
 * Turns one story table into an image gallery document for a station. Each slide yields a run of
 * paragraphs and one media entry. The media paragraph carries just an id, and the entry itself
 * sits in containsMedia under that same id. Ids are derived from station, headline and slide
 * position, so rebuilding a story gives the same ones.
 */
import type { CDSDocument, CDSParagraph, ContainedMedia } from '../../../src/api/model';
import { idOf } from '../ids';
import { DAY, pictureOf, type Setting, shareLinkOf } from './setting';
import type { SlideTable, StoryTable } from './storyTexts';

interface Related {
  /** Every second slide links to this episode. */
  episode?: CDSDocument;
  /** The target of the last slide's link. */
  next?: CDSDocument;
}

const buildMedia = (setting: Setting, topic: string, slide: SlideTable): ContainedMedia => {
  const { url, sophoraLastModified } = pictureOf(setting, topic, slide.title);
  const { title: altText, sound: mediaDuration } = slide;
  // A sound makes the slide audio and moves its picture to playerImageUrl; without one the picture
  // is the medium itself.
  return mediaDuration
    ? { mediaType: 'audio', playerImageUrl: url, altText, mediaDuration, sophoraLastModified }
    : { mediaType: 'image', url, altText, sophoraLastModified };
};

const buildText = (text: string, linked?: CDSDocument): CDSParagraph =>
  linked
    ? {
        paragraphType: 'copytext',
        paragraphValue: `${text} Zum Hören: ${linked.title}`,
        paragraphValueLinks: `${text} Zum Hören: <a rel="${linked.uuid}" href="#">${linked.title}</a>`,
      }
    : { paragraphType: 'copytext', paragraphValue: text };

/**
 * No items means no paragraph, rather than an empty list.
 */
const buildList = ({ items }: SlideTable): CDSParagraph[] =>
  items.length > 0 ? [{ paragraphType: 'unorderedList', paragraphValue: [...items] }] : [];

const buildLink = ({ uuid, mediaType }: CDSDocument): CDSParagraph => ({
  paragraphType: 'link',
  paragraphValue: uuid,
  paragraphAttributes: { linkText: mediaType === 'link' ? 'Mehr im Netz' : 'Jetzt anhören' },
});

export const buildStory = (
  setting: Setting,
  { headline, topic, slides }: StoryTable,
  { episode, next }: Related,
): CDSDocument => {
  // The slide ids build on this one, so rewording a headline changes them all.
  const uuid = idOf(setting.station, 'story', headline);
  const containsMedia: Record<string, ContainedMedia> = {};
  // Also fills containsMedia along the way, so it has to run before the document is returned.
  const galleryBody = slides.flatMap((slide, position): CDSParagraph[] => {
    const id = idOf(uuid, position);
    containsMedia[id] = buildMedia(setting, topic, slide);
    const isLast = position === slides.length - 1;
    // Positions count from 0: with five slides the episode is linked at positions 1 and 3, and
    // next follows position 4.
    return [
      { paragraphType: 'media', paragraphValue: id },
      { paragraphType: 'headline', paragraphValue: slide.title },
      buildText(slide.text, position % 2 === 1 ? episode : undefined),
      ...buildList(slide),
      ...(isLast && next ? [buildLink(next)] : []),
    ];
  });
  return {
    uuid,
    mediaType: 'imageGallery',
    title: headline,
    schlagzeile: headline,
    teaserText: [slides[0]?.text ?? ''],
    shareLink: shareLinkOf(setting, 'story', headline),
    teaserImage: pictureOf(setting, topic, headline),
    lastModified: setting.now - 3 * DAY,
    galleryBody,
    containsMedia,
  };
};
