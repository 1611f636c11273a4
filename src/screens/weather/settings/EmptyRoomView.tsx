import { type ReactNode } from 'react';
import { View } from 'react-native';
import { OwnPositionButton } from '@/components/places/OwnPositionButton';
import { CustomText } from '@/components/text/CustomText';
import { selectWeatherScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

type EmptyRoomProps = {
  onGetGeo: () => void;
  /** What has come of the search for the listener's position. */
  children: ReactNode;
};

/** Shown while the listener has no saved places. */
export const EmptyRoomView = ({ onGetGeo, children }: EmptyRoomProps) => {
  const { emptyRoomHeadLine, emptyRoomDetail, buttonGetCurrentLocation } =
    useAppSelector(selectWeatherScreenTexts);
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.room}>
      <CustomText.ExtraBold accessibilityRole="header" aria-level={2} style={styles.headline}>
        {emptyRoomHeadLine}
      </CustomText.ExtraBold>
      <CustomText style={styles.text}>{emptyRoomDetail}</CustomText>
      <OwnPositionButton label={buttonGetCurrentLocation} onPress={onGetGeo} />
      {children}
    </View>
  );
};

const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, padding } = theme;
  const size = calcFS(fonts.sizes.baseplus);
  return {
    default: {
      room: {
        flex: 1,
        alignItems: 'center',
        justifyContent: 'center',
        gap: padding.xlarge,
        paddingHorizontal: padding.xlarge,
      },
      headline: {
        color: colors.mainText,
        fontSize: calcFS(fonts.sizes.xlarge),
        textAlign: 'center',
      },
      text: {
        maxWidth: 420,
        color: colors.text,
        fontSize: size,
        lineHeight: 1.45 * size,
        textAlign: 'center',
      },
    },
  };
});
