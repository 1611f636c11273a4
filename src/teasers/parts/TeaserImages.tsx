import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getTeaserDefaultImage } from '@/api/images';
import { CustomImage } from '@/components/images/FallbackImage';

type TeaserImageProps = {
  /** Address template of the picture. */
  url?: string;
  /** Names the picture where it can't be loaded. */
  identifier?: string;
  /** Of the document: its kind may have a default picture of its own. */
  mediaType?: string;
  /** What it belongs to is over. */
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

/** The square picture at a card's side. It grows with a card that is higher. */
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
