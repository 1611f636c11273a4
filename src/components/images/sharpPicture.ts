import { type ImageSourcePropType, PixelRatio, Platform } from 'react-native';

const LARGEST = 3;

/**
 * Phones choose the picture's file by screen density themselves. Browsers only know the smallest
 * file, so this returns the address of the matching one.
 */
export const getSharpPicture = (picture: ImageSourcePropType): ImageSourcePropType => {
  const density = Math.min(Math.ceil(PixelRatio.get()), LARGEST);
  if (Platform.OS !== 'web' || density < 2) return picture;
  if (typeof picture !== 'object' || !('uri' in picture) || !picture.uri) return picture;
  return { ...picture, uri: picture.uri.replace(/(\.\w+)$/, `@${density}x$1`) };
};
