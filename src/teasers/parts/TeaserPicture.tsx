/*
 * Draws a teaser's thumbnail through `CustomImage`, in a themed box with a placeholder colour. The
 * caller's style stands last in the list, so it wins over the values of the box.
 */
import { type StyleProp, type ViewStyle } from 'react-native';
import { CustomImage } from '@/components/images/FallbackImage';
import { type TeaserTemplateProps } from '@/teasers/layouts/templateProps';
import { getPlaceholderColor } from '@/theme/placeholder';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { passive } from './TeaserCard';

type TeaserPictureProps = Pick<TeaserTemplateProps, 'thumbnail' | 'teaserImageLastModified'> & {
  /** Name of the image variant. */
  format?: string;
  resizeMode?: 'contain' | 'cover';
  /** Sets the size. */
  style: StyleProp<ViewStyle>;
};

/** A card's picture; loaded again when the editors have changed it. */
export const TeaserPicture = (props: TeaserPictureProps) => {
  const { thumbnail, teaserImageLastModified, format = 'square-m', resizeMode, style } = props;
  const styles = useThemedStyles(getStyles);
  // The key joins the address and the change time. When either differs, React discards the old
  // image together with its state and mounts a new one.
  return (
    <CustomImage
      key={`${thumbnail}-${teaserImageLastModified}`}
      containerStyle={[styles.box, passive, style]}
      format={format}
      lastModified={teaserImageLastModified}
      resizeMode={resizeMode}
      source={{ uri: thumbnail }}
    />
  );
};

const getStyles = createStationStyle(({ theme }) => ({
  default: { box: { overflow: 'hidden', backgroundColor: getPlaceholderColor(theme) } },
}));
