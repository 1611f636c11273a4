import { joinPages } from '@/api/joinPages';
import {
  type CDSDocument,
  CDSMediaTypeEnum,
  CDSTeaserTypeEnum,
  type CuratedDocumentsPage,
  type OverviewSection,
} from '@/api/model';
import { isFootball } from '@/api/sections';
import { audioIsValid } from '@/player/track';
import { isStreamTeaser } from '@/teasers/dispatch';
import { isTeaserSupported } from '@/teasers/supported';

const knownMediaTypes: readonly unknown[] = Object.values(CDSMediaTypeEnum);

export const getAllTeasersFromQuery = (pages: readonly CuratedDocumentsPage[]): CDSDocument[] =>
  joinPages({ pages }).filter(({ mediaType }) => knownMediaTypes.includes(mediaType));

export const filterInvalidAudios = (documents: readonly CDSDocument[]): CDSDocument[] =>
  documents.filter(
    (document) => document.mediaType !== CDSMediaTypeEnum.Audio || audioIsValid(document),
  );

/** The documents that a row may show. */
export const getRowTeasers = (
  row: OverviewSection,
  pages: readonly CuratedDocumentsPage[],
): CDSDocument[] => {
  const isBanner = row.teaserSpecs?.teaserType === CDSTeaserTypeEnum.BannerTeaserListe;
  const hasLeagues = isFootball(row.documents[0]);
  return filterInvalidAudios(getAllTeasersFromQuery(pages)).filter(
    (document) =>
      (!isBanner || isStreamTeaser(document)) &&
      // Football has no card: among others it would leave a gap.
      (hasLeagues || !isFootball(document)) &&
      isTeaserSupported(document, row),
  );
};

export type RowTemplateKey =
  | 'base'
  | 'gridOfTwo'
  | 'streamBanner'
  | 'teaserQuick'
  | 'teaser'
  | 'singleStageTeaser'
  | 'singleFullWidthTeaser';

const templateBySpec: Partial<Record<CDSTeaserTypeEnum, RowTemplateKey>> = {
  [CDSTeaserTypeEnum.TeaserLeiste]: 'teaserQuick',
  [CDSTeaserTypeEnum.LinkListe]: 'gridOfTwo',
  [CDSTeaserTypeEnum.TeaserListe]: 'teaser',
  [CDSTeaserTypeEnum.AufmacherTeaserListe]: 'teaser',
  [CDSTeaserTypeEnum.IncludeListe]: 'singleStageTeaser',
};

type TemplateChoice = {
  row: OverviewSection;
  itemLength: number;
  isNextGeneration: boolean;
};

export const getRowTemplateKey = (choice: TemplateChoice): RowTemplateKey => {
  const { row, itemLength, isNextGeneration } = choice;
  const [first] = row.documents;
  const spec = row.teaserSpecs?.teaserType;
  // Football and streams look the same in both generations.
  if (isFootball(first)) return 'singleFullWidthTeaser';
  if (spec === CDSTeaserTypeEnum.BannerTeaserListe) return 'streamBanner';
  if (!isNextGeneration) return 'base';
  if (itemLength === 1 && spec === CDSTeaserTypeEnum.AufmacherTeaserListe) {
    return 'singleStageTeaser';
  }
  return (spec ? templateBySpec[spec] : undefined) ?? 'base';
};

/** Short cuts right below the streams belong to them. */
export const isJoinedRow = (templateKey: RowTemplateKey, indexv: number): boolean =>
  templateKey === 'teaserQuick' && indexv === 1;

/** The cards of these rows stand in the middle if all of them fit. */
export const isCenteredRow = (templateKey: RowTemplateKey, isTablet: boolean): boolean =>
  templateKey === 'singleStageTeaser' || (templateKey === 'teaserQuick' && isTablet);

const hiddenBlocks = ['Verkehr', 'Wetter'];

/** Weather and traffic have their own buttons in the header. */
const isHiddenBlock = ({ teaserSpecs }: OverviewSection): boolean =>
  teaserSpecs?.teaserType === CDSTeaserTypeEnum.BlockTeaser &&
  hiddenBlocks.includes(teaserSpecs.title ?? '');

/**
 * Whether a row can show anything. The documents that come with the page decide: if none of them
 * can be drawn, the row loads no more.
 */
export const isRowShown = (row: OverviewSection): boolean =>
  !isHiddenBlock(row) && row.documents.some((document) => isTeaserSupported(document, row));
