import { useMemo, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, View } from 'react-native';
import { useDimensions } from '@/components/layout/layout';
import { useModalContext } from '@/components/player/ModalContext';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { pullArea } from './browserDrag';
import { picturePanResponder } from './maxiPlayerDrag';
import { MaxiPlayerImages } from './MaxiPlayerImages';
import { useMeasured } from './useMeasured';

/** Tells whether a page stands at its top; the second part belongs to its scroll view. */
export const useScrollTop = () => {
  const [isAtTop, setAtTop] = useState(true);
  const scrollProps = {
    scrollEventThrottle: 16,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void =>
      setAtTop(nativeEvent.contentOffset.y <= 0),
  };
  return [isAtTop, scrollProps] as const;
};

type Props = {
  maxSize: number;
  resizeMode: 'contain' | 'cover';
  /** Pulled down, the picture takes the player along; elsewhere in the page it scrolls. */
  isPullable: boolean;
};

/** The picture of what plays: as large as its box allows, and always a square. */
export const PlayerArtwork = ({ maxSize, resizeMode, isPullable }: Props) => {
  const { modalValueRef } = useModalContext();
  const { height } = useDimensions().windowSize;
  const { panHandlers } = useMemo(
    () => picturePanResponder(modalValueRef, height),
    [height, modalValueRef],
  );
  const [box, handleLayout] = useMeasured();
  const styles = useThemedStyles(createStyles);
  const size = Math.max(Math.min(maxSize, box.width, box.height), 0);
  return (
    <View
      {...(isPullable ? panHandlers : null)}
      onLayout={handleLayout}
      style={[styles.box, { flexBasis: maxSize }, isPullable ? pullArea : null]}
      testID="player-artwork"
    >
      {size > 0 ? (
        <MaxiPlayerImages
          maxHeight={size}
          resizeMode={resizeMode}
          cornerRadius={styles.picture.borderRadius}
        />
      ) : null}
    </View>
  );
};

const createStyles = createStationStyle(({ isTablet }) => ({
  default: {
    box: { width: '100%', flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
    picture: { borderRadius: isTablet ? 15 : 10 },
  },
  vivanto: { picture: { borderRadius: 0 } },
}));
