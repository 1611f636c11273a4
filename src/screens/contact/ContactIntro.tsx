/*
 * Shows the contact form's introduction and, below it, a button that calls the station. Texts and
 * number come from the store; without a number only the text is returned. With one, text and
 * button share a wrapper that gives screen readers a label for the whole and an activate action,
 * which runs the same handler as a tap on the button.
 */
import { voidify } from '@radio/toolkit';
import { Platform, View } from 'react-native';
import { A11yActionsWrapper } from '@/components/a11y/A11yActionsWrapper';
import { makeActionSet } from '@/components/a11y/actionSet';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { openTelLink } from '@/components/links/links';
import { CustomText } from '@/components/text/CustomText';
import { keepNumbers } from '@/components/text/keepNumbers';
import { markBox } from '@/components/controls/markChosen';
import { placeholderTranslator } from '@/config/placeholders';
import { selectContactScreenA11yTexts, selectContactScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/** The form's purpose, and the station's phone number, if it has one, as an alternative. */
export const ContactIntro = () => {
  // displayNumber is for reading and goes into the visible and the spoken texts; number is what
  // gets dialled and decides whether the button exists. A station needs both: with number alone,
  // the button would show its icon without digits.
  const { descriptionKontakt, displayNumber, number } = useAppSelector(selectContactScreenTexts);
  const spoken = useAppSelector(selectContactScreenA11yTexts);
  const styles = useThemedStyles(createStyles);
  const data = { telNumber: displayNumber };
  // Serves as the name of the wrapper's action and of the button, so that both are announced
  // alike.
  const label = placeholderTranslator(spoken.telephoneCallContactForm, data);
  const handleTelPress = voidify(() => openTelLink(number));
  const description = (
    <CustomText style={styles.text}>{keepNumbers(descriptionKontakt)}</CustomText>
  );
  // All hooks have run by now, as React needs the same ones in each render, even if the number
  // appears later.
  if (!number) return description;
  return (
    <A11yActionsWrapper
      a11yProps={{
        ...makeActionSet([{ id: 'activate', label, handle: handleTelPress }], handleTelPress),
        accessibilityRole: 'text',
      }}
      accessibilityLabel={placeholderTranslator(
        Platform.OS === 'ios' ? spoken.descriptionKontaktIOS : spoken.descriptionKontakt,
        data,
      )}
    >
      {description}
      <CustomTouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={label}
        accessibilityHint={spoken.telephoneCallContactFormHint}
        onPress={handleTelPress}
        {...markBox}
        style={styles.button}
      >
        <View style={styles.line}>
          <IconFont name={ICON_FONT.TELEFON} style={styles.number} />
          <CustomText.Bold style={styles.number}> {displayNumber}</CustomText.Bold>
        </View>
      </CustomTouchableOpacity>
    </A11yActionsWrapper>
  );
};

const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, padding } = theme;
  // Text, icon and number share this scaled size, and the text's line height grows with it: 20
  // gives 28.
  const fontSize = calcFS(fonts.sizes.baseplus);
  return {
    default: {
      text: { color: colors.text, fontSize, lineHeight: 1.4 * fontSize },
      button: {
        minHeight: 44,
        justifyContent: 'center',
        marginTop: padding.medium,
        padding: padding.main,
        borderRadius: 50,
        backgroundColor: colors.primaryColor,
      },
      line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
      number: { color: colors.foregroundInvert, fontSize },
    },
  };
});
