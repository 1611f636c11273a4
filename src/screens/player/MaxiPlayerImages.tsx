import { memo } from 'react';
import { View } from 'react-native';
import { CustomImage } from '@/components/images/FallbackImage';
import { useMaxiPlayerImage } from '@/player/hooks';

type Props = { maxHeight: number; cornerRadius?: number; resizeMode?: 'contain' | 'cover' };

/** The square picture of the current track. */
export const MaxiPlayerImages = memo(
  ({ maxHeight, cornerRadius = 0, resizeMode = 'contain' }: Props) => {
    const imageUrl = useMaxiPlayerImage();
    const size = { width: maxHeight, height: maxHeight };
    return (
      // Otherwise a mouse would drag the picture out of the page instead of moving the player.
      <View style={[size, { borderRadius: cornerRadius, overflow: 'hidden' }]} pointerEvents="none">
        <CustomImage
          // A new element for each address, so that no old picture is shown for a new track.
          key={imageUrl}
          source={{ uri: imageUrl }}
          format="square-m"
          resizeMode={resizeMode}
          containerStyle={size}
        />
      </View>
    );
  },
);
MaxiPlayerImages.displayName = 'MaxiPlayerImages';
