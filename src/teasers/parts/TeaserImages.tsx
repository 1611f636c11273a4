import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getTeaserDefaultImage } from '@/api/images';
import { CustomImage } from '@/components/images/FallbackImage';

type TeaserImageProps = {
  /** Address template of the picture. */
  url?: string;
  /** For the error report if the picture fails to load. */
  identifier?: string;
  /** The document's type, which may have its own default picture. */
  mediaType?: string;
  /** True if the content has expired. */
  disabled?: boolean;
};

type PictureProps = TeaserImageProps & { format: string; style: StyleProp<ViewStyle> };

const Picture = ({ url, identifier, mediaType, disabled, format, style }: PictureProps) => (
  <View style={[style, styles.passive, disabled ? styles.disabled : null]}>
    <CustomImage
      containerStyle={styles.fill}
      defaultImageUrl={getTeaserDefaultImage(mediaType)}
      format={format}
      identifier={identifier}
      source={{ uri: url }}
    />
  </View>
);

export const defaultTeaserImageSize = 125;

/** The square picture beside a card's texts. It grows with the card's height. */
export const TeaserImageDefault = (props: TeaserImageProps) => (
  <Picture {...props} format="square-m" style={styles.square} />
);

/** The wide picture on top of a card. */
export const TeaserImageMax = (props: TeaserImageProps) => (
  <Picture {...props} format="TeaserAufmacher" style={styles.wide} />
);

/** The square picture on top of a programme's small card. */
export const TeaserImagePodcast = (props: TeaserImageProps) => (
  <Picture {...props} format="square-m" style={styles.top} />
);

const styles = StyleSheet.create({
  passive: { pointerEvents: 'none' },
  disabled: { opacity: 0.4 },
  fill: { width: '100%', height: '100%' },
  square: { width: defaultTeaserImageSize, minHeight: defaultTeaserImageSize, flexGrow: 1 },
  top: { width: '100%', aspectRatio: 1 },
  wide: { width: '100%', aspectRatio: 16 / 9 },
});
