import { handleError } from '@radio/toolkit';
import { memo, useMemo, useState } from 'react';
import {
  type ImageStyle,
  type LayoutChangeEvent,
  PixelRatio,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { getOnDemandDefaultImage } from '@/api/images';
import { DEFAULT_IMAGEFORMAT } from '@/api/imageVariants';
import { useAnimations } from '@/components/a11y/screenReader';
import { addStamp, getImageCandidates, shownPictures } from './imageCandidates';
import { useFailedAddresses } from './useFailedAddresses';
import { Image } from '@/platform/image';
import { deepCompareProps } from '@/signals/deepCompareProps';

type CustomImageProps = {
  source?: { uri?: string };
  /** Name of an image variant; fixes the ratio of the picture. */
  format?: string;
  defaultImageUrl?: string;
  resizeMode?: 'contain' | 'cover';
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ImageStyle>;
  /** The content item's uuid, for the failure report. */
  identifier?: string;
  lastModified?: number | string;
};

const FADE_MS = 200;

/**
 * A picture from the image service, in the variant that fits its box best. If a variant fails to
 * load, the next one is tried, down to the default image.
 */
export const CustomImage = memo((props: CustomImageProps) => {
  const { source, format = DEFAULT_IMAGEFORMAT, defaultImageUrl, resizeMode = 'cover' } = props;
  const { containerStyle, style, identifier, lastModified } = props;
  const isFading = useAnimations();
  const [measured, setMeasured] = useState(0);
  // A box with a fixed width needs no measuring, so the picture is requested at once.
  const { width: named } = StyleSheet.flatten(containerStyle) ?? {};
  const isNamed = typeof named === 'number';
  const width = isNamed ? named : measured;
  const uri = source?.uri;

  const candidates = useMemo(
    () =>
      width > 0
        ? getImageCandidates({
            uri,
            format,
            defaultImageUrl: defaultImageUrl ?? getOnDemandDefaultImage(),
            width: PixelRatio.getPixelSizeForLayoutSize(width),
          })
        : [],
    [uri, format, defaultImageUrl, width],
  );

  // Stored by address, because the list of candidates changes with the box size.
  const [failed, addFailure] = useFailedAddresses(
    uri,
    candidates.slice(0, -1),
    candidates.slice(-1),
  );
  const address = candidates.find((candidate) => !failed.includes(candidate));
  const isDefault = address === candidates.at(-1);
  const stamped = address ? addStamp(address, lastModified) : '';

  const handleLayout = ({ nativeEvent }: LayoutChangeEvent): void =>
    setMeasured(nativeEvent.layout.width);

  const handleFailure = (): void => {
    if (address) addFailure(address);
  };

  const handleLoad = (): void => {
    if (!isDefault) {
      shownPictures.set(format + uri, stamped);
      return;
    }
    if (!uri) return;
    handleError('CustomImage 404: default image used ', {
      topic: 'CustomImage:Image:onLoad:2',
      level: 'warning',
      skip: { capture: true },
      tags: { content: 'image' },
      extra: {
        file: 'CustomImage',
        location: 'Image',
        source,
        imgSource: address,
        format,
        uuid: identifier,
      },
    });
  };

  return (
    <View style={containerStyle} onLayout={isNamed ? undefined : handleLayout}>
      {stamped ? (
        <Image
          alt=""
          accessible={false}
          cachePolicy="memory-disk"
          contentFit={resizeMode}
          onError={handleFailure}
          onLoad={handleLoad}
          // Removes a failed or outdated picture; a better variant fades in over the old one.
          recyclingKey={`${uri}-${failed.length}`}
          source={stamped}
          style={[styles.image, style]}
          transition={isFading ? FADE_MS : 0}
        />
      ) : null}
    </View>
  );
}, deepCompareProps);
CustomImage.displayName = 'CustomImage';

const styles = StyleSheet.create({ image: { width: '100%', height: '100%' } });
