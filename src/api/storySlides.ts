import {
  type CDSDocument,
  type CDSParagraph,
  CDSParagraphTypesEnum,
  type ContainedMedia,
} from './model';
import { toItems, toText } from './paragraphs';

/** A document that a slide's text names. */
interface StoryLink {
  uuid: string;
  label: string;
}

/** One picture of a story with all that is told about it. */
export interface StorySlide {
  id: string;
  media: ContainedMedia & { id: string };
  /** Missing where the story has more pictures than texts. */
  htmlBody?: string;
  /** The same for a screen reader. */
  a11yBodyContent: string;
  inlineLinksUuids?: StoryLink[];
  /** Where the slide leads on to. */
  cta?: CDSParagraph;
  shareLink?: string;
  storyTitle?: string;
}

const { Copytext, Headline, Link, Media, UnorderedList } = CDSParagraphTypesEnum;

const getValue = ({ paragraphValue }: CDSParagraph): string => toText(paragraphValue);

/**
 * A picture begins what belongs to it, and a link ends it. Only where the texts come first, a
 * picture stands between them and their link.
 */
const beginsGroup = (paragraphs: readonly CDSParagraph[], index: number): boolean => {
  const [before, type, after] = [index - 1, index, index + 1].map(
    (place) => paragraphs[place]?.paragraphType,
  );
  if (index === 0 || type === undefined) return true;
  if (before === Link) return type !== Link;
  return type === Media && after !== Link;
};

/** The paragraphs of each slide, without the pictures. */
export const createStoriesGalleryBody = (paragraphs: readonly CDSParagraph[]): CDSParagraph[][] => {
  const groups: CDSParagraph[][] = [];
  paragraphs.forEach((paragraph, index) => {
    if (beginsGroup(paragraphs, index)) groups.push([]);
    if (paragraph.paragraphType !== Media) groups.at(-1)?.push(paragraph);
  });
  return groups;
};

const getHtml = (paragraph: CDSParagraph): string => {
  switch (paragraph.paragraphType) {
    case Headline:
      return `<h1>${getValue(paragraph)}\n</h1>`;
    case UnorderedList:
      return `<ul>${toItems(paragraph.paragraphValue)
        .map((item) => `<li>${item}</li>`)
        .join('')}</ul>`;
    case Copytext:
      return toText(paragraph.paragraphValueLinks ?? paragraph.paragraphValue).trim();
    default:
      return '';
  }
};

/** Paragraphs that follow each other would run together: "…am Ufer.Dann kam…" */
const joinTexts = (texts: readonly CDSParagraph[]): string =>
  texts
    .map((text, index) => {
      const isNext = [text, texts[index - 1]].every((one) => one?.paragraphType === Copytext);
      return `${isNext ? '<br>' : ''}${getHtml(text)}`;
    })
    .join('');

/** A ">" within a quoted attribute doesn't end the tag. */
const withoutTags = (html: string): string => html.replace(/<(?:[^"'>]|"[^"]*"|'[^']*')+>/g, '');

const getLinks = (texts: readonly CDSParagraph[]): StoryLink[] | undefined => {
  const html = texts.map(({ paragraphValueLinks }) => toText(paragraphValueLinks)).join(' ');
  const anchors = html.match(/<a\s[^>]*>.*?<\/a>/g);
  return anchors
    ?.map((anchor) => ({
      uuid: /\srel="([^"]*)"/.exec(anchor)?.[1] ?? '',
      label: withoutTags(anchor),
    }))
    .filter(({ uuid, label }) => uuid && label);
};

/** Says at each link that there is an action for it. */
const announceLinks = (text: string, links: readonly StoryLink[] = []): string =>
  links.reduce(
    (spoken, { label }, index) =>
      // A function: "$&" in a label is no pattern.
      spoken.replace(label, () => `${label} - ${index + 1}. weiterführender Link in den Aktionen`),
    text,
  );

type Story = Pick<CDSDocument, 'galleryBody' | 'containsMedia' | 'schlagzeile' | 'shareLink'>;

/** What the viewer shows of a story: a slide for each of its pictures. */
export const createStoriesNavigationParams = (story: Story): StorySlide[] => {
  const { galleryBody = [], containsMedia = {}, schlagzeile, shareLink } = story;
  const groups = createStoriesGalleryBody(galleryBody);
  return galleryBody
    .filter(({ paragraphType }) => paragraphType === Media)
    .map((paragraph, index): StorySlide => {
      const id = getValue(paragraph);
      const group = groups[index];
      const texts = (group ?? []).filter(({ paragraphType }) => paragraphType !== Link);
      const inlineLinksUuids = getLinks(texts);
      const media = Object.hasOwn(containsMedia, id) ? containsMedia[id] : undefined;
      return {
        id,
        media: { ...media, id },
        htmlBody: group && joinTexts(texts),
        a11yBodyContent: announceLinks(
          withoutTags(texts.map(getValue).join(' ')),
          inlineLinksUuids,
        ),
        inlineLinksUuids,
        cta: group?.find(({ paragraphType }) => paragraphType === Link),
        shareLink,
        storyTitle: schlagzeile,
      };
    });
};
