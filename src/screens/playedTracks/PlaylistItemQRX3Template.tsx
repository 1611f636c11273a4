/*
 * Draws one played work as a coloured band, with time and status, above a list of labelled fields.
 * `getWorkFields` supplies those fields once, and both the visible list and the spoken label are
 * built from them, so the two keep the same order. A press doesn't copy anything itself: it puts
 * the text from `getWorkToCopy` into the store for the copy menu. Whether the work is on air or
 * still ahead is decided by the caller and only displayed here.
 */
import { View } from 'react-native';
import { readTime, setNotAccessible } from '@/components/a11y/utils';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { CustomText } from '@/components/text/CustomText';
import { selectPlaylistScreenTexts } from '@/config/screenSelectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { displayCopyContextMenu } from '@/store/slices/tempSlice';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { type PlaylistItemTemplateProps } from './PlaylistItem';
import { AHEAD, getWorkFields, getWorkToCopy, soats } from './trackTexts';

/** A classical work with its composer and performers. */
export const PlaylistItemQRX3Template = (props: PlaylistItemTemplateProps) => {
  const { time, index, itemLength, isAhead, isCurrentlyPlaying } = props;
  const dispatch = useAppDispatch();
  // The wider type allows a lookup by any field name; a text that isn't configured comes back as
  // undefined.
  const texts: Partial<Record<string, string>> = useAppSelector(selectPlaylistScreenTexts);
  // `||` rather than `??`, so that an empty text also falls back to the name: without a text for
  // "live" the band shows "LIVE".
  const getText = (name: string): string => texts[name] || name;
  const styles = useThemedStyles(createStyles, { isCurrentlyPlaying });
  // The names serve as text keys and as React keys below, so they must be unique within a work.
  // The first field is the one set in bold.
  const fields = getWorkFields(props);
  // `index` counts from zero, so index 0 in a group of 5 is announced as "Element 1 von 5".
  // Performers and other values are joined with a comma here, but with a slash on the screen.
  const label = [
    `Element ${index + 1} von ${itemLength}`,
    `Titel um ${readTime(time)}`,
    ...fields.map(({ name, value }) => `${getText(name)}: ${soats(value, ',')}`),
  ].join(' - ');
  // The outer element is a single button with `label`, and its content is taken out of
  // accessibility, so the parts aren't read one by one. Information added to the visible part must
  // also go into `label` if it is to be spoken.
  return (
    <CustomTouchableOpacity
      accessible
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={() => dispatch(displayCopyContextMenu({ string: getWorkToCopy(props) }))}
      style={styles.row}
    >
      <View {...setNotAccessible()}>
        <View style={styles.band}>
          <CustomText.Bold style={styles.bandText}>{`${time} ${getText('clock')}`}</CustomText.Bold>
          {isAhead ? <CustomText.Bold style={styles.bandText}>{AHEAD}</CustomText.Bold> : null}
          {isCurrentlyPlaying ? (
            <View style={styles.live}>
              <IconFont name={ICON_FONT.LIVESTREAM} style={styles.liveIcon} />
              <CustomText.Bold style={styles.bandText}>
                {getText('live').toUpperCase()}
              </CustomText.Bold>
            </View>
          ) : null}
        </View>
        <View style={styles.fields}>
          {fields.map(({ name, value }, place) => (
            <View key={name}>
              <CustomText style={styles.label}>{getText(name)}</CustomText>
              <CustomText type={place === 0 ? 'bold' : 'plain'} style={styles.value}>
                {soats(value, ' / ')}
              </CustomText>
            </View>
          ))}
        </View>
      </View>
    </CustomTouchableOpacity>
  );
};

type StyleParams = StyleFactoryParams & { isCurrentlyPlaying: boolean };

/**
 * `bandColor` is the colour of the text and icon on the band, not of the band itself. It has to
 * change together with the band's `backgroundColor`: primary on secondary while the work is
 * playing, otherwise the normal background colour on the inverted one.
 */
const createStyles = createStationStyle(({ theme, calcFS, isCurrentlyPlaying }: StyleParams) => {
  const { colors, padding, fonts, border } = theme;
  const bandColor = isCurrentlyPlaying ? colors.primaryColor : colors.background;
  return {
    default: {
      row: {
        marginVertical: padding.small,
        borderRadius: border.teaser,
        overflow: 'hidden',
        backgroundColor: colors.background,
      },
      band: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        paddingHorizontal: padding.main,
        paddingVertical: padding.small,
        backgroundColor: isCurrentlyPlaying ? colors.secondaryColor : colors.backgroundInvert,
      },
      bandText: { color: bandColor, fontSize: calcFS(fonts.sizes.base) },
      live: { flexDirection: 'row', alignItems: 'center', gap: padding.small },
      liveIcon: { color: bandColor, fontSize: calcFS(fonts.sizes.large) },
      fields: { gap: padding.small, padding: padding.main },
      label: {
        color: colors.foregroundSecondary ?? colors.subText,
        fontSize: calcFS(fonts.sizes.small),
      },
      value: {
        color: colors.mainText,
        fontSize: calcFS(fonts.sizes.baseplus),
        lineHeight: 1.3 * calcFS(fonts.sizes.baseplus),
      },
    },
  };
});
