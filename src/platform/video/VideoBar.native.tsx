/*
 * Draws the title and the round buttons of the native video player. It keeps no state of its own:
 * the subtitle button shows the flag it is given, and a press only calls back, so the parent must
 * pass the new flag down. The window's size decides between a row with the title and a column of
 * buttons in the corner.
 */
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

type BarButtonProps = { label: string; sign: string; isOn?: boolean; onPress: () => void };

const BarButton = ({ label, sign, isOn, onPress }: BarButtonProps) => (
  <Pressable
    role="button"
    accessibilityLabel={label}
    accessibilityState={{ selected: isOn }}
    hitSlop={6}
    style={[styles.button, isOn ? styles.on : null]}
    onPress={onPress}
  >
    <Text style={[styles.sign, isOn ? styles.signOn : null]}>{sign}</Text>
  </Pressable>
);

const LOW_WINDOW = 480;

type VideoBarProps = {
  title: string;
  hasSubtitles: boolean;
  areSubtitlesOn: boolean;
  onToggleSubtitles: () => void;
  onClose: () => void;
};

/** Above the video; on a phone in landscape beside it, without the title. */
export const VideoBar = (props: VideoBarProps) => {
  const { title, hasSubtitles, areSubtitlesOn, onToggleSubtitles, onClose } = props;
  const { width, height } = useWindowDimensions();
  // A view with an absolute position ignores its parent's padding, so the column needs the inset
  // itself.
  const { right } = useSafeAreaInsets();
  // Both conditions count: 844 × 390 is low, but a tablet with 1024 × 768 keeps the row, and so
  // does an upright window of 320 × 480.
  const isLow = width > height && height <= LOW_WINDOW;
  return (
    <View style={isLow ? [styles.side, { right }] : styles.bar}>
      {isLow ? null : (
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
      )}
      {hasSubtitles ? (
        <BarButton label="Untertitel" sign="UT" isOn={areSubtitlesOn} onPress={onToggleSubtitles} />
      ) : null}
      <BarButton label="Video schließen" sign="✕" onPress={onClose} />
    </View>
  );
};

/**
 * `column-reverse` puts the close button, the last one in the markup, at the top of the column.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 8, paddingLeft: 16 },
  side: { position: 'absolute', top: 0, flexDirection: 'column-reverse', gap: 12, padding: 12 },
  title: { flex: 1, fontSize: 16, fontWeight: '600', color: '#ffffff' },
  button: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: 'rgba(255, 255, 255, 0.14)',
  },
  on: { backgroundColor: '#ffffff' },
  sign: { fontSize: 18, fontWeight: '600', color: '#ffffff' },
  signOn: { color: '#000000' },
});
