/*
 * Draws one wide button with the kind of audios shown on the left and their order on the right.
 * The kind comes from the parent, the direction from the sorting hook, and helpers from
 * `audioSorting` turn both into labels. A press only calls `onPress`: nothing is changed here, and
 * new settings come back through the prop and the hook.
 */
import { View } from 'react-native';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { CustomText } from '@/components/text/CustomText';
import { useAppSelector } from '@/store/hooks';
import { type AudioSortFilter, getTextFactor } from '@/store/slices/globalSettingsSlice';
import { getColumn } from '@/theme/column';
import { innerFocusRing } from '@/theme/focusRing';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import {
  getSortedModalMethodLabel,
  getSortedModalOrderLabel,
  useSortedAudioFavScreenModal,
} from './audioSorting';

/**
 * The parent must pass the method that its list really uses, because the header doesn't compare it
 * with the stored setting.
 */
type HeaderProps = { shownMethod: AudioSortFilter['filterMethod']; onPress: () => void };

/** Says which audios are shown, and their order; a press opens the sheet that changes both. */
export const AudioFavScreenHeader = ({ shownMethod, onPress }: HeaderProps) => {
  // Only the direction is taken from the hook; the method comes as a prop.
  const { isReversed } = useSortedAudioFavScreenModal();
  const textFactor = useAppSelector(getTextFactor);
  const styles = useThemedStyles(createStyles);
  const method = getSortedModalMethodLabel(shownMethod);
  // The label also gets the text factor, so its wording can depend on how large the text is.
  const order = getSortedModalOrderLabel(textFactor, isReversed);
  // A screen reader meets the button as a single element, so its label joins both texts. It also
  // holds them in full where the screen cuts them to one line.
  return (
    <CustomTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={`${method}, ${order}`}
      onPress={onPress}
      style={styles.button}
    >
      <View style={styles.side}>
        <IconFont name={ICON_FONT.FILTER_LIGHT} style={styles.icon} />
        <CustomText.Bold numberOfLines={1} style={styles.text}>
          {method}
        </CustomText.Bold>
      </View>
      <View style={styles.side}>
        <CustomText numberOfLines={1} style={styles.text}>
          {order}
        </CustomText>
        <IconFont name={ICON_FONT.SORTING_LIGHT} style={styles.icon} />
      </View>
    </CustomTouchableOpacity>
  );
};

/**
 * Both sides and their texts may shrink, so a long label is cut off and doesn't push the other
 * side out of the button. The height of 100% fills the parent, which therefore has to have a
 * height of its own.
 */
const createStyles = createStationStyle(({ theme, calcFS, isTablet }) => {
  // As in the download line, tablets get twice the padding, which keeps the two aligned.
  const paddingHorizontal = isTablet ? 2 * theme.padding.main : theme.padding.main;
  return {
    default: {
      button: {
        ...getColumn(theme.layout, paddingHorizontal),
        ...innerFocusRing,
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        gap: theme.padding.main,
        height: '100%',
      },
      side: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: theme.padding.small },
      icon: { color: theme.colors.foreground, fontSize: calcFS(theme.fonts.sizes.xlarge) },
      text: {
        flexShrink: 1,
        color: theme.colors.foreground,
        fontSize: calcFS(theme.fonts.sizes.base),
      },
    },
  };
});
