/*
 * Renders a centred notice with a headline, a text and a button for the listener's position. One
 * prop chooses the text: the usual explanation, or the message that no station was found, which is
 * also handed to the announcement hook. The view keeps no state of its own, and its button only
 * calls the handler it is given.
 */
import { ScrollView } from 'react-native';
import { useAnnouncement } from '@/components/a11y/screenReader';
import { OwnPositionButton } from '@/components/places/OwnPositionButton';
import { CustomText } from '@/components/text/CustomText';
import { selectWeatherScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

type EmptyRoomProps = {
  onGetGeo: () => void;
  /** True if there is no weather for the listener's position. */
  isNotFound: boolean;
};

/** Shown while the listener has no saved places. */
export const EmptyRoomView = ({ onGetGeo, isNotFound }: EmptyRoomProps) => {
  const texts = useAppSelector(selectWeatherScreenTexts);
  const styles = useThemedStyles(createStyles);
  // Undefined means that there is no answer yet: the text below then falls back to
  // emptyRoomDetail.
  const answer = isNotFound ? texts.messageWeatherStationNotFound : undefined;
  // Called on every render, as hooks must be, so the condition sits in the argument and not around
  // the call.
  useAnnouncement(answer);
  return (
    <ScrollView contentContainerStyle={styles.room}>
      <CustomText.ExtraBold accessibilityRole="header" aria-level={2} style={styles.headline}>
        {texts.emptyRoomHeadLine}
      </CustomText.ExtraBold>
      <CustomText style={styles.text}>{answer ?? texts.emptyRoomDetail}</CustomText>
      <OwnPositionButton label={texts.buttonGetCurrentLocation} onPress={onGetGeo} />
    </ScrollView>
  );
};

const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, padding } = theme;
  // Used for the font and the line height, so that both grow together: a size of 20 gives lines of
  // 29.
  const size = calcFS(fonts.sizes.baseplus);
  return {
    default: {
      room: {
        flexGrow: 1,
        alignItems: 'center',
        justifyContent: 'center',
        gap: padding.xlarge,
        padding: padding.xlarge,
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
