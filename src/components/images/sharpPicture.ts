import { type ImageSourcePropType, PixelRatio, Platform } from 'react-native';

const LARGEST = 3;

/**
 * Phones choose among a picture's files by the density of their screen. A browser is told of the
 * smallest one only; the others lie beside it.
 */
export const getSharpPicture = (picture: ImageSourcePropType): ImageSourcePropType => {
  const density = Math.min(Math.ceil(PixelRatio.get()), LARGEST);
  if (Platform.OS !== 'web' || density < 2) return picture;
  if (typeof picture !== 'object' || !('uri' in picture) || !picture.uri) return picture;
  return { ...picture, uri: picture.uri.replace(/(\.\w+)$/, `@${density}x$1`) };
};
