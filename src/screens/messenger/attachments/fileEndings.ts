/** The file types that the editors' system accepts. */
const accepted = [
  ...['.OGG', '.AVI', '.MOV', '.3GP', '.MKV', '.MPEG', '.MPG', '.WEBM', '.FLV', '.WMV', '.MP4'],
  ...['.MP3', '.WAV', '.WMA', '.M4A', '.AU', '.AIFF', '.AAC'],
  ...['.JPEG', '.JPG', '.PNG', '.BMP', '.GIF', '.PDF'],
];

export const checkFileExtension = (path: string): boolean =>
  accepted.some((ending) => path.toUpperCase().endsWith(ending));

const videoEndings = {
  'video/mp4': 'mp4',
  'video/mpeg': 'mpeg',
  'video/webm': 'webm',
  'video/quicktime': 'mov',
  'video/ogg': 'ogg',
  'video/x-msvideo': 'avi',
  'video/x-sgi-movie': 'movie',
  'video/3gpp': '3gp',
} as const;

const decode = (segment: string): string => {
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
};

const findEnding = (type: string | undefined): string | undefined =>
  type !== undefined && Object.hasOwn(videoEndings, type)
    ? videoEndings[type as keyof typeof videoEndings]
    : undefined;

/**
 * The missing file extension of a video; undefined if there is one. On Android some addresses
 * contain the type only in one of their parts, or not at all.
 */
export const findMissingEnding = (
  uri: string,
  namedType: string | undefined,
  type: string | undefined,
): string | undefined => {
  const hasEnding = /\.[^./]{2,4}$/.test(uri);
  if (namedType !== undefined) return hasEnding ? undefined : findEnding(namedType);
  const parts = uri.split('/').map(decode);
  const inAddress = Object.keys(videoEndings).findLast((known) => parts.includes(known));
  return findEnding(inAddress) ?? (hasEnding ? undefined : findEnding(type));
};
