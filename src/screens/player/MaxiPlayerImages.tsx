import { memo } from 'react';
import { View } from 'react-native';
import { CustomImage } from '@/components/images/FallbackImage';
import { useMaxiPlayerImage } from '@/player/hooks';

type Props = { maxHeight: number; cornerRadius?: number; resizeMode?: 'contain' | 'cover' };

/** The square picture of what plays. */
export const MaxiPlayerImages = memo(
  ({ maxHeight, cornerRadius = 0, resizeMode = 'contain' }: Props) => {
    const imageUrl = useMaxiPlayerImage();
    const size = { width: maxHeight, height: maxHeight };
    return (
      // A mouse would drag the picture out of the page instead of the player along with it.
      <View style={[size, { borderRadius: cornerRadius, overflow: 'hidden' }]} pointerEvents="none">
        <CustomImage
          // A picture never stands under another one's address.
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
