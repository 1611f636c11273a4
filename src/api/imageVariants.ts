export interface ImageVariant {
  imageVariantName: string;
  width: number;
  /** Absent where the picture keeps its own ratio. */
  height?: number;
  ratio: number | false;
}

const free = (imageVariantName: string, width: number): ImageVariant => ({
  imageVariantName,
  width,
  ratio: false,
});

const fixed = (imageVariantName: string, width: number, height: number): ImageVariant => ({
  imageVariantName,
  width,
  height,
  ratio: width / height,
});

/** The sizes in which the image server delivers every picture. */
export const qrxFormatMap: readonly ImageVariant[] = [
  free('GeodatenPopupVariabel', 350),
  fixed('original', 3840, 2160),
  fixed('QRXPortraitKlein', 192, 256),
  fixed('ZNVPortraitFotogalerie', 320, 440),
  fixed('ZNVKleinerTeaser', 128, 72),
  fixed('ZNVPortraitFotogalerieGross', 455, 600),
  fixed('TeaserNormal', 310, 174),
  fixed('TeaserKlein', 146, 82),
  fixed('QRXPortraitGross', 450, 600),
  fixed('ZNVGrosserTeaser', 192, 108),
  fixed('QRXBannerteaser', 310, 100),
  free('SpielbildVariablesTeaserbild', 256),
  free('SpielbildAufmacherVariabel', 512),
  fixed('gseabannerxl', 1408, 198),
  fixed('gseabannerm', 768, 108),
  fixed('gseagalerieportraitl', 496, 558),
  fixed('gseapremiumxl', 704, 396),
  fixed('gseagalerieportraitm', 376, 423),
  fixed('gseagalerieportraitxl', 704, 792),
  fixed('gseabannerxs', 320, 45),
  fixed('gseagaleriexl', 1600, 900),
  fixed('gseagalerieportraits', 232, 261),
  fixed('gseabannerl', 1024, 144),
  fixed('gseaabsatzportrait', 200, 300),
  fixed('gseaabsatzportraitxl', 260, 390),
  fixed('gseabanners', 512, 72),
  fixed('gseaclassicxl', 418, 235),
  fixed('Podcast', 1400, 1400),
  fixed('panorama', 968, 288),
  fixed('bannerhochxl', 1408, 396),
  fixed('bannerhochxs', 320, 90),
  fixed('bannerhochl', 1024, 288),
  fixed('bannerhochm', 768, 216),
  fixed('bannerhochs', 512, 144),
  fixed('hochformatxs', 152, 171),
  fixed('ZNVAustauschformats', 320, 180),
  fixed('HDready', 1280, 720),
  fixed('znvmt-stage', 1920, 840),
  fixed('fullhd', 1920, 1080),
  fixed('banner-24-9', 1920, 720),
  fixed('banner-64-9', 1920, 270),
  fixed('znvmt-poster', 1080, 1440),
  fixed('square-xs', 200, 200),
  fixed('square-m', 800, 800),
  fixed('bannerpremium-ts', 960, 276),
  fixed('ZNVAustauschformat', 256, 144),
  fixed('ZNVFotogalerie', 960, 540),
  fixed('gross9x16', 288, 512),
  fixed('gross4x3', 395, 296),
  fixed('gseabannerMitTextM', 336, 94),
  fixed('gseabannerMitTextXL', 634, 177),
  fixed('HintergrundL', 1536, 1152),
  fixed('HintergrundXL', 2560, 1440),
  fixed('klein4x3', 120, 90),
  fixed('mittel9x16', 144, 256),
  fixed('mittel4x3', 200, 150),
  fixed('portraetgross8x9', 256, 288),
  fixed('portraetgrossplus8x9', 512, 576),
  fixed('portraetklein8x9', 128, 144),
  fixed('videoweb9x16l', 315, 560),
  fixed('videowebl', 960, 544),
  fixed('TeaserAufmacher', 512, 288),
  fixed('stageonlyl', 1024, 384),
  fixed('stageonlym', 768, 288),
  fixed('stageonlyxl', 1408, 528),
  fixed('QRXStageOnly', 968, 370),
];

export const DEFAULT_IMAGEFORMAT = 'square-m';

/** The next size is used if the wanted width is more than this percentage of the way to it. */
const STEP_UP_FROM = 20;

const getWithUpperPrio = (current: number, next: number, target: number): boolean =>
  target >= current &&
  (target > next || ((target - current) / (next - current)) * 100 > STEP_UP_FROM);

export const sortByPropertyValue =
  <T extends object>(property: keyof T, order: 'asc' | 'desc' = 'asc') =>
  (first: T, second: T): number => {
    if (!Object.hasOwn(first, property) || !Object.hasOwn(second, property)) {
      return 0;
    }
    const [a, b] = [first[property], second[property]].map((value) =>
      typeof value === 'string' ? value.toUpperCase() : value,
    ) as [T[keyof T], T[keyof T]];
    const result = a > b ? 1 : a < b ? -1 : 0;
    return order === 'desc' ? -result : result;
  };

const pick = (variants: readonly ImageVariant[], target: number): ImageVariant => {
  const [first, ...wider] = [...variants].sort(sortByPropertyValue<ImageVariant>('width'));
  if (!first) {
    throw new Error('No image variants to choose from');
  }
  let best = first;
  for (const next of wider) {
    if (!getWithUpperPrio(best.width, next.width, target)) {
      break;
    }
    best = next;
  }
  return best;
};

/** The best size for a width in physical pixels, with the same ratio as the named variant. */
export const getBestFormat = (targetWidth: number, imageVariantName: string): ImageVariant => {
  const named = qrxFormatMap.find((variant) => variant.imageVariantName === imageVariantName);
  return pick(
    qrxFormatMap.filter((variant) => variant.ratio === named?.ratio),
    targetWidth,
  );
};

/** The order in which to try the sizes when some of them are missing on the server. */
export const optimalImageFormatSequence = (
  variants: readonly ImageVariant[],
  targetWidth: number,
): ImageVariant[] => {
  const sequence: ImageVariant[] = [];
  let rest = [...variants];
  while (rest.length > 0) {
    const best = pick(rest, targetWidth);
    sequence.push(best);
    rest = rest.filter((variant) => variant.imageVariantName !== best.imageVariantName);
  }
  return sequence;
};
