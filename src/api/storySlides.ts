import { decodeCharacters } from '@radio/toolkit';
import {
  type CDSDocument,
  type CDSParagraph,
  CDSParagraphTypesEnum,
  type ContainedMedia,
} from './model';
import { toItems, toText } from './paragraphs';

/** A document that a slide's text links to. */
interface StoryLink {
  uuid: string;
  label: string;
}

/** One picture of a story with its texts and links. */
export interface StorySlide {
  id: string;
  media: ContainedMedia & { id: string };
  /** Missing where the story has more pictures than texts. */
  htmlBody?: string;
  /** The text for a screen reader. */
  a11yBodyContent: string;
  inlineLinksUuids?: StoryLink[];
  /** The link at the end of the slide. */
  cta?: CDSParagraph;
  shareLink?: string;
  storyTitle?: string;
}

const { Copytext, Headline, Link, Media, UnorderedList } = CDSParagraphTypesEnum;

const getValue = ({ paragraphValue }: CDSParagraph): string => toText(paragraphValue);

/**
 * A slide usually begins with its picture and ends with a link. If its texts come first, the
 * picture stands between the texts and the link.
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

/** Separates consecutive paragraphs, which would otherwise read "…am Ufer.Dann kam…". */
const joinTexts = (texts: readonly CDSParagraph[]): string =>
  texts
    .map((text, index) => {
      const isNext = [text, texts[index - 1]].every((one) => one?.paragraphType === Copytext);
      return `${isNext ? '<br>' : ''}${getHtml(text)}`;
    })
    .join('');

/** A ">" within a quoted attribute doesn't end the tag. */
const withoutTags = (html: string): string => html.replace(/<(?:[^"'>]|"[^"]*"|'[^']*')+>/g, '');

/** Words on two lines must not be read as one. */
const toSpoken = (html: string): string =>
  decodeCharacters(withoutTags(html.replace(/(\S)(<(?:br|p|li)\b)/gi, '$1 $2')));

const getLinks = (texts: readonly CDSParagraph[]): StoryLink[] | undefined => {
  const html = texts.map(({ paragraphValueLinks }) => toText(paragraphValueLinks)).join(' ');
  const anchors = html.match(/<a\s[^>]*>.*?<\/a>/g);
  return anchors
    ?.map((anchor) => ({
      uuid: /\srel="([^"]*)"/.exec(anchor)?.[1] ?? '',
      label: toSpoken(anchor),
    }))
    .filter(({ uuid, label }) => uuid && label);
};

/**
 * Tells screen reader users after each link which action opens it. Each link is looked for after
 * the one before it, because several may have the same words.
 */
const announceLinks = (text: string, links: readonly StoryLink[] = []): string => {
  let spoken = '';
  let rest = text;
  links.forEach(({ label }, index) => {
    const start = rest.indexOf(label);
    if (start < 0) return;
    const end = start + label.length;
    spoken += `${rest.slice(0, end)} - ${index + 1}. weiterführender Link in den Aktionen`;
    rest = rest.slice(end);
  });
  return spoken + rest;
};

type Story = Pick<CDSDocument, 'galleryBody' | 'containsMedia' | 'schlagzeile' | 'shareLink'>;

/** Creates one slide for each picture of a story. */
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
        a11yBodyContent: announceLinks(toSpoken(texts.map(getValue).join(' ')), inlineLinksUuids),
        inlineLinksUuids,
        cta: group?.find(({ paragraphType }) => paragraphType === Link),
        shareLink,
        storyTitle: schlagzeile,
      };
    });
};
