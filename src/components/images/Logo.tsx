/*
 * Shows the logo that belongs to the current station. The theme's id is turned into a key, which
 * may name a seasonal variant, and the key selects a bundled picture.
 */
import { memo } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  View,
} from 'react-native';
import { getLogoKey } from '@/config/stationMarks';
import { deepCompareProps } from '@/signals/deepCompareProps';
import { useTheme } from '@/theme/theme';
import { type ThemeId } from '@/theme/types';
import { getSharpPicture } from './sharpPicture';

/**
 * `satisfies` makes the compiler demand a picture for each theme and for both extra variants. The
 * declared type is looser, so that any string may be looked up and a miss has to be handled.
 */
const pictures: Partial<Record<string, ImageSourcePropType>> = {
  base: require('@/assets/logos/qrx5/qrx5.png'),
  qrx5: require('@/assets/logos/qrx5/qrx5.png'),
  qrx2: require('@/assets/logos/qrx2/qrx2.png'),
  'qrx2-christmas': require('@/assets/logos/qrx2/qrx2Christmas.png'),
  vivanto: require('@/assets/logos/vivanto/NavigationHeader/logoVivanto.png'),
  // For light backgrounds.
  'vivanto-invert': require('@/assets/logos/vivanto/logoVivantoInvert.png'),
  orbela: require('@/assets/logos/orbela/orbela.png'),
  qrx3: require('@/assets/logos/qrx3/qrx3.png'),
  qrx4: require('@/assets/logos/qrx4/qrx4.png'),
  devazevu: require('@/assets/logos/devazevu/devazevu.png'),
} satisfies Record<ThemeId | 'qrx2-christmas' | 'vivanto-invert', ImageSourcePropType>;

type LogoProps = { style?: StyleProp<ImageStyle> };

/**
 * The style goes to the box and to the picture, so a header's `maxWidth` limits both. A key
 * without a picture leaves the box empty.
 */
export const LogoTemplate = ({ theme, style }: LogoProps & { theme: string }) => {
  const picture = pictures[theme];
  return (
    <View style={style}>
      {picture ? (
        <Image
          source={getSharpPicture(picture)}
          resizeMode="contain"
          resizeMethod="resize"
          style={style}
        />
      ) : null}
    </View>
  );
};

/** The current station's logo, for headers. */
export const Logo = memo(({ style }: LogoProps) => {
  // The key is worked out while drawing, so a logo that stays on the screen changes with the
  // season only when it is drawn again.
  const { id } = useTheme();
  return <LogoTemplate theme={getLogoKey(id)} style={style} />;
}, deepCompareProps);
Logo.displayName = 'Logo';
