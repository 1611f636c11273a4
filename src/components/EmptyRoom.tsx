/*
 * Draws a headline and an explanation in the middle of the space that its parent leaves. It
 * doesn't look at the connection itself: whoever renders it decides when it applies.
 */
import { View } from 'react-native';
import { selectGeneralScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { CustomText } from './CustomText';

/** In place of a list that has nothing to show because the connection is gone. */
export const EmptyRoom = () => {
  // Both texts come from the store, so their wording is changed there and not in this component.
  const { noConnection, noConnectionEmptyRoom } = useAppSelector(selectGeneralScreenTexts);
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.room}>
      <CustomText.Bold style={styles.headline}>{noConnection}</CustomText.Bold>
      <CustomText style={styles.text}>{noConnectionEmptyRoom}</CustomText>
    </View>
  );
};

/**
 * The line heights are multiplied after `calcFS`, so they grow with the scaled font: a headline
 * size of 20 gives 26.6. The width limit of 420 applies to the explanation only.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => ({
  default: {
    room: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: theme.padding.small,
      paddingHorizontal: theme.padding.xxlarge,
    },
    headline: {
      fontSize: calcFS(theme.fonts.sizes.large),
      lineHeight: calcFS(theme.fonts.sizes.large) * 1.33,
      color: theme.colors.mainText,
      textAlign: 'center',
    },
    text: {
      maxWidth: 420,
      fontSize: calcFS(theme.fonts.sizes.base),
      lineHeight: calcFS(theme.fonts.sizes.base) * 1.5,
      color: theme.colors.text,
      textAlign: 'center',
    },
  },
}));
