import { View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { passive, TeaserCard } from '@/teasers/parts/TeaserCard';
import {
  BottomRightSlot,
  capitals,
  hyphenated,
  SubTitle,
  TeaserMeta,
  TeaserSeparator,
  Title,
  TopRightSlot,
} from '@/teasers/parts/TeaserParts';
import { TeaserPicture } from '@/teasers/parts/TeaserPicture';
import { useStageWidth } from './stageWidth';
import { type TeaserTemplateProps } from './templateProps';

/** A wide picture with a large title below it. */
export const TeaserStage = (props: TeaserTemplateProps) => {
  const { title, subTitle, isSingleTeaser = false } = props;
  const titleLines = useAppSelector(getTextFactor) === 1 ? 2 : 1;
  const width = useStageWidth(isSingleTeaser);
  const styles = useThemedStyles(getStyles, { titleLines, isSingleTeaser });
  return (
    <TeaserCard
      a11y={props.a11yTeaserPress}
      onLongPress={props.handleTeaserLongPress}
      onPress={() => props.handleTeaserPress?.()}
      style={{ width }}
    >
      <TeaserPicture
        {...props}
        format="TeaserAufmacher"
        style={[styles.image, { height: Math.round((width * 9) / 16) }]}
      />
      <View style={styles.block}>
        <View style={styles.header}>
          <View style={[styles.texts, passive]}>
            <Title numberOfLines={titleLines} style={styles.title} title={title} />
          </View>
          <TopRightSlot {...props} />
        </View>
        <View style={styles.bottom}>
          <View style={[styles.meta, passive]}>
            <TeaserMeta {...props} liveStyle={styles.live} />
            <TeaserSeparator {...props} height={0} />
            <View style={styles.subTitleBox}>
              <SubTitle numberOfLines={1} style={styles.subTitle} subTitle={subTitle} />
            </View>
          </View>
          <BottomRightSlot {...props} />
        </View>
      </View>
    </TeaserCard>
  );
};

type Params = StyleFactoryParams & { titleLines: number; isSingleTeaser: boolean };

const TITLE_SIZE = 22;

const getStyles = createStationStyle(({ theme, calcFS, titleLines, isSingleTeaser }: Params) => {
  const { border, colors, fonts, padding } = theme;
  const getTitleType = (size: number) => ({
    fontSize: calcFS(size),
    lineHeight: Math.round(1.3 * calcFS(size)),
  });
  const type = getTitleType(TITLE_SIZE);
  return {
    default: {
      image: { width: '100%', borderRadius: border.teaser },
      block: {
        // Gives all cards in a row the same height, however long their titles are.
        minHeight: isSingleTeaser ? undefined : 90,
        paddingTop: padding.separationVertical,
        pointerEvents: 'box-none',
      },
      // Without the gap, the menu's dots would look like the ellipsis of a cut title.
      header: { flexDirection: 'row', gap: padding.small, pointerEvents: 'box-none' },
      texts: { flex: 1, minHeight: isSingleTeaser ? undefined : titleLines * type.lineHeight },
      title: { ...hyphenated, ...type, color: colors.mainText },
      bottom: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        paddingBottom: 5,
        pointerEvents: 'box-none',
      },
      meta: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', minHeight: 36 },
      live: { marginRight: 8 },
      // Keeps a cut text clear of the button.
      subTitleBox: { flexShrink: 1, marginRight: 4 },
      subTitle: { color: colors.subText, fontSize: calcFS(fonts.sizes.small) },
    },
    vivanto: {
      title: {
        ...getTitleType(24),
        fontFamily: fonts.families.extraBold,
        ...capitals,
      },
      subTitle: { ...capitals },
    },
  };
});
