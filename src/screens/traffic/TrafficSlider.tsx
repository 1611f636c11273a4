/*
 * Draws a horizontal row of chips, one for each kind of message with its count, of which one is
 * active. The active filter belongs to the parent: a press reports the new one through
 * `filterFunction` and then asks for the focus to move to the messages. The counts are taken anew
 * from the streets on each render.
 */
import { type TrafficDataDetail } from '@radio/traffic';
import { Platform, View } from 'react-native';
import { getA11yText } from '@/components/a11y/utils';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { CustomText } from '@/components/text/CustomText';
import { selectTrafficScreenTexts } from '@/config/screenSelectors';
import { Rail } from '@/rows/Rail';
import { useAppSelector } from '@/store/hooks';
import { innerFocusRing } from '@/theme/focusRing';
import {
  createStationStyle,
  type StyleFactoryParams,
  useTheme,
  useThemedStyles,
} from '@/theme/theme';
import { countChips, type TrafficChip, type TrafficFilter, trafficFilters } from './trafficFilters';

/**
 * The position counts from 1, as it is meant to be spoken.
 */
type ChipProps = TrafficChip & { position: number; isActive: boolean; onPress: () => void };

const Chip = ({ filter, count, position, isActive, onPress }: ChipProps) => {
  // The filter's name is also the key of its text, so a new filter needs a station text of the
  // same name.
  const label = useAppSelector(selectTrafficScreenTexts)[filter];
  const styles = useThemedStyles(createStyles, { isActive });
  // Values for the spoken label. The German plural ending is left out only for a count of 1, so 0
  // and 3 both get "en".
  const data = {
    position,
    length: trafficFilters.length,
    active: isActive ? 'aktiv' : 'inaktiv',
    label,
    count,
    plural: count === 1 ? '' : 'en',
  };
  // On a phone the active chip has no button role, as it is already chosen. In a browser it
  // remains a button, and `aria-pressed` tells its state.
  return (
    <CustomTouchableOpacity
      accessible
      accessibilityLabel={getA11yText({ screenName: 'trafficScreen', name: 'filter', data })}
      // In a browser another role creates a new element, and the chip would lose the focus.
      accessibilityRole={isActive && Platform.OS !== 'web' ? 'none' : 'button'}
      aria-pressed={isActive}
      onPress={onPress}
      style={styles.chip}
    >
      <CustomText style={styles.label}>{`${label} (${count}) `}</CustomText>
    </CustomTouchableOpacity>
  );
};

type TrafficSliderProps = {
  /**
   * The streets before filtering. With filtered ones, the counts of the other chips would change
   * on each press.
   */
  filterData: TrafficDataDetail;
  /**
   * Compared with each chip's filter to find the active one.
   */
  filterFlag: TrafficFilter;
  filterFunction: (filter: TrafficFilter) => void;
  /** Moves the focus to the filtered messages. */
  focusContent?: () => void;
  /** Space beside the page's column, over which the filters scroll. */
  margin: number;
};

/** The kinds of messages, as filters. */
export const TrafficSlider = (props: TrafficSliderProps) => {
  const { filterData, filterFlag, filterFunction, focusContent, margin } = props;
  const { padding } = useTheme();
  // The inset lets the first chip start in line with the page's column while the row scrolls
  // across the full width. A margin of 100 and a padding of 16 give 116.
  return (
    <View accessibilityRole="list" style={{ paddingVertical: padding.main }}>
      <Rail
        gap={padding.small}
        getKey={({ filter }) => filter}
        inset={margin + padding.main}
        items={countChips(filterData.streets)}
        renderItem={({ filter, count }, index) => (
          <View role="listitem">
            <Chip
              count={count}
              filter={filter}
              isActive={filter === filterFlag}
              onPress={() => {
                // The filter is set before the focus moves, so that the user is led to the
                // messages of the new choice.
                filterFunction(filter);
                focusContent?.();
              }}
              position={index + 1}
            />
          </View>
        )}
        testID="traffic-filters"
      />
    </View>
  );
};

const createStyles = createStationStyle(
  ({ theme, calcFS, isActive }: StyleFactoryParams & { isActive: boolean }) => {
    const { border, colors, fonts, padding } = theme;
    // These stations show the active chip in their secondary colour with black text. For an
    // inactive chip there is nothing to override.
    const strong = isActive
      ? { chip: { backgroundColor: colors.secondaryColor }, label: { color: colors.black } }
      : {};
    // An active chip swaps foreground and background. The least height of 44 keeps it easy to hit
    // with a finger, even with a small font.
    return {
      default: {
        chip: {
          ...innerFocusRing,
          minHeight: 44,
          justifyContent: 'center',
          paddingHorizontal: padding.main,
          borderRadius: border.teaser,
          backgroundColor: isActive ? colors.foreground : colors.buttonBackground,
        },
        label: {
          color: isActive ? colors.foregroundInvert : colors.foreground,
          fontSize: calcFS(fonts.sizes.base),
        },
      },
      qrx3: strong,
      qrx4: strong,
    };
  },
);
