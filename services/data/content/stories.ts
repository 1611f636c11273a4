import type { CDSDocument, CDSParagraph, ContainedMedia } from '../../../src/api/model';
import { pictureUrl } from '../../pictures/url';
import { idOf } from '../ids';
import { DAY, type Setting, slugOf } from './setting';
import type { StoryTable } from './extras';

/** Every second slide names a document in its text; the last one leads on to it. */
export const buildStory = (
  setting: Setting,
  { headline, topic, slides }: StoryTable,
  related: CDSDocument | undefined,
): CDSDocument => {
  const { station, baseUrl, now } = setting;
  const uuid = idOf(station, 'story', headline);
  const containsMedia: Record<string, ContainedMedia> = {};
  const galleryBody = slides.flatMap(([title, text], position): CDSParagraph[] => {
    const id = idOf(uuid, position);
    containsMedia[id] = {
      mediaType: 'image',
      url: pictureUrl(baseUrl, `${station}.${topic}-${slugOf(title)}`),
      altText: title,
      sophoraLastModified: 1_760_000_000_000,
    };
    const link = related?.uuid ? `<a rel="${related.uuid}" href="#">${related.title}</a>` : '';
    const paragraphs: CDSParagraph[] = [
      { paragraphType: 'media', paragraphValue: id },
      { paragraphType: 'headline', paragraphValue: title },
      position % 2 === 1 && link
        ? {
            paragraphType: 'copytext',
            paragraphValue: `${text} Zum Hören: ${related?.title}`,
            paragraphValueLinks: `${text} Zum Hören: ${link}`,
          }
        : { paragraphType: 'copytext', paragraphValue: text },
    ];
    return position === slides.length - 1 && related?.uuid
      ? [
          ...paragraphs,
          {
            paragraphType: 'link',
            paragraphValue: related.uuid,
            paragraphAttributes: { linkText: 'Jetzt anhören' },
          },
        ]
      : paragraphs;
  });
  return {
    uuid,
    mediaType: 'imageGallery',
    title: headline,
    schlagzeile: headline,
    teaserText: [slides[0]?.[1] ?? ''],
    shareLink: `https://www.funkhaus.example/${station}/story/${slugOf(headline)}-story-100.html`,
    teaserImage: {
      url: pictureUrl(baseUrl, `${station}.${topic}-${slugOf(headline)}`),
      sophoraLastModified: 1_760_000_000_000,
    },
    lastModified: now - 3 * DAY,
    galleryBody,
    containsMedia,
  };
};
