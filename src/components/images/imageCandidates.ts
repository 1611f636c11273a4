import { getHTTPS } from '@/api/https';
import { qrxImageParser } from '@/api/images';
import { getBestFormat, optimalImageFormatSequence, qrxFormatMap } from '@/api/imageVariants';

type ImageWish = {
  uri: string | undefined;
  defaultImageUrl: string;
  /** Name of an image variant; all candidates have its aspect ratio. */
  format: string;
  /** The width of the box in physical pixels. */
  width: number;
};

const PLACEHOLDER = /%%FORMAT%%|FORMATVARIANT/;

/** The addresses to try, best fit first; the last one is the default image. */
export const getImageCandidates = ({ uri, defaultImageUrl, format, width }: ImageWish) => {
  const best = getBestFormat(width, format).imageVariantName;
  const ratio = qrxFormatMap.find(({ imageVariantName }) => imageVariantName === format)?.ratio;
  const variants = optimalImageFormatSequence(
    qrxFormatMap.filter((variant) => variant.ratio === ratio),
    width,
  ).map(({ imageVariantName }) => imageVariantName);

  const source = getHTTPS(uri);
  const addressOf = (variant: string): string => {
    if (!source) return '';
    if (PLACEHOLDER.test(source)) return qrxImageParser(source, variant);
    // A download has one wide picture for all sizes, or none if it couldn't be loaded.
    if (source.includes('file:///'))
      return variant === best ? qrxImageParser(source, format) : source;
    return source.replace(best, () => variant);
  };
  // Without duplicates: they trigger no second load error, so the next one would never be tried.
  const sources = source ? [...new Set(variants.map(addressOf))] : [];
  return [...sources, qrxImageParser(defaultImageUrl, variants[0] ?? best)];
};

/** Pictures are cached by address only, so a changed picture needs a new address. */
export const addStamp = (address: string, lastModified?: number | string): string =>
  lastModified && /^https?:/i.test(address)
    ? `${address}${address.includes('?') ? '&' : '?'}${lastModified}`
    : address;

/** The address under which a picture was shown last, by format and address template. */
export const shownPictures = new Map<string, string>();
