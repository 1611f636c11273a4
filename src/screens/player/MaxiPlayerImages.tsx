import { memo } from 'react';
import { View } from 'react-native';
import { getOnlineTeaserImageLastModified } from '@/api/images';
import { CustomImage } from '@/components/images/FallbackImage';
import { useCurrentTrack, useMaxiPlayerImage } from '@/player/hooks';
import { getPlaceholderColor } from '@/theme/placeholder';
import { useTheme } from '@/theme/theme';

type Props = { maxHeight: number; cornerRadius?: number; resizeMode?: 'contain' | 'cover' };

/** The square picture of the current track. */
export const MaxiPlayerImages = memo(
  ({ maxHeight, cornerRadius = 0, resizeMode = 'contain' }: Props) => {
    const imageUrl = useMaxiPlayerImage();
    const { currentTrack } = useCurrentTrack();
    const size = { width: maxHeight, height: maxHeight };
    // With each new song the picture would otherwise leave a hole until the next one is loaded.
    const backgroundColor = getPlaceholderColor(useTheme());
    return (
      // Otherwise a mouse would drag the picture out of the page instead of moving the player.
      <View style={[size, { borderRadius: cornerRadius, overflow: 'hidden' }]} pointerEvents="none">
        <CustomImage
          // A new element for each address, so that no old picture is shown for a new track.
          key={imageUrl}
          source={{ uri: imageUrl }}
          format="square-m"
          // The address of the pressed card's picture, which is then here at once. It must stay the
          // same if the audio is downloaded while it plays.
          lastModified={getOnlineTeaserImageLastModified(currentTrack?.audioTeaser)}
          resizeMode={resizeMode}
          containerStyle={{ ...size, backgroundColor }}
        />
      </View>
    );
  },
);
MaxiPlayerImages.displayName = 'MaxiPlayerImages';
