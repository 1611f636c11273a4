/*
 * Shows a column of round buttons in one dark pill: mute if the slide has sound, then play or
 * pause, then share. Pausing and sharing are left to the caller through callbacks, and the paused
 * state comes back as a prop, while muting is kept here. Whether there is sound also goes into the
 * styles, because the shorter pill is placed differently.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { selectGeneralScreenA11yTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { STORY_CONTROLS_HEIGHT } from './storySizes';

type StoryControlsProps = {
  /** False for pictures, which have no sound to switch off. */
  hasSound: boolean;
  /**
   * Chooses both the label and the icon of the play button; a press doesn't change it until the
   * caller passes a new value.
   */
  isPaused: boolean;
  onPressPlayPause: () => void;
  onPressShare: () => void;
};

/** The buttons at the side of a slide. */
export const StoryControls = (props: StoryControlsProps) => {
  // The slide's owner holds the paused state, so this component can't drift away from the story's
  // real progress.
  const { hasSound, isPaused, onPressPlayPause, onPressShare } = props;
  // Changes only the button's icon, because a story plays no sound.
  const [isMuted, setMuted] = useState(false);
  const texts = useAppSelector(selectGeneralScreenA11yTexts);
  // Passed on because paddings, alignment and offset differ between three buttons and two.
  const styles = useThemedStyles(getStyles, { hasSound });
  // The column lets touches beside its buttons through to the slide, since its own area is no
  // target.
  return (
    <View style={styles.column}>
      <View style={styles.pill}>
        {hasSound ? (
          <CustomTouchableOpacity
            accessibilityLabel={isMuted ? 'Ton einschalten' : 'Ton ausschalten'}
            accessibilityRole="button"
            onPress={() => setMuted(!isMuted)}
            style={styles.button}
          >
            <IconFont
              name={isMuted ? ICON_FONT.MUTED : ICON_FONT.STORY_AUDIO_UNMUTED}
              style={styles.icon}
            />
          </CustomTouchableOpacity>
        ) : null}
        <CustomTouchableOpacity
          accessibilityLabel={isPaused ? texts.playButtonLabelStart : texts.playButtonLabelPause}
          accessibilityRole="button"
          onPress={onPressPlayPause}
          style={styles.playButton}
        >
          <View style={styles.circle}>
            {/* The icon shows the current state, not what a press does. */}
            <IconFont
              name={isPaused ? ICON_FONT.PAUSE : ICON_FONT.PLAY}
              style={[styles.icon, styles.playIcon]}
            />
          </View>
        </CustomTouchableOpacity>
        <CustomTouchableOpacity
          accessibilityLabel={texts.shareStory}
          accessibilityRole="button"
          onPress={onPressShare}
          style={[styles.button, styles.share]}
        >
          <IconFont name={ICON_FONT.SHARE} style={styles.icon} />
        </CustomTouchableOpacity>
      </View>
    </View>
  );
};

/**
 * Together with the side padding of 4 the play button is 36 + 2 * 4 = 44 wide.
 */
const CIRCLE = 36;
/**
 * Width, font size and line height share this value, which keeps each icon's box square and the
 * glyph centred in it.
 */
const ICON = 20;

/**
 * The column starts at half the height and is pulled up by a margin. With sound that is half its
 * own height, which centres it. Without sound the pill sits at the column's top and is pulled up
 * less: for a height of 120 the margins would be -60 and -42. The entries after the default one
 * change only the colours of the circle and the play icon; playIcon is empty by default, but the
 * component reads it, so the key must exist.
 */
const getStyles = createStationStyle(
  ({ theme: { colors, padding }, hasSound }: StyleFactoryParams & { hasSound: boolean }) => ({
    default: {
      column: {
        position: 'absolute',
        top: '50%',
        right: 8,
        height: STORY_CONTROLS_HEIGHT,
        marginTop: hasSound ? -STORY_CONTROLS_HEIGHT / 2 : -STORY_CONTROLS_HEIGHT / 3 - 2,
        justifyContent: hasSound ? 'center' : 'flex-start',
        pointerEvents: 'box-none',
      },
      pill: {
        alignItems: 'center',
        paddingTop: hasSound ? 0 : 4,
        borderRadius: 30,
        backgroundColor: '#00000099',
      },
      button: { padding: padding.main },
      share: { marginTop: -2 },
      playButton: { paddingHorizontal: 4, paddingVertical: hasSound ? 0 : 4 },
      circle: {
        width: CIRCLE,
        height: CIRCLE,
        borderRadius: CIRCLE / 2,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: colors.primaryColor,
      },
      icon: { width: ICON, color: 'white', fontSize: ICON, lineHeight: ICON, textAlign: 'center' },
      playIcon: {},
    },
    qrx3: {
      circle: { backgroundColor: colors.secondaryColor },
      playIcon: { color: colors.text },
    },
    qrx4: { circle: { backgroundColor: colors.secondaryColor }, playIcon: { color: 'black' } },
    qrx5: { circle: { backgroundColor: colors.secondaryColor } },
    orbela: {
      circle: { backgroundColor: colors.secondaryColor },
      playIcon: { color: colors.white },
    },
  }),
);
