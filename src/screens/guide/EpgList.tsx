/*
 * Draws one day's programmes as a scrolling column, or a notice while there are none.
 * EpgListTemplate gets its refs and handlers from useOnAirPlace: layout and scroll events of the
 * ScrollView and the column go into the hook, and the hook scrolls the list through epgRef. The
 * row at onAirIndex alone carries onAirRef, whose top the hook measures as the place to scroll to.
 * EpgList renders whatever template useTemplate picks for it.
 */
import { ScrollView, View } from 'react-native';
import { keepInSight } from '@/components/layout/headerInsets';
import { selectProgrammScreenTexts } from '@/config/screenSelectors';
import { DayNotice } from '@/navigation/dayTabs/DayNotice';
import { type DayPage } from '@/navigation/dayTabs/DayTabs';
import { type EpgEntry } from '@/player/types';
import { RowGuard } from '@/rows/RowGuard';
import { useAppSelector } from '@/store/hooks';
import { getColumn } from '@/theme/column';
import { RING_ROOM } from '@/theme/focusRing';
import { type TemplateMap, useTemplate } from '@/theme/templates';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { EpgEntryRow } from './EpgEntryRow';
import { useOnAirPlace } from './useOnAirPlace';

type EpgListProps = DayPage & {
  data: readonly EpgEntry[];
  /** Index of the current programme; -1 on other days. */
  onAirIndex: number;
  /**
   * Matters only while data is empty, where it picks the notice's text. Rows that are there stay
   * visible during a load.
   */
  isLoading: boolean;
  onRetry: () => void;
};

/**
 * A programme may be on air twice a day. The key doesn't contain its time, because a correction
 * would close the text that the listener reads.
 */
const getKey = ({ epgId }: EpgEntry, index: number, all: readonly EpgEntry[]): string => {
  // Counts the same epgId among the rows above: the ids 7, 9, 7 give program-7-0, program-9-0 and
  // program-7-1. Without the count two siblings would share a key, and React could mix up their
  // state.
  const earlier = all.slice(0, index).filter((entry) => entry.epgId === epgId);
  return `program-${epgId}-${earlier.length}`;
};

export const EpgListTemplate = (props: EpgListProps) => {
  const { data, onAirIndex, isLoading, onRetry, insets } = props;
  const { noEpgText, epgLoading } = useAppSelector(selectProgrammScreenTexts);
  const styles = useThemedStyles(createStyles);
  // leastHeight is the top of the current programme plus the height of the list. With a row at 900
  // in a list 600 high, the content is at least 1500 high, so it can scroll by just the 900
  // needed. Without a current programme it is 0 and has no effect.
  const { epgRef, leastHeight, ...place } = useOnAirPlace(props);

  return (
    <ScrollView
      ref={epgRef}
      testID="programme-guide"
      onLayout={place.measureList}
      onScroll={place.handleScroll}
      scrollEventThrottle={16}
      scrollIndicatorInsets={insets.scrollViewProps.scrollIndicatorInsets}
      style={keepInSight(insets.headerInset, insets.scrollViewContentContainerPaddingBottom)}
      contentContainerStyle={[
        data.length === 0 ? styles.empty : { minHeight: leastHeight },
        {
          paddingTop: insets.headerInset,
          paddingBottom: insets.scrollViewContentContainerPaddingBottom,
        },
      ]}
    >
      {data.length === 0 ? (
        <DayNotice
          text={isLoading ? epgLoading : noEpgText}
          isLoading={isLoading}
          onRetry={onRetry}
        />
      ) : (
        <View onLayout={place.measureRows} style={styles.rows}>
          {data.map((entry, index) => (
            <View
              key={getKey(entry, index, data)}
              ref={index === onAirIndex ? place.onAirRef : undefined}
              style={index > 0 ? styles.divided : null}
            >
              <RowGuard row={entry} id={entry.epgId}>
                <EpgEntryRow
                  entry={entry}
                  isOnAir={index === onAirIndex}
                  onToggle={place.stopFollowing}
                />
              </RowGuard>
            </View>
          ))}
        </View>
      )}
    </ScrollView>
  );
};

const templates: TemplateMap<typeof EpgListTemplate> = { base: EpgListTemplate };

/** The programmes of a day. */
export const EpgList = (props: EpgListProps) => {
  const Template = useTemplate(templates);
  return <Template {...props} />;
};

/**
 * The empty content must grow to the height of the list, or justifyContent would have no spare
 * room in which to centre the notice. The divider is a top border from the second row on, so three
 * rows have two lines.
 */
const createStyles = createStationStyle(({ theme: { colors, layout, padding } }) => ({
  default: {
    empty: { flexGrow: 1, justifyContent: 'center' },
    rows: { ...getColumn(layout, padding.main), paddingTop: RING_ROOM },
    divided: { borderTopWidth: 1, borderTopColor: colors.teaserSeparator },
  },
}));
