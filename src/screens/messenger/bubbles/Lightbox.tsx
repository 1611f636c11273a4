/*
 * Lays one picture, scaled to fit, on a black full-screen modal with a round close button in the
 * upper left corner. The component holds no state: the caller decides through `isOpen` whether it
 * is visible, and the button, the accessibility escape gesture and the modal all report to the
 * same `onClose`. A picture that fails to load is reported through `onError`, so the caller can
 * pass another `source`.
 */
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { selectMessengerScreenA11yTexts } from '@/config/screenSelectors';
import { Image } from '@/platform/image';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { FullScreenModal } from '../FullScreenModal';

type LightboxProps = {
  isOpen: boolean;
  onClose: () => void;
  source: string;
  onError: () => void;
};

/** A picture over the whole screen. */
export const Lightbox = ({ isOpen, onClose, source, onError }: LightboxProps) => {
  const { picCloseLabel } = useAppSelector(selectMessengerScreenA11yTexts);
  // The insets are added as margins to the button's own offset: with a top inset of 47 and a
  // padding of 16 it starts 63 points below the edge. The picture isn't moved by them.
  const { top, left } = useSafeAreaInsets();
  const styles = useThemedStyles(createStyles);
  return (
    <FullScreenModal animation="fade" isOpen={isOpen} onClose={onClose}>
      <View onAccessibilityEscape={onClose} style={styles.room}>
        <Image
          {...setNotAccessible()}
          alt=""
          accessible={false}
          contentFit="contain"
          onError={onError}
          source={source}
          style={styles.picture}
        />
        <CustomTouchableOpacity
          accessible
          accessibilityLabel={picCloseLabel}
          accessibilityRole="button"
          onPress={onClose}
          style={[styles.close, { marginTop: top, marginLeft: left }]}
        >
          <IconFont name={ICON_FONT.CLOSE} style={styles.glyph} />
        </CustomTouchableOpacity>
      </View>
    </FullScreenModal>
  );
};

/**
 * The radius of the close button is half its side, which makes it a circle, so the two change
 * together. Its half-transparent black keeps the white glyph visible on a bright picture.
 */
const createStyles = createStationStyle(({ theme: { padding } }) => ({
  default: {
    // Dark in every theme, so that only the picture is visible.
    room: {
      ...StyleSheet.absoluteFill,
      // On Android the status bar lies above the picture.
      paddingTop: Platform.OS === 'ios' ? 0 : 24,
      backgroundColor: 'black',
    },
    picture: { width: '100%', height: '100%' },
    close: {
      position: 'absolute',
      top: padding.main,
      left: padding.main,
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 22,
      backgroundColor: '#00000080',
    },
    glyph: { color: 'white', fontSize: 26 },
  },
}));
