/*
 * Shows the button with the dots for the current track and opens its sheet of actions. The outer
 * component decides whether there is anything to offer, and mounts the inner one only then, so the
 * sheet's hook can count on a defined item.
 */
import { type CDSDocument } from '@/api/model';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { selectDiscoverScreenA11yTexts } from '@/config/screenSelectors';
import { useCurrentTrack } from '@/player/hooks';
import { clock } from '@/signals/clock';
import { useObservableValue } from '@/signals/useObservable';
import { useAppSelector } from '@/store/hooks';
import { type TeaserSheetProps } from '@/teasers/parts/NewActionSheetTeaser';
import { hasMenu, LazyTeaserSheet, useTeaserSheet } from '@/teasers/parts/teaserSheet';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/**
 * Kept at module level so that it stays the same component between renders. Made inside a render,
 * it would be a new type each time, and React would mount the sheet anew.
 */
const NewActionSheetMaxiPlayer = (props: TeaserSheetProps) => (
  <LazyTeaserSheet {...props} inMaxiPlayer />
);

const MoreOf = ({ item }: { item: CDSDocument }) => {
  const { teaserMoreButton } = useAppSelector(selectDiscoverScreenA11yTexts);
  const { show, sheet } = useTeaserSheet(item, NewActionSheetMaxiPlayer);
  const styles = useThemedStyles(getStyles);
  return (
    <>
      <CustomTouchableOpacity
        accessibilityLabel={teaserMoreButton}
        accessibilityRole="button"
        onPress={show}
        style={styles.button}
        testID="player-more"
      >
        <IconFont name={ICON_FONT.DOTS} style={styles.icon} />
      </CustomTouchableOpacity>
      {sheet}
    </>
  );
};

/** The button that opens all actions for the current audio; a guest's live stream has some, too. */
export const MoreButton = () => {
  const item = useCurrentTrack().currentTrack?.audioTeaser;
  // The stream may end while the player is open.
  const isOffered = useObservableValue(clock, () => item !== undefined && hasMenu(item));
  // The item is tested again because TypeScript can't conclude from the boolean that it is
  // defined. When the offer ends, the inner component unmounts and takes its sheet along.
  return item && isOffered ? <MoreOf item={item} /> : null;
};

const getStyles = createStationStyle(({ theme }) => ({
  default: {
    button: {
      width: 40,
      height: 40,
      alignSelf: 'center',
      alignItems: 'center',
      justifyContent: 'center',
    },
    icon: { color: theme.colors.foreground, fontSize: 26 },
  },
  orbela: { button: { width: 30, height: 30 } },
}));
