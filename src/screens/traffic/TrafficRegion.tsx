/*
 * Sums up the traffic in two lines beside an icon, the number of jams and their total length, and
 * leads to the other of the two traffic pages when pressed. `useSummary` prepares the texts, a
 * template draws them, and `TrafficRegion` puts the chosen template into a button. The personal
 * flag goes through all three and decides the icon, the wording and the target.
 */
import { type TrafficData } from '@radio/traffic';
import { View } from 'react-native';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { CustomText } from '@/components/text/CustomText';
import { translateTemplateString } from '@/components/text/templateString';
import { selectTrafficScreenTexts } from '@/config/screenSelectors';
import { navigate } from '@/signals/navigation';
import { useAppSelector } from '@/store/hooks';
import { innerFocusRing } from '@/theme/focusRing';
import { getColumn } from '@/theme/column';
import { getTemplate, type TemplateMap } from '@/theme/templates';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

type TrafficRegionProps = { data?: TrafficData; personalized?: boolean };

/**
 * Makes both lines from the data. No jams give the short "no traffic" text followed by the place,
 * 1 takes `jamCount`, and 3 takes `jamsCount`. A total of 12.3456 is written the German way as
 * "12,3". Missing data counts as 0 in both lines.
 */
const useSummary = ({ data, personalized }: TrafficRegionProps) => {
  const texts = useAppSelector(selectTrafficScreenTexts);
  const count = data?.jamMessageLength ?? 0;
  // A sum of lengths may have many decimals.
  const length = Number(data?.dataTotal.totalTrafficJamsLength ?? 0).toLocaleString('de', {
    maximumFractionDigits: 1,
  });
  // Needed only where there are no jams, as the other texts don't get a place.
  const place = personalized ? texts.personalRoute : texts.region;
  return {
    jams:
      count > 0
        ? translateTemplateString(count === 1 ? texts.jamCount : texts.jamsCount, { count })
        : `${texts.noTrafficShort} ${place}`,
    kilometres: translateTemplateString(texts.resultCount, { length }),
  };
};

export const TrafficRegionTemplate = ({ data, personalized = false }: TrafficRegionProps) => {
  const styles = useThemedStyles(createStyles);
  const { jams, kilometres } = useSummary({ data, personalized });
  // Comes after the hooks, which have to run in the same order on each render, also before there
  // is data.
  if (!data) return null;
  return (
    <View style={styles.box}>
      <IconFont
        name={personalized ? ICON_FONT.TRAFFIC_PERSONALISE : ICON_FONT.TRAFFIC_NRW}
        style={styles.icon}
      />
      <View style={styles.lines}>
        <CustomText.Bold numberOfLines={2} style={styles.jams}>
          {jams}
        </CustomText.Bold>
        <CustomText numberOfLines={2} style={styles.kilometres}>
          {kilometres}
        </CustomText>
      </View>
    </View>
  );
};

/**
 * The type ties each entry to the props of the base template, so that `TrafficRegion` can draw
 * whichever one it gets.
 */
const templates: TemplateMap<typeof TrafficRegionTemplate> = { base: TrafficRegionTemplate };

/** A summary of the traffic; a press opens the other page. */
export const TrafficRegion = ({ data, personalized = false }: TrafficRegionProps) => {
  const Template = getTemplate(templates);
  // The opposite of the page it stands on: the personal page leads to the region, and the region
  // to the personal page.
  const openOther = (): void =>
    navigate('TrafficDetail', {
      screen: personalized ? 'TrafficDetailScreen' : 'TrafficPersonalizedDetailScreen',
    });
  return (
    <CustomTouchableOpacity
      accessible
      accessibilityRole="button"
      onPress={openOther}
      style={innerFocusRing}
    >
      <Template data={data} personalized={personalized} />
    </CustomTouchableOpacity>
  );
};

/**
 * Looked up by the exact text factor. A factor without an entry gives undefined, and the icon then
 * gets no size from here, so a new factor needs a new entry.
 */
const iconSizes: Partial<Record<number, number>> = { 1: 80, 1.5: 90, 2: 100 };
/**
 * The least font size of the length, and also the size that is scaled. If scaling gives 24 the
 * text stays at 30; if it gives 36 it grows to 36.
 */
const KILOMETRES = 30;

const createStyles = createStationStyle(({ theme, calcFS, textFactor }) => {
  const { colors, fonts, layout, padding } = theme;
  return {
    default: {
      box: {
        ...getColumn(layout),
        flexDirection: 'row',
        alignItems: 'center',
        gap: padding.main,
        paddingVertical: padding.small,
        paddingHorizontal: padding.medium,
      },
      icon: { color: colors.foreground, fontSize: iconSizes[textFactor] },
      lines: { flex: 1 },
      jams: {
        color: colors.foreground,
        fontSize: calcFS(fonts.sizes.baseplus),
        textTransform: 'uppercase',
      },
      // The text scale would make this large text smaller.
      kilometres: { color: colors.foreground, fontSize: Math.max(KILOMETRES, calcFS(KILOMETRES)) },
    },
  };
});
