import { type CDSDocument, CDSMediaTypeEnum } from '@/api/model';

const sizePodcastMap: Readonly<Record<string, number>> = { 1: 158, 1.5: 194, 2: 230 };

const programmeTypes: readonly unknown[] = [
  CDSMediaTypeEnum.SendungDoc,
  CDSMediaTypeEnum.LabeledFilter,
];

export const isProgramme = ({ mediaType }: CDSDocument): boolean =>
  programmeTypes.includes(mediaType);

/** Programmes use the smallest shape by default, unlike other cards. */
export const getProgrammeShape = (item: CDSDocument, forcedShape?: string): string =>
  forcedShape || item.teaserFormat?.teaserShape || 'min';

/** Width of a programme's small card in a row of several; other shapes use the row's width. */
export const getSmallProgrammeWidth = (
  item: CDSDocument,
  forcedShape: string | undefined,
  textFactor: number,
): number | undefined =>
  getProgrammeShape(item, forcedShape) === 'min' ? sizePodcastMap[textFactor] : undefined;
