/*
 * Renders one programme of the guide as an accordion row. The visible part holds the start time
 * beside a column with the live badge, title, names, subtitles and repeats, while the longer texts
 * go into the part that opens. Screen readers get a single label for the whole visible part, which
 * is itself hidden from them. The helpers in guideTexts derive the texts from the entry, and this
 * component decides their order and whether there is anything to open.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { HTMLRenderer } from '@/components/richText/HTMLRenderer';
import { CustomText } from '@/components/text/CustomText';
import { markLongWords } from '@/components/text/markLongWords';
import { PagesInTab } from '@/navigation/PagesInTab';
import { type EpgEntry } from '@/player/types';
import { getTextColorOn } from '@/theme/contrast';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { EpgAccordion } from './EpgAccordion';
import { getCopyTexts, getEntryLabel, getRepeats, getStartTime, getSubtitles } from './guideTexts';

const LIVE = 'Live';

/**
 * Its background and its text colour come from the same live colour of the theme, so the two
 * change together.
 */
const LiveBadge = () => {
  const styles = useThemedStyles(createStyles);
  return (
    <View testID="on-air" style={styles.badge}>
      <IconFont name={ICON_FONT.LIVESTREAM} style={styles.badgeIcon} />
      <CustomText.Bold style={styles.badgeText}>{LIVE}</CustomText.Bold>
    </View>
  );
};

type EpgEntryRowProps = {
  entry: EpgEntry;
  /**
   * Passed in and not worked out from the clock here, so the row changes only when its owner says
   * so.
   */
  isOnAir: boolean;
  /** Called when the listener opens or closes the texts. */
  onToggle: () => void;
};

/** A programme in the guide: time, title and presenters; its texts can be expanded. */
export const EpgEntryRow = memo(({ entry, isOnAir, onToggle }: EpgEntryRowProps) => {
  // The row is memoised: it skips a render only if the owner passes the same entry object and the
  // same onToggle function as before.
  const { sendetitel, moderatorenhinweis, autorenhinweis, kurztext } = entry;
  const styles = useThemedStyles(createStyles);
  const repeats = getRepeats(entry);
  // Together with kurztext these decide whether the row can open: one text of either kind is
  // enough, and with none the accordion is disabled.
  const copyTexts = getCopyTexts(entry);
  // Drops missing and empty lines, which would otherwise leave gaps in the column. Two lines may
  // be equal, so their position serves as the key, unlike the repeats, which are keyed by their
  // time.
  const lines = [moderatorenhinweis, ...getSubtitles(entry), autorenhinweis].filter(Boolean);
  return (
    <EpgAccordion
      label={getEntryLabel(entry, isOnAir)}
      disabled={!kurztext && copyTexts.length === 0}
      onToggle={onToggle}
      trigger={
        <View {...setNotAccessible()} style={styles.trigger}>
          <CustomText.Bold numberOfLines={1} style={styles.time}>
            {getStartTime(entry)}
          </CustomText.Bold>
          <View style={styles.column}>
            {isOnAir ? <LiveBadge /> : null}
            <CustomText.Bold {...markLongWords} style={styles.title}>
              {sendetitel}
            </CustomText.Bold>
            {lines.map((line, index) => (
              <CustomText key={index} style={styles.text}>
                {line}
              </CustomText>
            ))}
            {repeats.length > 0 ? (
              <View style={styles.repeats}>
                <CustomText style={styles.small}>Wiederholung:</CustomText>
                {repeats.map((time) => (
                  <CustomText key={time} style={styles.small}>{`${time} Uhr`}</CustomText>
                ))}
              </View>
            ) : null}
          </View>
        </View>
      }
    >
      <PagesInTab>
        <View style={styles.opened}>
          {kurztext ? <HTMLRenderer value={kurztext} textStyle={styles.body} /> : null}
          {copyTexts.map((text, index) => (
            <HTMLRenderer key={index} value={text} textStyle={styles.body} />
          ))}
        </View>
      </PagesInTab>
    </EpgAccordion>
  );
});
// The memoised component is an arrow function without a name, so React's tools need this one.
EpgEntryRow.displayName = 'EpgEntryRow';

const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, padding, border } = theme;
  // Used twice: as the width of the time column and as the left padding of the opened texts. It
  // follows the scaled font, so a size of 16 gives 56 and one of 24 gives 84, and the time keeps
  // its room in large text.
  const timeWidth = 3.5 * calcFS(fonts.sizes.baseplus);
  // Picked to suit the live colour as background, and shared by the badge's icon and its text.
  const badgeColor = getTextColorOn(colors.live, colors);
  // Scales the font size and the line height together: a size that calcFS turns into 20 gets a
  // line height of 28.
  const text = (size: number) => ({ fontSize: calcFS(size), lineHeight: 1.4 * calcFS(size) });
  return {
    default: {
      trigger: { flex: 1, flexDirection: 'row' },
      time: {
        width: timeWidth,
        color: colors.foreground,
        fontVariant: ['tabular-nums'],
        ...text(fonts.sizes.baseplus),
      },
      column: { flex: 1, gap: 2 },
      title: { color: colors.mainText, ...text(fonts.sizes.baseplus) },
      text: { color: colors.subText, ...text(fonts.sizes.base) },
      small: { color: colors.subText, ...text(fonts.sizes.small) },
      repeats: { paddingTop: padding.small },
      badge: {
        flexDirection: 'row',
        alignItems: 'center',
        alignSelf: 'flex-start',
        gap: 4,
        marginBottom: padding.small / 2,
        paddingHorizontal: 8,
        paddingVertical: 3,
        borderRadius: border.badge,
        backgroundColor: colors.live,
      },
      badgeIcon: { color: badgeColor, fontSize: calcFS(fonts.sizes.base) },
      badgeText: {
        color: badgeColor,
        fontSize: calcFS(fonts.sizes.small),
        textTransform: 'uppercase',
      },
      // Aligned with the title.
      opened: { gap: padding.main, paddingLeft: timeWidth, paddingBottom: padding.medium },
      body: { color: colors.text, ...text(fonts.sizes.base) },
    },
  };
});
