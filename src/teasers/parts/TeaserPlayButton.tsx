import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { usePlayPress } from '@/teasers/actions/playPress';
import { PlayButton, usePlayLabel } from './PlayButton';

type Press = () => Promise<boolean>;

const useSizes = () =>
  useAppSelector(getTextFactor) === 2 ? { size: 44, clickArea: 64 } : { size: 28, clickArea: 44 };

type PlayControlProps = {
  isPlaying: boolean;
  isLoading: boolean;
  /** True for streams, which are stopped instead of paused. */
  stopOnPress?: boolean;
  onPress: () => unknown;
};

const PlayControl = ({ isPlaying, stopOnPress, ...props }: PlayControlProps) => {
  const pauseIcon = stopOnPress ? 'stop' : 'pause';
  return (
    <PlayButton
      {...useSizes()}
      {...props}
      accessibilityLabel={usePlayLabel(isPlaying)}
      iconState={isPlaying ? pauseIcon : 'play'}
    />
  );
};

type PlayProps = Pick<PlayControlProps, 'stopOnPress'> & { trackId?: string; onPress: Press };

/** The round button of a card without a picture. */
export const TeaserPlayButton = ({ trackId, stopOnPress, onPress }: PlayProps) => {
  const { press, ...state } = usePlayPress(trackId);
  return (
    <View style={styles.aligned}>
      <PlayControl {...state} onPress={() => press(onPress)} stopOnPress={stopOnPress} />
    </View>
  );
};

type PlayableImageProps = PlayProps & { children: ReactNode; onPressImage: Press };

/**
 * A picture that plays wherever it is pressed, with the round button in its corner. The button lies
 * above the picture, not inside it, so each press reaches only one of them.
 */
export const PlayableImage = (props: PlayableImageProps) => {
  const { children, trackId, stopOnPress, onPress, onPressImage } = props;
  const { press, ...state } = usePlayPress(trackId);
  const { clickArea } = useSizes();
  return (
    <View style={styles.box}>
      <CustomTouchableOpacity
        // The keyboard and the screen reader use the button instead.
        focusable={false}
        {...setNotAccessible()}
        onPress={() => press(onPressImage)}
        style={styles.image}
        testID="playable-image"
      >
        {children}
      </CustomTouchableOpacity>
      <LinearGradient
        colors={['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.5)']}
        style={[styles.shade, { height: clickArea }]}
      />
      <View style={styles.corner}>
        <PlayControl {...state} onPress={() => press(onPress)} stopOnPress={stopOnPress} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  // Aligns the circle with the texts.
  aligned: { marginLeft: -8 },
  box: { flexGrow: 1, pointerEvents: 'box-none' },
  image: { flexGrow: 1 },
  shade: { position: 'absolute', right: 0, bottom: 0, left: 0, pointerEvents: 'none' },
  corner: { position: 'absolute', bottom: 0, left: 0, pointerEvents: 'box-none' },
});
