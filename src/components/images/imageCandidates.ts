import {
  getBestFormat,
  getHTTPS,
  optimalImageFormatSequence,
  qrxFormatMap,
  qrxImageParser,
} from '@/api/images';

type ImageWish = {
  uri: string | undefined;
  defaultImageUrl: string;
  /** A row of the variant table; all candidates have its ratio. */
  format: string;
  /** Of the box, in physical pixels. */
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
    if (source.includes('file:///')) return qrxImageParser(source, best);
    return source.replace(best, () => variant);
  };
  // The same address twice gives no second load error, and the walk would end there.
  const sources = source ? [...new Set(variants.map(addressOf))] : [];
  return [...sources, qrxImageParser(defaultImageUrl, variants[0] ?? best)];
};

/** Pictures are cached by address alone: the stamp of a change makes a new one. */
export const addStamp = (address: string, lastModified?: number | string): string =>
  lastModified && /^https?:/i.test(address)
    ? `${address}${address.includes('?') ? '&' : '?'}${lastModified}`
    : address;
