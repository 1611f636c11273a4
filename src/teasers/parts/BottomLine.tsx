import { type StyleProp, View, type ViewStyle } from 'react-native';
import { type TeaserTemplateProps } from '@/teasers/layouts/templateProps';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { passive } from './TeaserCard';
import { BottomRightSlot, capitals, SubTitle, TeaserMeta } from './TeaserParts';

type BottomLineProps = TeaserTemplateProps & {
  /** Of the line between the date and the subtitle, as high as both by default; 0 leaves a gap. */
  separatorHeight?: number;
  /** Replaces the theme's colours if the line lies on a picture. */
  color?: string;
  style?: StyleProp<ViewStyle>;
};

const HEIGHT = 36;

/** The last line of a large card: "LIVE" or date and duration, the subtitle, and the buttons. */
export const BottomLine = ({
  separatorHeight = HEIGHT,
  color,
  style,
  ...props
}: BottomLineProps) => {
  const { subTitle, isLive, dateTimeDuration = '' } = props;
  const styles = useThemedStyles(getStyles);
  // A single space stands for no date.
  const hasSeparator = Boolean(subTitle) && !isLive && dateTimeDuration.length > 1;
  return (
    <View style={[styles.line, style]}>
      <View style={[styles.texts, passive]}>
        <TeaserMeta {...props} color={color} liveStyle={styles.live} />
        {hasSeparator ? <View style={[styles.separator, { height: separatorHeight }]} /> : null}
        <View style={styles.subTitleBox}>
          <SubTitle
            numberOfLines={1}
            style={[styles.subTitle, color ? { color } : null]}
            subTitle={subTitle}
          />
        </View>
      </View>
      <BottomRightSlot {...props} color={color} />
    </View>
  );
};

const getStyles = createStationStyle(({ theme: { colors, fonts }, calcFS }) => ({
  default: {
    line: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      pointerEvents: 'box-none',
    },
    texts: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', minHeight: HEIGHT },
    live: { marginRight: 8 },
    separator: { width: 1, marginHorizontal: 8, backgroundColor: colors.teaserSeparator },
    // Keeps a cut text clear of the button.
    subTitleBox: { flexShrink: 1, marginRight: 4 },
    subTitle: { color: colors.subText, fontSize: calcFS(fonts.sizes.small) },
  },
  vivanto: { subTitle: { ...capitals } },
}));
