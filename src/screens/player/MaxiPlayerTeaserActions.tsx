/*
 * Shows the actions for the current audio as a panel of buttons. The outer component checks
 * whether the track has a document and permits actions, the inner one asks useDocumentActions for
 * the list, and the template draws whatever list it is given. The template knows nothing of
 * tracks, so it can also be used with buttons from elsewhere.
 */
import { PixelRatio, View } from 'react-native';
import { type CDSDocument } from '@/api/model';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { CustomText } from '@/components/text/CustomText';
import { type PlayerTrack } from '@/player/types';
import { openPage } from '@/signals/pages';
import { type DocumentAction, useDocumentActions } from '@/teasers/actions/useDocumentActions';
import { innerFocusRing } from '@/theme/focusRing';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/** A panel with one button below the other. */
export const MaxiPlayerTeaserActionsTemplate = ({ buttons }: { buttons: DocumentAction[] }) => {
  const styles = useThemedStyles(getStyles);
  return (
    <View style={styles.panel} testID="player-actions">
      <CustomText.Bold accessibilityRole="header" aria-level={2} style={styles.headline}>
        Aktionen
      </CustomText.Bold>
      <View style={styles.buttons}>
        {buttons.map(({ id, icon, label, handle }) => (
          <CustomTouchableOpacity
            key={id}
            accessibilityLabel={label}
            accessibilityRole="button"
            onPress={handle}
            style={styles.button}
          >
            <IconFont name={icon} style={styles.icon} />
            <CustomText.Bold style={styles.label}>{label}</CustomText.Bold>
          </CustomTouchableOpacity>
        ))}
      </View>
    </View>
  );
};

/**
 * Handed to useDocumentActions as the way to open a programme. It stands outside the components,
 * so it is the same function at each render.
 */
const openProgramme = (itemUUID: string): void => openPage('SendungDetail', { itemUUID });

/**
 * A component of its own because a hook must not be called conditionally: it is mounted only when
 * there is a document, and so the hook always gets one.
 */
const ActionsOf = ({ item }: { item: CDSDocument }) => (
  <MaxiPlayerTeaserActionsTemplate
    buttons={useDocumentActions('player', item, { openProgramme })}
  />
);

/**
 * The actions for the current audio; some tracks don't allow them, and streams have no document.
 */
export const MaxiPlayerTeaserActions = ({ track }: { track: PlayerTrack | null }) =>
  track?.audioTeaser && !track.disableTeaserActions ? <ActionsOf item={track.audioTeaser} /> : null;

const getStyles = createStationStyle(({ theme, calcFS }) => {
  const { border, colors, fonts, padding } = theme;
  // Serves as the font size and also as the minimum width of an icon, so both must change together
  // or the labels lose their common left edge.
  const iconSize = calcFS(theme.id === 'orbela' ? 30 : 22);
  // The lines between the buttons are gaps through which the ground shows. At a pixel ratio of 2,
  // 1.5 is already 3 whole pixels; at 3 it becomes 5 pixels, about 1.67. The hidden overflow
  // rounds the outer corners of the group, but would also cut off a focus ring drawn outside a
  // button, hence the inner one.
  return {
    default: {
      panel: { gap: padding.main },
      headline: { color: colors.foreground, fontSize: calcFS(fonts.sizes.large) },
      buttons: {
        // Whole pixels: otherwise some of the lines between the buttons are thicker than others.
        gap: PixelRatio.roundToNearestPixel(1.5),
        overflow: 'hidden',
        borderRadius: border.teaser,
      },
      button: {
        ...innerFocusRing,
        minHeight: 50,
        flexDirection: 'row',
        alignItems: 'center',
        gap: padding.main,
        paddingVertical: padding.small,
        paddingHorizontal: padding.main,
        backgroundColor: colors.buttonBackground,
      },
      // Aligns the labels, however wide the icons are.
      icon: { minWidth: iconSize, color: colors.foreground, fontSize: iconSize },
      label: { flexShrink: 1, color: colors.foreground, fontSize: calcFS(fonts.sizes.baseplus) },
    },
    vivanto: { headline: { textTransform: 'uppercase' } },
  };
});
