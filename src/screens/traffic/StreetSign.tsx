import { View } from 'react-native';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';

type StreetSignProps = { identifier: string; name: string };

/** Longer names would be too small to read on the sign. */
const MOST_LETTERS = 6;

export const fitsOnSign = (name: string): boolean => name.length <= MOST_LETTERS;

/** The road's number on its type of sign, which stays empty if the name is too long for it. */
export const StreetSign = ({ identifier, name }: StreetSignProps) => {
  const isMotorway = identifier.startsWith('A');
  const styles = useThemedStyles(createStyles, { isMotorway, length: name.length });
  return (
    <View style={styles.sign}>
      <IconFont
        name={isMotorway ? ICON_FONT.AUTOBAHN_POSITIVE : ICON_FONT.BUNDESSTRASSE_POSITIVE}
        style={[styles.glyph, styles.ground]}
      />
      <IconFont
        name={isMotorway ? ICON_FONT.AUTOBAHN_NEGATIV : ICON_FONT.BUNDESSTRASSE_NEGATIV}
        style={[styles.glyph, styles.frame]}
      />
      <CustomText.Bold numberOfLines={1} style={styles.name}>
        {fitsOnSign(name) ? name : null}
      </CustomText.Bold>
    </View>
  );
};

/** Sizes of sign, icon and name by text factor. */
const sizes: Partial<Record<number, readonly [number, number, number]>> = {
  1.5: [45, 48, 17],
  2: [55, 55, 20],
};
const SIDE = 40;

export const getSignSide = (textFactor: number): number => sizes[textFactor]?.[0] ?? SIDE;

/** How many letters of the sign's own height fit into it side by side. */
const ROOM = 1.15;

type SignParams = StyleFactoryParams & { isMotorway: boolean; length: number };

const createStyles = createStationStyle(({ theme, textFactor, isMotorway, length }: SignParams) => {
  const { colors, fonts } = theme;
  const [side, glyph, name] = sizes[textFactor] ?? [SIDE, SIDE, fonts.sizes.small];
  const ink = isMotorway ? '#ffffff' : '#000000';
  return {
    default: {
      sign: { width: side, height: side, alignItems: 'center', justifyContent: 'center' },
      glyph: { position: 'absolute', fontSize: glyph, lineHeight: glyph },
      ground: { color: isMotorway ? colors.autobahnBlue : colors.bundesstrasseYellow },
      frame: { color: ink },
      // The name shrinks instead of being cut: without its end, "B236n" would be another road.
      name: { color: ink, fontSize: Math.min(name, (ROOM * glyph) / length) },
    },
  };
});
