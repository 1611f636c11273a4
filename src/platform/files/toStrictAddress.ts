/**
 * Encodes every character that isn't allowed in an address, such as a blank or a bracket. Android
 * plays an audio with such an address, but can't download it.
 */
export const toStrictAddress = (url: string): string =>
  new URL(url).href.replace(/%(?![\da-f]{2})|[[\]\\^`{|}]/gi, encodeURIComponent);
