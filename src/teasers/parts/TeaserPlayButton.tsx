import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { onSingleTap } from '@/components/controls/secondTap';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { usePressFeedback } from '@/teasers/actions/playPress';
import { useTrackActivity } from '@/teasers/actions/trackActivity';
import { PlayButton, usePlayLabel } from './PlayButton';

type Press = () => Promise<boolean>;

type PlayControlProps = {
  trackId?: string;
  onPress: () => unknown;
  /** True from the press until the player reacts. */
  isStarting: boolean;
  /** True for streams, which are stopped instead of paused. */
  stopOnPress?: boolean;
};

const useSizes = () =>
  useAppSelector(getTextFactor) === 2 ? { size: 44, clickArea: 64 } : { size: 28, clickArea: 44 };

const PlayControl = ({ trackId = '', onPress, isStarting, stopOnPress }: PlayControlProps) => {
  const { isLoading, isPlaying } = useTrackActivity(trackId);
  const pauseIcon = stopOnPress ? 'stop' : 'pause';
  return (
    <PlayButton
      {...useSizes()}
      accessibilityLabel={usePlayLabel(isPlaying)}
      iconState={isPlaying ? pauseIcon : 'play'}
      isLoading={isLoading || (isStarting && !isPlaying)}
      onPress={onPress}
    />
  );
};

type PlayProps = Pick<PlayControlProps, 'trackId' | 'stopOnPress'> & { onPress: Press };

/** The round button of a card without a picture. */
export const TeaserPlayButton = ({ onPress, ...control }: PlayProps) => {
  const { isStarting, handlePress } = usePressFeedback(control.trackId, onPress);
  return (
    <View style={styles.aligned}>
      <PlayControl {...control} isStarting={isStarting} onPress={handlePress} />
    </View>
  );
};

type PlayableImageProps = PlayProps & { children: ReactNode; onPressImage: Press };

/**
 * A picture that plays wherever it is pressed, with the round button in its corner. The button lies
 * above the picture, not inside it, so each press reaches only one of them.
 */
export const PlayableImage = (props: PlayableImageProps) => {
  const { children, onPress, onPressImage, ...control } = props;
  const image = usePressFeedback(control.trackId, onPressImage);
  const button = usePressFeedback(control.trackId, onPress);
  const { clickArea } = useSizes();
  return (
    <View style={styles.box}>
      <CustomTouchableOpacity
        // The keyboard and the screen reader use the button instead.
        focusable={false}
        {...setNotAccessible()}
        onPress={onSingleTap(image.handlePress)}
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
        <PlayControl
          {...control}
          isStarting={image.isStarting || button.isStarting}
          onPress={button.handlePress}
        />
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
