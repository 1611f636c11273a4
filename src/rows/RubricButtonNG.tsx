/*
 * Draws the "more" button of a row and opens the matching list when it is pressed. `getMoreTarget`
 * turns the URL, media type and headline into a route with params. A press is tracked first and
 * then either navigates or reports an unknown target.
 */
import { handleError } from '@radio/toolkit';
import { StackActions, useNavigation } from '@react-navigation/native';
import { type CDSMediaTypeEnum } from '@/api/model';
import { CustomText } from '@/components/text/CustomText';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { selectGeneralScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { type TrackedTeaser } from '@/store/slices/trackingSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { trackTeaserClick } from '@/tracking/events';
import { TEASERCLICKACTION_TYPE } from '@/tracking/tables';
import { getMoreTarget } from './moreTarget';

type RubricButtonProps = {
  mehrText?: string;
  /**
   * Without it, or if it is empty, there is no button.
   */
  moreUrl?: string;
  moreMediaType?: CDSMediaTypeEnum;
  headline?: string;
  /**
   * Handed to the click tracking as it is, to add the button's place on the page.
   */
  trackObject?: Partial<TrackedTeaser>;
};

/** "More": opens the full list of a row. */
export const RubricButtonNG = (props: RubricButtonProps) => {
  const { mehrText, moreUrl, moreMediaType, headline = '', trackObject } = props;
  const navigation = useNavigation();
  const { mehrTextDefault } = useAppSelector(selectGeneralScreenTexts);
  const styles = useThemedStyles(createStyles);
  // Must stay below the hooks. From here on `moreUrl` is a non-empty string, which the target and
  // the tracking id rely on.
  if (!moreUrl) return null;
  const target = getMoreTarget(moreUrl, moreMediaType, headline);

  // Tracking comes before the target is checked, so a press counts even if it leads nowhere.
  const handleMorePress = (): void => {
    trackTeaserClick(
      {
        trackingId: moreUrl,
        trackingTitle: headline,
        clickAction: TEASERCLICKACTION_TYPE.TEASER_CLICK,
      },
      trackObject,
    );
    // A missing target shows only when the button is pressed; until then it looks like any other.
    // A target without params neither navigates nor reports an error.
    if (!target) {
      handleError(`Faulty moreMediaType given: ${moreMediaType}`, {
        extra: { file: 'RubricButtonNG', location: 'handleMorePress' },
      });
    } else if (target.params) {
      // A push adds a new screen even if the same route is already on top, so one list can open
      // from another and going back returns to the first.
      navigation.dispatch(StackActions.push(target.route, target.params));
    }
  };

  // `||` rather than `??`, so that an empty `mehrText` also falls back to the default label.
  return (
    <CustomTouchableOpacity
      accessibilityRole="button"
      hitSlop={12}
      style={styles.button}
      onPress={handleMorePress}
    >
      <CustomText style={styles.label}>{mehrText || mehrTextDefault}</CustomText>
      <IconFont name={ICON_FONT.CHEVRON_LIGHT_RIGHT} style={styles.chevron} />
    </CustomTouchableOpacity>
  );
};

/**
 * `maxWidth` and `flexShrink` work together: a long label gives way, so the chevron keeps its
 * place in the row.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => ({
  default: {
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 4,
      maxWidth: '100%',
      marginLeft: 'auto',
      paddingVertical: 3,
    },
    label: {
      flexShrink: 1,
      fontSize: calcFS(theme.fonts.sizes.small),
      color: theme.colors.subText,
    },
    chevron: { fontSize: calcFS(theme.fonts.sizes.xsmall), color: theme.colors.subText },
  },
}));
