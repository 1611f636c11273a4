/*
 * Draws the top of the side menu: the listener's picture as a button to the profile, and a
 * greeting below it. The greeting joins three sources, namely the clock, which decides on the
 * text, the station's texts and the nickname from the messenger profile. A plus sign lies on the
 * picture as long as the listener has none.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { OwnPicture, useAvatar } from '@/components/images/OwnPicture';
import { RoundedBackground } from '@/components/layout/RoundedBackground';
import { CustomText } from '@/components/text/CustomText';
import { placeholderTranslator } from '@/config/placeholders';
import {
  selectGeneralScreenTexts,
  selectSideMenuScreenConfiguration,
} from '@/config/screenSelectors';
import { clock } from '@/signals/clock';
import { useObservableValue } from '@/signals/useObservable';
import { useAppSelector } from '@/store/hooks';
import { selectMessengerProfile } from '@/store/slices/messengerProfileSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { getGreetingKey } from './greeting';
import { type SideMenuNavigation } from './sideMenuConfig';

const BACKDROP_HEIGHT = 55;

/**
 * Works without a nickname, too: the empty string takes its place in the text.
 */
const useGreeting = (): string => {
  const texts = useAppSelector(selectSideMenuScreenConfiguration).miscellaneous;
  const { nickname = '' } = useAppSelector(selectMessengerProfile).profileItems;
  // React Native shows HTML entities as they are written, so they become real characters here.
  // This happens before the nickname is inserted, which leaves the nickname as the listener typed
  // it.
  const text = texts[useObservableValue(clock, getGreetingKey)].replaceAll('&nbsp;', '\u00a0');
  // An empty nickname can leave a space at the end: 'Hallo ' becomes 'Hallo'. `trim` removes
  // non-breaking spaces as well.
  return placeholderTranslator(text, { nickname }).trim();
};

/** The listener's picture, which opens the profile, and a greeting for the time of day. */
export const SideMenuHeader = () => {
  const navigation = useNavigation<SideMenuNavigation>();
  const { hasRoundedBackground } = useAppSelector(selectGeneralScreenTexts);
  const profileLabel = useAppSelector(selectSideMenuScreenConfiguration).sideMenuLabels.profile;
  // Only `undefined` means that there is no picture; the plus sign depends on this alone.
  const hasPicture = useAvatar() !== undefined;
  const greeting = useGreeting();
  const styles = useThemedStyles(createStyles);
  // The background comes first, because later siblings are painted over earlier ones. The plus
  // sign is hidden from screen readers, as the button already has the profile's label.
  return (
    <View style={styles.header}>
      {hasRoundedBackground ? (
        <RoundedBackground height={BACKDROP_HEIGHT} shouldUseSolidBackground />
      ) : null}
      <CustomTouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={profileLabel}
        onPress={() => navigation.navigate('QuasslProfile', { isSettingsProfile: true })}
        style={styles.avatar}
      >
        <OwnPicture glyphSize={60} size={80} />
        {hasPicture ? null : (
          <View {...setNotAccessible()} style={styles.plus}>
            <CustomText.Bold style={styles.plusText}>+</CustomText.Bold>
          </View>
        )}
      </CustomTouchableOpacity>
      <CustomText.Bold style={styles.greeting}>{greeting}</CustomText.Bold>
    </View>
  );
};

/**
 * The picture of 80 and a border of 4 on both sides make 88, so a radius of 44 gives a circle; a
 * new picture size needs a new radius. The plus sign is a circle as well, 30 wide with a radius of
 * 15. Its negative offsets count from the inner edge of the border, so it reaches 4 beyond the
 * avatar on the right and ends level with it at the bottom.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, padding } = theme;
  return {
    default: {
      header: { alignItems: 'center', gap: padding.main, paddingBottom: padding.main },
      avatar: { borderRadius: 44, borderWidth: 4, borderColor: colors.appBackground },
      plus: {
        position: 'absolute',
        right: -8,
        bottom: -4,
        width: 30,
        height: 30,
        borderRadius: 15,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: colors.foreground,
      },
      plusText: { color: colors.foregroundInvert, fontSize: 20, lineHeight: 26 },
      greeting: {
        // A long name breaks instead of running off the page.
        maxWidth: '100%',
        textAlign: 'center',
        paddingHorizontal: padding.main,
        color: colors.mainText,
        fontSize: calcFS(fonts.sizes.large),
      },
    },
  };
});
